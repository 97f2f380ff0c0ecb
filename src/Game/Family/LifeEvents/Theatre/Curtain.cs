using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Interface;

namespace Screens;

/// <summary>A curtain whose two halves open when the scene starts. It uses the graphic's colour and fills the layout area.</summary>
internal sealed class Curtain : Graphic
{
    private const int Folds = 14, Steps = 20;
    private const float OpenSeconds = 0.6f, CloseSeconds = 0.4f, Middle = 640, Rope = 404;

    /// <summary>Both lie outside the layout area, so that wider and taller windows are covered too.</summary>
    private const float Edge = -240, Bottom = 1680;

    // As wide as the line is drawn, so that its edges stay soft at any angle.
    private static readonly Sprite s_line = Sprite.FromPixels("curtain line", 6, 1,
        [0, 0, 0, 0, .. Enumerable.Repeat((byte)255, 16), 0, 0, 0, 0]);

    private float _open;

    public Curtain() => TakesPointer = false;

    public bool IsOpen { get; set; }

    /// <summary>How far its halves are apart below the stage, where that is the most.</summary>
    public float Gap => MathF.Max(0, 2 * (Middle - Edge - HangAt(1).Width));

    protected override void OnEnabled()
    {
        _open = 0;
        IsOpen = false;
    }

    protected override void OnFrame() =>
        _open = Math.Clamp(_open + (IsOpen ? Clock.UnscaledDelta / OpenSeconds : -Clock.UnscaledDelta / CloseSeconds), 0, 1);

    protected override void Paint(CanvasPainter painter)
    {
        for (int side = -1; side <= 1; side += 2)
        {
            for (int step = 0; step <= Steps; step++)
                PaintStrip(painter, side, step / (float)Steps, (step + 1f) / Steps);
            PaintRope(painter, side);
        }
    }

    /// <summary>
    /// The width and y of a curtain half at t, which runs from its top to below the stage. From there on it hangs straight.
    /// </summary>
    private (float Width, float Y) HangAt(float t)
    {
        float y = t > 1 ? Bottom : Curve(t, 20, 250, 400, 560), gathered = Curve(MathF.Min(t, 1), 540, 540, 450, 430);
        return (gathered + (Middle + 3 - Edge - gathered) * (1 - Mathfx.SmoothStep01(_open)), y);
    }

    private static float Curve(float t, float a, float b, float c, float d)
    {
        float left = 1 - t;
        return left * left * left * a + 3 * left * left * t * b + 3 * left * t * t * c + t * t * t * d;
    }

    private void PaintStrip(CanvasPainter painter, int side, float from, float to)
    {
        (float upperWidth, float upperY) = HangAt(from);
        (float lowerWidth, float lowerY) = HangAt(to);
        Colour shade = Theme.Shade(Theme.Shade(Colour));
        for (int fold = 0; fold < Folds; fold++)
            painter.Quad(
                default,
                At(fold, upperWidth, upperY),
                At(fold + 1, upperWidth, upperY),
                At(fold + 1, lowerWidth, lowerY),
                At(fold, lowerWidth, lowerY),
                fold % 2 == 0 ? Colour : shade,
                Shading.Fill);
        PaintLine(painter, At(Folds, upperWidth, upperY), At(Folds, lowerWidth, lowerY));

        Vector2 At(int place, float width, float y) => Place(painter, side, width * place / Folds, y);
    }

    /// <summary>It comes in from the side as the half opens, and ties it in the end.</summary>
    private void PaintRope(CanvasPainter painter, int side)
    {
        for (int layer = 0; layer < 2; layer++)
        {
            float rim = layer * 2.5f, end = MathF.Max(0, 466 * Mathfx.SmoothStep01(_open) - rim);
            painter.Quad(default, Place(painter, side, 0, Rope + rim), Place(painter, side, end, Rope + rim),
                Place(painter, side, end, Rope + 16 - rim),
                Place(painter, side, 0, Rope + 16 - rim),
                layer == 0 ? Theme.Ink : Theme.Mustard,
                Shading.Fill);
        }
    }

    private static void PaintLine(CanvasPainter painter, Vector2 from, Vector2 to)
    {
        Vector2 along = Vector2.Normalize(to - from), across = new Vector2(-along.Y, along.X) * (2.8f * painter.Scale);
        // The row of pixels fades above and below its middle, which would leave a dashed line.
        PageRegion middle = TexturePages.Find(s_line).Part(0, 0.5f, 1, 0.5f);
        painter.Quad(middle, from - across, from + across, to + across, to - across, Theme.Ink);
    }

    private Vector2 Place(CanvasPainter painter, int side, float inwards, float y)
    {
        float x = side < 0 ? Edge + inwards : Middle * 2 - Edge - inwards;
        return painter.Pixel(new Vector2(Rect.Rect.X + x, Rect.Rect.MaxY - y));
    }
}
