namespace Harness.Checks;

/// <summary>Money, the save, and what was promised.</summary>
internal static class HouseholdChecks
{
    private const double LongestSaveLock = 120, LongestWait = 120, LongestDelay = 240;

    private static readonly string[] s_currencies =
        [Currency.Coins, Currency.Food, Currency.PetFood, Currency.TravelFunds, Currency.Gems, Currency.Lavastone, Currency.TechPoints];

    /// <summary>Points in game time at which something happens by itself.</summary>
    private static readonly (string Name, Func<DateTime> Due)[] s_timers =
    [
        ("an island event", static () => GameSave.IslandEventTimer),
        ("other weather", static () => GameSave.WeatherTimer),
        ("a breakdown", static () => GameSave.MalfunctionTimer),
        ("the answer to an adoption", static () => GameSave.AdoptionTimer),
        ("a letter from college", static () =>
            DataStorage.EmailMessageQueued(Metadata.EmailMessage.FromCollegeKid) ? default : GameSave.CollegeKidEmailTimer),
    ];

    public static IEnumerable<Check> Table() =>
    [
        new("Debt", "I have less than nothing", () => s_currencies.Where(currency => GameSave.GetCurrency(currency) < 0)
            .Select(debt => new Finding(debt, $"{GameSave.GetCurrency(debt)} {debt}"))),
        new("LostCoins", "Coins are gone, and nothing told me why", new CoinBook().FindMissing),
        new("NothingSaved", "Nothing is saved any more", () => SaveController.SaveLocked
            ? [new Finding("lock", SaveController.LockReason(), LongestSaveLock)] : []),
        new("Overdue", "Something that was to come doesn't come", FindOverdue),
        new("NewsWaits", "Something has happened, but nobody tells me", FindWaitingNews),
    ];

    private static IEnumerable<Finding>? FindOverdue()
    {
        if (!IsQuietAtHome)
            return null;
        DateTime now = GameSystem.GetGameDateTime();
        return from timer in s_timers
               let due = timer.Due()
               where due.Year > 1 && due < now
               select new Finding((timer.Name, due), timer.Name, LongestDelay);
    }

    // News waits for an open window, and while a dead person lies in the house.
    private static bool IsQuietAtHome =>
        Watchfulness.HasWorld && GameController.IsMainHouse() && Sight.TopWindow() is null && !InventoryBar.IsDecorateModeOn
            && VillagerManager.Instance.villagers.Exists(person => person.IsHere())
            && !VillagerManager.Instance.villagers.Exists(person => person.IsDead());

    private static IEnumerable<Finding>? FindWaitingNews() => !IsQuietAtHome ? null
        : GameSave.LifeEvents.eventQueue is [var first, ..]
            ? [new Finding(first, $"{first.lifeEvent} of {first.targetName1}", LongestWait)]
            : [];
}
