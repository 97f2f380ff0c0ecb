/*
 * Lists the things that can open by themselves, each with a way to make it due and a way to see
 * whether it is open. InterruptedPlay calls Happen in the midst of a situation, polls IsOpen on
 * each tick and calls Again when a wait has passed in vain. Most actions only change the save or
 * give a villager a plan, and the game does the rest as it runs on. What they leave in the save is
 * cleared by InterruptedPlay.Calm before the next pair. The entries hold lambdas that look up
 * villagers when they run, so the list outlives any one game.
 */
using Screens;
using UI.Store;

namespace Harness.Interruptions;

/// <summary>Something that opens without a click.</summary>
/// <param name="Window">The type of its window, or the id of its alert, goal or tutorial.</param>
/// <param name="Happen">Makes it due. The game decides when it opens.</param>
/// <param name="Again">What people do again after a while, if the player had no time for it.</param>
internal sealed record Opener(string Name, string Window, Action Happen, Action? Again = null)
{
    public static readonly Opener[] All =
    [
        new("a birth", nameof(BabyScreenAnimated), () => Queue(ELifeEventId.eLifeEvent_Birth, Child)),
        new("a wedding", nameof(MarriageScreenAnimated), () => Queue(ELifeEventId.eLifeEvent_Wedding, Adult)),
        new("a promotion", nameof(PromotionScreenAnimated), () => Queue(ELifeEventId.eLifeEvent_Promotion, Adult)),
        new("a farewell", nameof(CollegeScreenAnimated), () => Queue(ELifeEventId.eLifeEvent_College, Child)),
        new("a death", nameof(DeathScreenAnimated), () => Queue(ELifeEventId.eLifeEvent_Death, null)),
        new("a pet's death", nameof(PetDeathScreenAnimated), () => Queue(ELifeEventId.eLifeEvent_PetDeath, Pet)),
        new("a finished room", nameof(HomeRenoScreenAnimated), () =>
        {
            // RoomDonePopup is given no room, so the name goes into the save before the call.
            GameSave.UncelebratedRooms = ["Kitchen"];
            Villager.RoomDonePopup();
        }),
        new("the heir's choice", "StartNewGen", () =>
            GameSave.FamilyTree.canStartNewGeneration = GameSave.FamilyTree.isNextGenerationDue = true),
        new("a list's coins", nameof(TodoRewardPopup), () => Owe(static list => list.rewardType == Currency.Coins)),
        new("a list's choice", nameof(ChooseRewardPopup), () => Owe(static list => list.rewardItemIdAlt is { Length: > 0 }))
        {
            IsForgotten = true,
        },
        new("the career wheel", nameof(RoulettePopup), () =>
        {
            // The wheel is earned once. Again repeats only GiveUp, so that a retry doesn't earn a
            // second wheel and spoil the count.
            Adult.status!.hasEarnedWheel = true;
            Adult.GiveUp();
        }, () => Adult.GiveUp()),
        new("a salary", nameof(SalariesPopup), () => GameSave.MaidPaidTimer = GameSystem.GetGameDateTime().AddMinutes(-1)),
        new("an event", nameof(IslandEventMenu), () => GameSave.IslandEventToTrigger = "CareerChangeCouncelor"),
        new("a call", nameof(IslandEventMenu), () =>
        {
            // The event is triggered once, and only the phoning is repeated. Triggering it again
            // could make it come twice.
            IslandEventsManager.TriggerIslandEvent("TheTaxAgencyCall");
            Phone();
        }, Phone),
        new("an event's letter", nameof(DailyEmailScreen), () =>
        {
            // As with the call, a retry repeats only the reading and not the event.
            IslandEventsManager.TriggerIslandEvent("OhNo");
            Read();
        }, Read),
        new("the family's letter", nameof(DailyEmailScreen), Write, Write),
        new("a prize", nameof(BasicRewardPopup), () => FamilyTripGatchaRewardController.GiveRewardImmediate("ToyRobot"))
        {
            IsForgotten = true,
        },
        new("an offer", nameof(FirstTimeOfferPopup), () =>
        {
            // The clock is read once, so that the offer lasts exactly a day from its start.
            DateTime now = HvEventSystem.EventDateTime();
            GameSave.FirstTimeOfferValues = new() { startTime = now, endTime = now.AddDays(1) };
        }),
        new("the rating", nameof(RatingPopup), () => RatingQuestion.Ask("Room Done", atOnce: false)) { IsForgotten = true },
        new("a goal", "Goal", () => AchievementPop.ShowAchievementNoBackScreen("Goal", "Goal", "Reached")),
        new("a lesson", "tutorial_first_baby", () => TutorialWindowController.DisplayTutorialState("tutorial_first_baby", isResort: false)),
    ];

