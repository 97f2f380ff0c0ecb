/// <summary>Runs the main house.</summary>
public partial class GameController : GameScreen
{
    private static GameController? s_instance;

    public override GameScenes GameScene => GameScenes.GAME;

    public static bool Exists() => s_instance != null;

    public static bool IsMainHouse() => GameSystem.ActiveGameControl?.GameScene is not (GameScenes.FAMILYTRIP or GameScenes.HOUSE2);

    public static bool IsOwnedHouse() => GameSystem.ActiveGameControl?.GameScene != GameScenes.FAMILYTRIP;

    public static bool IsSecondHouse() => GameSystem.ActiveGameControl?.GameScene == GameScenes.HOUSE2;

    /// <summary>What follows the fingers on the active house; none elsewhere.</summary>
    public static GameInputControl? GetInputController() => GameSystem.ActiveGameControl?.Owner.Get<GameInputControl>();

    /// <summary>What the resort's own plans and texts begin with.</summary>
    public static string GetHousePrefix() => IsSecondHouse() ? "House2" : "";

    /// <summary>The next second of play begins its round of checks anew.</summary>
    public static void ResetTimerCheck()
    {
    }

    /// <summary>Forgets what concerned the old household.</summary>
    public static void ResetForNextGeneration()
    {
    }

    public static void SetClosing()
    {
    }

    /// <summary>Ends the touch that goes on in the house.</summary>
    public static void CancelInput()
    {
    }

    protected override void OnWake() => s_instance = this;

    protected override void OnRemoved()
    {
        OnDestroyed();
        s_instance = null;
    }
}
