/// <summary>Runs the resort.</summary>
public partial class House2Controller : GameScreen
{
    public static House2Controller? Instance { get; private set; }

    public override GameScenes GameScene => GameScenes.HOUSE2;

    protected override void OnWake() => Instance = this;

    protected override void OnRemoved()
    {
        OnDestroyed();
        Instance = null;
    }
}
