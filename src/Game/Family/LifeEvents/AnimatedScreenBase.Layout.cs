using Engine;
using Engine.Interface;
using Engine.Text;

namespace Screens;

public abstract partial class AnimatedScreenBase
{
    private const int Bulbs = 18, Scallops = 14;

    protected static readonly Colour s_words = Colour.Parse("#FFF3DC");

    private static readonly Colour s_light = Colour.Parse("#FFF3C8"), s_beam = Colour.Parse("#55367A");

    private Curtain _curtain = null!;
    private RectTransform _opening = null!;
    private Label _titleText = null!, _titleUnderText = null!;

    /// <summary>The colour of the curtain and ribbon.</summary>
    protected virtual Colour Cloth => Theme.Coral;

    /// <summary>The text key of a title that never changes; empty when the names come later.</summary>
    protected virtual string TitleKey => "";

    /// <summary>What the text keys of the quotes begin with, of which one shows.</summary>
    protected virtual string Quotes => "";

    protected string Title
    {
        set => _titleText.Text = _titleUnderText.Text = value;
    }

    /// <summary>The theatre with a title on its ribbon, and a quote below.</summary>
    protected override void Layout()
    {
        _titleText = Kit.Title(TitleKey, 32, Theme.White);
        _titleUnderText = Kit.Title(TitleKey, 32, Theme.Deep(Cloth));
        // Long names take two lines.
        _titleText.Format = _titleUnderText.Format = _titleText.Format with { Wraps = true, IsBalanced = true };
        Label quote = Kit.Paragraph("", 20, s_words, TextAlign.Centre);
        quote.Text = Utils.LocalizeRandom(Quotes);
        LayOut(
            Kit.Ribbon("", 640, 546, 560, Cloth, 60).With(
                _titleUnderText.Fill(20, 3, 20, -3),
                _titleText.Fill(20, 0, 20, 0)),
            quote.At(240, 622, 800, 34));
    }

    /// <param name="words">The widgets below the stage.</param>
    protected void LayOut(params ReadOnlySpan<Component?> words)
    {
        // Covers everything, so that a click anywhere continues.
        Block touch = Kit.Dim(0).Named("Touch");
        touch.Owner.Add<Button>().Clicked = GoOn;
        _targetImage = Kit.Picture(keepsAspect: false).Named("Stage").At(240, 72, 800, 450);
        _curtain = Kit.Make<Curtain>("Curtain").At(0, 0, 1280, 720);
        _curtain.Colour = Cloth;
        _opening = Kit.Sheet(Kit.Sheet(
            Kit.Paper(Theme.Mustard, 23, 5).At(220, 54, 840, 484),
            Kit.Tray(Theme.Ink, 12).At(234, 67, 812, 460),
            Lamps(60),
            Lamps(533),
            _targetImage)).Named("Opening");
        _opening.Owner.Add<RectMask>();
        this.With(
            Kit.Surface(Surfaces.Box(Theme.Night, 0)).Fill(),
            Beams(),
            Kit.Sheet(
                _opening,
                _curtain,
                Pelmet(),
                Kit.Group(words).Named("Words").Fill(),
                Kit.Text("uiStageGoOn", 17, Theme.Lilac, TextAlign.Centre).At(440, 662, 400, 24)),
            touch);
    }

    private static Rays Beams()
    {
        Rays beams = Kit.Make<Rays>("Beams").Fill();
        beams.Count = 18;
        beams.Radius = 1100;
        beams.Speed = 1.5f;
        beams.Colour = s_beam.WithAlpha(0.6f);
        return beams;
    }

    private static RectTransform Lamps(float y)
    {
        RectTransform row = Kit.Group().Named("Lamps").At(0, y - 5.5f, 1280, 11);
        for (int i = 0; i < Bulbs; i++)
            row.With(Kit.Tray(s_light, 5.5f).At(221.5f + i * 826 / (Bulbs - 1f), 0, 11, 11));
        return row;
    }

    // It starts outside the layout area, to cover taller and wider windows. A shape is a texture of its full size, so surfaces, which
    // stretch, continue it where only tall windows show it.
    private RectTransform Pelmet()
    {
        const string Form = "M0,-240 h128 v280 q-64,34 -128,0 Z";
        Colour[] colours = [Cloth, Theme.Shade(Theme.Shade(Cloth))];
        Shape[] ends = [.. colours.Select(static colour =>
            new Shape(new ShapeLayer(Theme.Ink, Form, 2.5f), new ShapeLayer(colour, Form)))];
        Surface[] cloths = [.. colours.Select(static colour =>
            new Surface(new SurfaceLayer(Theme.Ink, 0, new Padding(-2.5f, 0, -2.5f, 0)), new SurfaceLayer(colour, 0)))];
        RectTransform row = Kit.Group().Named("Pelmet").At(-256, 0, Scallops * 128, 60);
        for (int i = 0; i < Scallops; i++)
            row.With(
                Kit.Shape(ends[i % 2]).At(i * 128, 0, 128, 60),
                Kit.Surface(cloths[i % 2]).At(i * 128, -960, 128, 724));
        return row;
    }
}
