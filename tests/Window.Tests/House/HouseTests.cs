using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Interface;
using Window.Tests.Shell;

namespace Window.Tests.Rooms;

public sealed class HouseTests : StartWindow
{
    [Fact]
    public void A_new_household_finds_its_house_in_order()
    {
        Preferences.Set("acceptedTerms", 1);
        Preferences.Save();
        StartProgram();
        PlayUntil(() => GameSystem.ActiveGameControl is { GameScene: GameScenes.MENU });
        GameSystem.SetGameControl(World.FindAll<GameController>(includeInactive: true)[0]);
        PlayUntil(() => GameController.Ready && !TransitionScreen.IsActive());
        Play(1);
        PhotographWorld("house-north", new Vector2(1180, 1560), 320);
        PhotographWorld("house-south", new Vector2(1180, 1260), 320);
        PhotographWorld("house-island", new Vector2(1880, 1400), 1650);
        Assert.Empty(Failures);
    }

    private void PhotographWorld(string name, Vector2 at, float size)
    {
        CameraController camera = CameraController.instance!;
        camera.Enabled = false;
        camera.mainCamera.OrthographicSize = size;
        camera.cameraTransform.Position = new Vector3(at, 0);
        Stage.Interface = null;
        Play(0.1);
        Photograph(name);
        Stage.Interface = Canvas.PaintAll;
    }
}
