/*
 * Answers what the game asks about login, cloud saving and the saved game. Login and save queries
 * return constants: the player counts as logged in, no save is running or locked, and no updates
 * are pending. The Exists methods look for their component in the world at each call. Pause times
 * and counts live in static properties, so they are shared by all callers and last as long as the
 * process.
 */
using Engine;

// Holds the places of the save model and the backend client until they are there. Take a class out when it comes.

public abstract partial class BaseClientPlugin : Component
{
    public static bool LoggedIn => true;
    public static string UUID => "";
    public static DateTime GetUTCTime() => Clock.UtcNow;
}

public partial class PlayFabClientPlugin : BaseClientPlugin
{
    public static string TitleID => "";
    public static bool Exists() => World.Find<PlayFabClientPlugin>() != null;
    /// <summary>
    /// Deletes nothing itself: it raises a cloud script request, and the work is up to whatever
    /// handles that event.
    /// </summary>
    public static void UnlinkAllAccountsAndDelete() => EventManager.Cloud.OnCloudScriptRequest("DeletePlayerAccount", null);
}

public partial class SaveUpgradeController : Component
{
    public static bool Exists() => World.Find<SaveUpgradeController>() != null;
}

public partial class SaveController : Component
{
    public static bool IsSaving => false;
    public static bool SaveLocked => false;
    public static bool SaveForceLocked => false;
    public static bool Exists() => World.Find<SaveController>() != null;
    public static bool ShouldSave() => false;
    public static bool SaveDataUpdatesPending() => false;
    public static bool CurrencyUpdatesPending() => false;
    /// <summary>
    /// Raises the game-saved event directly, whichever value is passed.
    /// </summary>
    public static void ForceSave(bool saveEvenWhenLocked) => EventManager.Save.OnGameSaved(false);
    public static void LockSave(string reason)
    {
    }

    public static void UnlockSave(string reason)
    {
    }
}

public partial class GameSave : Component
{
    public static bool isNew;
    public static bool SimCompleted;
    public static string? SelectedPlan => null;
    public static string? UUID => null;
    public static SettingsDefinition? Settings => null;
    /// <summary>
    /// Reads the server clock at each access, so two reads can differ.
    /// </summary>
    public static DateTime LaunchDate => GameSystem.GetRealServerDateTime();
    public static DateTime UserPausedAt { get; set; }
    public static DateTime VillagerLastSave { get; private set; }
    public static TimeSpan UserPauseTime { get; set; }
    public static TimeSpan SimulationPauseTime { get; set; }
    public static int PauseCount { get; set; }
    public static int ResetCount { get; set; }
    public static int DaysActive => 0;
    public static bool Exists() => World.Find<GameSave>() != null;
    /// <summary>
    /// The zero date means not paused, so a pause is ended by setting UserPausedAt back to default.
    /// </summary>
    public static bool HasPaused() => UserPausedAt != default;
    /// <summary>
    /// Paused at 12:00 and asked at 12:05 server time, this gives five minutes. UserPausedAt has to
    /// come from the same clock. Without the check, an unset date would give a span of some two
    /// thousand years.
    /// </summary>
    public static TimeSpan HasPausedFor() => HasPaused() ? GameSystem.GetRealServerDateTime() - UserPausedAt : TimeSpan.Zero;
    /// <summary>
    /// The property's setter is private, so other classes set the date here. It is stored alike for
    /// either value of isCheat.
    /// </summary>
    public static void SetVillageLastSave(DateTime value, bool isCheat) => VillagerLastSave = value;
}
