using System.Collections;
using CheatsMenu.Attributes;
using Engine;

/// <content>The stay, from arriving to leaving.</content>
public sealed partial class FamilyTripController
{
    private const float SettleSeconds = 0.5f;

    protected override bool IsRunning => base.IsRunning && FamilyTripTimer.TimerActive;

    protected override DateTime TimePlayed
    {
        get => GameSave.TripTimePlayed;
        set => GameSave.TripTimePlayed = value;
    }

    [Cheat("Set Trip Funds", "Family Trip")]
    public static void SetFunds(int value) => GameSave.SetCurrency(Currency.TravelFunds, value);

    public override void UpdateVillagersAndPets(bool timeWarpOverride) => Simulate(timeWarpOverride, onlyUpdateTime: true);

    protected override void OnDeactivate()
    {
        base.OnDeactivate();
        GameSave.TriggerTravelFunds(set: false);
        RememberOffer();
    }

    protected override void OnViewDeactivate()
    {
        if (ThereIsCustomMusic())
            MusicController.Present?.PlayMusicById("");
    }

    protected override void OnUpdate()
    {
        GameSave.TriggerTravelFunds(FamilyTripTimer.TimerActive && CurrentEventDefinition is { travelFundsEnabled: true });
        // Also while the window about the end of the stay is open, or the family would age by that time at home.
        if (base.IsRunning)
            UpdateVillagersAndPets(timeWarpOverride: false);
        base.OnUpdate();
    }

    protected override void UpdatePlace(float step)
    {
        Household.UpdateVillagers();
        CollectiblesManager.TimedUpdate();
    }

    /// <summary>The stay has stood still, and with it all that runs by the game's clock.</summary>
    protected override void ReturnAfter(TimeSpan away)
    {
        GameSave.UserPauseTime += away;
        GameSave.FamilyTripEnteredTime += away;
    }

    protected override void HandleSceneChanged(GameScenes newScene, GameScenes oldScene)
    {
        base.HandleSceneChanged(newScene, oldScene);
        if (newScene != GameScene || CurrentEventDefinition is not { } trip)
            return;
        StartRoutine(DataStorage.instance!.LoadTripPlans(trip.id, guestsPresent: false));
        SetTripEntered();
    }

    protected override void Arrive(GameScenes oldScene)
    {
        if (CurrentEventDefinition is not { } trip)
            return;
        HUD?.SetScoldAndPraiseInteractable(trip.scoldAndPraiseEnabled);
        if (ThereIsCustomMusic())
            MusicController.Present?.PlayMusicById(trip.specialMusic);
        CountVisit(trip);
        // Its news would else open at home, right after the holiday.
        if (ActiveTripEventInstance is { } news)
            GameSave.MarkEventSeen(news.Id);
        AnalyticSystem.ReportEvent("FAMILYTRIP.SCENELOADED", new() { ["EventId"] = trip.id });
        Owner.Get<FamilyTripTimer>()!.StartFamilyTripTimer(trip);
        StartRoutine(Settle(trip));
    }

    private static void CountVisit(TripEventDefinition trip)
    {
        AchievementManager.UpdateAchievements(1, "Vacationer", "MoreVacationer");
        List<string> visited = GameSave.CompletedFamilyTrips ?? [];
        if (visited.Contains(trip.sceneId))
            return;
        AchievementManager.UpdateAchievement("SeeTheWorld", 1);
        GameSave.CompletedFamilyTrips = [.. visited, trip.sceneId];
    }

    private static IEnumerator Settle(TripEventDefinition trip)
    {
        yield return Wait.For(SettleSeconds);
        GameSave.ResetTripCoolDowns();
        Outings.Forget();
        Household.ShuffleAllVillagers(firstLoad: false);
        if (Household.VillagersAliveCheck())
            Island.instance?.PanCameraToLikelyObjet();
        TripTexts.Say(Utils.Localize(trip.id + "Arrive"));
    }
}
