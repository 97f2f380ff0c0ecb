using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Interface;

/// <summary>Light rays behind a highlighted item.</summary>
public sealed class Rays : Graphic
{
    private static readonly Sprite s_soft = MakeSoft();

    public Rays()
    {
        TakesPointer = false;
        Colour = Colour.Parse("#FFE9A8").WithAlpha(0.8f);
    }

    public int Count { get; set; } = 14;

    public float Radius { get; set; } = 200;

    /// <summary>Rotation in degrees per second.</summary>
    public float Speed { get; set; }

    protected override void Paint(CanvasPainter painter)
    {
        PageRegion region = TexturePages.Find(s_soft);
        Vector2 middle = Rect.Rect.Centre;
        float turn = (float)(Clock.UnscaledNow * Speed % 360) * MathF.PI / 180;
        for (int i = 0; i < Count; i++)
        {
            float angle = turn + i * MathF.Tau / Count;
            Vector2 left = Way(angle + 0.1f), right = Way(angle - 0.1f);
            painter.Quad(region, painter.Pixel(middle + left * 2), painter.Pixel(middle + right * 2),
                painter.Pixel(middle + right * Radius), painter.Pixel(middle + left * Radius), Colour);
        }
    }

    private static Vector2 Way(float angle) => new(MathF.Cos(angle), MathF.Sin(angle));

    // A white sprite with transparent left and right edges.
    private static Sprite MakeSoft()
    {
        const int Width = 64, Height = 4;
        byte[] pixels = new byte[Width * Height * 4];
        for (int i = 0; i < Width * Height; i++)
            pixels.AsSpan(i * 4, 4).Fill(i % Width is 0 or Width - 1 ? (byte)0 : (byte)255);
        return Sprite.FromPixels("ray", Width, Height, pixels);
    }
}
