using CheatsMenu.Attributes;
using Engine;
using Hearthvale.GardenAndLawn;

/// <content>Moves the game clock forward by years and simulates them at once.</content>
public partial class GameController
{
    private const string TimeWarpLock = "time_warp";

    /// <param name="asCheat">Takes <paramref name="cheatTime"/> minutes instead of the years that are sold.</param>
    /// <returns>How many years an adult of the household aged; without one, how many years went by.</returns>
    public static int TimeWarp(bool asCheat, int cheatTime)
    {
        if (Instance == null)
            return 0;

        Household.AllVillagersTimeflowUpkeep(timeWarpOverride: false, onlyUpdateTime: false);
        Household.AllPetsTimeflowUpkeep(timeWarpOverride: false, onlyUpdateTime: false);
        SaveController.LockSave(TimeWarpLock);
        int coinsBefore = GameSave.GetCurrency(Currency.Coins);
        int years;
        try
        {
            ApprovalController.Instance?.ApprovalTimeflowUpkeep(timeWarpOverride: false);
            ClearTheHouse();
            years = LiveThrough(WarpSpan(asCheat, cheatTime));
            Household.RemoveAllTempWorkers();
            if (!asCheat)
                LetServicesCleanUp();
            foreach (Lawn lawn in LawnAndGardenManager.GetActiveLawns())
                lawn.LogicUpdate();
            EventManager.Cloud.TimeWarpFinished -= WaitBeforeUpdatePicture;
            EventManager.Cloud.TimeWarpFinished += WaitBeforeUpdatePicture;
            RoomManager.instance?.FinishConstructionOnAllRooms();
            MalfunctionCheck();
        }
        finally
        {
            SaveController.UnlockSave(TimeWarpLock);
        }

        AnalyticSystem.ReportEvent("CURRENCY.TW_RESULTS", new Dictionary<string, object>
        {
            ["coins_earned"] = (GameSave.GetCurrency(Currency.Coins) - coinsBefore).ToString(),
        });
        SaveController.ForceSave();
        GameSave.SetVillageLastSave(GameSystem.GetGameDateTime(), isCheat: false);
        return years;
    }

    /// <summary>After a time warp everybody looks older, also in the family book.</summary>
    public static void WaitBeforeUpdatePicture()
    {
        EventManager.Cloud.TimeWarpFinished -= WaitBeforeUpdatePicture;
        Household.UpdatePeepTextures();
        GameSave.FamilyTree.UpdateCurrentFamilyRecord(-1);
    }

    [Cheat("Game Time: Add Hours", "Time")]
    public static void AddHoursCheat(string hours)
    {
        if (Instance == null || !int.TryParse(hours, out int count))
            return;
        DebugTool.Log($"doing{hours}hour cheat");
        TimeWarp(asCheat: true, count * 60);
    }

    [Cheat("Game Time: Add Minutes", "Time")]
    public static void AddMinutesCheat(string minutes)
    {
        if (Instance == null || !int.TryParse(minutes, out int count))
            return;
        DebugTool.Log($"doing{minutes}min cheat");
        TimeWarp(asCheat: true, count);
    }

    [Cheat("Real Time: Add Minutes", "Time")]
    public static void AddRealMinutesCheat(string minutes)
    {
        if (Instance != null && int.TryParse(minutes, out int count))
            GameSave.ActualTimePlayed = GameSave.ActualTimePlayed.AddMinutes(count);
    }

    /// <summary>Moves the clock without any of the cleaning up that a time warp does.</summary>
    public void AddHoursForCheat(int amount)
    {
        DebugTool.Log($"Game Time pre cheat {GameSystem.GetGameDateTime():T}");
        GameSave.UserPauseTime -= TimeSpan.FromHours(amount);
        DebugTool.Log($"Game Time post cheat {GameSystem.GetGameDateTime():T}");
        UpdateVillagersAndPets(timeWarpOverride: true);
        OnUpdate();
    }

    /// <summary>How many years a bought time warp skips.</summary>
    public static int YearsOfTimeWarp => GameSave.TitleFlagInt("TimeWarpNumber", 0);

    private static TimeSpan WarpSpan(bool asCheat, int cheatTime) => asCheat
        ? TimeSpan.FromMinutes(cheatTime)
        : TimeSpan.FromSeconds(YearsOfTimeWarp * (int)GameSettings.gameYearToRealSeconds);

    private static void ClearTheHouse()
    {
        DataStorage.ClearEmailPhoneEvents();
        Household.FinishAllCurrentBehaviours();
        RoomManager.instance?.RemoveAllMalfunctions();
        House.Instance.DeactivateAllProps();
        MachineFire.RepairAll();
        RepairCalls.ForgetRepairs();
    }

    private static int LiveThrough(TimeSpan span)
    {
        Villager? sample = Household.GetRandomAdultVillagerBusyOrNot();
        int ageBefore = sample.Ref()?.Age ?? 0;
        CollectiblesManager.ExpectLeap();
        GameSave.UserPauseTime -= span;
        Instance!.UpdateVillagersAndPets(timeWarpOverride: true);
        Instance.OnUpdate();
        return sample.Ref()?.IsAlive() == true
            ? (sample!.Age - ageBefore) / Household.ageData.ageSlices
            : (int)(span.TotalSeconds / GameSettings.gameYearToRealSeconds);
    }

    private static void LetServicesCleanUp()
    {
        DateTime now = GameSystem.GetGameDateTime();
        bool maid = GameSave.MaidPurchased, gardener = GameSave.GardenerPurchased;
        if (maid)
        {
            CollectiblesManager.RemoveAllTrash(gardener);
            GameSave.MaidTimer = ServiceVisits.NextMaidVisit(now);
        }
        else if (gardener)
        {
            CollectiblesManager.RemoveAllWeeds();
        }

        if (gardener)
            GameSave.GardenerTimer = ServiceVisits.NextGardenerVisit(now);
    }
}
