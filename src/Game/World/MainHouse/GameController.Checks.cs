using Screens;

/// <content>Periodic checks, run in rotation at one per second.</content>
public partial class GameController
{
    private const string FoodClubDefaultsKey = "FoodClubDefaults";
    private const int NoticeWidth = 700;
    private const int MostInterestDays = 2;
    private const int MinutesBetweenReminders = 3;

    /// <summary>Saved, as the player may leave before it is read.</summary>
    private static bool needNextGenShown
    {
        get => GameSave.FamilyTree.isNextGenerationDue;
        set => GameSave.FamilyTree.isNextGenerationDue = value;
    }

    /// <summary>When the player is told again that the house is empty. Game time.</summary>
    private DateTime _nextReminder;

    private static ELifeEventId NextLifeEvent => GameSave.LifeEvents.PopLifeEventPending(peekEvent: true);

    private bool LifeEventIsDue() =>
        (NextLifeEvent != ELifeEventId.eLifeEvent_None || (NobodyLives() && CanRemind())) && CanShowLifeEvent();

    private bool CanRemind() => GameSystem.GetGameDateTime() >= _nextReminder;

    /// <summary>
    /// Not over anything that the player reads. While there is a dead person in the house, only deaths are announced, those of pets too.
    /// </summary>
    private static bool CanShowLifeEvent() => !ScreenManager.IsBusy && !GameSave.IsNewVillage
        && (NextLifeEvent is ELifeEventId.eLifeEvent_Death or ELifeEventId.eLifeEvent_PetDeath || !Household.HasDead());

    /// <summary>Neither over a dead person nor in an empty house.</summary>
    internal static bool CanCelebrate => !Household.HasDead() && !(IsMainHouse() && NobodyLives());

    /// <summary>Whether nobody of the household is alive and at home.</summary>
    internal static bool NobodyLives() => !Household.villagers.Exists(static person => person.IsHere() && !person.IsHired());

    private void CheckLifeEvents()
    {
        if (!CanShowLifeEvent())
            return;

        ELifeEventId shown = GameSave.LifeEvents.PopLifeEventPending(peekEvent: false);
        if (shown == ELifeEventId.eLifeEvent_Death && GameSave.FamilyTree.needNewGenerationNotify)
        {
            needNextGenShown = true;
            return;
        }

        // The scene that has just opened.
        if (ScreenManager.IsBusy)
            return;
        bool familyIsLost = NobodyLives();
        if (GameSave.FamilyTree.CanStartNextGeneration(checkTreeFull: false))
            OfferNextGeneration(familyIsLost);
        else if (familyIsLost)
            OfferNewFamily();
    }

    private void OfferNextGeneration(bool familyIsLost)
    {
        if (!needNextGenShown && !(familyIsLost && CanRemind()))
            return;
        if (needNextGenShown || GameSave.FamilyTree.CountSurivingChildren() > 0)
            AnnounceNextGeneration();
        else
            ShowFamilyLost();
    }

    private static void OfferNewFamily()
    {
        if (GameSave.FamilyTree.CurrentGeneration < 1)
            ReAdoptFamily();
        else
            ShowFamilyLost();
    }

    private void AnnounceNextGeneration()
    {
        ShowNotice("StartNewGen", NextGenerationMessage(), () => needNextGenShown = false);
        NewMenuController.instance?.openFamilyTreeMenu();
        _nextReminder = GameSystem.GetGameDateTime().AddMinutes(MinutesBetweenReminders);
    }

    private static string NextGenerationMessage()
    {
        if (GameSave.FamilyTree.CountSurivingChildren() == 0)
            return "eTipStartNewGenerationNoKids";
        if (!Household.villagers.Exists(static person => GameSave.FamilyTree.IsChildOfCurrentGen(person.UniqueId)))
            return "eTipStartNewGenerationUnborn";
        return NobodyLives() ? "eTipStartNewGenerationAway" : "eTipStartNewGeneration";
    }

    private static void ShowFamilyLost() => ShowNotice("DeathMessage", "eSayFamilyLost", ReAdoptFamily);

    private static void ShowNotice(string id, string message, Action whenClosed) =>
        AlertPop.Show(id, "", Utils.Localize(message), [Utils.Localize("OK")], (_, button) =>
        {
            if (button == 0)
                whenClosed();
        }, priority: false, NoticeWidth);

    private static void DeliverFoodClub()
    {
        DateTime now = GameSystem.GetGameDateTime();
        if (now <= GameSave.FoodClubTimer)
            return;
        FoodClubDefaults club = GameSave.TitleFlagObject(FoodClubDefaultsKey, default(FoodClubDefaults));
        GameSave.GainCurrency(Currency.Food, club.AmountOfFood, "FoodClub", convertForHolder: true);
        GameSave.FoodClubTimer = now.AddHours(club.ResetHours);
        foreach (FoodGroups group in (ReadOnlySpan<FoodGroups>)[FoodGroups.grains, FoodGroups.dairy, FoodGroups.meats, FoodGroups.veggies])
            Household.UpdateNutritionAllVillagers(group, organics: false);
    }

    private static void MalfunctionCheck()
    {
        if (!IsMainHouse() || GameSave.CurrentMalfunctionTime <= TimeSpan.Zero)
            return;
        Island.instance?.CheckForMalfunction();
        SimLoopInfo.MalfunctionWeights pace = SimLoopInfo.GetMalfunctionWeightData();
        GameSave.MalfunctionTimer = GameSystem.GetGameDateTime()
            .AddMinutes(pace.minsBetweenMalfs + RandomController.GetInt(0, pace.minsBetweenMalfsRand));
    }

    // Real midnight counts, not the game's: interest is a reason to come back tomorrow.
    private static void PayInterest()
    {
        DateTime now = GameSystem.GetRealServerDateTime();
        if (GameSave.InterestTimer > now)
            return;
        int overdue = (int)Math.Min((now - GameSave.InterestTimer).TotalDays, MostInterestDays);
        int amount = GameSave.GetMoney().InterestFor(Math.Min(overdue + 1, MostInterestDays));
        GameSave.GainCurrency(Currency.Coins, amount, "interest", "earned", convertForHolder: true);
        GameSave.InterestTimer = now.Date.AddDays(1);
    }

    private static void CheckIslandEvents()
    {
        if (Household.HasDead() || Household.IsMourning()
            || Household.SelectRandomLivingVillager(adultNeeded: true, VillagerGender.none) == null)
            return;
        IslandEventsManager.CheckForIslandEvent();
        ResortStoryEventsManager.CheckForStoryEvent();
    }
}
