using System.Numerics;
using Engine.Assets;

namespace Engine.Drawing;

/// <summary>A picture that can be drawn. Its pixels enter the texture pages when it is first drawn.</summary>
public sealed class Sprite
{
    internal Sprite(string name, SpriteInfo info, Func<byte[]> readPixels)
    {
        Name = name;
        Info = info;
        ReadPixels = readPixels;
    }

    public string Name { get; }

    public SpriteInfo Info { get; }

    /// <summary>The drawn part in world units, measured from the sprite's origin.</summary>
    public Rect Drawn => new(Info.Min.X, Info.Min.Y, Info.Width / Info.PixelsPerUnit, Info.Height / Info.PixelsPerUnit);

    /// <summary>The whole picture, empty edges included: its natural size.</summary>
    public Rect Full => new(Info.FullMin.X, Info.FullMin.Y, Info.FullSize.X, Info.FullSize.Y);

    /// <summary>Premultiplied pixels, top row first. Safe to call from a worker thread.</summary>
    internal Func<byte[]> ReadPixels { get; }

    /// <summary>Its place in the texture pages; empty while it has none.</summary>
    internal PageRegion Region;

    /// <summary>The last frame in which somebody drew it.</summary>
    internal int LastDrawn;

    /// <summary>A picture made while playing, such as a portrait.</summary>
    /// <param name="pixels">Premultiplied red, green, blue, alpha; top row first.</param>
    public static Sprite FromPixels(string name, int width, int height, byte[] pixels, float pixelsPerUnit = 1, Vector2 pivot = default)
    {
        Vector2 size = new Vector2(width, height) / pixelsPerUnit;
        var info = new SpriteInfo
        {
            Width = width,
            Height = height,
            PixelsPerUnit = pixelsPerUnit,
            Min = -pivot * size,
            FullMin = -pivot * size,
            FullSize = size,
        };
        return new Sprite(name, info, () => pixels);
    }
}
