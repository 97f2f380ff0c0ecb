/// <content>Simulates the time that passed while the game was closed, when the house opens.</content>
public partial class GameController
{
    protected override void StartSimulation()
    {
        bool isNew = GameSave.IsNewVillage;
        GameSave.SecondsSinceLastPlayed = isNew ? 0 : (int)(GameSystem.GetGameDateTime() - GameSave.VillagerLastSave).TotalSeconds;
        UpdateVillagersAndPets(timeWarpOverride: false);
        OpenHouse();
        if (isNew)
            StartNewHousehold();
        if (Household.VillagersAliveCheck())
            Island.instance?.PanCameraToLikelyObjet();

        foreach (Villager person in Household.villagers)
            HeritageBonusManager.Instance.FindHeritageCareer(person.CareerObject.id);
        EventManager.Game.OnSimulationEnded();
        // Chance has a say in what happened meanwhile, and killing the game would ask it again.
        SaveController.ForceSave();
        ReportStart();
    }

    private void OpenHouse()
    {
        GameSave.SimCompleted = true;
        base.StartSimulation();
        GameSave.SetVillageLastSave(GameSystem.GetGameDateTime(), isCheat: false);
        progressTracker.FinishAllQuery();
    }

    private static void StartNewHousehold()
    {
        Household.SetupVillagers(saveNewVillage: true, firstLoad: false);
        Household.TriggerNewVillagerPopup();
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
