using CheatsMenu.Attributes;
using Engine;
using Metadata;
using Screens;

/// <summary>
/// Chooses an event every few hours, delivers it as a popup, an e-mail or a call, and applies the answers given in popups.
/// While it is disabled, no event comes by itself.
/// </summary>
public sealed partial class IslandEventsManager : Component
{
    private const int VariantStep = 10;

    private static readonly SceneInstance<IslandEventsManager> s_instance = new();

    private readonly OrderedDictionary<string, IslandEventDefinition> allEvents = [];
    private readonly List<int> allWeights = [];
    private bool initialized;

    /// <summary>Null outside the two houses.</summary>
    public static IslandEventsManager? Instance() => s_instance.Value;

    public static IReadOnlyDictionary<string, IslandEventDefinition> IslandEvents() => Instance()?.allEvents ?? [];

    public static IReadOnlyList<int> IslandEventWeights() => Instance()?.allWeights ?? [];

    public static IslandEventDefinition? GetIslandEvent(string id) =>
        Instance() is { } manager && manager.allEvents.TryGetValue(id, out IslandEventDefinition? found) ? found : null;

    /// <summary>Whether its window or letter is open.</summary>
    public static bool IsShown(string id) => GetIslandEvent(id)?.Shown is not null;

    /// <summary>The number by which a popup reports an answer together with the outcome that was drawn.</summary>
    public static int ChoiceCode(IslandEventDefinition ev, int choice) => choice + VariantStep * ev.resultOption;

    /// <summary>Delivers the event that was chosen at the last check, or chooses one if it is time.</summary>
    public static void CheckForIslandEvent()
    {
        // A popup would cover what the player looks at, and a draw would change the amounts of an event that is being shown.
        // The answer may call everybody, and a couple would lose a baby.
        if (Instance() is not { initialized: true, Enabled: true } || ScreenManager.IsBusy
            || VillagerManager.Instance.villagers.Exists(Embrace.IsUnderWay))
            return;
        GhostStory.ResumeDiscovery();
        if (GameSave.IslandEventToTrigger is { Length: > 0 } waiting && DeliverWaiting(waiting))
            return;

        if (GameSave.IslandEventTimer == default)
            RestartTimer();
        if (GameSave.IslandEventTimer <= GameSystem.GetGameDateTime())
            TriggerIslandEvent();
    }

    /// <summary>Chooses the event that the next check delivers.</summary>
    [Cheat("Trigger an event", "Island Events")]
    public static void TriggerIslandEvent()
    {
        bool isFirst = !GameSave.HasTriggeredOnce(GhostStory.WelcomeFlag);
        if (isFirst)
            GameSave.TriggerOnce(GhostStory.WelcomeFlag);
        GameSave.IslandEventToTrigger = isFirst ? GhostStory.Welcome : GetAvailableIslandEvent()?.id ?? "";
        RestartTimer();
    }

    /// <summary>Delivers an event at once if it can happen. The timer goes on.</summary>
    [Cheat("Trigger Island Event", "Island Events")]
    public static void TriggerIslandEvent(string id)
    {
        if (GetIslandEvent(id) is { } ev)
        {
            ChoosePersons(ev);
            if (ev.canFire())
                Deliver(ev);
        }
    }

    /// <summary>
    /// Draws by weight among the events that can happen; null if none can. A chapter of the ghost story can happen until it is answered, so
    /// without <see cref="IsUnderWay"/> a call that nobody takes would win nearly every draw.
    /// </summary>
    public static IslandEventDefinition? GetAvailableIslandEvent()
    {
        List<(IslandEventDefinition Event, int Weight)> possible =
            [.. IslandEvents().Values.Zip(IslandEventWeights()).Where(static entry => !IsUnderWay(entry.First) && entry.First.canFire())];
        return possible.Count == 0 ? null : possible.GetRandomWeighted(possible.ConvertAll(static entry => entry.Weight)).Event;
    }

    public static void SetVillager(string eventName, Villager? villager, Villager? vil2)
    {
        if (GetIslandEvent(eventName) is not { } ev)
            return;
        ev.villager = villager;
        if (vil2 != null)
            ev.villager2 = vil2;
    }

    /// <summary>Puts off the next event after the player has answered one, here or in the resort.</summary>
    public static void PostponeAfter(string id)
    {
        RestartTimer();
        if (id.Length > 0)
            GameSave.IslandEventLast = GameSystem.GetGameDateTime();
        // What was paid for waits for its own answer.
        if (GameSave.ShownBoughtEvent.Length == 0 || GameSave.ShownBoughtEvent == id)
            GameSave.IslandEventToTrigger = "";
    }

    /// <summary>Lets the phone ring and the envelope blink for the events that nobody has taken yet.</summary>
    public static void AnnounceWaiting()
    {
        DataStorage.ResetPhoneCall();
        EventMail.RebuildQueue();
    }

    public void Initialize()
    {
        InitializeEvents();
        PayBackUnanswered();
        // What waits at home can be answered only there.
        if (GameController.IsMainHouse())
            CheckOldEmailEvents();
        initialized = true;
    }

    protected override void OnWake()
    {
        s_instance.Set(this);
        EventManager.Cloud.ItemsPurchased += HandlePurchaseItem;
        EventManager.Game.VillagersReady += Initialize;
        EventManager.Game.IslandEventChoicePicked += HandleIslandEventChoice;
    }

