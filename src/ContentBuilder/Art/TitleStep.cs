using ContentBuilder.Building;
using ContentBuilder.Pictures;
using SkiaSharp;

namespace ContentBuilder.Art;

/// <summary>
/// What the player sees before the game: the island by day behind the menu, the same with its lamps one by one for the
/// loading screen, the game's name and the cat that walks along the bar.
/// </summary>
internal sealed class TitleStep : IBuildStep
{
    private const string Folder = "art/title", Views = $"{Folder}/views.json";

    /// <summary>Sharp in a window 1.5 times the reference size.</summary>
    private const float PixelsPerUnit = 1.5f;

    private static readonly SKSize s_screen = new(1280, 720);
    private static readonly SKColor[] s_glow = [SKColors.White.WithAlpha(240), SKColors.White.WithAlpha(150), SKColors.White.WithAlpha(0)];

    /// <param name="At">The screen position of the house's centre.</param>
    /// <param name="Scale">Drawing units per screen unit.</param>
    private sealed record View(float[] At, float Scale);

    /// <param name="Spots">Centre and radius in drawing units.</param>
    private sealed record Lamp(string Colour, float[][] Spots);

    private sealed record TitleData(float[] House, View Menu, View Loading, Lamp[] Lamps);

    // The program opens it before anything else, so that there is something to show while the rest loads.
    public BundleInfo Bundle { get; } = new("title", AutoLoad: false);

    public IReadOnlyList<string> Inputs => [Folder];

    public void Build(BuildContext context)
    {
        TitleData data = context.Content.ReadJson<TitleData>(Views);
        var island = Drawing.Read(context.Content, $"{Folder}/island.svg");
        context.AddSprite("title_island", Paint(island, data, data.Menu), Whole());

        Picture dark = Paint(island, data, data.Loading);
        context.AddSprite("title_night", dark, Whole());
        for (int i = 0; i < data.Lamps.Length; i++)
            context.AddSprite($"title_lamp{i + 1}", Light(dark, data, data.Lamps[i]), Whole());

        context.AddSprite("title_logo", Paint(Drawing.Read(context.Content, $"{Folder}/logo.svg")));
        context.AddSprite("title_cat", Paint(Drawing.Read(context.Content, $"{Folder}/cat.svg")));
    }

    private static Picture Paint(Drawing drawing, TitleData data, View view)
    {
        using var painter = new SvgPainter(PixelsPerUnit, view.Scale);
        (float left, float top) = Corner(data, view);
        return painter.Place(SKMatrix.CreateTranslation(-left, -top))
            .Crop(SKRect.Create(left, top, s_screen.Width * view.Scale, s_screen.Height * view.Scale)).Art(drawing.Root).Finish();
    }

    /// <summary>The part of the image that a lamp lights, fading toward its edge.</summary>
    private static Picture Light(Picture picture, TitleData data, Lamp lamp)
    {
        using var painter = new SvgPainter(PixelsPerUnit, data.Loading.Scale);
        (float left, float top) = Corner(data, data.Loading);
        SKColor shade = SvgReader.ParseColour(lamp.Colour)!.Value;
        return painter.Place(SKMatrix.CreateTranslation(-left, -top)).Apart(() =>
        {
            painter.Add(picture);
            painter.Paint(SKRect.Empty, canvas =>
            {
                using var tint = new SKPaint { Color = shade, BlendMode = SKBlendMode.Modulate };
                canvas.DrawPaint(tint);
                using var mask = new SKPaint { BlendMode = SKBlendMode.DstIn };
                canvas.SaveLayer(mask);
                foreach (float[] spot in lamp.Spots)
                    DrawSpot(canvas, spot[0], spot[1], spot[2]);
                canvas.Restore();
            });
        }).Finish();
    }

    private static void DrawSpot(SKCanvas canvas, float x, float y, float radius)
    {
        using var glow = SKShader.CreateRadialGradient(default, radius, s_glow, [0, .5f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = glow, IsAntialias = true };
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(1, .72f);
        canvas.DrawCircle(0, 0, radius, paint);
        canvas.Restore();
    }

    private static Picture Paint(Drawing drawing)
    {
        using var painter = new SvgPainter(PixelsPerUnit, drawingUnits: 1);
        return painter.Art(drawing.Root).Finish();
    }

    private static (float Left, float Top) Corner(TitleData data, View view) =>
        (data.House[0] - view.At[0] * view.Scale, data.House[1] - view.At[1] * view.Scale);

    private static Engine.Rect Whole() => new(0, -s_screen.Height, s_screen.Width, s_screen.Height);
}
