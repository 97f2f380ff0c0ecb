using Engine;
using PluginIntegration.AdNetworks;

/// <summary>Whether the heads of the household conceive, and how they take it.</summary>
internal static class Conception
{
    private const int YoungestToCelebrate = 5;

    public static void Try()
    {
        if (VillagerManager.Instance.GetParentVillagers() is not [var mother, var father])
            return;
        if (mother.Gender == father.Gender)
        {
            if (VillagerManager.Instance.IsRoomToPopulate())
                mother.Remark("eSayBetterAdopt");
            return;
        }

        Log.Info($"conception time {mother.Name}");
        bool succeeds = RandomController.Chance(
            ChanceOfPregnancy(mother.DisplayAge(), mother.Fertility, father.DisplayAge(), father.Fertility));
        Log.Info($"Chance of Pregnancy {(succeeds ? "success" : "fail")}");
        if (!succeeds)
            Disappoint(mother, father);
        else if (Pregnancy.Impregnate(mother, father, twins: false, triplets: false))
            Celebrate(mother, father);
    }

    public static bool IsTooOld(Villager one) =>
        one.Gender == VillagerGender.female && one.DisplayAge() > SimLoopInfo.GetPregnancyData().femaleAgeInfertile;

    /// <returns>In percent; it may lie outside 0 to 100.</returns>
    public static int ChanceOfPregnancy(int femaleAge, int femaleFertility, int maleAge, int maleFertility)
    {
        SimLoopInfo.PregnancyData tuning = SimLoopInfo.GetPregnancyData();
        if (femaleAge > tuning.femaleAgeInfertile)
            return 0;

        int chance = tuning.baseFertilityIndex
            - (100 - maleFertility) / tuning.maleFertilityDivisor
            - (100 - femaleFertility) / tuning.femaleFertilityDivisor
            - Math.Max(0, maleAge - tuning.maleAgeToAdjust) / tuning.maleAgeDivisor;
        if (femaleAge > tuning.femaleAgeToAdjust)
            chance += (tuning.femaleAgeToSubtract - femaleAge) * tuning.femaleAgeMultiplier;
        return chance;
    }

    private static void Disappoint(Villager mother, Villager father)
    {
        SimLoopInfo.LoopHappinessData mood = SimLoopInfo.GetSimLoopHappyData();
        int pause = SimLoopInfo.GetPregnancyData().minsBetweenBabyAttempts;
        GameSave.BabyTimer = GameSystem.GetGameDateTime().AddMinutes(pause);
        mother.AdjustHappinessTrend(mood.matriachFailConceiveHT);
        father.AdjustHappinessTrend(mood.patriachFailConceiveHT);
        mother.AdjustHappiness(mood.matriachFailConceiveHappy);
        father.AdjustHappiness(mood.patriachFailConceiveHappy);
        mother.Remark(Utils.Localize("eSayNoBabyYet").Replace("[value]", $"{pause}"));
        AdNetworkController.TryShowInterstitial();
    }

    private static void Celebrate(Villager mother, Villager father)
    {
        GameSave.LifeEvents.QueueLifeEventPending(ELifeEventId.eLifeEvent_Birth, GameSave.PendingKids[0], null);
        VillagerManager.Instance.MakeAllVillagersDoIt("CelebratingBaby", YoungestToCelebrate, int.MaxValue, VillagerGender.none, 0);

        SimLoopInfo.LoopHappinessData mood = SimLoopInfo.GetSimLoopHappyData();
        mother.AdjustHappinessTrend(mood.matriachConceiveHT);
        father.AdjustHappinessTrend(mood.patriachConceiveHT);
        foreach (Villager parent in (Villager[])[mother, father])
        {
            parent.AdjustHappiness(mood.conceiveHappyBase - mood.conceiveHappyMod * (int)(parent.ProcreationDesireIndex() - 1));
            // Those who embrace have been left out above: nothing calls them away.
            if (Embrace.IsUnderWay(parent))
                parent.SetIdlePlan("CelebratingBaby", forgetPlans: true, triggerAbort: false);
        }

        GameSave.OpenReview("Made Baby", cheatCall: false);
    }
}