    protected override void OnRemoved()
    {
        EventManager.Cloud.ItemsPurchased -= HandlePurchaseItem;
        EventManager.Game.VillagersReady -= Initialize;
        EventManager.Game.IslandEventChoicePicked -= HandleIslandEventChoice;
    }

    private void InitializeEvents()
    {
        // An event in an open window keeps its persons and amounts.
        List<IslandEventDefinition> shown = [.. allEvents.Values.Where(static ev => ev.Shown is not null)];
        allEvents.Clear();
        allWeights.Clear();
        foreach (EventRow row in EventCatalogue.Rows)
        {
            allEvents.Add(row.Id, shown.Find(ev => ev.id == row.Id) ?? row.Create());
            allWeights.Add(row.Weight);
        }
    }

    /// <summary>
    /// Announces the waiting mails and calls again. They have been sent, so it doesn't matter whether they could still begin.
    /// </summary>
    private static void CheckOldEmailEvents()
    {
        DataStorage.KeepPendingEvents(static id => GetIslandEvent(id) is { eventType: not IslandEventDefinition.Popup });
        AnnounceWaiting();
    }

    /// <summary>Whether it is shown, or waits for somebody to read the mail or to pick up the phone.</summary>
    private static bool IsUnderWay(IslandEventDefinition ev) => ev.Shown is not null || GameSave.IslandEventPending.Contains(ev.id);

    // The welcome's own test fails from the moment it is chosen.
    private static bool IsStillPossible(IslandEventDefinition ev) => ev.id == GhostStory.Welcome || ev.canFire();

    private static void RestartTimer() => GameSave.IslandEventTimer = GameSystem.GetGameDateTime().AddHours(GameSettings.normalCrisisHours);

    private static void ChoosePersons(IslandEventDefinition ev) => SetVillager(ev.id, ev.getVillager(), ev.getVillager2?.Invoke());

    /// <returns>False if the event was dropped.</returns>
    private static bool DeliverWaiting(string id)
    {
        int[]? shown = GameSave.ShownInEvent;
        GameSave.IslandEventToTrigger = "";
        if (GetIslandEvent(id) is not { } ev || !DeliverAgain(ev, shown))
        {
            PayBackIfGone();
            return false;
        }

        if (ev.eventType == IslandEventDefinition.Popup)
        {
            WaitForAnswer(ev);
            EventManager.Game.OnIslandEventTriggered(id);
        }

        AnalyticSystem.ReportEvent("EVENTS.Trigger", new() { ["EventId"] = id, ["EventType"] = ev.eventType });
        return true;
    }

    private static bool DeliverAgain(IslandEventDefinition ev, int[]? shown)
    {
        ChoosePersons(ev);
        // Some tests ask about the person, and some draw a pet.
        if (!EventDraw.Recall(ev, shown) || !(IsStillPossible(ev) || IsBoughtAndComplete(ev, shown)))
            return false;
        EventDraw.Recall(ev, shown);
        return Deliver(ev);
    }

    /// <summary>Nobody gets rid of a bought event by spending the coins that it asks for.</summary>
    private static bool IsBoughtAndComplete(IslandEventDefinition ev, int[]? shown) =>
        GameSave.ShownBoughtEvent == ev.id && shown is not null && EventDraw.Recall(ev, shown)
        && EventDraw.Remember(ev).Take(3).SequenceEqual(shown.Take(3));

    /// <summary>The window comes again if the game is closed before the answer.</summary>
    private static void WaitForAnswer(IslandEventDefinition ev)
    {
        GameSave.IslandEventToTrigger = ev.id;
        GameSave.ShownInEvent = EventDraw.Remember(ev);
    }

    /// <returns>False if a popup has nobody to show.</returns>
    private static bool Deliver(IslandEventDefinition ev)
    {
        if (ev.eventType == IslandEventDefinition.Popup)
            return ScreenManager.Instance.GetScreenInstance<IslandEventMenu>().SetData(ev.id);

        GameSave.IslandEventPending = [.. GameSave.IslandEventPending, ev.id];
        if (ev.eventType == IslandEventDefinition.Email)
        {
            DataStorage.AddEmailMessage(EmailMessage.IslandEvent);
        }
        else
        {
            DataStorage.ResetPhoneCall();
            EventManager.Game.OnPhoneEventQueued(ev.id);
        }

        return true;
    }

    /// <param name="choice">See <see cref="ChoiceCode"/>.</param>
    private void HandleIslandEventChoice(string id, int choice, Villager villager)
    {
        PostponeAfter(id);
        if (GameSave.ShownBoughtEvent == id)
            GameSave.ShownBoughtEvent = "";
        if (GetIslandEvent(id) is not { } ev)
            return;

        (int variant, int option) = Math.DivRem(choice, VariantStep);
        ev.impactGame(option);
        // Chance has a say in it, and killing the game would ask it again.
        SaveController.ForceSave();
        AnalyticSystem.ReportEvent("EVENTS.MakeChoice", new() { ["EventId"] = id, ["Choice"] = EventText.Letter(option) });
        if (ev.Shown is null)
            return;
        EventText text = ev.Shown with { Award = ev.reward };
        string result = text.Result(option, variant);
        ScreenManager.Instance.GetScreenInstance<IslandEventMenu>().SetReturnedMessage(result.Length > 0 ? text.Title : "", result);
    }
}
