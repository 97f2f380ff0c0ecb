using Engine;

/// <summary>Values that can be changed without a new version of the game.</summary>
public partial class GameSwrveBridge : Component
{
    private static GameSwrveBridge? s_instance;

    public static bool Exists() => s_instance != null;

    protected override void OnWake()
    {
        s_instance = this;
        World.Keep(Owner);
    }

    protected override void OnRemoved() => s_instance = null;
}
