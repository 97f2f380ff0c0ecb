using System.Numerics;
using Engine.Drawing;
using Engine.Interface;
using Engine.Window;

namespace Window.Tests;

/// <summary>The scripted player at a real window, on a machine where the game never ran before.</summary>
public abstract class PlayedWindow : IDisposable
{
    /// <summary>Half the height that a player sees at the default zoom, in world units.</summary>
    protected const float DefaultView = 320;

    private readonly GameWindow _window;

    protected PlayedWindow(GameSetup? setup = null)
    {
        Player = new Player(setup);
        _window = Shot.OpenWindow();
    }

    protected Player Player { get; }

    public void Dispose()
    {
        Player.Dispose();
        _window.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <inheritdoc cref="GameWindow.Capture"/>
    protected byte[] Capture() => _window.Capture();

    /// <summary>Keeps a screenshot in "built/shots".</summary>
    protected void Photograph(string name) => Shoot().Keep(name);

    private protected Shot Shoot() => Shot.Take(_window);

    protected void Resize(int width, int height)
    {
        _window.Resize(width, height);
        Player.Game.Play(0.2);
    }

    /// <inheritdoc cref="ShootWorld"/>
    protected void PhotographWorld(string name, Vector2 at, float size) => ShootWorld(at, size).Keep(name);

    /// <summary>A screenshot of the house without the interface. The camera stays in the test's hand afterwards.</summary>
    /// <param name="size">Half the height that is seen, in world units.</param>
    private protected Shot ShootWorld(Vector2 at, float size)
    {
        // The camera would go with whom it watches.
        VillagerSelectionAndReportController.SelectedAbstractVillager = null;
        CameraController camera = CameraController.instance!;
        camera.Enabled = false;
        camera.mainCamera.OrthographicSize = size;
        camera.cameraTransform.Position = new Vector3(at, 0);
        SceneRenderer.Interface = null;
        Player.Game.Play(0.1);
        var shot = Shot.Take(_window);
        SceneRenderer.Interface = Canvas.PaintAll;
        return shot;
    }
}
