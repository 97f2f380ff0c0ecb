using Engine;

/// <summary>Takes note of what happens in the game.</summary>
public partial class AnalyticSystem : Component
{
    private static AnalyticSystem? s_instance;

    public static event Action? OnSwrveInitialized;

    public static Action? OnCleverTapResourcesUpdated;

    public static bool CleverTapResourcesUpdated { get; private set; }

    public static bool Exists() => s_instance != null;

    public static void ReportEvent(string event_name) => ReportEvent(event_name, []);

    public static void ReportEvent(string event_name, Dictionary<string, object>? param)
    {
        if (s_instance == null)
            Log.Error($"system not initialized yet {event_name}");
    }

    protected override void OnWake()
    {
        s_instance = this;
        World.Keep(Owner);
        EventManager.Load.UserLoaded += HandleGameLoaded;
    }

    protected override void OnRemoved()
    {
        EventManager.Load.UserLoaded -= HandleGameLoaded;
        CleverTapResourcesUpdated = false;
        s_instance = null;
    }

    private static void HandleGameLoaded()
    {
        CleverTapResourcesUpdated = true;
        OnSwrveInitialized?.Invoke();
        OnCleverTapResourcesUpdated?.Invoke();
    }
}
