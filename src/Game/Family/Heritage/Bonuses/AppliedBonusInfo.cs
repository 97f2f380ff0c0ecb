/// <summary>The household's values that heritage bonuses set. They start at the tuning's; HT is the happiness trend.</summary>
public sealed class AppliedBonusInfo
{
    /// <summary>
    /// The fields without an initializer start at 0 and not at a tuning value, until a bonus sets
    /// them.
    /// </summary>
    public int minHealth;
    public int maxHealth;
    public int minMaxHealth;
    /// <summary>
    /// The tuning is read once, while the object is built. A later change of the tuning does not
    /// reach an existing object.
    /// </summary>
    public int minHappiness = Creation.happyBase;
    /// <summary>
    /// The upper limit is the base plus the random spread: a base of 40 with a spread of 20 would
    /// give 60. The other max fields that add a Rand value work alike.
    /// </summary>
    public int maxHappiness = Creation.happyBase + Creation.happyRand;
    public int minPoo = Creation.pooBase;
    public int maxPoo = Creation.pooBase + Creation.pooRand;
    public int minHunger = Creation.hungerBase;
    public int maxHunger = Creation.hungerBase + Creation.hungerRand;
    public int minHT = Creation.happyTrendBase;
    public int maxHT = Creation.happyTrendBase + Creation.happyTrendRand;
    public int startingBank;
    public int startingSalary;
    public int adoptionSalaryThreshold;
    public int sicknessDamageFromHealth = Health.sickDamage;
    public int amountOfCoinsPerPack;
    public int amountOfAdditionalMaidSalary;
    /// <summary>
    /// AmountOfHTFromGarbage sets this one. The low, mid and high amounts below have no entry in
    /// AppliedBonuses.Create, so activating that list leaves them at the tuning's values.
    /// </summary>
    public int amountOfHTFromGarbage = Happiness.debrisMinAdjust;
    public int amountOfLowHTFromGarbage = Happiness.debrisLowAdjust;
    public int amountOfMidHTFromGarbage = Happiness.debrisMidAdjust;
    public int amountOfHighHTFromGarbage = Happiness.debrisHighAdjust;
    public int exactHTPerHealth = Happiness.healthAdjust;
    public int expectedRoomUpgradeForHappiness = Happiness.upgradeAdjust;
    public int foodToRecieveHealthDamage = Health.starvationDamage;
    public int amountOfHTPerNutrient = Happiness.orgFoodHTBase;
    public int minimumCareerToGainHT;
    public int patriarchCareerMod = Happiness.patriarchCareerMod;
    public int matriarchCareerMod = Happiness.matriarchCareerMod;
    public int amountOfMinHTFromBankAccount = Happiness.coinsMinAdjust;
    public int amountOfLowHTFromBankAccount = Happiness.coinsLowAdjust;
    public int amountOfOkHTFromBankAccount = Happiness.coinsOkAdjust;
    public int amountOfMidHTFromBankAccount = Happiness.coinsMidAdjust;
    public int amountOfHighHTFromBankAccount = Happiness.coinsHighAdjust;
    public int exactHTLossPerHungerLevel = Happiness.hungerAdjust;
    /// <summary>
    /// A factor and not an amount, so 1 leaves prices as they are. It is a float because its bonus
    /// stores the value unrounded.
    /// </summary>
    public float amountOfModPrice = 1;

    /// <summary>
    /// Static because field initializers cannot use instance members.
    /// </summary>
    private static SimLoopInfo.PeepCreationInfo Creation => SimLoopInfo.GetPeepCreateData();

    private static SimLoopInfo.LoopHealthData Health => SimLoopInfo.GetSimLoopHealthData();

    private static SimLoopInfo.LoopHappinessData Happiness => SimLoopInfo.GetSimLoopHappyData();
}
