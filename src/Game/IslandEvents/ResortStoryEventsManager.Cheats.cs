using CheatsMenu.Attributes;
using Engine;

public sealed partial class ResortStoryEventsManager
{
    private const string CheatGroup = "Resort Events";

    [Cheat("Test Selected Event", CheatGroup)]
    public static void TestEvent(string id)
    {
        Tell($"Event: {id}\n{(GetResortStoryEvent(id) is { } story ? Verdict(story) : "FAIL: EVENT DOESN'T EXIST")}");
        ForceStory(id);
    }

    [Cheat("Trigger Resort Event", CheatGroup)]
    public static void ForceStory(string id)
    {
        GameSave.NextResortStoryEvent = id;
        GameSave.ResortStoryTimer = default;
        TriggerResortStoryEvent(id, force: true);
    }

    [Cheat("Trigger Next Resort Event", CheatGroup)]
    public static void TriggerNextStoryEventCheat()
    {
        if (GetAvailableResortEvent() is not { } story)
            Tell("No valid resort events found to trigger");
        else if (GameController.IsSecondHouse())
            ForceStory(story.id);
        else
            Tell("Can only trigger resort events in resort");
    }

    [Cheat("Log Which Can Fire", CheatGroup)]
    public static void DumpCanFireStatus()
    {
        foreach ((string id, string verdict) in ResortEvents.Select(story => (story.id, Verdict(story)))
            .OrderByDescending(one => one.Item2))
            Log.Info($"{id} {verdict}");
    }

    private static string Verdict(ResortStoryEventDefinition story) =>
        FailReason(story) is { Length: > 0 } reason ? "FAIL: " + reason : "PASS: ";

    private static void Tell(string message) => AlertPop.ShowAlert("StoryReq", "", message);
}
