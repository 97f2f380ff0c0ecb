using Engine;

/// <summary>A candidate marries into the household.</summary>
internal static class Wedding
{
    private const int LargestLoveDowry = 149, LargestPlainDowry = 370;

    public static void Hold(Villager adult, VillagerSave candidate, string name, int dowry)
    {
        candidate.name = name;
        Villager spouse = MoveIn(candidate);
        GameSave.FamilyTree.MarriageAdjustParents();

        VillagerManager household = VillagerManager.Instance;
        if (household.GetParentVillagers() is [var matriarch, var patriarch])
        {
            GrantDowry(dowry, matriarch, patriarch);
            Unite(matriarch, patriarch);
            Celebrate(adult, spouse);
        }
        else
        {
            adult.GiveUp();
            Log.Error("one parent missing");
        }

        GameSave.FamilyTree.ChangeVillagerName(spouse, spouse.Name);
        SaveController.ForceSave();
    }

    /// <summary>Nobody dances beside the dead: the couple mourns with the family.</summary>
    private static void Celebrate(Villager adult, Villager spouse)
    {
        if (VillagerManager.Instance.Vigil is { } vigil)
        {
            adult.StartPlan(vigil);
            spouse.StartPlan(vigil);
        }
        else
        {
            adult.StartTogether("CelebratingMarriage2", spouse, "CelebratingMarriage2Target");
        }
    }

    private static Villager MoveIn(VillagerSave candidate)
    {
        // The id wasn't reserved, and the clock ran, while the player made up their mind.
        candidate.id = GameSave.GetFreeVillagerID();
        candidate.lastProcessed = GameSystem.GetGameDateTime();

        Villager spouse = VillagerManager.Instance.CreateVillager(candidate, VillagerType.normal, dontSetId: false)!;
        Arrivals.PlaceBeforeHouse(spouse);
        spouse.StartBehaviour("LookingAtHouse");
        return spouse;
    }

    private static void GrantDowry(int dowry, Villager matriarch, Villager patriarch)
    {
        if (dowry > LargestPlainDowry)
            AchievementManager.UpdateAchievement("MarryRich", 1);
        else if (dowry <= LargestLoveDowry)
            AchievementManager.UpdateAchievement("MarryLove", 1);
        if (matriarch.CareerObject.name == patriarch.CareerObject.name)
            AchievementManager.UpdateAchievement("PerfectMatch", 1);
        GameSave.GainCurrency(Currency.Coins, dowry, "marriage", convertForHolder: true);
    }

    private static void Unite(Villager matriarch, Villager patriarch)
    {
        GameSave.BabyTimer = default;
        GameSave.FamilyTree.UpdateParents(matriarch, patriarch);
        GameSave.FamilyTree.MarriageAdjustChildren();

        SimLoopInfo.LoopHappinessData joy = SimLoopInfo.GetSimLoopHappyData();
        matriarch.AdjustHappinessTrend(joy.matriachMarriageHT);
        patriarch.AdjustHappinessTrend(joy.patriachMarriageHT);
        matriarch.AdjustHappiness(joy.matriachMarriageHappy);
        patriarch.AdjustHappiness(joy.patriachMarriageHappy);
        GameSave.LifeEvents.QueueLifeEventPending(ELifeEventId.eLifeEvent_Wedding, matriarch.SaveData, patriarch.SaveData);
    }
}
