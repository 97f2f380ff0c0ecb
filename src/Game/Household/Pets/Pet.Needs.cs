using Engine;

public partial class Pet
{
    public override void UpdateHealthState()
    {
        SimLoopInfo.LoopHealthData tuning = SimLoopInfo.GetSimLoopHealthData();
        int change = tuning.maxNutrientsAdjust;
        if (Happiness <= tuning.minHappyThreshold)
            change += tuning.minHappyAdjust;
        if (Hunger >= tuning.lowHungerThreshold)
            change += tuning.lowHungerAdjust;
        if (Hunger >= tuning.maxHungerThreshold)
            change += tuning.maxHungerAdjust;
        if (IsSick() && RandomController.Chance(tuning.sickChanceToDamage))
            change += tuning.sickDamage;
        change = Clamp(change, tuning.maxLoss, tuning.maxGain);
        AdjustHealth(change);
        if (showDebug)
            Log.Info($"Update pet health state {(Health < 1 ? "they died " : "")}{change}");
    }

    public override void UpdateHappinessState()
    {
        SimLoopInfo.LoopHappinessData joy = SimLoopInfo.GetSimLoopHappyData();
        int food = GameSave.GetCurrency(Currency.PetFood);
        if (Happiness < joy.happyLowThreshold)
            AdjustHappinessTrend(joy.happyLowAdjust);
        else if (Happiness > joy.happyHighThreshold)
            AdjustHappinessTrend(joy.happyHighAdjust);
        FeelLarder(joy, food);
        if (IsSick())
            AdjustHappinessTrend(joy.sickAdjust);
        FeelHome(joy);
        if (Hunger >= joy.hungerThreshold)
            AdjustHappinessTrend(joy.hungerAdjust);
        if (Health <= joy.healthThreshold)
            AdjustHappinessTrend(joy.healthAdjust);
        FollowTrend(joy, food);
    }

    public override void UpdateDisease()
    {
        SimLoopInfo.LoopDiseaseData tuning = SimLoopInfo.GetSimLoopDiseaseData();
        int chance = VillagerManager.Instance.CheckPetsForContageousSymptoms(this)
            ? tuning.chanceOfDiseaseOtherSick
            : tuning.chanceOfDisease;
        if (RandomController.GetInt(tuning.chanceOfDiseaseOdds, 0) < chance)
            SetIsSick(true);
    }

    private void FeelHome(SimLoopInfo.LoopHappinessData joy)
    {
        int debris = CollectiblesManager.DebrisCount;
        if (debris <= joy.debrisMinThreshold)
            AdjustHappinessTrend(joy.debrisMinAdjust);
        else if (debris < joy.debrisLowThreshold)
            AdjustHappinessTrend(joy.debrisLowAdjust);
        int furniture = HouseJoys.CountFurniture();
        AdjustHappinessTrend(furniture > joy.furniturePlacedCount ? joy.furniturePlacedAdjust : furniture);
        AdjustHappinessTrend(joy.petAdjust);
        int company = VillagerManager.Instance.GetPopulation(kidsOnly: false, countLeftHome: false, includePets: true);
        AdjustHappinessTrend(company == 1 ? joy.lonelyAdjust : joy.popBaseModifier + joy.popModifier * (company - 1));
    }
}
