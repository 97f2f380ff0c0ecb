using Engine;
using Screens;

/// <summary>Navigation between the main screens (menu, house, resort, trip), and restarting the game.</summary>
public sealed partial class GameControlAccess : Component
{
    private const string IntroName = "IntroAnimatedScreen";

    private static readonly SceneInstance<GameControlAccess> s_instance = new();

    private static GameControlAccess? Instance => s_instance.Value;

    // Static so that it survives a restart.
    internal static bool autoPlay;

    // Needed because the save counts as new until the house's collectibles have been placed.
    private bool _hasSeenIntro;

    public SceneObject gameSystemRoot = null!;
    public GameScreen? gameControl;
    public MenuControl menuControl = null!;
    public GameScreen? house2Control;
    public GameScreen? familyTripControl;

    internal static void RegisterIntro() =>
        BuiltInAssets.Register(
            IntroName,
            new ObjectTemplate(IntroName, static () => AbstractScreen.Make(typeof(IntroScreenAnimated)).Owner));

    /// <summary>The next start goes straight into the house, unless the family naps by then.</summary>
    public static void SetAutoPlay() => autoPlay = true;

    /// <summary>Enters the main house; a new family sees the intro first.</summary>
    public static void GotoGame()
    {
        if (Instance == null)
            return;
        if (GameSave.isNew && !Instance._hasSeenIntro && Instance.MakeIntro() is { } intro)
        {
            intro.SetData(Instance.EnterHouseAfterIntro);
            intro.Open();
        }
        else
        {
            Instance.EnterHouse();
        }
    }

    /// <summary>Runs the menu's delayed HUD routine here, because the menu is gone before the delay ends.</summary>
    internal static void ShowHudSoon()
    {
        if (Instance != null)
            Instance.StartRoutine(Instance.menuControl.LoadHUD());
    }

    public static void GotoMenu()
    {
        if (Instance == null)
            return;
        MenuController.ClearQueue();
        GameSystem.SetGameControl(Instance!.menuControl);
    }

    public static void ResetGame()
    {
        PlayFabClientPlugin.StoreNow();
        Scenes.Load(GameSceneNames.Reset);
    }

    public static void HideViews() => GameSystem.ActiveGameControl?.Hide();

    public static void ShowViews() => GameSystem.ActiveGameControl?.Show();

    protected override void OnWake()
    {
        s_instance.Set(this);
        EventManager.Load.GameLoaded += HandleGameLoaded;
        World.Keep(gameSystemRoot);
    }

    protected override void OnRemoved()
    {
        EventManager.Load.GameLoaded -= HandleGameLoaded;
    }

    private void HandleGameLoaded()
    {
        HouseScenes.ReadAhead();
        if (autoPlay && !GameSave.HasPaused())
        {
            GotoGame();
            ShowHudSoon();
        }
        else
        {
            GotoMenu();
        }

        autoPlay = false;
    }

    private void EnterHouse() => Enter(gameControl);

    // The intro delayed the house, so the HUD has to be requested again.
    private void EnterHouseAfterIntro()
    {
        _hasSeenIntro = true;
        EnterHouse();
        ShowHudSoon();
    }

    private static void Enter(GameScreen? screen)
    {
        if (screen != null)
            GameSystem.SetGameControl(screen);
        else
            Log.Error("This screen is not in the game; the player stays where they are");
    }

    private IntroScreenAnimated? MakeIntro()
    {
        if (ScreenManager.IsNotNull() && AssetLoader.GetGameObject(IntroName, this)?.Create(ScreenManager.Instance.Content) is { } made)
        {
            World.WakeAll(made);
            return made.Get<IntroScreenAnimated>();
        }

        Log.Error("The intro is missing; the new family moves in without it");
        return null;
    }
}
