using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Interface;

namespace Game.Tests.Foundation;

public sealed class SceneTests : IDisposable
{
    public void Dispose() => World.Clear();

    [Theory]
    [InlineData(0, 0, 0, -10)] // as near as the way up: the first of right, left, down, up
    [InlineData(-12, 0, -15, 0)]
    [InlineData(2, -9, 2, -10)]
    [InlineData(40, 0, 40, 0)]
    public void A_window_moves_the_shortest_distance_off_a_sprite(float x, float y, float toX, float toY)
    {
        SpriteRenderer picture = new SceneObject("picture").Add<SpriteRenderer>();
        picture.Sprite = Sprite.FromPixels("picture", 20, 12, new byte[20 * 12 * 4], pivot: new Vector2(0.5f, 0.5f));
        var window = (RectTransform)SceneObject.With<RectTransform>("window").Transform;
        window.SizeDelta = new Vector2(10, 8);
        Vector3 moved = Utils.GetClosestPosition(new Vector3(x, y, 3), new SceneObject("parent").Transform, window, picture.Owner, null);
        Assert.Equal(new Vector3(toX, toY, 3), moved);
    }

    [Fact]
    public void A_point_is_converted_to_the_camera_of_another_layer()
    {
        Camera world = Add("Default", size: 10), interfaces = Add("UI", size: 100);
        interfaces.Transform.Position = new Vector3(500, 0, 0);
        Assert.Equal(world, Utils.GetCameraForLayer("Default", "NotMain"));
        Assert.Equal(world, Utils.GetCameraForLayer("Water", ""));
        Assert.Equal(new Vector3(500, 50, 0), Utils.ConvertFromCameraToCamera(new Vector3(0, 5, 0), "Default", "UI", null, null));

        static Camera Add(string layer, float size)
        {
            Camera camera = new SceneObject(layer).Add<Camera>();
            camera.CullingMask = Layers.Mask(layer);
            camera.OrthographicSize = size;
            return camera;
        }
    }

    [Theory]
    [InlineData(2400, 1080, ScreenMatch.WidthOrHeight, 1.125f)]
    [InlineData(2400, 1080, ScreenMatch.Expand, 1.25f)]
    [InlineData(2400, 1080, ScreenMatch.Shrink, 1)]
    [InlineData(2048, 1536, ScreenMatch.Expand, 1536 / 1080f)] // narrower than the reference
    public void The_output_scale_compares_the_screen_with_the_reference(float width, float height, ScreenMatch match, float scale)
    {
        Vector2 size = Screen.Size;
        Screen.Size = new Vector2(width, height);
        var scaler = new CanvasScaler { ReferenceResolution = new Vector2(1920, 1080), ScreenMatch = match, Match = 0.5f };
        Camera camera = new SceneObject("camera").Add<Camera>();
        camera.OrthographicSize = height / 2;
        try
        {
            Assert.Equal(scale, Utils.GetOutputScale(scaler), 4);
            Assert.Equal(scale, Utils.GetOutputScaleForRect(scaler, camera, new Rect(0, 0, 1920, 1080)), 4);
        }
        finally
        {
            Screen.Size = size;
        }
    }

    [Fact]
    public void A_hierarchy_path_starts_below_the_parent()
    {
        var root = new SceneObject("Root");
        var button = new SceneObject("Button", new SceneObject("Panel", root.Transform).Transform);
        Assert.Equal("Panel/Button", Utils.GetHierachy(button.Transform, root.Transform));
        Assert.Equal("Root/Panel/Button", Utils.GetHierachy(button.Transform, null));
        Assert.Equal("Button", Utils.GetHierachy(button.Transform, button.Transform));
    }

    [Fact]
    public void Folders_are_copied_but_never_into_themselves()
    {
        string place = Directory.CreateTempSubdirectory("hearthvale-test-").FullName;
        string from = Path.Combine(place, "from");
        string to = Path.Combine(place, "to");
        try
        {
            Utils.EnsureDirectory(Path.Combine(from, "deep"));
            Utils.EnsureDirectory(to);
            File.WriteAllText(Path.Combine(from, "deep", "note.v1.txt"), "hello");
            File.WriteAllText(Path.Combine(to, "old"), "");
            Assert.True(Utils.CopyDirectoryContents(from, to));
            Utils.BatchChangeFileType(to, "txt", "md");
            Assert.Equal([Path.Combine(to, "deep", "note.v1.md")], Directory.GetFiles(to, "*", SearchOption.AllDirectories));

            Assert.Throws<ArgumentException>(() => Utils.CopyDirectoryContents(from, from));
            Assert.Throws<ArgumentException>(() => Utils.CopyDirectoryContents(from, Path.Combine(from, "deep")));
            Assert.True(File.Exists(Path.Combine(from, "deep", "note.v1.txt")));
            Assert.False(Utils.CopyDirectoryContents(Path.Combine(place, "none"), to));
        }
        finally
        {
            Assert.True(Utils.DestroyDirectory(place));
        }
    }
}
