using System.Collections;
using Engine;
using Screens;

/// <summary>Runs the resort. Time passes here without ageing anybody.</summary>
public sealed class House2Controller : PlaceController
{
    private const string TimeGoal = "ResortTime", FamilyGoal = "ResortFamily";

    /// <summary>Who has spent no longer here is welcomed as a newcomer.</summary>
    private const int FirstVisitSeconds = 4;

    public override GameScenes GameScene => GameScenes.HOUSE2;

    protected override DateTime TimePlayed
    {
        get => GameSave.ResortTimePlayed;
        set => GameSave.ResortTimePlayed = value;
    }

    public override void UpdateVillagersAndPets(bool timeWarpOverride)
    {
        Simulate(timeWarpOverride, onlyUpdateTime: true);
        Household.GuestsUpdate();
    }

    protected override void OnActivate()
    {
        base.OnActivate();
        // Before the scene, whose people choose their first plans while it loads.
        StartRoutine(DataStorage.instance!.LoadTripPlans("House2", guestsPresent: true));
    }

    protected override void OnRemoved() => OnDestroyed();

    protected override void Arrive(GameScenes oldScene)
    {
        HUD?.SetScoldAndPraiseInteractable(true);
        if (oldScene == GameScenes.FAMILYTRIP)
            FamilyTripController.ComeHome();
        Household.InitGuests();
        StartRoutine(SettleIn());
        StartRoutine(CountTime());
        ResortReport.Send(
            "RESORT.ACCESSED",
            ("garbageCount", GameSave.GetSecondHouseTrashCount()),
            ("emailNotification", GameSave.NextResortStoryEvent.Length > 0),
            ("guestCount", Household.guests.Count));
    }

    protected override void UpdatePlace(float step)
    {
        ResortStoryEventsManager.CheckForStoryEvent();
        Household.UpdateVillagers();
        UpdateVillagersAndPets(timeWarpOverride: false);
        CollectiblesManager.TimedUpdate();
        UpdateNextObject();
        DateTime now = GameSystem.GetGameDateTime();
        ServiceVisits.CallMaidIfDue(now);
        ServiceVisits.CallGardenerIfDue(now);
    }

    private IEnumerator SettleIn()
    {
        yield return Wait.For(0.5f);
        if (!IsRunning)
            yield break;
        Household.ShuffleAllVillagers(firstLoad: false);
        if (!AchievementManager.IsAchievementComplete(TimeGoal) && AchievementManager.GetAchievementProgress(TimeGoal) <= FirstVisitSeconds)
        {
            ScreenManager.Instance.GetScreenInstance<ResortFirstAccessScreen>().Open();
            GameSave.DailyEmail.RecordLifeEvent(ELifeEventId.eLifeEvent_ResortOpened, -1, "", "none");
        }

        int newcomers = Household.VillagersCount(adult: false) - AchievementManager.GetAchievementProgress(FamilyGoal);
        if (newcomers > 0 && !AchievementManager.IsAchievementComplete(FamilyGoal))
            AchievementManager.UpdateAchievement(FamilyGoal, newcomers);
    }

    private IEnumerator CountTime()
    {
        while (Current == this && !AchievementManager.IsAchievementComplete(TimeGoal))
        {
            yield return Wait.For(1);
            if (IsRunning)
                AchievementManager.UpdateAchievement(TimeGoal, 1);
        }
    }
}
