/// <content>Calls that wait for somebody to pick up the phone.</content>
public sealed partial class DataStorage
{
    public static bool IsPhoneRinging => GetPhoneEvent().Length > 0;

    /// <returns>The event that a caller tells of, or "".</returns>
    public static string GetPhoneEvent() => GameSave.IslandEventPending.Find(id => IslandEventsManager.GetIslandEvent(id)?.eventType == "PHONE") ?? "";

    /// <summary>Somebody has heard what the caller had to tell.</summary>
    public static void ClearPhoneCall(string id)
    {
        List<string> pending = GameSave.IslandEventPending;
        pending.RemoveAll(one => one == id);
        GameSave.IslandEventPending = pending;
        ResetPhoneCall();
    }

    /// <summary>Tells everybody whether the phone still rings.</summary>
    public static void ResetPhoneCall() => EventManager.Game.OnPhoneStatusChanged(IsPhoneRinging);
}
