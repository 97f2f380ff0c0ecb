/*
 * Builds the frames and ornaments of windows, signs and shops from surfaces and vector shapes.
 * Children are added from back to front, so the order of arguments decides what covers what.
 * Ribbon, Sign and Awning first measure their label, then derive the width from it and place the
 * parts. Ribbon and Sign pass through Behind, which moves the background into a child so that
 * tails and ropes can lie under it. Awning gets its cloth from Stripes, whose shapes are shared
 * through s_stripes.
 */
using Engine;
using Engine.Interface;

public static partial class Kit
{
    /// <summary>A dialog: a paper panel with a scalloped header in the accent colour.</summary>
    /// <param name="head">Height of the header.</param>
    public static Panel Window(Accent accent, float head = 74, params ReadOnlySpan<Component?> children)
    {
        Panel window = Surface(Surfaces.Panel(Theme.Paper, 28, 8)).Named("Window");
        // The header goes in first, so the children are drawn over it. With skips null, so
        // Accent.None gives a plain panel.
        return window.With(accent == Accent.None ? null : WindowHead.Create(accent, head)).With(children);
    }

    /// <summary>A panel, paper-coloured by default.</summary>
    public static Panel Paper(Colour? colour = null, float radius = 20, float lip = 5, params ReadOnlySpan<Component?> children) =>
        Surface(Surfaces.Panel(colour ?? Theme.Paper, radius, lip), children);

    /// <summary>A panel that groups related widgets in a window.</summary>
    public static Panel Tray(Colour? colour = null, float radius = 14, params ReadOnlySpan<Component?> children) =>
        Surface(Surfaces.Box(colour ?? Theme.Tray, radius), children);

    /// <summary>A title banner for people and events. It grows with its text up to 620 wide.</summary>
    public static Panel Ribbon(string text, float centreX, float y, float width, Colour? colour = null, float height = 54, float size = 28)
    {
        Colour cloth = colour ?? Theme.Coral, dark = Theme.Deep(cloth);
        Label label = TitleOn(cloth, text, size);
        // Text 200 wide gives 270, unless the given width is larger. Text over 550 wide has to
        // shrink in its label. Math.Clamp throws if the given width exceeds 620.
        width = Math.Clamp(label.PreferredWidth + 70, width, 620);
        // The tail starts 20 inside the banner and 12 below its top, runs out to 52 beyond the
        // edge and has a notch 17 deep. Halves of the height can be fractions, so the invariant
        // format keeps a decimal point in the path. The other tail is its mirror image.
        string end = FormattableString.Invariant($"M20,12 h-72 l17,{height / 2} l-17,{height / 2} h72 Z");
        string other = FormattableString.Invariant($"M-20,12 h72 l-17,{height / 2} l17,{height / 2} h-72 Z");
        return Paper(cloth, 13, 5, label.Fill(20, 0, 20, 0))
            .At(centreX - width / 2, y, width, height)
            .Behind(
                Shape(new Shape(new ShapeLayer(Theme.Ink, end, 2.5f), new ShapeLayer(dark, end))).Pin(0, 1, 0, 0, 0, 0),
                Shape(new Shape(new ShapeLayer(Theme.Ink, other, 2.5f), new ShapeLayer(dark, other))).Pin(1, 1, 0, 0, 0, 0));
    }

    /// <summary>A wooden sign: the title of a place.</summary>
    public static Panel Sign(string text, float centreX, float y, float width, float height = 56, float size = 28, bool hangs = true)
    {
        Label label = TitleOn(Theme.Oak, text, size);
        width = MathF.Max(width, label.PreferredWidth + 76);
        // The two lines of grain are placed by shares of the size, so they keep their look when a
        // long text widens the sign. Subtracting 1.5, half their height, centres them on 34% and
        // 70%.
        Panel sign = Paper(Theme.Oak, 12, 5,
            Tray(Theme.Shade(Theme.Oak), 1.5f).At(16, height * 0.34f - 1.5f, width * 0.3f, 3),
            Tray(Theme.Shade(Theme.Oak), 1.5f).At(width * 0.55f, height * 0.7f - 1.5f, width * 0.32f, 3),
            Nail().At(30.6f, 7.6f, 6.8f, 6.8f),
            Nail().Pin(1, 1, -30.6f, -7.6f, 6.8f, 6.8f),
            label.Fill(20, 0, 20, 0)).At(centreX - width / 2, y, width, height);
        // Each rope is centred 34 from its side, in line with the nail there (29.5 + 4.5 and 30.6
        // + 3.4). It rises 30 above the sign and ends 6 behind it.
        return hangs ? sign.Behind(
            Rope().At(29.5f, -30, 9, 36),
            Rope().Pin(1, 1, -29.5f, 30, 9, 36)) : sign;
    }

