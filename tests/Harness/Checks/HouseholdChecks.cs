/*
 * Watches for currencies below zero, coins that change unannounced, a save that stays locked, and
 * people or pets whose record isn't the one in the save. The finders read the game's state anew at
 * each look; of them, only the CoinBook remembers anything, which ties it to one game.
 */
namespace Harness.Checks;

/// <summary>Money and the save.</summary>
internal static class HouseholdChecks
{
    /// <summary>
    /// The finding's subject is the same for every reason, so these seconds also add up while one
    /// lock follows another.
    /// </summary>
    private const double LongestSaveLock = 120;

    private static readonly string[] s_currencies =
        [Currency.Coins, Currency.Food, Currency.PetFood, Currency.TravelFunds, Currency.Gems, Currency.Lavastone, Currency.TechPoints];

    /// <summary>
    /// Debts and stray records have no patience and are reported at the first look that finds them.
    /// </summary>
    public static IEnumerable<Check> Table(HeadlessGame game) =>
    [
        new("Debt", "I have less than nothing", () => s_currencies.Where(currency => GameSave.GetCurrency(currency) < 0)
            .Select(debt => new Finding(debt, $"{GameSave.GetCurrency(debt)} {debt}"))),
        new("SilentCoins", "Coins came or went, and nothing told me why", new CoinBook(game).FindDifference),
        new("NothingSaved", "Nothing is saved any more", () => SaveController.SaveLocked
            ? [new Finding("lock", SaveController.LockReason(), LongestSaveLock)] : []),
        new("StrayRecord", "What happens to somebody isn't saved", () => VillagerManager.IsNotNull() ? StrayRecords() : []),
    ];

    /// <summary>The save notices changes in its own records alone. A person or pet with a copy would be stored as they were.</summary>
    private static IEnumerable<Finding> StrayRecords() =>
    [
        .. from person in VillagerManager.Instance.villagers
           where person.status is { tempWorker: false } record && GameSave.Villagers.GetObjectByObject(record) != record
           select new Finding(person, person.Name),
        .. from pet in VillagerManager.Instance.Pets
           where GameSave.Pets.GetObjectByObject(pet.GetStatus()) != pet.GetStatus()
           select new Finding(pet, pet.Name),
    ];
}
