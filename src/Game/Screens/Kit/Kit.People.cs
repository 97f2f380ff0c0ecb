using Engine;
using Engine.Drawing;
using Engine.Interface;
using Engine.Text;

public static partial class Kit
{
    /// <summary>A face in a round frame.</summary>
    /// <param name="radius">The widget's width and height must be twice this.</param>
    /// <param name="isWholeFigure">Fits the picture into the frame, as for a pet; a head is cropped by it.</param>
    public static Portrait Portrait(float radius = 49, Colour? background = null, bool isWholeFigure = false)
    {
        Portrait portrait = Make<Portrait>("Portrait");
        Colour ground = background ?? Theme.HeadOf(Accent.People);
        portrait.Owner.Add<Panel>().Surface = Surfaces.Get((radius, ground, "portrait"), () => new Surface(
            new SurfaceLayer(Theme.Ink, radius + 5.5f, new Padding(-5.5f)),
            new SurfaceLayer(Theme.Paper, radius + 3, new Padding(-3)),
            new SurfaceLayer(ground, radius)));
        portrait.Face = Picture();
        portrait.Waiting = Pinwheel().Middle(radius, radius);
        RectTransform window = Group(isWholeFigure
            ? portrait.Face.Middle(radius * 1.7f, radius * 1.7f)
            : portrait.Face.Fill(-radius * 0.08f, -radius * 0.02f, -radius * 0.08f, -radius * 0.14f)).Fill();
        window.Owner.Add<RectMask>().IsOval = true;
        return portrait.With(window, portrait.Waiting);
    }

    /// <summary>An instant photo held by a strip of tape.</summary>
    /// <param name="foot">Height of the white margin below the image, which holds the caption.</param>
    /// <param name="angle">Degrees, clockwise.</param>
    public static Photo Photo(
        string caption = "",
        float foot = 48,
        float angle = -2.2f,
        Colour? tape = null,
        params ReadOnlySpan<Component?> contents)
    {
        Photo photo = Make<Photo>("Photo");
        photo.Owner.Add<Panel>().Surface = Surfaces.Get("photo", () => new Surface(
            new SurfaceLayer(Theme.Night.WithAlpha(0.22f), 9, new Padding(2, 7, -2, -7)),
            new SurfaceLayer(Theme.Ink, 10, new Padding(-2.5f)), new SurfaceLayer(Theme.White, 8)));
        photo.View = Group(contents).Named("View").Fill(13, 13, 13, foot);
        photo.View.Owner.Add<RectMask>();
        // Frame strips hide the jagged edge where the rotated image is clipped.
        RectTransform frame = Group(
            Plain(Theme.White).Top(4, -2, -2, -2),
            Plain(Theme.White).Bottom(4, -2, -2, -2),
            Plain(Theme.White).Left(4, -2, -2, -2),
            Plain(Theme.White).Right(4, -2, -2, -2))
            .Fill(13, 13, 13, foot);
        photo.Caption = Text(caption, 17, Theme.Soft, TextAlign.Centre).Bottom(foot, 0, 12, 12);
        // A long name takes two lines.
        photo.Caption.Format = photo.Caption.Format with { Wraps = true, IsBalanced = true, LineHeight = 1.15f };
        return photo.With(
            photo.View,
            frame,
            photo.Caption,
            Tape(colour: tape).Pin(0.5f, 1, 0, 14, 92, 26).Rotated(4)).Rotated(-angle);
    }

    /// <summary>A room as the background of a photo: striped wall, skirting board and floor.</summary>
    /// <param name="wallShare">How much of the height the wall takes.</param>
    public static RectTransform Wallpaper(Colour wall, Colour floor, float wallShare = 0.72f)
    {
        RectTransform room = Group(Plain(wall).Fill()).Named("Wallpaper").Fill();
        Colour stripe = Theme.Mix(wall, Colour.White, 0.38f);
        for (int i = 0; i < 9; i++)
        {
            Panel strip = Plain(stripe).Fill();
            strip.Rect().AnchorMin = new((i + 0.14f) / 9, 0);
            strip.Rect().AnchorMax = new((i + 0.59f) / 9, 1);
            room.With(strip);
        }

        Panel ground = Plain(floor).Fill();
        ground.Rect().AnchorMax = new(1, 1 - wallShare);
        return room.With(ground.With(
            Plain(Theme.Paper).Top(9, -8),
            Plain(Theme.Mix(floor, Theme.Night, 0.2f)).Top(3, 1)));
    }

    /// <summary>A speech bubble.</summary>
    /// <param name="tailX">Where the speaker is, from the bubble's lower left corner.</param>
    public static Panel Bubble(out Label text, float tailX, float tailY)
    {
        text = Paragraph("", 19);
        text.VerticalAlign = 0.5f;
        string tail = FormattableString.Invariant($"M-15,-8 L0,{tailY} L15,-8 Z");
        string inner = FormattableString.Invariant($"M-14,-12 L0,{tailY - 4} L14,-12 Z");
        return Surface(Surfaces.Inked(Theme.White, 22, 3),
            Shape(new Shape(new ShapeLayer(Theme.White, inner))).Pin(0, 0, tailX, 0, 0, 0),
            text.Fill(24, 12, 22, 12)).Behind(Shape(new Shape(new ShapeLayer(Theme.Ink, tail, 2.5f))).Pin(0, 0, tailX, 0, 0, 0));
    }

    /// <summary>An image that fills its rectangle, cropping the overflow.</summary>
    public static Image Cover(Sprite? sprite)
    {
        Image image = Picture(sprite, keepsAspect: false).Fill();
        if (sprite is not null)
        {
            AspectFitter fitter = image.Owner.Add<AspectFitter>();
            fitter.Mode = AspectMode.CoverParent;
            fitter.Ratio = sprite.Full.Width / sprite.Full.Height;
        }

        return image;
    }

    private static Panel Plain(Colour colour) => Surface(Surfaces.Box(colour, 0));
}
