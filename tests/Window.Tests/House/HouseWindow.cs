using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Interface;
using Window.Tests.Shell;

namespace Window.Tests.Rooms;

/// <summary>The game as far as the house, with its camera in the test's hand.</summary>
public abstract class HouseWindow : StartWindow
{
    /// <summary>Moves a household into its new house.</summary>
    protected void EnterHouse()
    {
        Preferences.Set("acceptedTerms", 1);
        Preferences.Save();
        StartProgram();
        PlayUntil(() => GameSystem.ActiveGameControl is { GameScene: GameScenes.MENU } && !TransitionScreen.IsActive());
        GameSystem.SetGameControl(World.FindAll<GameController>(includeInactive: true)[0]);
        PlayUntil(() => GameController.Ready && !TransitionScreen.IsActive());
        Play(1);
        for (int i = 0; i < 6 && Shows("uiAdoptAccept"); i++)
        {
            Click("uiAdoptAccept");
            Play(1);
        }
    }

    /// <param name="size">Half the height that is seen, in world units.</param>
    protected void PhotographWorld(string name, Vector2 at, float size)
    {
        // The camera would go with whom it watches.
        VillagerSelectionAndReportController.SelectedAbstractVillager = null;
        CameraController camera = CameraController.instance!;
        camera.Enabled = false;
        camera.mainCamera.OrthographicSize = size;
        camera.cameraTransform.Position = new Vector3(at, 0);
        SceneRenderer.Interface = null;
        Play(0.1);
        Photograph(name);
        SceneRenderer.Interface = Canvas.PaintAll;
    }
}
