using CheatsMenu.Attributes;
using Engine;

/// <content>For the developers' console.</content>
public sealed partial class IslandEventsManager
{
    [Cheat("Test Selected Event", "Island Events")]
    public static void TestEvent(string id)
    {
        string verdict = GetIslandEvent(id) is { } ev ? (ev.canFire() ? "PASS: " : "FAIL: ") + ev.failReason : "FAIL: EVENT DOESN'T EXIST";
        AlertPop.ShowAlert("IslandReq", "", $"Event: {id}\n{verdict}");
        TriggerIslandEvent(id);
    }

    [Cheat("Dump Event Status", "Island Events")]
    public static void DumpCanFireStatus()
    {
        ILookup<bool, IslandEventDefinition> events = IslandEvents().Values.ToLookup(static ev => ev.canFire());
        foreach (IslandEventDefinition ev in events[true])
            Log.Error($"PASS: {ev.id}");
        foreach (IslandEventDefinition ev in events[false])
            Log.Error($"FAIL: {ev.id} reason {ev.failReason}");
    }

    [Cheat("Trigger Next Ghost Girl Event", "Ghost Girl")]
    public static void TriggetGhostGirlEvent()
    {
        ILookup<bool, IslandEventDefinition> events =
            IslandEvents().Values.Where(static ev => GhostStory.Contains(ev.id)).ToLookup(static ev => ev.canFire());
        IslandEventDefinition? selected = events[true].ToList().GetRandom();
        if (selected is not null)
            TriggerIslandEvent(selected.id);

        string report = $"Selected: {selected?.id}\n"
            + string.Concat(events[true].Select(static ev => $"Pass: {ev.id}\n"))
            + string.Concat(events[false].Select(static ev => $"Fail: {ev.id} : {ev.failReason}"));
        Log.Info($"screen width {Screen.Size.X}");
        AlertPop.ShowAlert("IslandReqGG", "", report, onClose: null, priority: false, (int)Screen.Size.X);
    }
}
