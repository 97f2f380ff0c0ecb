/*
 * Tells a long story through the rows of ordinary events. Each chapter's test reads flags, the
 * generation, sightings or coins, and its answer sets the flag that later chapters wait for. The
 * welcome letter opens the early chapters; these lead to the cranky neighbours, who open the
 * investigation, and its chapters together lead to the discovery. Most chapters come once, but the
 * girl's call, the research and the footprints can return in a new generation until the discovery.
 * ResumeDiscovery stands apart from the draw and restarts the last dig.
 */
using static EventConditions;
using static EventEffects;
using static EventPersons;
using static EventRow;

/// <summary>The story of the ghost girl. Its chapters unlock one another through flags, which are set when the player answers.</summary>
internal static class GhostStory
{
    public const string Welcome = "TheNeighborWelcome", WelcomeFlag = "GGNeighborWelcome";

    /// <summary>
    /// Priest and Discovery must equal the ids of their chapters plus "Event", because Once builds
    /// the flag that way. Neighbours doesn't follow that pattern and is set by name in its row.
    /// </summary>
    private const string Neighbours = "GgCrankyNeighborsEvent", Priest = "GgThePriestlyVisitEvent", Discovery = "GgTheDiscoveryEvent";
    private const string Footprints = "GgTheFootprintsEvent", Research = "GgResearchingGhosts", Dig = "DiscoverGhostGirlToy";

    /// <summary>A chapter that is unlocked nearly always wins the draw.</summary>
    private const int Weight = 2000;

    /// <summary>All the lost toys but the girl's own.</summary>
    private const int ToysBeforeFootprints = 11;

    /// <summary>
    /// Kept stores its choice in the event, so the test, the popup and the effects are about the
    /// same person while that person is here. The reader isn't kept, but looked up each time.
    /// </summary>
    private static readonly EventTarget
        s_caller = Kept(Target_UsingPhone),
        s_reader = Target_ReadingEmail,
        s_adult = Kept(Target_RandomAdult),
        s_child = Kept(Target_RandomChild);

    /// <summary>
    /// Has needs all of these, so a single unanswered chapter holds back the neighbours and
    /// everything after them.
    /// </summary>
    private static readonly string[] s_beforeNeighbours =
        [WelcomeFlag, "GgGhostGirlCallEvent", "GgTheGrandmotherCallEvent", "GgRealtorCallEvent", "GgOldFriendLetterEvent"];

    /// <summary>
    /// The "2" is the footprint counter, so the tracks must have been found twice before the
    /// discovery.
    /// </summary>
    private static readonly string[] s_beforeDiscovery =
    [
        Footprints + "2", "GgHistoryArchiverCallEvent", "GgResearchingGhostsEvent", "GgHandymanEmailEvent", "GgSnoopCallEvent", Priest,
        "GgFamilyDiscussionEvent", "GgTheParanormalInvestigatorsEvent", "GgCommunitySafetyCampaignEvent",
    ];

    /// <summary>
    /// Must stay below the target fields: static fields are set in the order of the text, and Table
    /// passes s_caller, s_adult and the others by value. Moved above them, it would build rows with
    /// null targets.
    /// </summary>
    private static readonly HashSet<string> s_ids = [.. Table().Select(static row => row.Id)];

    /// <summary>
    /// Lets Chapter and Once take Popup, Mail or Call as an argument.
    /// </summary>
    private delegate EventRow Kind(string id, EventTarget target, Predicate<IslandEventDefinition> test);

    private static int Generation => GameSave.FamilyTree.CurrentGeneration;

    private static int Sightings => GameSave.GhostGirlCount;

    public static bool Contains(string eventId) => s_ids.Contains(eventId);

