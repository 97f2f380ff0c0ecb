using Hearthvale.GardenAndLawn;

/// <summary>Every heritage bonus, with what it sets.</summary>
public static class AppliedBonuses
{
    private static AppliedBonusInfo Info => VillagerManager.Instance.abi;

    public static IAppliedBonus[] Create() =>
    [
        new Bonus_LottoData(),
        Tier("MaidSalary", value => Info.amountOfAdditionalMaidSalary = value),
        new Bonus_AmountModToGroceryPrice(),
        Tier("StartingBank", value => Info.startingBank = value),
        WithoutTarget("StartingPoo"),
        Tier("AdoptionSalaryThreshold", value => Info.adoptionSalaryThreshold = value),
        Limit("MinHappiness", start: 0, value => Info.minHappiness = value, (plan, value) => plan.minHappiness = value),
        Limit("MaxHappiness", start: 100, value => Info.maxHappiness = value, (plan, value) => plan.maxHappiness = value),
        Limit("MinHealth", start: 100, value => Info.minHealth = value, (plan, value) => plan.minHealth = value),
        Limit("MaxHealth", start: 100, value => Info.maxHealth = value, (plan, value) => plan.maxHealth = value),
        Limit("MinPoo", start: 100, value => Info.minPoo = value, (plan, value) => plan.minPoo = value),
        Limit("MaxPoo", start: 100, value => Info.maxPoo = value, (plan, value) => plan.maxPoo = value),
        Limit("MinHunger", start: 100, value => Info.minHunger = value, (plan, value) => plan.minHunger = value),
        Limit("MaxHunger", start: 100, value => Info.maxHunger = value, (plan, value) => plan.maxHunger = value),
        Tier("MinHT", value => Info.minHT = value),
        Tier("MaxHT", value => Info.maxHT = value),
        Tier("SicknessDamageFromHealth", value => Info.sicknessDamageFromHealth = value),
        Tier("FoodToRecieveHealthDamage", value => Info.foodToRecieveHealthDamage = value),
        Tier("AmountOfCoinsPerPack", value => Info.amountOfCoinsPerPack = value),
        Tier("AmountOfHTFromGarbage", value => Info.amountOfHTFromGarbage = value),
        Tier("ExactHTPerHealth", value => Info.exactHTPerHealth = value),
        Tier("ExpectedRoomUpgradeForHappiness", value => Info.expectedRoomUpgradeForHappiness = value),
        Tier("AmountOfHTPerNutrient", value => Info.amountOfHTPerNutrient = value),
        Tier("MinimumCareerToGainHT", value => Info.minimumCareerToGainHT = value),
        Tier("PatriarchCareerToModHT", value => Info.patriarchCareerMod = value),
        Tier("MatriarchCareerToModHT", value => Info.matriarchCareerMod = value),
        WithoutTarget("AmountOfHTFromBankAccount"),
        Tier("AmountOfMinHTFromBankAccount", value => Info.amountOfMinHTFromBankAccount = value),
        Tier("AmountOfLowHTFromBankAccount", value => Info.amountOfLowHTFromBankAccount = value),
        Tier("AmountOfOkHTFromBankAccount", value => Info.amountOfOkHTFromBankAccount = value),
        Tier("AmountOfMidHTFromBankAccount", value => Info.amountOfMidHTFromBankAccount = value),
        Tier("AmountOfHighHTFromBankAccount", value => Info.amountOfHighHTFromBankAccount = value),
        Tier("ExactHTLossPerHungerLevel", value => Info.exactHTLossPerHungerLevel = value),
        WithoutTarget("LawnAndGarden"),
        Garden((garden, value) => garden with { WaterReserveMaxMod = value }),
        Garden((garden, value) => garden with { WateringIncrementMod = value }),
        Garden((garden, value) => garden with { WateringDecrementMod = value }),
        Garden((garden, value) => garden with { NeedsWateringLevelMod = value }),
    ];

    /// <summary>Bonuses that the manager doesn't hold.</summary>
    public static IAppliedBonus[] CreateSpare() =>
    [
        Tier("AmountOfLowHTFromGarbage", value => Info.amountOfLowHTFromGarbage = value),
        Tier("AmountOfMidHTFromGarbage", value => Info.amountOfMidHTFromGarbage = value),
        Tier("AmountOfHighHTFromGarbage", value => Info.amountOfHighHTFromGarbage = value),
    ];

    private static TierBonus Tier(string name, Action<int> set) => new("Bonus_" + name, set);

    private static TierBonus WithoutTarget(string name) => Tier(name, static _ => { });

    // One effect drives all four garden settings.
    private static TierBonus Garden(Func<GardenLawnBonusSettings, int, GardenLawnBonusSettings> change) => Tier("GardenWaterReserveMaxMod",
        value => LawnAndGardenManager.Instance.BonusSettings = change(LawnAndGardenManager.Instance.BonusSettings, value));

    private static NeedLimitBonus Limit(string name, int start, Action<int> set, Action<BehaviorRequirements, int> require) =>
        new("Bonus_" + name, start, set, require);
}
