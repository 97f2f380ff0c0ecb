/*
 * Draws small scenes in a real window and compares single pixels with expected colours. The
 * constructor sets up a camera in which a world unit is a pixel, Flat and Painted make sprites
 * from colours, Put places them, and Shot reads the result. Pixels count from the lower left
 * corner, so the world point (x, y) lies at (320 + x, 180 + y). The world outlives a test, so
 * Dispose has to empty it.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Engine;
using Engine.Drawing;
using Engine.Window;

namespace Window.Tests;

public sealed class DrawingTests : IDisposable
{
    /// <summary>
    /// The field initializer runs before the constructor's body, so the window is open before the
    /// camera and any texture are made.
    /// </summary>
    private readonly GameWindow _window = GameWindow.Open(new GameOptions { Width = 640, Height = 360 }, out string problem)
        ?? throw new InvalidOperationException(problem);

    private readonly Camera _camera;

    public DrawingTests()
    {
        TexturePages.IsImmediate = true;
        _camera = new SceneObject("camera").Add<Camera>();
        // One unit is one pixel, and (0, 0) is the middle of the window.
        _camera.OrthographicSize = 180;
        _camera.Background = Colour.Parse("#203040");
    }

    public void Dispose()
    {
        // The scene goes first, while the window that it was drawn in is still open.
        World.Clear();
        _window.Dispose();
    }

    private static Sprite Flat(string colour, int width = 40, int height = 40) => Painted(width, height, (_, _) => colour);

    /// <summary>
    /// Asks for a colour at each pixel, row by row from the top, so y = 0 is the upper edge of the
    /// sprite although y points up in the world.
    /// </summary>
    private static Sprite Painted(int width, int height, Func<int, int, string> colourAt)
    {
        uint[] pixels = new uint[width * height];
        for (int i = 0; i < pixels.Length; i++)
        {
            var colour = Colour.Parse(colourAt(i % width, i / width));
            // Colours are stored multiplied by their alpha: #FF800080 becomes about (128, 64, 0,
            // 128).
            pixels[i] = new Colour(colour.R * colour.A, colour.G * colour.A, colour.B * colour.A, colour.A).Packed;
        }

        return Sprite.FromPixels(
            "painted",
            width,
            height,
            MemoryMarshal.AsBytes(pixels.AsSpan()).ToArray(),
            pivot: new Vector2(0.5f, 0.5f));
    }

    private static SpriteRenderer Put(Sprite sprite, float x, float y, float z = 0)
    {
        SpriteRenderer renderer = new SceneObject("thing").Add<SpriteRenderer>();
        renderer.Sprite = sprite;
        renderer.Transform.Position = new Vector3(x, y, z);
        return renderer;
    }

    /// <summary>
    /// A smaller z is nearer, but a higher SortingOrder wins over z: the black square covers the
    /// white one at z = -5. Half transparent #FF8000 over white gives 128 x 0.5 + 255 x 0.5, about
    /// 191 or BF, in green and 7F in blue.
    /// </summary>
    [Fact]
    public void Nearer_sprites_cover_farther_ones_with_tint_and_transparency()
    {
        Put(Flat("#FF0000"), 0, 0, z: 1);
        Put(Flat("#00FF00"), 10, 0, z: 5);
        Put(Flat("#FF800080"), 100, 0);
        Put(Flat("#FFFFFF"), 100, 0, z: 1);
        Put(Flat("#FFFFFF"), 200, 0).Colour = Colour.Parse("#4080C0");
        Put(Flat("#000000"), 0, 100).SortingOrder = 1;
        Put(Flat("#FFFFFF"), 10, 100, z: -5);
        var shot = Shot.Take(_window);
        shot.Shows("#FF0000", 320, 180);
        shot.Shows("#00FF00", 345, 180);
        shot.Shows("#FFBF7F", 420, 180);
        shot.Shows("#4080C0", 520, 180);
        shot.Shows("#000000", 335, 280);
        shot.Shows("#203040", 320, 220);
    }

    [Fact]
    public void Sprites_are_drawn_upright_flipped_and_rotated()
    {
        // Red stands above left, green above right, blue below.
        Sprite sprite = Painted(40, 40, (x, y) => y >= 20 ? "#0000FF" : x < 20 ? "#FF0000" : "#00FF00");
        Put(sprite, 0, 0);
        Put(sprite, 100, 0).FlipX = true;
        // A positive angle turns counterclockwise, so the blue lower half comes to lie on the
        // right and red at the lower left.
        Put(sprite, 200, 0).Transform.LocalAngles = new Vector3(0, 0, 90);
        // The negative scales mirror both axes and the height doubles to 80, so points 30 pixels
        // above and below the middle still hit the sprite.
        Put(sprite, -100, 0).Transform.LocalScale = new Vector3(-1, -2, 1);
        var shot = Shot.Take(_window);
        shot.Shows("#FF0000", 310, 190);
        shot.Shows("#00FF00", 330, 190);
        shot.Shows("#0000FF", 310, 170);
        shot.Shows("#00FF00", 410, 190);
        shot.Shows("#0000FF", 530, 190);
        shot.Shows("#FF0000", 510, 170);
        shot.Shows("#0000FF", 220, 210);
        shot.Shows("#FF0000", 230, 150);
    }

    [Fact]
    public void Greys_of_a_figure_take_its_own_colours_and_fade_with_age()
    {
        Sprite skin = Painted(40, 40, (x, _) => x < 20 ? "#C7C7C7" : "#3E9C95");
        // The red of the strip equals its column, and its green is 0 in the upper 16 rows and 100
        // in the lower. A result thus tells which column and row were read: grey C7 gives red C7,
        // and green 32 (50) is halfway between the two halves.
        byte[] strip = new byte[256 * 32 * 4];
        for (int i = 0; i < strip.Length; i += 4)
            (strip[i], strip[i + 1], strip[i + 3]) = ((byte)(i / 4 % 256), i < strip.Length / 2 ? (byte)0 : (byte)100, 255);
        var tones = new GradientStrip(256, 32, strip);
        using Palette first = new(), second = new();
        first.Set(tones, 0.25f);
        second.Set(tones, 0.25f, 2, 0.5f);

        Figure figure = new SceneObject("figure").Add<Figure>();
        figure.Sprite = skin;
        // The four copies stand at 320, 370, 420 and 470: one palette, a mixed one, no
        // recolouring, and fading. The teal is no grey, so the first copy keeps it.
        figure.Data =
        [
            Vertex.PackData(first.Row, 0, 255, 0),
            Vertex.PackData(second.Row, 0, 255, 0),
            Vertex.PackData(first.Row, 0, 0, 0),
            Vertex.PackData(first.Row, 255, 0, 0),
        ];
        var shot = Shot.Take(_window);
        shot.Shows("#C70000", 310, 180);
        shot.Shows("#3E9C95", 330, 180);
        shot.Shows("#C73200", 360, 180);
        shot.Shows("#C7C7C7", 410, 180);
        // 110 + 0.62 x luma of the teal
        shot.Shows("#BCBCBC", 480, 180);
    }

    private sealed class Figure : Renderer
    {
        public Sprite Sprite = null!;
        public uint[] Data = [];

        /// <summary>
        /// Wide enough to hold all copies, which Draw spreads to the right of the figure's own
        /// place.
        /// </summary>
        public override Rect Area => new(-1000, -1000, 2000, 2000);

        protected override void Draw(DrawList list, in Matrix3x2 place)
        {
            // The shift stands before the place, so it happens in the figure's own space and
            // follows its transform.
            for (int i = 0; i < Data.Length; i++)
                list.Sprite(Sprite, Matrix3x2.CreateTranslation(i * 50, 0) * place, ~0u, Data[i], Shading.Figure);
        }
    }

    [Fact]
    public void Night_tints_the_world_but_not_where_lamps_shine_nor_the_interface()
    {
        _camera.Background = Colour.White;
        _camera.Atmosphere = new Atmosphere { Night = Colour.Parse("#7480C6") };
        _camera.Atmosphere.SetLights([new LightSpot(new Vector2(100, 0), 60, 4)]);
        // This static hook outlives the test, so the finally block must put the normal painting
        // back, even after a failed check.
        SceneRenderer.Interface = static list => list.Rect(default, new Rect(0, 0, 20, 20), Colour.White.Packed, shading: Shading.Fill);
        try
        {
            var shot = Shot.Take(_window);
            shot.Shows("#7886D7", 320, 180);
            shot.Shows("#FFE3A8", 420, 180);
            shot.Shows("#7886D7", 420, 230);
            shot.Shows("#FFFFFF", 10, 10);

            // The lamp belongs to the world: with the camera 100 units to the right, its light
            // moves from pixel 420 to 320.
            _camera.Transform.Position = new Vector3(100, 0, 0);
            Shot.Take(_window).Shows("#FFE3A8", 320, 180);

            _camera.Atmosphere.Night = default;
            _camera.Atmosphere.Dullness = 0.5f;
            // A half transparent blue flash lies over the hazy white: a grey of about 184 gives 92
            // (5C) in red and green and 92 + 128 = 220 (DC) in blue.
            _camera.Atmosphere.Flash = new Colour(0, 0, 1, 0.5f);
            shot = Shot.Take(_window);
            shot.Shows("#5C5CDC", 420, 180);
            // Where a lamp shines, the haze is thin.
            shot.Shows("#7171F1", 320, 180);
        }
        finally
        {
            SceneRenderer.Interface = Engine.Interface.Canvas.PaintAll;
        }
    }

    [Fact]
    public void A_camera_renders_into_a_texture_that_others_show()
    {
        // At x = 1000 the squares lie outside the main camera's view, so they reach the window
        // only through the texture.
        Put(Painted(40, 40, (_, y) => y < 20 ? "#FF0000" : "#00FF00"), 1000, 0);
        Put(Flat("#0000FF"), 1005, 0, z: 3).Owner.Layer = Layers.Find("Hidden here");
        using var target = new RenderTarget("portrait", 64, 64);
        Camera portrait = new SceneObject("portrait camera").Add<Camera>();
        portrait.Enabled = false;
        portrait.Transform.Position = new Vector3(1000, 0, 0);
        portrait.OrthographicSize = 32;
        portrait.CullingMask = ~Layers.Mask("Hidden here");
        portrait.Background = Colour.Clear;
        portrait.Target = target;
        portrait.Render();

        // The bytes start with the top row. Index 0 is the empty corner, row 20 lies in the upper,
        // red half and row 44 in the lower, green one.
        Assert.Equal(["#00000000", "#FF0000FF", "#00FF00FF"], new[] { 0, 20 * 64 + 32, 44 * 64 + 32 }.Select(Pixel));
        string Pixel(int i) => "#" + Convert.ToHexString(target.Read(), i * 4, 4);

        // The picture hangs by its lower left corner and covers 320 to 384 across, so its middle
        // is at 352.
        Put(target.Picture, 0, 0);
        Put(target.Picture, -100, 0).Transform.LocalScale = new Vector3(0.5f, 0.5f, 1);
        var shot = Shot.Take(_window);
        shot.Shows("#FF0000", 352, 222);
        shot.Shows("#00FF00", 352, 202);
        shot.Shows("#203040", 322, 182);
        shot.Shows("#FF0000", 236, 201);
    }

    [Fact]
    public void Effects_outline_and_glow_change_only_what_they_should()
    {
        Put(Flat("#FF0000"), 0, 0).Owner.Add(new SimpleSpriteEffects { Saturation = -1 });
        Put(Flat("#404040"), 100, 0).Owner.Add(new SimpleSpriteEffects { Lightness = 0.25f });
        // The tick lets the two effects act on their sprites before the shot. Red without
        // saturation becomes its luma, 0.299 x 255 = 76 or 4C, and 64 + 0.25 x 255 gives 128 or
        // 80.
        World.Tick(0.1f);
        Put(Flat("#FF0000"), 200, 0).Outline = new Outline { Colour = Colour.Parse("#00FF00"), Spread = 2 };
        var shot = Shot.Take(_window);
        shot.Shows("#4C4C4C", 320, 180);
        shot.Shows("#808080", 420, 180, tolerance: 5);
        shot.Shows("#FF0000", 520, 180);
        // The square ends at 540: the outline still shows 2 pixels beyond, and the background is
        // back at 5.
        shot.Shows("#00FF00", 542, 180);
        shot.Shows("#203040", 545, 180);
    }
}
