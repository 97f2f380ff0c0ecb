using Engine;

namespace Window.Tests.Screens;

/// <summary>The main house without anything in it, for screens that ask where they are.</summary>
internal sealed class QuietHouse : GameScreen
{
    public override GameScenes GameScene => GameScenes.GAME;

    public static void Enter() => World.Compose(static () =>
    {
        GameSystem system = new SceneObject("GameSystem").Add<GameSystem>();
        system.inputBlocker = new SceneObject("InputBlocker", system.Transform);
        system.defaultControl = new SceneObject("House", system.Transform).Add<QuietHouse>();
    });
}
