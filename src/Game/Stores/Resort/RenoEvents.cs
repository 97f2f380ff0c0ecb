using RenoEvent = HvEventSystem.TimeLimitedRenoEventInstance;

namespace UI.Store;

/// <summary>Live events during which special rooms and their furniture are for sale.</summary>
internal static class RenoEvents
{
    public static RenoEvent? FindRunning(string id) =>
        HvEventSystem.GetActiveEventInstancesOf<RenoEvent>().FirstOrDefault(running => running.Id == id);

    /// <summary>Whether the item can be had only while its event runs.</summary>
    public static bool IsTimeLimited(IStoreItem item) => item.RequiredEvent.Length > 0 && !GameSave.IsServerInventoryItemAcquired(item.Id);
}
