using Engine;
using Engine.Drawing;

/// <summary>Runs the main house: drives its people, pets, objects and checks, each frame in the same order.</summary>
public partial class GameController : PlaceController
{
    private static readonly SceneInstance<GameController> s_instance = new();

    private static GameController? Instance => s_instance.Value;

    public Camera? mainCamera;

    private bool isSimulating;
    private bool wasPaused;

    public override GameScenes GameScene => GameScenes.GAME;

    public static bool Ready => Instance?.ready ?? false;

    public static bool Closing => Instance?.closing ?? false;

    public static bool IsSimulating => Instance?.isSimulating ?? false;

    public static bool IsSimulatingInGame => false;

    public static bool Exists() => Instance != null;

    public static bool IsMainHouse()
    {
        if (GameSystem.SceneOwner == null)
        {
            Log.Error("active game control is null");
            return true;
        }

        return GameSystem.SceneOwner!.GameScene is not (GameScenes.FAMILYTRIP or GameScenes.HOUSE2);
    }

    public static bool IsSecondHouse() => GameSystem.SceneOwner?.GameScene == GameScenes.HOUSE2;

    public static bool IsOwnedHouse() => IsMainHouse() || IsSecondHouse();

    /// <summary>Prefix of the current house's keys and names.</summary>
    public static string GetHousePrefix() => IsSecondHouse() ? "House2" : "";

    /// <summary>Seconds since the house was entered.</summary>
    public static float GetSimulationTimer() => Instance?.simulationTime ?? 0;

    public static TimeSpan GetTimeTilNextSimLoop() => Instance == null
        ? TimeSpan.Zero
        : TimeSpan.FromSeconds(
            Math.Max(0, (int)(GameSettings.gameYearToRealSeconds / Household.ageData.ageSlices) - (int)Instance!.simulationTime));

    public static GameInputControl? GetInputController() => (Current ?? Instance)?.Owner.Get<GameInputControl>();

    public static void CancelInput() => GetInputController().Ref()?.CancelInput();

    public static void SetClosing()
    {
        if (Instance != null)
            Instance!.closing = true;
    }

    public void GotoMenu()
    {
        closing = true;
        PlayFabClientPlugin.StoreNow();
        GameControlAccess.GotoMenu();
        GameSave.SimCompleted = false;
    }

    public static void WasPaused(bool paused)
    {
        if (Instance != null)
            Instance!.wasPaused = paused;
        else
            Log.Error($"couldn't set pause state {paused}");
    }

    public static void ShowNewVillagerPopup(bool fromChildren) =>
        Household.TriggerAdoptionMenu(isChild: false, fromChildren, null, fromCloning: false);

    public static void ShowNewVillagerPopup(VillagerRecord record, bool fromCloning) =>
        Household.TriggerAdoptionMenu(isChild: false, !fromCloning, record, fromCloning);

    /// <summary>Whether a guest's bonus for this behaviour may be granted again: once an hour.</summary>
    public static bool IsVIPBonusTimer(string behaviour)
    {
        Dictionary<string, DateTime> timers = GameSave.GetVIPLounge().VIPBonusTimer;
        timers.TryAdd(behaviour, default);
        return GameSystem.GetGameDateTime() > timers[behaviour];
    }

    public static void AddVIPBonusTimer(string behaviour)
    {
        if (IsVIPBonusTimer(behaviour))
            GameSave.GetVIPLounge().VIPBonusTimer[behaviour] = GameSystem.GetGameDateTime().AddMinutes(60);
    }

    protected override void OnWake() => s_instance.Set(this);

    protected override void OnStart() => progressTracker.Start();

    protected override void OnRemoved()
    {
        OnDestroyed();
    }

    protected override void OnActivate()
    {
        base.OnActivate();
        simulationTime = 0;
        // For callers outside: the game itself never raises it.
        EventManager.Game.GameReady += ResetTimerCheck;
    }

    protected override void OnDeactivate()
    {
        base.OnDeactivate();
        EventManager.Game.GameReady -= ResetTimerCheck;
    }
}
