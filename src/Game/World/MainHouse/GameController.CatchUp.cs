using Engine;

/// <content>Simulates the time that passed while the game was closed, when the house opens.</content>
public partial class GameController
{
    private void HandleStartSimulationTrigger()
    {
        if (!IsMainHouse())
        {
            Log.Error("don't sart sim if not main house");
            return;
        }

        EventManager.Game.StartSimulationTrigger -= HandleStartSimulationTrigger;
        bool isNew = GameSave.IsNewVillage;
        GameSave.SecondsSinceLastPlayed = isNew ? 0 : (int)(GameSystem.GetGameDateTime() - GameSave.VillagerLastSave).TotalSeconds;
        UpdateVillagersAndPets(timeWarpOverride: false);
        OpenHouse();
        if (isNew)
            StartNewHousehold();
        if (Household.VillagersAliveCheck())
            Island.instance.Ref()?.PanCameraToLikelyObjet();

        HeritageBonusManager.Instance.ApplyToHousehold();
        EventManager.Game.OnSimulationEnded();
        ReportStart();
    }

    private void OpenHouse()
    {
        GameSave.SimCompleted = true;
        Island.instance.Ref()?.SubUpdateAll();
        ready = true;
        GameSave.SetVillageLastSave(GameSystem.GetGameDateTime(), isCheat: false);
        progressTracker.FinishAllQuery();
    }

    private static void StartNewHousehold()
    {
        Household.SetupVillagers(saveNewVillage: true, firstLoad: false);
        Household.TriggerNewVillagerPopup("", button: false);
    }

    private static void ReportStart() => AnalyticSystem.ReportEvent("GAME.START_GAME", new Dictionary<string, object>
    {
        ["offersSeen"] = GameSave.GetUniqueSwrveSalesSeen(),
        ["activeEvents"] = string.Join(",", HvEventSystem.ActiveEvents.Select(running => running.Id)),
        ["HouseTimePlayed"] = GameSave.GetMinutesStringFromDateTimeCounter(GameSave.HouseTimePlayed),
        ["ResortTimePlayed"] = GameSave.GetMinutesStringFromDateTimeCounter(GameSave.ResortTimePlayed),
        ["TripTimePlayed"] = GameSave.GetMinutesStringFromDateTimeCounter(GameSave.TripTimePlayed),
    });
}