    /// <summary>
    /// Looked up at each use, because a new game brings new villagers. First throws an
    /// InvalidOperationException if nobody fits, and PlayAll catches only PlayException, so the
    /// household must have somebody over 20.
    /// </summary>
    public static Villager Adult => VillagerManager.Instance.villagers.First(static one => one.DisplayAge() > 20);

    /// <summary>
    /// Both bounds are excluded: 6 fits, 5 and 12 don't. The household must have such a child, or
    /// First throws.
    /// </summary>
    public static Villager Child => VillagerManager.Instance.villagers.First(static one => one.DisplayAge() is > 5 and < 12);

    /// <summary>
    /// The household must have at least one pet, or the index is out of range.
    /// </summary>
    public static Pet Pet => VillagerManager.Instance.Pets[0];

    /// <summary>Whether a start forgets it. The prize itself lies in the inventory, and a list's rooms are the family's again.</summary>
    public bool IsForgotten { get; private init; }

    /// <summary>
    /// Window is compared with the exact type name, so a subclass of the screen wouldn't match. A
    /// screen that is closing counts as shut already, which lets Count see a quick second opening.
    /// Without a present ScreenManager the first test is false and the others decide.
    /// </summary>
    public bool IsOpen => ScreenManager.Present?.OpenScreens.Any(screen => screen.GetType().Name == Window && !screen.IsClosing) == true
        || AlertPop.IsShowing(Window) || AchievementPop.CurrentId == Window || TutorialWindowController.ActiveId == Window;

    /// <summary>Gives somebody a plan of one step.</summary>
    public static void Do(Villager person, string plan, string step) => person.SetIdlePlan(
        new VillagerPlan
        {
            id = plan,
            requirements = new BehaviorRequirements(),
            steps = [new PlanSteps { action = step, data = new PlanStepsData { time = 9999 } }],
        },
        forgetPlans: true,
        triggerAbort: true);

    private static void Phone() => Do(Adult, "UsingPhone", "trigger phone dialog");

    private static void Read() => Do(Adult, "Reading", "read mail");

    private static void Write() => Do(Adult, "Writing", "write to player");

    /// <summary>
    /// Without a villager a save is made up on the spot, so that a death can be announced while the
    /// household stays whole for the pairs that follow.
    /// </summary>
    private static void Queue(ELifeEventId what, AbstractVillager? who) =>
        GameSave.LifeEvents.QueueLifeEventPending(what, who?.SaveData ?? new VillagerSave("Old Park", VillagerGender.male, 80), null);

    /// <summary>
    /// Makes the first list that fits owe its reward. At least one list must fit, since the result
    /// of Find is used unchecked.
    /// </summary>
    private static void Owe(Predicate<TodoList> wanted)
    {
        TodoList list = GameSave.TitleFlagTodoList().Find(wanted)!;
        // Takes both possible rewards out of the inventory first, so that one got in an earlier
        // pair isn't there already when the list owes it again.
        GameSave.ServerInventory.RemoveAll(item => item.ItemId == list.rewardItemId || item.ItemId == list.rewardItemIdAlt);
        TodoRewards.Owe(list.id);
    }
}
