/*
 * Compares what the save promises, such as due times, queued news, paid workers, births and
 * homecomings, with what has come about. Watchfulness takes the rows of Table once and asks them
 * again at every look, so their functions read GameSave and VillagerManager afresh. AtHome wraps
 * each row and lets it search only at a quiet moment in the main house. What it finds goes out as
 * a Finding, along with the seconds that the state may last.
 */
using Screens;

namespace Harness.Checks;

/// <summary>What the game has told the player to expect.</summary>
internal static class PromiseChecks
{
    /// <summary>
    /// Seconds of running time, not of the game's calendar: the first for news and paid workers,
    /// the second for timers, births and homecomings.
    /// </summary>
    private const double LongestWait = 120, LongestDelay = 240;

    /// <summary>Points in game time at which something happens by itself; default for never.</summary>
    private static readonly (string Name, Func<DateTime> Due)[] s_timers =
    [
        ("an island event", static () => IslandEventsManager.Instance() is { Enabled: true } ? GameSave.IslandEventTimer : default),
        ("other weather", static () => GameSave.WeatherTimer),
        ("a breakdown", static () => GameSave.MalfunctionTimer),
        // A second baby waits until the arms of the first one's parents are free.
        ("the answer to an adoption", static () =>
            AdoptionReply.IsBaby(GameSave.AdoptionPendingQueue) && !AdoptionReply.CanCarryBaby() ? default : GameSave.AdoptionTimer),
        ("a letter from college", static () =>
            DataStorage.EmailMessageQueued(Metadata.EmailMessage.FromCollegeKid) ? default : GameSave.CollegeKidEmailTimer),
        ("the food club's parcel", static () => GameSave.FoodClubTimer),
        // It comes at real midnight, which a leap of game time doesn't bring closer.
        ("the interest", static () => GameSave.InterestTimer < GameSystem.GetRealServerDateTime() ? GameSave.InterestTimer : default),
        ("the maid", static () => HiredHelp.Maid.IsPaid ? GameSave.MaidTimer : default),
        ("the gardener", static () => HiredHelp.Gardener.IsPaid ? GameSave.GardenerTimer : default),
        ("the maid's bill", static () => GameSave.MaidPurchased ? GameSave.MaidPaidTimer : default),
        ("the gardener's bill", static () => GameSave.GardenerPurchased ? GameSave.GardenerPaidTimer : default),
    ];

    /// <summary>
    /// A timer that is off gives the default date, whose year is 1, so the test for the year drops
    /// it. The due time is part of the finding's key: a timer that ran out at 12:00 and is set to
    /// 15:00 counts as a new matter if it runs out again.
    /// </summary>
    public static IEnumerable<Check> Table() =>
    [
        new("Overdue", "Something that was to come doesn't come", AtHome(() =>
            from timer in s_timers
            let due = timer.Due()
            where due.Year > 1 && due < GameSystem.GetGameDateTime()
            select new Finding((timer.Name, due), timer.Name, LongestDelay))),
        new("NewsWaits", "Something has happened, but nobody tells me", AtHome(() => GameSave.LifeEvents.eventQueue is [var first, ..]
            ? [new Finding(first, $"{first.lifeEvent} of {first.targetName1}", LongestWait)]
            : [])),
        new("NobodyComes", "I've paid for somebody who doesn't come", AtHome(() =>
            GameSave.CalledRepairs.Where(job => !VillagerManager.Instance.IsVisiting(WorkerJob.Find(job).Type))
                .Select(job => new Finding(job, LongestWait)))),
        new("LateBaby", "The baby is overdue", AtHome(() =>
            VillagerManager.Instance.villagers.Where(IsOverdue).Select(mother => new Finding(mother, mother.Name, LongestDelay)))),
        new("StaysAway", "Somebody should be home again", AtHome(() =>
            VillagerManager.Instance.villagers.Concat<AbstractVillager>(VillagerManager.Instance.Pets).Where(IsAwayTooLong)
                .Select(one => new Finding(one, one.Name, LongestDelay)))),
    ];

    /// <summary>
    /// Null means that nothing could be judged now, while an empty result means that all is well.
    /// The test comes first because the searches need a world that is ready.
    /// </summary>
    private static Func<IEnumerable<Finding>?> AtHome(Func<IEnumerable<Finding>> find) => () => IsQuietAtHome ? find() : null;

    // News waits for an open window or a held button, and while a dead person lies in the house.
    private static bool IsQuietAtHome =>
        Watchfulness.HasWorld && GameController.IsMainHouse() && Sight.TopWindow() is null && !ScreenManager.IsBusy
            && VillagerManager.Instance.villagers.Exists(person => person.IsHere())
            && !VillagerManager.Instance.villagers.Exists(person => person.IsDead());

    /// <summary>
    /// Only a mother who is here counts.
    /// </summary>
    private static bool IsOverdue(Villager person)
    {
        // Ages are compared in slices. With 10 slices to a year and an ageBaby of 2, a pregnancy
        // begun at 300 is overdue from 321, not yet at 320.
        VillagerInfo.AgeData ages = VillagerInfo.GetAgeData();
        return person.IsHere() && person.IsPregnant() && person.Age > person.ImpregnatedAt() + ages.ageSlices * ages.ageBaby;
    }

    /// <summary>
    /// The switch binds tighter than the comparison, so it picks the limit first. Staying exactly
    /// as long as the limit is still in time. Any other reason, or no SaveData, gives a limit that
    /// no count of years exceeds.
    /// </summary>
    private static bool IsAwayTooLong(AbstractVillager one) => one.YearsAwayFromHome() > one.SaveData?.LeftHomeReason switch
    {
        "ShortTermBoardingSchool" => BoardingSchoolAge.Read().ShortStay,
        "LongTermBoardingSchool" => BoardingSchoolAge.Read().LongStay,
        "PetDayCareShortTerm" => YearsOf(SimLoopInfo.GetPetDayCareData().shortTermDuration),
        "PetDayCareLongTerm" => YearsOf(SimLoopInfo.GetPetDayCareData().longTermDuration),
        _ => int.MaxValue,
    };

    /// <summary>
    /// Pet day care gives its durations in slices, but the time away is counted in years.
    /// </summary>
    private static int YearsOf(int slices) => VillagerInfo.GetAgeData().YearsOf(slices);
}
