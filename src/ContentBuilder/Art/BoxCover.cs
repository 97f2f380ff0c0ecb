using System.Numerics;
using ContentBuilder.Pictures;

namespace ContentBuilder.Art;

/// <summary>Tells how much a piece hides: all behind a wardrobe, little behind a bed with a headboard, nothing behind a parasol.</summary>
internal static class BoxCover
{
    private const float Nearly = 0.8f, Step = 2;

    private const byte Opaque = 128;

    /// <summary>
    /// The height up to which the picture covers nearly all that stands right behind the footprint, or 0.
    /// Gaps between legs show only the floor.
    /// </summary>
    /// <param name="picture">The piece facing "SE", with its origin at the upper left corner of the footprint's bounding box.</param>
    public static float Height(Picture picture, Vector2 footprint)
    {
        float height = picture.Min.Y + picture.Size.Y;
        while (height > 0 && !Covers(picture, footprint, height))
            height -= Step;
        return MathF.Max(height, 0);
    }

    private static bool Covers(Picture picture, Vector2 footprint, float height)
    {
        int inside = 0, covered = 0;
        for (float x = 0.5f - footprint.Y; x < footprint.X; x++)
        {
            float backEdge = -MathF.Abs(x) / 2;
            for (float y = backEdge; y < backEdge + height; y++)
            {
                inside++;
                if (IsOpaque(picture, new Vector2(x + footprint.Y, y)))
                    covered++;
            }
        }

        return covered >= Nearly * inside;
    }

    private static bool IsOpaque(Picture picture, Vector2 at)
    {
        Vector2 pixel = (at - picture.Min) * picture.PixelsPerUnit;
        int x = (int)MathF.Floor(pixel.X), y = picture.Height - 1 - (int)MathF.Floor(pixel.Y);
        return x >= 0 && y >= 0 && x < picture.Width && y < picture.Height && picture.Pixels[(y * picture.Width + x) * 4 + 3] >= Opaque;
    }
}
