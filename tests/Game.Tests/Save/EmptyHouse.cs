using Engine;

namespace Game.Tests.Save;

/// <summary>Stands for a house of the game where only the question matters which one it is.</summary>
internal sealed class EmptyHouse : GameScreen
{
    private GameScenes _scene;

    public override GameScenes GameScene => _scene;

    public static void Enter(GameScenes scene)
    {
        EmptyHouse house = new SceneObject("EmptyHouse").Add<EmptyHouse>();
        house._scene = scene;
        GameSystem.SetGameControl(house);
    }
}
