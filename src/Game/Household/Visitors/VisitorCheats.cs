using CheatsMenu;
using CheatsMenu.Attributes;

/// <summary>The console's entries for workers, guests and the ghost girl.</summary>
public static class VisitorCheats
{
    private const string GhostGirl = "Ghost Girl";

    [Cheat("Current Flicker Count", GhostGirl)]
    public static int FlickerCountCheat => GameSave.GGFlickeringLightsCount;

    [Cheat("Current Appearance Count", GhostGirl)]
    public static int AppearanceCountCheat => GameSave.GhostGirlCount;

    [Cheat("Time Until Next Flicker", GhostGirl)]
    public static int MinsTilFlicker => (int)GameSave.CurrentGGFlickeringLightsTimerTime.TotalMinutes;

    [Cheat("Temp Worker", "Spawn", "Plan id")]
    public static void SpawnTempWorkerDoingTrue(string planId) =>
        VillagerManager.Present?.GetWorkerTypeAndCount(planId, setFocus: false, null);

    [Cheat("Spawn Girl", GhostGirl)]
    public static void SpawnGhostGirl()
    {
        Island.instance?.MaybeShowGhostGirl(force: true);
        CheatMenuBuilder.Instance?.Hide();
    }

    [Cheat("Spawn Girl Doing", GhostGirl, "Plan id")]
    public static void SpawnGhostGirlDoing(string planId) => Show(planId, VillagerType.ghost);

    [Cheat("Flicker Lights", GhostGirl)]
    public static void GhostGirlLights()
    {
        Island.instance?.MaybeFlickerLights(force: true);
        CheatMenuBuilder.Instance?.Hide();
    }

    [Cheat("Spawn Guest", "Resort")]
    public static void SpawnGuest()
    {
        if (GameController.IsSecondHouse())
            Show("", VillagerType.guest);
    }

    [Cheat("Remove all guests", "Resort")]
    public static void RemoveAllGuestsCheat() => VillagerManager.Present?.RemoveAllGuests();

    private static void Show(string planId, VillagerType type)
    {
        VillagerManager.Present?.SpawnTempWorkersDoing(planId, setFocus: true, type, lastOfCrew: false, null);
        CheatMenuBuilder.Instance?.Hide();
    }
}
