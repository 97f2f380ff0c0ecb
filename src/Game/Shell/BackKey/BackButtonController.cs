using Engine;

/// <summary>Hands the back key to whatever the player opened last.</summary>
public sealed class BackButtonController : Component
{
    private const double PauseBetweenPresses = 0.5;

    private static BackButtonController? s_instance;
    private readonly List<IBackButtonHandler> m_queue = [];
    private double lastPressed = -1;

    public static bool Exists() => s_instance != null;

    public static void Register(IBackButtonHandler handler) => s_instance.Ref()?.m_queue.Add(handler);

    /// <summary>Removes the handler's latest registration.</summary>
    public static void Unregister(IBackButtonHandler handler)
    {
        if (s_instance.Ref()?.m_queue is { } queue && queue.LastIndexOf(handler) is >= 0 and var index)
            queue.RemoveAt(index);
    }

    protected override void OnWake()
    {
        s_instance = this;
        World.Keep(Owner);
    }

    protected override void OnRemoved() => s_instance = null;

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
