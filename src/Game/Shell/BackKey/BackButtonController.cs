using Engine;

/// <summary>Hands the back key to whatever the player opened last.</summary>
public sealed class BackButtonController : Component
{
    private const double PauseBetweenPresses = 0.5;

    private static readonly SceneInstance<BackButtonController> s_instance = new();

    private static BackButtonController? Instance => s_instance.Value;
    private readonly List<IBackButtonHandler> m_queue = [];
    private double lastPressed = -1;

    public static bool Exists() => Instance != null;

    public static void Register(IBackButtonHandler handler) => Instance?.m_queue.Add(handler);

    /// <summary>Removes the handler's latest registration.</summary>
    public static void Unregister(IBackButtonHandler handler)
    {
        if (Instance?.m_queue is { } queue && queue.LastIndexOf(handler) is >= 0 and var index)
            queue.RemoveAt(index);
    }

    protected override void OnWake()
    {
        s_instance.Set(this);
        World.Keep(Owner);
    }

    protected override void OnFrame()
    {
        if (!Input.WentDown(Key.Escape) || SceneLoadControl.IsActive() || TransitionScreen.IsActive() || AlertPop.IsShowing())
            return;
        if (lastPressed >= 0 && Clock.Now - lastPressed < PauseBetweenPresses)
            return;

        lastPressed = Clock.Now;
        if (m_queue.Count > 0)
            m_queue[^1].DoBackAction();
    }
}
