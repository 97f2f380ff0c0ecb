using System.Numerics;
using Engine;

/// <summary>Predicates that <see cref="VillagerManager"/> uses to select persons.</summary>
internal static class PersonFilters
{
    public static readonly string[] MourningPlans = ["MourningTheDead", "MournPetGrave"];

    /// <summary>A wedding dance, and what a film, a rocket, perfume or the storyteller's horn begins. These don't come again.</summary>
    private static readonly string[] s_treats =
    [
        "WatchMovie", "GotoFireworks", "GotoFireworksFountain", "TellStory", "ListenStory", "CelebratingMarriage2",
        "CelebratingMarriage2Target",
    ];

    /// <summary>The squared distance within which two stand points count as equal.</summary>
    private const float SamePoint = 1e-10f;

    /// <summary>What people do, in the order in which it is harder to call them from it.</summary>
    private enum Occupation
    {
        None,
        Task,
        Bed,
        Need,
        Work,
        Crucial,
    }

    /// <summary>In the house: not at college, boarding school or day care.</summary>
    public static bool IsPresent(this AbstractVillager one) => one.Exists(checkLeftHome: true);

    /// <summary>Somewhere in the scene, and not hidden. Those who are away are inactive.</summary>
    public static bool IsInSight(this AbstractVillager one) => one.Owner.ActiveSelf && !one.IsHidden();

    /// <summary>In the house and alive.</summary>
    public static bool IsHere(this AbstractVillager one) => one.IsPresent() && one.IsAlive();

    /// <summary>
    /// Whether they still live here: alive, at home and not about to move out. Only then can they be given, sold or promised anything.
    /// </summary>
    public static bool LivesHere(this AbstractVillager one) => one.IsHere() && !one.LeavingHome();

    /// <summary>Away, but coming home again, unlike those at college.</summary>
    public static bool IsAtBoardingSchool(this Villager person) =>
        person.LeftHomeFor("ShortTermBoardingSchool") || person.LeftHomeFor("LongTermBoardingSchool");

    public static bool IsHired(this Villager person) => person.status is { tempWorker: true };

    public static bool IsAtWork(this AbstractVillager one) => one.IsDoingPlanOfType(PlanType.work);

    /// <summary>A working adult of the household.</summary>
    public static bool WorksHere(this Villager person) => person.LivesHere() && person.IsWorkingAdult() && !person.IsHired();

    /// <summary>Whether the television that the person watches has this stand point; zero matches everybody.</summary>
    public static bool WatchesAt(this Villager person, Vector3 standPoint) => standPoint.LengthSquared() < SamePoint
        || (person.TVObject.Ref() is { } tv
            && Vector3.DistanceSquared(tv.GetStandPointInWorld(ensureWalkablePoint: true), standPoint) < SamePoint);

    /// <summary>Whether they follow the ghost girl to her toy, which almost nothing may interrupt.</summary>
    public static bool HasGhostToy(this AbstractVillager one) => one.GetCurrentPlanId() == "DiscoverGhostGirlToy";

    /// <summary>
    /// Whether a plan for many may call them away. Nobody leaves the dead, a paid lesson or ride, a repair, or what they were given to
    /// use for it.
    /// </summary>
    public static bool CanJoin(this AbstractVillager one)
    {
        string plan = one.GetCurrentPlanId();
        return one.IsHere() && !one.HasGhostToy() && plan != "GettingTutored" && !one.IsAtPaidAttraction() && !MourningPlans.Contains(plan)
            && !one.Plans.Exists(static active => active.item.Length > 0)
            && !Breakdowns.All.Any(breakdown => breakdown.Repair.Length > 0 && breakdown.Repair == plan);
    }

    /// <summary>
    /// As <see cref="CanJoin(AbstractVillager)"/>. Nobody is called to what they are too young or too ill for, or couldn't do
    /// with a baby in their arms.
    /// </summary>
    public static bool CanJoin(this Villager person, string planId) => person.CanJoin()
        && (DataStorage.FindPlan(planId)?.requirements is not { } needs
            || (person.DisplayAge() >= needs.minAgeReq
                && !(needs.reqNotSick && person.IsSick())
                && !(needs.reqNotNursing && person.IsCaringForBaby())));