    /// <summary>A shop's roof with its name.</summary>
    public static RectTransform Awning(string text, Colour colour, float x, float y, float width, float height = 52, float size = 28)
    {
        Label label = TitleOn(Theme.Oak, text, size);
        float board = MathF.Max(240, label.PreferredWidth + 86);
        // Setting the lowest bit makes the number of stripes odd, so both outer stripes have the
        // awning's colour: width 480 gives 10, then 11. The board is centred and may overhang the
        // roof if the name is long.
        return Stripes(colour, x, y, width, height, (int)MathF.Round(width / 48) | 1).Named("Awning").With(
            Surface(Surfaces.Inked(Theme.Deep(colour), 3)).At(8.5f, -2.5f, width - 17, 6),
            Paper(Theme.Oak, 14, 5,
                Nail().Pin(0, 0.5f, 12, 0, 6.8f, 6.8f),
                Nail().Pin(1, 0.5f, -12, 0, 6.8f, 6.8f),
                label.Fill(25, 0, 25, 0))
                .At((width - board) / 2, -18, board, 48));
    }

    /// <summary>The striped cloth of an awning.</summary>
    public static RectTransform Stripes(Colour colour, float x, float y, float width, float height, int count)
    {
        float stripe = width / count;
        RectTransform roof = Group().At(x, y, width, height);
        // The first pass draws the ink of all stripes and the second the cloth, so no outline
        // covers a neighbour's cloth.
        for (int pass = 0; pass < 2; pass++)
            for (int i = 0; i < count; i++)
                roof.With(
                    Shape(Stripe(i % 2 == 0 ? colour : Theme.Paper, stripe, height, isInk: pass == 0)).At(i * stripe, 0, stripe, height));
        return roof;
    }

    /// <summary>A strip of tape that holds a note.</summary>
    public static Panel Tape(float width = 92, Colour? colour = null)
    {
        Colour tape = colour ?? Colour.Parse("#F7C65B");
        Panel strip = Surface(Surfaces.Box(tape.WithAlpha(0.94f), 3));
        // A light band every 16, each 6 wide: width 92 gives five, at 6 to 70. They are 26 high
        // whatever the strip's height, which the caller sets.
        for (int i = 0; i < (int)((width - 6) / 16); i++)
            strip.With(Surface(Surfaces.Box(Theme.Light(tape).WithAlpha(0.8f), 0)).At(6 + i * 16, 0, 6, 26));
        return strip;
    }

    /// <summary>The round icon at the top of a message.</summary>
    /// <param name="radius">The widget's width and height must be twice this.</param>
    public static Panel Medal(string icon, Colour colour, float radius = 48.5f) =>
        Surface(Surfaces.Medal(colour, radius), Picture(icon).Middle(radius * 1.28f, radius * 1.28f));

    /// <summary>The loading spinner.</summary>
    public static Image Pinwheel()
    {
        Image wheel = Picture("saving").Named("Pinwheel");
        wheel.Owner.Add<Turning>();
        return wheel;
    }

    /// <summary>Adds widgets behind the panel's children and background.</summary>
    private static Panel Behind(this Panel panel, params ReadOnlySpan<Component> parts)
    {
        // A panel is drawn before its children, so its background moves into a child.
        Panel face = Surface(panel.Surface!).Fill();
        // From here on the background belongs to the face, and the panel's own Surface stays null.
        panel.Surface = null;
        face.Transform.SetParent(panel.Transform, keepWorldPlace: false);
        face.Transform.SetAsFirstSibling();
        // Each part is put before all others, so going backwards leaves the first part furthest
        // back: parts a and b end up as a, b, face, then the older children.
        for (int i = parts.Length - 1; i >= 0; i--)
        {
            parts[i].Transform.SetParent(panel.Transform, keepWorldPlace: false);
            parts[i].Transform.SetAsFirstSibling();
        }

        return panel;
    }

    /// <summary>
    /// The radius is half of the 6.8 that callers give it as size, which makes it round.
    /// </summary>
    private static Panel Nail() => Tray(Theme.Deep(Theme.Oak), 3.4f);

    private static Panel Rope() => Surface(Surfaces.Get("rope", () => new Surface(
        new SurfaceLayer(Theme.Ink, 4.5f), new SurfaceLayer(Colour.Parse("#E9CFA0"), 2.2f, new Padding(2.3f)))));

    /// <summary>
    /// Returns one shared shape for equal keys, so a caller must not change it. Sizes are compared
    /// in whole sixteenths of a pixel; 43.64 wide becomes 698.
    /// </summary>
    private static Shape Stripe(Colour colour, float width, float height, bool isInk)
    {
        (Colour colour, int, int, bool isInk) key = (colour, (int)(width * 16), (int)(height * 16), isInk);
        if (s_stripes.TryGetValue(key, out Shape? stripe))
            return stripe;
        // The lower edge is a quadratic curve, which reaches half as deep as its control point:
        // 0.31 of the width below the given height.
        string form = FormattableString.Invariant($"M0,0 h{width} v{height} q{-width / 2},{width * 0.62f} {-width},0 Z");
        // Follows the same curve from 2 above the edge, so the shade covers the scallop and a thin
        // band over it.
        string hem = FormattableString.Invariant($"M0,{height - 2} h{width} v2 q{-width / 2},{width * 0.62f} {-width},0 Z");
        Colour shade = Theme.Shade(colour == Theme.Paper ? Colour.Parse("#F1DFC4") : colour).WithAlpha(0.55f);
        return s_stripes[key] = isInk
            ? new Shape(new ShapeLayer(Theme.Ink, form, 2.5f))
            : new Shape(new ShapeLayer(colour, form), new ShapeLayer(shade, hem));
    }

    private static readonly Dictionary<(Colour, int, int, bool), Shape> s_stripes = [];
}
