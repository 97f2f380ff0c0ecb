using Engine;
using Engine.Drawing;

/// <summary>Runs the main house: drives its people, pets, objects and checks, each frame in the same order.</summary>
public partial class GameController : GameScreen
{
    private static GameController? s_instance;

    public Camera? mainCamera;
    public GameHUD? HUD;

    protected List<InteractiveObject> pointsOfInterest = [];
    protected DateTime startTime = Clock.UtcNow;

    /// <summary>Whether the catch-up has run; frame updates are skipped until then.</summary>
    protected bool ready;

    /// <summary>The player is leaving.</summary>
    protected bool closing;
    protected bool gameReady;
    protected bool sceneLoaded;
    private bool isSimulating;
    private bool wasPaused;

    static GameController() => Statics.OnReset(() => s_instance = null);

    public override GameScenes GameScene => GameScenes.GAME;

    private static VillagerManager Household => VillagerManager.Instance;

    public static bool Ready => s_instance.Ref()?.ready ?? false;

    public static bool Closing => s_instance.Ref()?.closing ?? false;

    public static bool IsSimulating => s_instance.Ref()?.isSimulating ?? false;

    public static bool IsSimulatingInGame => false;

    public static bool Exists() => s_instance != null;

    public static bool IsMainHouse()
    {
        if (GameSystem.ActiveGameControl == null)
        {
            Log.Error("active game control is null");
            return true;
        }

        return GameSystem.ActiveGameControl!.GameScene is not (GameScenes.FAMILYTRIP or GameScenes.HOUSE2);
    }

    public static bool IsSecondHouse() => GameSystem.ActiveGameControl.Ref()?.GameScene == GameScenes.HOUSE2;

    public static bool IsOwnedHouse() => IsMainHouse() || IsSecondHouse();

    /// <summary>Prefix of the current house's keys and names.</summary>
    public static string GetHousePrefix() => IsSecondHouse() ? "House2" : "";

    /// <summary>Seconds since the house was entered.</summary>
    public static float GetSimulationTimer() => s_instance.Ref()?.simulationTime ?? 0;

    public static TimeSpan GetTimeTilNextSimLoop() => s_instance == null
        ? TimeSpan.Zero
        : TimeSpan.FromSeconds(
            Math.Max(0, (int)(GameSettings.gameYearToRealSeconds / Household.ageData.ageSlices) - (int)s_instance!.simulationTime));

    public static GameInputControl? GetInputController() => IsSecondHouse()
        ? House2Controller.Instance.Ref()?.Owner.Get<GameInputControl>()
        : s_instance.Ref()?.Owner.Get<GameInputControl>();

    public static void CancelInput()
    {
        if (s_instance != null)
            GetInputController().Ref()?.CancelInput();
    }

    public static void SetClosing()
    {
        if (s_instance != null)
            s_instance!.closing = true;
    }

    public static void WasPaused(bool paused)
    {
        if (s_instance != null)
            s_instance!.wasPaused = paused;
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
        var timers = GameSave.GetVIPLounge().VIPBonusTimer;
        timers.TryAdd(behaviour, default);
        return GameSystem.GetGameDateTime() > timers[behaviour];
    }

    public static void AddVIPBonusTimer(string behaviour)
    {
        if (IsVIPBonusTimer(behaviour))
            GameSave.GetVIPLounge().VIPBonusTimer[behaviour] = GameSystem.GetGameDateTime().AddMinutes(60);
    }

    protected override void OnWake() => s_instance = this;

    protected override void OnStart() => progressTracker.Start();

    protected override void OnRemoved()
    {
        OnDestroyed();
        if (ReferenceEquals(s_instance, this))
            s_instance = null;
    }

    protected override void OnActivate()
    {
        Log.Info($"OnActivate GameController {Name}");
        elapsedTime = subUpdateTime = simulationTime = 0;
        startTime = Clock.UtcNow;
        pointsOfInterest.Clear();

        EventManager.Game.StartSimulationTrigger += HandleStartSimulationTrigger;
        EventManager.Game.PointOfInterestActivated += HandlePointOfInterestActivated;
        EventManager.Game.PointOfInterestRemoved += HandlePointOfInterestRemoved;
        EventManager.System.SceneFullyChanged += HandleSceneFullyChanged;
        EventManager.System.SceneChanged += HandleSceneChanged;
        EventManager.Game.GameReady += HandleGameReady;
        EventManager.System.OnUnityPaused += HandlePause;
    }

    protected override void OnDeactivate()
    {
        ready = closing = sceneLoaded = false;
        EventManager.Game.StartSimulationTrigger -= HandleStartSimulationTrigger;
        EventManager.Game.PointOfInterestActivated -= HandlePointOfInterestActivated;
        EventManager.Game.PointOfInterestRemoved -= HandlePointOfInterestRemoved;
        EventManager.System.SceneFullyChanged -= HandleSceneFullyChanged;
        EventManager.System.SceneChanged -= HandleSceneChanged;
        EventManager.Game.GameReady -= HandleGameReady;
        EventManager.System.OnUnityPaused -= HandlePause;
    }

    private void HandleGameReady()
    {
        gameReady = true;
        ResetTimerCheck();
    }
}
