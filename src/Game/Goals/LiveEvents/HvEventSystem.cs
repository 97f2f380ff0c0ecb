using Engine;

/// <summary>The live events: what happens at certain dates.</summary>
public partial class HvEventSystem : Component
{
    /// <summary>Server time, which a test may shift.</summary>
    public static DateTime EventDateTime() => GameSystem.GetRealServerDateTime();

    /// <summary>The events that are currently running.</summary>
    public static IReadOnlyList<EventInstanceBase> ActiveEvents => [];

    public static IEnumerable<T> GetActiveEventInstancesOf<T>()
        where T : EventInstanceBase => [];

    /// <summary>One thing that a live event switches on.</summary>
    public abstract partial class EventInstanceBase
    {
        public string Id = "";
    }

    public partial class TimeLimitedFurnitureStoreEventInstance : EventInstanceBase;

    public partial class SaleTriggerEventInstance : EventInstanceBase;

    public partial class TimeLimitedCollectionEventInstance : EventInstanceBase;

    public partial class TimeLimitedAchievementEventInstance : EventInstanceBase;
}