    /// <summary>Whether they do nothing that a new vase, the shopping, a game or somebody else's joy should interrupt.</summary>
    public static bool HasTime(this Villager person) => OccupationOf(person) == Occupation.None;

    /// <summary>Whether somebody else's plan may call them from what they do. What isn't listed waits until they have time.</summary>
    public static bool HasTimeFor(this Villager person, [ContentId("plan")] string planId) => OccupationOf(person) <= planId switch
    {
        "GotoFireworks" or "GotoFireworksFountain" or "WatchMovie" or "MatchmakingLoop" => Occupation.Task,
        // It stays warm, but the very ill need it.
        "HavingAMealDispatch" or "EatAtPicnicTable" or "EatFromTheGrill" => Occupation.Bed,
        "RetrievePet" => Occupation.Work,
        _ => Occupation.None,
    };

    /// <summary>One of those who can best be called from what they do, or null if there is nobody.</summary>
    public static Villager? LeastBusy(this IEnumerable<Villager> people) =>
        people.GroupBy(OccupationOf).MinBy(static alike => alike.Key)?.ToList().GetRandom();

    private static Occupation OccupationOf(Villager person) =>
        // The player would lose a baby, and the washing machine run over.
        Embrace.IsUnderWay(person) || person.DoingLaundry ? Occupation.Crucial
        : person.IsAtWork() ? Occupation.Work
        // Whoever is in a tent sleeps unseen.
        : person.IsAsleep() || person.IsHidden() || person.IsShowing("Eat") || MealDecisions.IsAtMeal(person)
            || BathroomDecisions.BathroomOf(person) is not null ? Occupation.Need
        : person.KeepsToBed() ? Occupation.Bed
        // Cooks would leave everybody without a meal, and whoever does as the player said wouldn't go back to it.
        : person.IsDoingPlanOfType(PlanType.cooking) || person.IsDoingAsTold || s_treats.Contains(person.GetCurrentPlanId())
            ? Occupation.Task
        : Occupation.None;

    /// <summary>Whoever shares a sofa sleeps sitting.</summary>
    public static bool IsAsleep(this Villager person) => person.IsShowing("Sleep") || person.IsShowing("Doze");

    /// <summary>Whether they lie in bed or are on the way there, the very ill too.</summary>
    public static bool KeepsToBed(this Villager person) =>
        person.GetCurrentPlanId() is "SleepAdult" or "SleepKids" or "FeelingVerySick";

    private static bool IsShowing(this Villager person, string clips) =>
        person.AnimationController.CurrentAction?.StartsWith(clips, StringComparison.Ordinal) == true;

    private static bool IsAtPaidAttraction(this AbstractVillager one) =>
        one.Plans.Exists(static active => active.plan is { requirements.tripbudget: > 0 });

    public static bool IsWatchingTelevision(this Villager person) => person.GetCurrentPlanId() is "WatchTVDispatch" or "WatchMovie"
        // Whoever has put on a film is still using that item.
        || person.GetSubBev().StartsWith("Sub-WatchTVDispatch", StringComparison.Ordinal);

    public static bool HasEmptyHands(this AbstractVillager one) => one.carryingObjects.Count == 0;

    /// <param name="gender"><see cref="VillagerGender.none"/> matches everyone.</param>
    public static bool Is(this Villager person, VillagerGender gender) => gender == VillagerGender.none || person.Gender == gender;

    /// <summary>Whether a thing with these limits is for the person.</summary>
    /// <param name="minAge">Years; 0 for no limit. If it is set, there is no upper limit.</param>
    /// <param name="maxAge">Years; 0 for no limit.</param>
    public static bool IsAged(this Villager person, int minAge, int maxAge) =>
        minAge != 0 ? person.DisplayAge() >= minAge : maxAge == 0 || person.DisplayAge() <= maxAge;

    public static bool Is(this Villager person, AgeSelecter ages) =>
        (ages.HasFlag(AgeSelecter.child) && person.IsNotAdult())
        || (ages.HasFlag(AgeSelecter.ableAdult) && person.IsAdult() && !person.IsElderly())
        || (ages.HasFlag(AgeSelecter.elderly) && person.IsElderly());
}
