using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Game.Tests.Foundation;

public sealed class FittingTests : IDisposable
{
    private readonly Camera _camera;

    public FittingTests()
    {
        World.Clear();
        Screen.Size = new Vector2(1920, 1080);
        _camera = new SceneObject("camera").Add<Camera>();
        _camera.OrthographicSize = 5;
    }

    public void Dispose()
    {
        World.Clear();
        Screen.Size = new Vector2(1280, 720);
    }

    [Fact]
    public void A_preview_keeps_its_aspect_ratio_inside_the_window()
    {
        var viewport = new CameraViewport { mainCamera = _camera, cameraToControl = new SceneObject("preview").Add<Camera>() };
        new SceneObject("viewport").Add(viewport);
        World.Tick(0);
        Shows(252, 0, 1440, 1080);
        viewport.SetAspectRatio(3, 1);
        Shows(0, 216, 1944, 648);

        void Shows(int x, int y, int width, int height)
        {
            Rect rect = viewport.cameraToControl.PixelRect;
            Assert.Equal(
                (x, y, width, height),
                (MathF.Round(rect.X), MathF.Round(rect.Y), MathF.Round(rect.Width), MathF.Round(rect.Height)));
        }
    }

    [Theory]
    [InlineData(FitSpriteInCameraRect.ScaleMode.fit, 10, 10)]
    [InlineData(FitSpriteInCameraRect.ScaleMode.cover, 17.78, 17.78)]
    [InlineData(FitSpriteInCameraRect.ScaleMode.coverWithoutAspect, 17.78, 10)]
    public void A_sprite_fills_the_camera_view(FitSpriteInCameraRect.ScaleMode mode, double width, double height)
    {
        SpriteRenderer sprite = new SceneObject("sprite").Add<SpriteRenderer>();
        sprite.Sprite = Sprite.FromPixels("square", 4, 4, new byte[64]);
        sprite.Owner.Add(new FitSpriteInCameraRect { scaleMode = mode });
        World.Tick(0);
        Assert.Equal((width, height), (Math.Round(sprite.Area.Width, 2), Math.Round(sprite.Area.Height, 2)));
    }

    [Fact]
    public void An_object_is_anchored_by_its_collider_edges()
    {
        BoxCollider box = new SceneObject("box").Add<BoxCollider>();
        box.Size = new Vector2(2, 2);
        box.Owner.Add(new AnchorColliderInCamera { horizontal = 0, vertical = 1 });
        World.Tick(0);
        Assert.Equal((_camera.Visible.X, _camera.Visible.MaxY), (box.Area.X, box.Area.MaxY));
    }

    [Fact]
    public void A_world_smaller_than_the_view_shows_its_lower_left_corner()
    {
        _camera.Owner.Add<CameraClamp>().m_bound = new Rect(0, 0, 5, 100);
        _camera.Transform.Position = new Vector3(50, 500, 0);
        World.Tick(0);
        Assert.Equal((0f, 100f), (MathF.Round(_camera.Visible.X, 3), _camera.Visible.MaxY));
    }
}
