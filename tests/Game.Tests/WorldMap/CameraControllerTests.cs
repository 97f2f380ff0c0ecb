using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Tests.WorldMap;

public sealed class CameraControllerTests : GameTest
{
    private readonly CameraController _controller;

    public CameraControllerTests()
    {
        Screen.Dpi = 0;
        Screen.Size = new Vector2(1920, 1080);
        _controller = World.Compose(() =>
        {
            var rig = new SceneObject("Cameras");
            var eye = new SceneObject("Main Camera") { Tag = "MainCamera" };
            eye.Transform.SetParent(rig.Transform);
            eye.Add<Camera>();
            return rig.Add<CameraController>();
        });
        Play(0.05);
        _controller.SetPosition(new Vector3(5000, 0, 0));
    }

    private Vector3 At => _controller.MainCameraTransform.Position;

    [Theory]
    [InlineData(0, 256)]
    [InlineData(96, 213.33f)]
    [InlineData(400, 106.67f)]
    public void Small_screens_zoom_in_closer(float dpi, float closest)
    {
        Screen.Dpi = dpi;
        _controller.EnsureReferences();

        Assert.True(_controller.SetZoom(9));
        Assert.Equal(closest, _controller.MainCamera.OrthographicSize, 0.01);
        Assert.True(_controller.SetZoom(0.01f));
        Assert.Equal(974.5, _controller.MainCamera.OrthographicSize, 0.01);
    }

    [Fact]
    public void View_never_leaves_the_world()
    {
        _controller.SetPosition(new Vector3(-9000, 9000, 0));

        Rect seen = _controller.MainCamera.Visible;
        Assert.Equal(2034, seen.X, 0.01);
        Assert.Equal(905, seen.MaxY, 0.01);
    }

    [Fact]
    public void Released_map_glides_on_and_stops()
    {
        _controller.WorldSlide(new Vector2(-50, 0));
        Play(1 / 30.0);
        Assert.Equal(5023.7, At.X, 0.1);

        Play(3);
        float end = At.X;
        Play(1);
        Assert.Equal(end, At.X);
    }

    [Fact]
    public void Pan_arrives_and_frees_the_camera()
    {
        List<bool> busy = [];
        CameraController.CameraLocked += busy.Add;

        _controller.SetTarget(new Vector3(6000, 100, 0), 1.25f);
        Play(1);
        Assert.Equal(5600, At.X, 10.0);
        Play(8);

        Assert.Equal(6000, At.X, 0.6);
        Assert.Equal(1.25, _controller.GetZoom(), 0.05);
        Assert.Equal([true, false], busy);
    }

    [Fact]
    public void Pan_beyond_the_edge_ends_there()
    {
        _controller.SetTarget(new Vector3(-5000, 0, 0));
        Play(10);
        Assert.False(_controller.TargetActive());
    }

    [Fact]
    public void Shake_fades_and_leaves_the_camera_straight()
    {
        _controller.CameraShakeRolloff(8, 0.5f);
        Play(2 / 30.0);
        Assert.NotEqual(Vector3.Zero, _controller.MainCamera.Transform.LocalPosition);

        Play(1);
        Assert.Equal(Vector3.Zero, _controller.MainCamera.Transform.LocalPosition);
    }

    [Theory]
    [InlineData(8250, 2400)]
    [InlineData(3890, 3440)]
    public void Window_of_another_shape_still_shows_only_the_world(float worldEnd, float width)
    {
        _controller.rightcap = worldEnd;
        _controller.SetZoom(0.01f);
        Screen.Size = new Vector2(width, 600);
        Play(0.1);

        Rect seen = _controller.MainCamera.Visible;
        Assert.InRange(seen.X, 2033.9, worldEnd);
        Assert.InRange(seen.MaxX, 2034, worldEnd + 0.1);
        Screen.Size = new Vector2(1280, 720);
    }
}
