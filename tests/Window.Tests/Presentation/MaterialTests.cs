using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Interface;
using Engine.Window;
using Tessel.UI;

namespace Window.Tests.Presentation;

public sealed class MaterialTests : IDisposable
{
    private const int Size = 120;

    private readonly GameWindow _window = GameWindow.Open(new GameOptions { Width = 1280, Height = 720 }, out string problem)
        ?? throw new InvalidOperationException(problem);

    // Red on the left and blue on the right, with white stripes at the top.
    private readonly Sprite _flag = Painted((x, y) => y < 40 && x / 10 % 2 == 0 ? 0xFFFFFFFF : x < Size / 2 ? 0xFF0000C8 : 0xFFC80000);

    public MaterialTests()
    {
        TexturePages.IsImmediate = true;
        Camera camera = new SceneObject("camera").Add<Camera>();
        camera.OrthographicSize = 360;
        camera.Background = Colour.Parse("#203040");
    }

    public void Dispose()
    {
        World.Clear();
        _window.Dispose();
    }

    [Fact]
    public void Each_effect_changes_only_its_own_sprite()
    {
        Put(_flag, 100, 560);
        Put(_flag, 260, 560).Add(new SimpleSpriteEffects { Saturation = -1 });
        Put(_flag, 420, 560).Add(new _Glimmer_WaveAdd { _DistanceX = 0.06f });
        Put(_flag, 580, 560).Add(new UIAdditiveOverlay { texture_OffsetAnim = new Vector2(5, 0) });
        Put(_flag, 740, 560, new Material(Material.Blur)).Add(new BlurControl { value = 9 });
        Put(Painted((x, y) => new Vector2(x - 60, y - 60).Length() < 50 ? ~0u : 0), 900, 560).Add(new StencilMask { StencilID = 2 });
        var masked = new Material(Material.Stencilled);
        masked.SetFloat("_Ref", 2);
        Put(_flag, 900, 560, masked).Get<SpriteRenderer>()!.SortingOrder = 1;
        SkyMaterialSet[] skies =
        [
            new() { TimeOfDay = 0 }, new() { TimeOfDay = 0.25f }, new() { TimeOfDay = 0.5f }, new() { TimeOfDay = 0.5f, RainAmount = 1 },
            new() { VolcanoAmount = 1, WaveCount = 2, WaveIntensity = 0.1f },
        ];
        for (int i = 0; i < skies.Length; i++)
            Put(_flag, 100 + i * 160, 400, new Material(Material.Sky)).Add(skies[i]);
        Image fading = Kit.Picture().Middle(Size, Size);
        fading.Sprite = _flag;
        fading.Material = new Material(Material.Fade);
        fading.Owner.Add<AddUvCoord>();
        Kit.Canvas("widgets").With(Kit.Group(fading).Pin(0.5f, 0.5f, 0, -160, Size, Size));

        World.Tick(0.1f);
        var shot = Shot.Take(_window);
        shot.Keep("materials");

        shot.Shows("#C80000", 70, 530);
        shot.Shows("#3C3C3C", 230, 530); // grey
        shot.Shows("#B63040", 390, 530); // three quarters of its light are added
        shot.Shows("#2030FF", 550, 530); // scrolled by half
        shot.Shows("#640064", 740, 530, tolerance: 30); // blurred
        shot.Shows("#C80000", 880, 550); // inside the mask
        shot.Shows("#203040", 846, 506); // outside it
        shot.Shows("#2B2830", 588, 170, tolerance: 14); // faded out at the left
        shot.Shows("#0203BE", 694, 170, tolerance: 14);
        Assert.Equal(
            [(1, 0, 0, 0), (0, 0.5f, 0.5f, 0), (0, 1, 0, 0), (0, 0, 0, 1), (0, 0, 0, 0)],
            skies.Select(sky => (sky.ActualNight, sky.ActualDay, sky.ActualSunset, sky.ActualRain)));
    }

    private static Sprite Painted(Func<int, int, uint> colourAt) => Sprite.FromPixels("painted", Size, Size,
        [.. Enumerable.Range(0, Size * Size).SelectMany(i => BitConverter.GetBytes(colourAt(i % Size, i / Size)))],
        pivot: new Vector2(0.5f));

    /// <summary>The position is in pixels from the lower left corner.</summary>
    private static SceneObject Put(Sprite sprite, float x, float y, Material? material = null)
    {
        var thing = new SceneObject("thing");
        thing.Add(new SpriteRenderer { Sprite = sprite, Material = material });
        thing.Transform.Position = new Vector3(x - 640, y - 360, 0);
        return thing;
    }
}
