using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Interface;
using TinyDictionary;

namespace Game.Tests.Foundation;

public sealed class SmallComponentTests : IDisposable
{
    private readonly HeadlessGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Progress_counts_only_queries_that_were_announced()
    {
        var loading = new MultiProgressTracker();
        loading.StartQuery(17);
        loading.SetupNewQueries(1);
        Assert.Equal(0, loading.Progress);
    }

    [Fact]
    public void A_long_text_is_cut_until_it_fits_and_a_tiny_box_keeps_its_dots()
    {
        Label wide = Kit.Text("A very long name for a cat").At(0, 0, 90, 30), tiny = Kit.Text("Biscuit").At(0, 0, 2, 30);
        Kit.Canvas("texts").With(wide, tiny);
        foreach (Label label in (Label[])[wide, tiny])
        {
            label.Format = label.Format with { UsesEllipsis = false, SmallestSize = 0 };
            label.Owner.Add<TextTruncated>();
        }

        _game.Play(2);

        Assert.Matches(@"^A very.*\.\.\.$", wide.Text);
        Assert.True(wide.PreferredWidth <= 90);
        Assert.Equal("...", tiny.Text);
    }

    [Fact]
    public void A_placeholder_gives_way_only_to_a_variant_for_this_platform()
    {
        SceneObject? variant = null;
        var template = new ObjectTemplate("variant", () => variant = new SceneObject());
        SceneObject kept = new("kept"), swapped = new("swapped");
        swapped.Transform.Position = new Vector3(3, 4, 0);
        PlatformGameObject others = new(), own = new();
        others.Add(PlatformEnumFlags.WebGL, template);
        own.Add(PlatformGameObject.GetCurrentPlatform(), template);
        kept.Add(new PlatformGameObjectSwap { Variants = others });
        swapped.Add(new PlatformGameObjectSwap { Variants = new PlatformGameObject(own) });
        _game.Tick();

        Assert.True(kept != null && swapped == null);
        Assert.Equal(("swapped", new Vector3(3, 4, 0)), (variant!.Name, variant.Transform.Position));
    }

    [Fact]
    public void A_wave_starts_again_after_a_full_turn_and_the_material_goes_with_the_effect()
    {
        SpriteRenderer renderer = new SceneObject("glow").Add<SpriteRenderer>();
        var wave = new _Glimmer_WaveAdd { AutoPlayWaveX = true, _WaveTimeX = 6.25f, _Alpha = 0.25f };
        renderer.Owner.Add(wave);
        _game.Tick(0.02);
        Assert.Equal((0, 0.75f), (wave._WaveTimeX, renderer.Material!.GetFloat("_Alpha")));

        wave.Enabled = false;
        Assert.Null(renderer.Material);
    }

    [Fact]
    public void A_changed_margin_or_border_refits()
    {
        Camera camera = new SceneObject("camera").Add<Camera>();
        camera.OrthographicSize = 360;
        var viewport = new CameraViewport { MainCamera = camera, cameraToControl = new SceneObject().Add<Camera>(), aspectRatio = 0 };
        var mesh = new ScaleMeshInCameraRect { _Camera = camera };
        new SceneObject("viewport").Add(viewport);
        new SceneObject("mesh").Add(mesh);
        _game.Tick();

        viewport.ViewportLeftMax = 280;
        Assert.Equal(1000, viewport.cameraToControl.PixelRect.Width, 0.5f);
        mesh.borderLeft = 0.5f;
        _game.Tick();
        Assert.Equal(640, mesh.Transform.LocalScale.X, 0.5f);
    }

    [Fact]
    public void A_dropdown_lifts_its_list_to_the_root_and_a_safe_area_marker_moves_nothing()
    {
        RectTransform list = Kit.Group(), dropdown = Kit.Group(list).At(10, 10, 100, 30);
        Canvas root = Kit.Canvas("form").With(Kit.Group(dropdown).Fill());
        list.Owner.Add<Canvas>();
        var marker = new IPhoneXTransform { m_xOffset = 40, mod_position = true };
        dropdown.Owner.Add(marker);
        Rect place = dropdown.WorldRect;

        marker.CheckForLayout();
        marker.DoCheck();
        dropdown.Owner.Add<DropdownFixer>().PointerClicked(default!);

        Assert.Same(root.Transform, list.Parent);
        Assert.NotNull(dropdown.Owner.Get<LayoutElement>());
        Assert.Equal(place, dropdown.WorldRect);
    }

    [Fact]
    public void A_held_button_is_pressed_again_after_its_delay()
    {
        int presses = 0;
        Button button = new SceneObject("more").Add<Button>();
        button.Clicked = () => presses++;
        ButtonRepeat repeat = button.Owner.Add<ButtonRepeat>();
        repeat.PointerPressed(new PointerEvent());
        _game.Play(0.9);
        Assert.Equal(0, presses);
        _game.Play(0.17);
        Assert.Equal(1, presses);
        _game.Play(1);
        Assert.InRange(presses, 8, 11);

        int before = presses;
        repeat.PointerReleased(new PointerEvent());
        _game.Play(2);
        Assert.Equal(before, presses);
    }

    [Fact]
    public void Emission_is_switched_off_in_inactive_children_too()
    {
        ParticleSystem parent = new SceneObject("rain").Add<ParticleSystem>();
        ParticleSystem child = new SceneObject("splash", parent.Transform).Add<ParticleSystem>();
        child.Owner.SetActive(false);
        parent.SetEmissionRate(100);
        parent.Play();

        parent.SetEmit(emit: false, includeChildren: true);
        _game.Play(1);

        Assert.Equal((0, false), (parent.Count, child.IsEmitting));
    }
}
