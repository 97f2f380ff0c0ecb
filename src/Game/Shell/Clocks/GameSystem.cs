using Engine;

/// <summary>The core of the running game: the active screen, the clocks, the input lock and background handling.</summary>
public sealed partial class GameSystem : Component
{
    private static readonly SceneInstance<GameSystem> s_instance = new();

    private static GameSystem? Instance => s_instance.Value;

    /// <summary>Covers everything and swallows touches while input is locked.</summary>
    public SceneObject inputBlocker = null!;
    public MenuControl menuControl = null!;

    /// <summary>The screen that is activated first.</summary>
    public GameScreen defaultControl = null!;

    private GameScreen? gameControl;
    private GameScreen? _nextControl;
    private PlaceController? _leftPlace;

    /// <summary>
    /// The screen that the objects in the world belong to. On the way to another place it stays the old one until its scene is gone, so
    /// that nothing of one house is saved as the other's.
    /// </summary>
    public static GameScreen? SceneOwner => Instance?._leftPlace.Ref() ?? ActiveGameControl;

    public static GameScreen? ActiveGameControl => Instance?.gameControl.Ref();

    /// <summary>Makes this the active screen. During a scene change, the latest request is deferred until the change ends.</summary>
    public static void SetGameControl(GameScreen gameControl)
    {
        if (Instance == null)
            return;
        if (SceneLoadControl.IsActive())
            Instance._nextControl = gameControl;
        else
            Instance.Switch(gameControl);
    }

    /// <summary>A screen's scene could not be loaded: tells the player and goes back to where they were, or to the menu.</summary>
    internal static void ReturnTo(GameScreen? old, GameScreen failed)
    {
        if (Instance == null)
            return;
        ForgetLeftPlace();
        bool isStuck = old == null && failed == Instance.menuControl;
        AlertPop.ShowAlert("SceneError", "AP_SceneError_Title", "AP_SceneError_Msg", isStuck ? RestartGame : null, priority: true);
        Instance.gameControl = old;
        if (old == null)
        {
            if (!isStuck)
                GameControlAccess.GotoMenu();
        }
        else if (old.m_sceneToLoad.Length > 0 && SceneLoadControl.LastSceneAdded.Length == 0)
        {
            SetGameControl(old);
        }

        static void RestartGame(string id, int button) => GameControlAccess.ResetGame();
    }

    protected override void OnWake()
    {
        s_instance.Set(this);
        inputBlocker.SetActive(false);
        Switch(defaultControl);
        EventManager.Game.GameClientInitiated += HandleGameClientInitiated;
        ReCalcDaylightTimes();
    }

    protected override void OnRemoved()
    {
        EventManager.Game.GameClientInitiated -= HandleGameClientInitiated;
        EventManager.Cloud.GetTimeResponse -= HandleGetTimeForApplicationPause;
        EventManager.Cloud.GetTimeResponse -= HandleGetTimeForGameUnpause;
        EventManager.Cloud.CloudScriptResponse -= HandleDelete;
    }

    protected override void OnFrame()
    {
        if (_nextControl == null || SceneLoadControl.IsActive())
            return;
        GameScreen next = _nextControl!;
        _nextControl = null;
        Switch(next);
    }

    internal static void ForgetLeftPlace() => Instance?._leftPlace = null;

    private void Switch(GameScreen next)
    {
        GameScreen? previous = gameControl.Ref();
        gameControl = next;
        _leftPlace = next.m_sceneToLoad.Length > 0 ? previous as PlaceController : null;
        Log.Info($"<color=#ff7f00ff>GameSystem</color>::SetGameControl - Activating: {next.Name}");
        next.Activate(previous);
    }
}
