/*
 * Builds the list of heritage bonuses and ties each to the setting it changes.
 * HeritageBonusManager calls Create when it wakes and keeps the result. The small factory methods
 * turn a name, a starting value and a setter into a bonus object. A setter runs only when its
 * bonus is activated with a fame effect that has a value for the career's fame. Most setters write
 * to the household's AppliedBonusInfo, while the garden ones replace the settings of
 * LawnAndGardenManager.
 */
using Hearthvale.GardenAndLawn;

/// <summary>Every heritage bonus, with what it sets.</summary>
public static class AppliedBonuses
{
    /// <summary>
    /// Looked up whenever a setter runs and not when the list is built, so a bonus writes to the
    /// object that VillagerManager holds at that time.
    /// </summary>
    private static AppliedBonusInfo Info => VillagerManager.Instance.abi;

    /// <summary>
    /// Each call makes new bonuses that are back at their starting values, but it does not undo
    /// what earlier ones have written. The four garden entries at the end share one id, so all four
    /// must be activated for an effect to reach all its settings. Each copies the current settings
    /// with one value changed, which keeps what the others have set.
    /// </summary>
    public static IAppliedBonus[] Create() =>
    [
        new Bonus_LottoData(),
        Tier("MaidSalary", start: 0, value => Info.amountOfAdditionalMaidSalary = value),
        new Bonus_AmountModToGroceryPrice(),
        Tier("StartingBank", start: 100, value => Info.startingBank = value),
        WithoutTarget("StartingPoo", start: 0),
        Tier("AdoptionSalaryThreshold", start: 100, value => Info.adoptionSalaryThreshold = value),
        Limit("MinHappiness", start: 0, value => Info.minHappiness = value, (plan, value) => plan.minHappiness = value),
        Limit("MaxHappiness", start: 100, value => Info.maxHappiness = value, (plan, value) => plan.maxHappiness = value),
        Limit("MinHealth", start: 100, value => Info.minHealth = value, (plan, value) => plan.minHealth = value),
        Limit("MaxHealth", start: 100, value => Info.maxHealth = value, (plan, value) => plan.maxHealth = value),
        Limit("MinPoo", start: 100, value => Info.minPoo = value, (plan, value) => plan.minPoo = value),
        Limit("MaxPoo", start: 100, value => Info.maxPoo = value, (plan, value) => plan.maxPoo = value),
        Limit("MinHunger", start: 100, value => Info.minHunger = value, (plan, value) => plan.minHunger = value),
        Limit("MaxHunger", start: 100, value => Info.maxHunger = value, (plan, value) => plan.maxHunger = value),
        Tier("MinHT", start: 0, value => Info.minHT = value),
        Tier("MaxHT", start: 100, value => Info.maxHT = value),
        Tier("SicknessDamageFromHealth", start: -1, value => Info.sicknessDamageFromHealth = value),
        Tier("FoodToRecieveHealthDamage", start: -1, value => Info.foodToRecieveHealthDamage = value),
        Tier("AmountOfCoinsPerPack", start: -30, value => Info.amountOfCoinsPerPack = value),
        Tier("AmountOfHTFromGarbage", start: 30, value => Info.amountOfHTFromGarbage = value),
        Tier("ExactHTPerHealth", start: -1, value => Info.exactHTPerHealth = value),
        Tier("ExpectedRoomUpgradeForHappiness", start: -30, value => Info.expectedRoomUpgradeForHappiness = value),
        Tier("AmountOfHTPerNutrient", start: -30, value => Info.amountOfHTPerNutrient = value),
        Tier("MinimumCareerToGainHT", start: -1, value => Info.minimumCareerToGainHT = value),
        Tier("PatriarchCareerToModHT", start: 10, value => Info.patriarchCareerMod = value),
        Tier("MatriarchCareerToModHT", start: 10, value => Info.matriarchCareerMod = value),
        WithoutTarget("AmountOfHTFromBankAccount", start: -1),
        Tier("AmountOfMinHTFromBankAccount", start: -30, value => Info.amountOfMinHTFromBankAccount = value),
        Tier("AmountOfLowHTFromBankAccount", start: -15, value => Info.amountOfLowHTFromBankAccount = value),
        Tier("AmountOfOkHTFromBankAccount", start: 35, value => Info.amountOfOkHTFromBankAccount = value),
        Tier("AmountOfMidHTFromBankAccount", start: 20, value => Info.amountOfMidHTFromBankAccount = value),
        Tier("AmountOfHighHTFromBankAccount", start: 15, value => Info.amountOfHighHTFromBankAccount = value),
        Tier("ExactHTLossPerHungerLevel", start: -1, value => Info.exactHTLossPerHungerLevel = value),
        WithoutTarget("LawnAndGarden", start: 1),
        Garden((garden, value) => garden with { WaterReserveMaxMod = value }),
        Garden((garden, value) => garden with { WateringIncrementMod = value }),
        Garden((garden, value) => garden with { WateringDecrementMod = value }),
        Garden((garden, value) => garden with { NeedsWateringLevelMod = value }),
    ];

    /// <summary>
    /// The id with its prefix must equal the SubTypeID of a fame effect: "MaidSalary" becomes
    /// "Bonus_MaidSalary". The start only seeds the bonus's Value and is not passed to the setter.
    /// StartingBank therefore reports 100 while Info.startingBank is still 0, until it is
    /// activated.
    /// </summary>
    private static TierBonus Tier(string name, int start, Action<int> set) => new("Bonus_" + name, start, set);

    /// <summary>
    /// Activation still updates the bonus's Value, but nothing else receives it, so whoever needs
    /// it must read it from the bonus.
    /// </summary>
    private static TierBonus WithoutTarget(string name, int start) => Tier(name, start, static _ => { });

    // One effect drives all four garden settings.
    private static TierBonus Garden(Func<GardenLawnBonusSettings, int, GardenLawnBonusSettings> change) =>
        Tier("GardenWaterReserveMaxMod", start: 1,
            value => LawnAndGardenManager.Instance.BonusSettings = change(LawnAndGardenManager.Instance.BonusSettings, value));

    /// <summary>
    /// The two setters run at different times. Activate calls the first, while the second runs only
    /// in ChangeIdlePlansRequirements, which passes the current Value to each idle plan. Activate
    /// first, or the plans get the starting value.
    /// </summary>
    private static NeedLimitBonus Limit(string name, int start, Action<int> set, Action<BehaviorRequirements, int> require) =>
        new("Bonus_" + name, start, set, require);
}
