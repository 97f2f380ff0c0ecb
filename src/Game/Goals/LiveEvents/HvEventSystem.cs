using CheatsMenu.Attributes;
using Engine;

/// <summary>
/// The scheduler of live events. Queries always compute activity from the clock; the periodic check only tells listeners what changed.
/// </summary>
public sealed partial class HvEventSystem : Singleton<HvEventSystem>
{
    private const string PrefsKey = "ForceTimeKey";
    private const float _updateInterval = 3;

    private static TimeSpan _forceTimeOffset;

    private List<EventData> _eventsData = [];
    private float _elapsedTime;

    static HvEventSystem() => Statics.OnReset(() =>
    {
        _forceTimeOffset = TimeSpan.Zero;
        OnEventsLoaded = null;
        OnEventStatusChange = null;
    });

    public static event Action? OnEventsLoaded;

    /// <summary>An event or one of its instances began or ended. The first check raises it for every event.</summary>
    public static event Action<EventData>? OnEventStatusChange;

    /// <summary>What the last check saw.</summary>
    public enum Status { None, Active, Inactive }

    public interface IEventData
    {
        /// <returns>Whether the event or one of its instances changed since the last check.</returns>
        bool Check();
    }

    public interface IEventInstance
    {
        /// <returns>The new status, or None if it is unchanged since the last check.</returns>
        Status Check();
    }

    public static IReadOnlyList<EventData> AllEvents => Present?._eventsData ?? [];

    public static IEnumerable<EventData> ActiveEvents => AllEvents.Where(static known => known.IsActive());

    [Cheat("Force Date", "Events", hasUpdate: true)]
    public static DateTime ForceTimeCheat
    {
        get => EventDateTime();
        set => _forceTimeOffset = value - GameSystem.GetRealServerDateTime();
    }

    public bool IsLoaded { get; private set; }

    /// <summary>Server time, which a cheat may shift.</summary>
    public static DateTime EventDateTime() => GameSystem.GetRealServerDateTime() + _forceTimeOffset;

    /// <summary>The nearest whole hour; half hours round up.</summary>
    public static DateTime RoundToHours(DateTime time)
    {
        long ticks = time.AddMinutes(30).Ticks;
        return new DateTime(ticks - ticks % TimeSpan.TicksPerHour, time.Kind);
    }

    /// <summary>Includes the kinds that derive from <typeparamref name="T"/>.</summary>
    public static IEnumerable<T> GetActiveEventInstancesOf<T>() where T : EventInstanceBase =>
        ActiveEvents.SelectMany(static running => running.ActiveEventInstances).OfType<T>();

    /// <summary>Whether an event of this kind runs whose screen the player hasn't opened yet.</summary>
    public static bool IsAnyUnopened<T>() where T : EventInstanceBase =>
        GetActiveEventInstancesOf<T>().Any(static instance => GameSave.GetEventSave(instance.Id) is not { screenOpened: true });

    [Cheat("Clear Forced Date", "Events", sortWeight: 1)]
    public static void ClearForcedDateCheat()
    {
        _forceTimeOffset = TimeSpan.Zero;
        Preferences.Remove(PrefsKey);
        Preferences.Save();
    }

    protected override void OnWake()
    {
        BecomeInstance();
        World.Keep(Owner);
        EventManager.Load.PostPlanSelected += Init;
    }

    protected override void OnRemoved()
    {
        IsLoaded = false;
        EventManager.Load.PostPlanSelected -= Init;
    }

    protected override void OnFrame()
    {
        if (!IsLoaded)
            return;
        if (_elapsedTime > _updateInterval)
            CheckEvents();
        _elapsedTime += Clock.Delta;
    }

    private void CheckEvents()
    {
        _elapsedTime = 0;
        List<EventData> changed = _eventsData.FindAll(static known => known.Check());
        // Next year's event has the same instance ids, and must be news again.
        if (changed.Count > 0)
            GameSave.ClearInactiveEvents();
        changed.ForEach(Announce);
    }

    private static void Announce(EventData changed)
    {
        foreach (SaleTriggerEventInstance sale in changed.ActiveEventInstances.OfType<SaleTriggerEventInstance>())
            GameSave.TriggerNewDateSale(
                new SaleDefinition { item = sale.SalePackageId, startDate = sale.StartDate, endDate = sale.EndDate });
        OnEventStatusChange?.Invoke(changed);
        bool isActive = changed.IsActive();
        DebugTool.Log($"<color={(isActive ? "green" : "red")}>Event Status Change: {changed.Id}, Status: {isActive}</color>");
    }
}