    /// <summary>
    /// Tests that need a kept person call s_adult or s_child themselves, which also makes the
    /// choice. Effects that a chapter passes to Once run after its flag is set and before those of
    /// A or B.
    /// </summary>
    public static EventRow[] Table() =>
    [
        Mail(Welcome, Target_RandomAdult, _ => !Has(WelcomeFlag)) with { Either = [Set(WelcomeFlag)] },
        Chapter(Call, "GgGhostGirlCall", s_caller, CanGirlCall) with
        {
            Either = [SetForGeneration("GgGhostGirlCallEvent"), Person(GetFrightened)],
        },
        Once(Call, "GgTheGrandmotherCall", s_caller, _ => Has(WelcomeFlag), Person(Plan("SearchForMysteryObject"))),
        Once(Popup, "GgOldFriendLetter", s_adult, ev => s_adult(ev) != null && Has(WelcomeFlag), Person(Plan("FeelingDepressed"))),
        Once(Call, "GgRealtorCall", s_caller, _ => Sightings >= 1 && Has(WelcomeFlag)) with
        {
            A = [ev => Everyone("HeebeeGeebies", fromAge: VillagerInfo.GetAgeData().ageNotToddler)(ev)],
        },
        Chapter(Mail, "TheCrankyNeighbors", Target_RandomAdult, _ => Has(s_beforeNeighbours) && !Has(Neighbours) && Generation > 1) with
        {
            Either = [Set(Neighbours)],
        },
        Once(Call, "GgHistoryArchiverCall", s_caller, _ => Has(Neighbours) && Generation >= 2 && Sightings > 1,
            Person(Plan("BrowsingWeb"))),
        Chapter(Popup, Research, s_adult, CanResearch) with
        {
            Either = [SetForGeneration("GgResearchingGhostsEvent"), Person(Plan("BrowsingWeb"))],
        },
        Once(Popup, "GgCommunitySafetyCampaign", s_adult, ev => s_adult(ev) != null && Has(Neighbours) && Coins > 50 && Generation > 1) with
        {
            A = [Spend(50)],
        },
        Once(Mail, "GgHandymanEmail", s_reader, _ => Has(Neighbours) && Generation >= 2 && Coins > 100) with { A = [Spend(100)] },
        Once(Call, "GgSnoopCall", s_caller, _ => Has(Neighbours)),
        Once(Popup, "GgFamilyDiscussion", s_adult, ev => Has(Priest, Neighbours) && s_adult(ev) != null, Everyone("FamilyDiscussion")),
        Once(Popup, "GgThePriestlyVisit", s_adult, ev => Has(Neighbours) && s_adult(ev) != null && Coins > 15) with
        {
            A = [Spend(15, Currency.Food), On(Researcher, Happiness(5))],
            B = [On(Researcher, Happiness(-5)), Everyone("HeebeeGeebies")],
        },
        Once(Mail, "GgTheParanormalInvestigators", s_reader, _ => Has(Neighbours, Priest)) with
        {
            A = [Gain(250, reason: "Event"), Everyone("HeebeeGeebies")],
        },
        Chapter(Popup, "GgTheFootprints", s_child, CanFindFootprints) with
        {
            Either = [CountFootprints, On(s_child, TheFootPrintsTeleport)],
        },
        Once(Popup, "GgTheDiscovery", s_child, ev => Has(s_beforeDiscovery) && Generation > 3 && s_child(ev) != null,
            On(s_child, Plan(Dig))),
    ];

    /// <summary>The last chapter never comes again, so the toy must not be lost if the digging is interrupted.</summary>
    public static void ResumeDiscovery()
    {
        // Does nothing before the last chapter is answered, after the toy is found, or while
        // somebody is already digging.
        if (!Has(Discovery) || GameSave.GetWorldState(WorldState.ggLostToyFound) > 0 || Doing(Dig) != null)
            return;
        // Prefers a child but accepts anybody, as the household may have no children left. If the
        // chosen person can't join or has no time, nothing starts and a later call can try again.
        if ((Household.SelectRandomLivingChild() ?? Household.GetRandom()) is { } digger && digger.CanJoin() && digger.HasTime())
            digger.StartPlan(Dig);
    }

