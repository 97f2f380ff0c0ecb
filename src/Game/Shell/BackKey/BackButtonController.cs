using Engine;

/// <summary>The only reader of the back key. Hands it to what the player opened last in the uppermost layer.</summary>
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
        if (!Input.WentDown(Key.Escape) || SceneLoadControl.IsActive() || TransitionScreen.IsActive())
            return;
        if (AlertPop.IsShowing())
        {
            // A question waits for an answer. In the second after it, the key does nothing.
            if (AlertPop.IsOpen && !AlertPop.TakeWayOut() && SoundController.IsReady)
                SoundController.PlayEffect("Denied");
            return;
        }

        if (lastPressed >= 0 && Clock.Now - lastPressed < PauseBetweenPresses)
            return;

        lastPressed = Clock.Now;
        m_queue.RemoveAll(static handler => handler is Component component && component == null);
        m_queue.OrderBy(static handler => handler.BackLayer).LastOrDefault()?.DoBackAction();
    }
}
