using System.Numerics;
using Engine;
using Window.Tests.Shell;

namespace Window.Tests.Rooms;

public sealed class HouseTests : StartWindow
{
    [Fact]
    public void Look()
    {
        Preferences.Set("acceptedTerms", 1);
        Preferences.Save();
        StartProgram();
        PlayUntil(() => GameSystem.ActiveGameControl is { GameScene: GameScenes.MENU }, 30);
        var watch = System.Diagnostics.Stopwatch.StartNew();
        GameControlAccess.GotoGame();
        PlayUntil(() => GameSystem.ActiveGameControl is { GameScene: GameScenes.GAME } && !TransitionScreen.IsActive(), 30);
        Console.WriteLine($"{watch.ElapsedMilliseconds} ms");
        Play(3);
        var camera = CameraController.instance!;
        for (int i = 0; i < 6; i++)
            VillagerManager.Instance.AddVillager(VillagerManager.Instance.CreateVillager("Try Person", i % 2 == 0 ? VillagerGender.female : VillagerGender.male, 20 + 8 * i));
        Play(12);
        Engine.Drawing.Stage.Interface = null;
        foreach ((string name, float x, float y, float size) in new[] { ("near", 1180f, 1560f, 320f), ("south", 1180, 1260, 320), ("all", 1880, 1400, 1650) })
        {
            camera.Enabled = false;
            camera.mainCamera.OrthographicSize = size;
            camera.cameraTransform.Position = new Vector3(x, y, 0);
            Engine.Drawing.Stage.Step();
            Play(0.1);
            Photograph("house-" + name);
        }
        Engine.Drawing.Stage.Interface = Engine.Interface.Canvas.PaintAll;
        foreach (string e in Failures.Distinct().Take(30))
            Console.WriteLine(e);
        Assert.Fail("look");
    }
}
