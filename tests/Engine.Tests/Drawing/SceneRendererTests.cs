using System.Numerics;
using Engine.Assets;
using Engine.Drawing;

namespace Engine.Tests.Drawing;

public sealed class SceneRendererTests : IDisposable
{
    private readonly FakeDevice _device = new();
    private readonly Camera _camera;

    public SceneRendererTests()
    {
        GraphicsDevice.Current = _device;
        Screen.Size = new Vector2(1280, 720);
        _camera = new SceneObject("camera").Add<Camera>();
    }

    public void Dispose()
    {
        World.Clear();
        GraphicsDevice.Current = null;
    }

    private static SpriteRenderer Put(float x, float y, float z = 0)
    {
        SpriteRenderer renderer = new SceneObject("thing").Add<SpriteRenderer>();
        renderer.Sprite = Sprite.FromPixels("dot", 4, 4, new byte[64], pivot: new Vector2(0.5f, 0.5f));
        renderer.Transform.Position = new Vector3(x, y, z);
        return renderer;
    }

    [Fact]
    public void Renderers_are_sorted_by_layer_then_order_then_depth_then_age()
    {
        Put(1, 0, z: -3);
        Put(2, 0, z: 4);
        Put(3, 0, z: 4);
        Put(4, 0, z: 100).SortingOrder = 1;
        Put(5, 0, z: -100).SortingOrder = -1;
        Put(6, 0, z: 100).SortingLayer = SortingLayers.Find("UIEffects");
        Put(7, 0, z: 0.001f);
        Put(5000, 0);
        SceneRenderer.Draw(1);
        Assert.Equal([5, 2, 3, 7, 1, 4, 6], _device.Centres.Select(c => (int)MathF.Round(c.X)));
    }

    [Fact]
    public void What_rises_above_its_native_size_is_drawn_while_its_top_is_in_view()
    {
        _camera.OrthographicSize = 100;
        SpriteInfo info = Sprite.InfoFor(4, 80, 1, default, SpriteFlags.None);
        info.FullSize = new Vector2(4, 4);
        SpriteRenderer wardrobe = Put(0, -150);
        wardrobe.Sprite = new Sprite("wardrobe", info, static () => new MemoryStream(new byte[4 * 80 * 4])) { IsInMemory = true };
        SceneRenderer.Draw(1);
        Assert.Single(_device.Centres);
    }

    [Fact]
    public void Movement_is_interpolated_between_ticks_and_teleports_are_not()
    {
        SpriteRenderer walking = Put(0, 0, z: 3), jumping = Put(0, 0, z: 2), held = Put(0, 0, z: 1);
        held.IsSmooth = false;
        SceneRenderer.Step();
        foreach (SpriteRenderer renderer in new[] { walking, held })
            renderer.Transform.Position += new Vector3(10, 0, 0);
        jumping.Transform.Position += new Vector3(300, 0, 0);
        SceneRenderer.Step();
        SceneRenderer.Draw(0.5f);
        Assert.Equal([5, 300, 10], _device.Centres.Select(c => (int)MathF.Round(c.X)));
        SceneRenderer.Step();
        SceneRenderer.Draw(0.5f);
        Assert.Equal([10, 300, 10], _device.Centres.Select(c => (int)MathF.Round(c.X)));
    }

    [Fact]
    public void Things_are_carried_as_smoothly_from_afar()
    {
        _camera.OrthographicSize = 1000;
        SpriteRenderer held = Put(0, 0);
        SceneRenderer.Step();
        held.Transform.Position = new Vector3(150, 0, 0);
        SceneRenderer.Step();
        SceneRenderer.Draw(0.5f);
        Assert.Equal(75, _device.Centres.Single().X, 0.1f);
    }

    [Fact]
    public void The_view_moves_smoothly_however_far_it_is_pulled_and_cuts_only_when_told()
    {
        SceneRenderer.Step();
        _camera.Transform.Position = new Vector3(300, 0, 0);
        SceneRenderer.Step();
        Assert.Equal(150, _camera.ViewAt(0.5f).World.Centre.X);
        _camera.Transform.Position = new Vector3(320, 0, 0);
        _camera.Cut();
        SceneRenderer.Step();
        Assert.Equal(320, _camera.ViewAt(0.5f).World.Centre.X);
    }

    [Fact]
    public void The_last_sprite_stays_until_the_next_one_has_loaded_but_not_when_there_was_none_in_between()
    {
        SpriteRenderer fire = Put(0, 0);
        Assert.Equal(1, Draw(fire.Sprite));
        Assert.Equal(1, Draw(Unloaded()));
        Assert.Equal(0, Draw(null));
        Assert.Equal(0, Draw(Unloaded()));

        int Draw(Sprite? sprite)
        {
            int before = _device.Drawn.Count;
            fire.Sprite = sprite;
            SceneRenderer.Draw(1);
            return _device.Drawn.Count - before;
        }

        static Sprite Unloaded() =>
            new("next", Sprite.InfoFor(4, 4, 1, default, SpriteFlags.None), static () => new MemoryStream(new byte[64]));
    }

    [Fact]
    public void Points_convert_between_screen_viewport_and_world()
    {
        _camera.OrthographicSize = 100;
        _camera.Transform.Position = new Vector3(50, 20, -10);
        _camera.PixelRect = new Rect(640, 360, 640, 360);
        Assert.Equal(new Rect(0.5f, 0.5f, 0.5f, 0.5f), _camera.Viewport);
        Assert.Equal(new Vector2(50, 20), _camera.ScreenToWorld(new Vector2(960, 540)));
        Assert.Equal(new Vector2(960, 720), _camera.WorldToScreen(new Vector2(50, 120)));
        Assert.Equal(new Vector2(0.5f, 0), _camera.WorldToViewport(new Vector2(50, -80)));
    }

    [Fact]
    public void Cameras_draw_by_depth_and_see_only_their_layers_and_subject()
    {
        int hidden = Layers.Find("Hidden");
        _camera.CullingMask = ~(1 << hidden);
        Put(1, 0).Owner.Layer = hidden;
        SpriteRenderer subject = Put(2, 0), part = Put(3, 0, z: 1);
        part.Transform.SetParent(subject.Transform);
        Put(4, 0);
        Camera second = new SceneObject("second").Add<Camera>();
        second.Depth = -1;
        second.Subject = subject.Transform;
        Assert.Equal([second, _camera], Camera.All);
        SceneRenderer.Draw(1);
        Assert.Equal([2, 3], _device.Drawn.Select(d => d.Vertices.Length / 4));
        second.Owner.SetActive(false);
        Assert.Equal([_camera], Camera.All);
    }
}