    /// <summary>
    /// Raises the weight from the default of 1 to 2000. The welcome letter isn't built here and
    /// keeps a weight of 1.
    /// </summary>
    private static EventRow Chapter(Kind kind, string id, EventTarget target, Predicate<IslandEventDefinition> test) =>
        kind(id, target, test) with { Weight = Weight };

    /// <summary>A chapter that happens once. Its flag is its id followed by "Event".</summary>
    private static EventRow Once(
        Kind kind, string id, EventTarget target, Predicate<IslandEventDefinition> test, params EventEffect[] either) =>
        Chapter(kind, id, target, ev => !Has(id + "Event") && test(ev)) with { Either = [Set(id + "Event"), .. either] };

    /// <summary>
    /// True only if all the flags are set; a negated call with several flags would mean that at
    /// least one is missing.
    /// </summary>
    private static bool Has(params string[] flags) => Array.TrueForAll(flags, GameSave.HasTriggeredOnce);

    /// <summary>
    /// Gives one flag per generation, such as "GgResearchingGhostsEvent3" in the third. It uses the
    /// uncapped number, unlike Generation.
    /// </summary>
    private static string OfGeneration(string flag) => $"{flag}{GameSave.FamilyTree.CurrentGenNoCap}";

    private static EventEffect Set(string flag) => _ => GameSave.TriggerOnce(flag);

    /// <summary>
    /// The plain flag tells later chapters that this happened at all; the numbered one stops a
    /// repeat within the same generation.
    /// </summary>
    private static EventEffect SetForGeneration(string flag) => _ =>
    {
        GameSave.TriggerOnce(flag);
        GameSave.TriggerOnce(OfGeneration(flag));
    };

    private static void GetFrightened(Villager person) => person.StartPlan(RandomController.Chance(50) ? "Scared" : "HeebeeGeebies");

    /// <summary>
    /// Asks the research event for its person, so the priest's visit affects whoever did the
    /// research. The event must be registered under that id; if it yields nobody, On skips the
    /// change.
    /// </summary>
    private static Villager? Researcher(IslandEventDefinition ev) => IslandEventsManager.GetIslandEvent(Research)!.getVillager();

    private static bool CanGirlCall(IslandEventDefinition ev) =>
        !Has(Discovery) && !Has(OfGeneration("GgGhostGirlCallEvent")) && Has(WelcomeFlag);

    /// <summary>
    /// The person is asked for last, so none is chosen for a chapter that is still locked.
    /// </summary>
    private static bool CanResearch(IslandEventDefinition ev) =>
        Has(Neighbours) && !Has(Discovery) && !Has(OfGeneration("GgResearchingGhostsEvent"))
        && Sightings >= 2 && Generation >= 2 && s_adult(ev) != null;

    /// <summary>
    /// The toy count must match exactly: with 10 or 12 toys the footprints don't appear. The
    /// numbered flag allows one find per generation.
    /// </summary>
    private static bool CanFindFootprints(IslandEventDefinition ev) =>
        !Has(Discovery) && Has(Neighbours) && Generation >= 3 && s_child(ev) != null && !Has(OfGeneration(Footprints))
        && CollectiblesManager.GetNumAcquiredInCollection("Toys") == ToysBeforeFootprints;

    // The counter shares its flags with the first two generations, which never find footprints.
    private static void CountFootprints(IslandEventDefinition ev)
    {
        // A first find in generation 3 sets "3" and "1", and the next one in generation 4 sets "4"
        // and "2". The discovery waits for that "2".
        GameSave.TriggerOnce(OfGeneration(Footprints));
        GameSave.TriggerOnce(Footprints + (Has(Footprints + "1") ? "2" : "1"));
    }

    private static void TheFootPrintsTeleport(Villager child)
    {
        // The ghost girl is moved before the chase starts, so she is already in the yard when the
        // child sets off. The island must be loaded.
        child.TeleportGhostGirl(Island.instance!.GetTargetWayPointV3("YardGeneral2"));
        child.StartPlan("ChaseFootprints");
    }
}
