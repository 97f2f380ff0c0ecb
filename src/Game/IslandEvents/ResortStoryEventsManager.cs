using Engine;
using Metadata;
using Screens;

/// <summary>The resort's stories. Each is told once, one at a time, after a while of playing.</summary>
public sealed partial class ResortStoryEventsManager : Component
{
    private const string Table = "ResortStoryEvents", Mail = "EMAIL", ResidentsMail = "PEEP_EMAIL";

    private static readonly SceneInstance<ResortStoryEventsManager> s_instance = new();

    private static ResortStoryEventsManager? Instance => s_instance.Value;

    /// <summary>The stories that hadn't been told when the scene was loaded.</summary>
    private List<ResortStoryEventDefinition> allEvents = [];

    public static IReadOnlyList<ResortStoryEventDefinition> ResortEvents => Instance?.allEvents ?? [];

    public static ResortStoryEventDefinition? GetResortStoryEvent(string id) =>
        id.Length == 0 ? null : ResortEvents.FirstOrDefault(story => story.id == id);

    public static bool CanFire(ResortStoryEventDefinition rse) => FailReason(rse).Length == 0;

    public static ResortStoryEventDefinition? GetAvailableResortEvent() =>
        ResortEvents.Where(CanFire).ToList() is { Count: > 0 } ready ? ready[RandomController.GetInt(ready.Count, 0)] : null;

    /// <summary>A story that falls due at home waits for the next visit to the resort.</summary>
    public static void CheckForStoryEvent()
    {
        if (!GameSave.ResortVisited)
            return;
        if (GameSave.ResortStoryTimer == default)
            ResumeStory();
        else if (GameSave.ResortStoryTimer < GameSave.ActualTimePlayed)
            DrawStory();
    }

    /// <summary>Records the answer to a story and pays its reward.</summary>
    public static void Impact(ResortStoryEventDefinition rse, int choice)
    {
        GameSave.TriggerOnce(rse.id);
        GameSave.NextResortStoryEvent = "";
        SetNextEventTimer(rse);
        if (Reward(rse.coinReward, "coins") is not 0 and var coins)
            GameSave.GainCurrency(Currency.Coins, coins, "resortevent", rse.id, convertForHolder: true);
        if (Reward(rse.itemReward, "item") is { Length: > 0 } item)
            EventManager.Cloud.OnCloudScriptRequest("Deeplinking", "gift^" + item);

        T? Reward<T>(List<T> rewards, string kind)
        {
            if (rewards.Count > 0 && choice >= rewards.Count)
                Log.Warning($"RSE can't award {kind} for choice {choice} of event {rse.id}");
            return rewards.ElementAtOrDefault(choice);
        }
    }

    public static EventText TextOf(ResortStoryEventDefinition rse, Villager person, int choice = 0) =>
        EventText.About(rse.id, person, award: rse.coinReward.ElementAtOrDefault(choice));

    /// <param name="type">The story's id.</param>
    public static void TriggerResortStoryEvent(string type, bool force)
    {
        if (GetResortStoryEvent(type) is { } story && (force || CanFire(story)))
            Deliver(story);
    }

    protected override void OnWake()
    {
        s_instance.Set(this);
        EventManager.Game.VillagersReady += Initialize;
        EventManager.Game.ResortStoryEventChoicePicked += HandleResortStoryEventChoice;
    }

    protected override void OnRemoved()
    {
        EventManager.Game.VillagersReady -= Initialize;
        EventManager.Game.ResortStoryEventChoicePicked -= HandleResortStoryEventChoice;
    }

    /// <returns>Empty if the story can be told.</returns>
    private static string FailReason(ResortStoryEventDefinition rse) =>
        GameSave.HasTriggeredOnce(rse.id) ? "told already"
        : GameSave.FamilyTree.CurrentGeneration < rse.genRequired ? $"needs generation {rse.genRequired}"
        : GameSave.ResortPopularity < rse.popRequired ? $"needs popularity {rse.popRequired}"
        : rse.eventsRequired.Find(id => !GameSave.HasTriggeredOnce(id)) is { } earlier ? "comes after " + earlier
        : rse.collectibleRequired.Find(id => !GameSave.FoundCollectible(id)) is { } find ? "needs " + find
        : "";

    private static void DrawStory()
    {
        if (GetAvailableResortEvent() is not { } story)
        {
            GameSave.NextResortStoryEvent = "";
            ResetEventTimer();
            return;
        }

        GameSave.NextResortStoryEvent = story.id;
        if (!GameController.IsSecondHouse())
            return;
        GameSave.ResortStoryTimer = default;
        TriggerResortStoryEvent(story.id, force: false);
        AnalyticSystem.ReportEvent(
            "ResortStoryEvent.Trigger", new Dictionary<string, object> { ["EventId"] = story.id, ["EventType"] = story.eventType });
    }

    // Neither an open popup nor the queue of mails outlasts a restart.
    private static void ResumeStory()
    {
        if (GetResortStoryEvent(GameSave.NextResortStoryEvent) is not { } story)
            ResetEventTimer();
        else if (GameController.IsSecondHouse())
            Deliver(story);
    }

    /// <summary>Repeated until it is answered. A resident's mail waits for somebody to write it.</summary>
    private static void Deliver(ResortStoryEventDefinition story)
    {
        if (story.eventType == Mail && DataStorage.GetResortEmailMessage() != EmailMessage.ResortEvent)
            DataStorage.AddResortEmailMessage(EmailMessage.ResortEvent);
        else if (story.eventType is not (Mail or ResidentsMail) && ResortStoryEventMenu.Show(story))
            EventManager.Game.OnResortStoryEventTriggered(story.id);
    }

    private static void ResetEventTimer()
    {
        ResortStoryEventDefinition? last = ResortEvents.TakeWhile(story => GameSave.HasTriggeredOnce(story.id)).LastOrDefault();
        SetNextEventTimer(last is { cooldown: > 0 } ? last : null);
    }

    /// <param name="rse">The story whose cooldown begins; null for the wait before the first.</param>
    private static void SetNextEventTimer(ResortStoryEventDefinition? rse) =>
        GameSave.ResortStoryTimer = GameSave.ActualTimePlayed.AddSeconds(rse?.cooldown ?? House2Info.GetStoryData().firstCooldown);

    private void Initialize()
    {
        string text = AssetLoader.GetAsset<string>(Table, this) ?? "{}";
        Dictionary<string, ResortStoryEventDefinition> table =
            TolerantJson.Read<Dictionary<string, ResortStoryEventDefinition>>(Table, text) ?? [];
        allEvents = [.. table.Values.Where(story => !GameSave.HasTriggeredOnce(story.id))];
        if (GameSave.NextResortStoryEvent.Length > 0 && GetResortStoryEvent(GameSave.NextResortStoryEvent) is null)
            GameSave.NextResortStoryEvent = "";
    }

    private static void HandleResortStoryEventChoice(string id, int choice, Villager villager)
    {
        IslandEventsManager.PostponeAfter(id);
        if (GetResortStoryEvent(id) is not { } story)
            return;
        Impact(story, choice);
        AnalyticSystem.ReportEvent(
            "ResortStoryEvent.MakeChoice", new Dictionary<string, object> { ["EventId"] = id, ["Choice"] = EventText.Letter(choice) });
    }
}
