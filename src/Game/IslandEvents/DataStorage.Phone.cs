/// <content>Calls that wait for somebody to pick up the phone.</content>
public sealed partial class DataStorage
{
    public static bool IsPhoneRinging => GetPhoneEvent().Length > 0;

    /// <returns>The id of the phone event that nobody has taken, or "".</returns>
    public static string GetPhoneEvent() => GameSave.IslandEventPending.Find(static id =>
        IslandEventsManager.GetIslandEvent(id) is { eventType: IslandEventDefinition.Phone, Shown: null }) ?? "";

    /// <summary>Removes a call that has been answered.</summary>
    public static void ClearPhoneCall(string id)
    {
        List<string> pending = GameSave.IslandEventPending;
        pending.RemoveAll(one => one == id);
        GameSave.IslandEventPending = pending;
        ResetPhoneCall();
    }

    /// <summary>Raises the event that reports whether the phone still rings.</summary>
    public static void ResetPhoneCall() => EventManager.Game.OnPhoneStatusChanged(IsPhoneRinging);
}
