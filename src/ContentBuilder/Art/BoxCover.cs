using System.Numerics;
using ContentBuilder.Pictures;

namespace ContentBuilder.Art;

/// <summary>Tells a wardrobe, which hides what is behind it, from a parasol or an easel, past which one sees.</summary>
internal static class BoxCover
{
    private const float Least = 0.75f;

    private const byte Opaque = 128;

    /// <summary>Whether a piece covers nearly all of the box that is as high as its picture.</summary>
    /// <param name="picture">The piece facing "SE", with its origin at the upper left corner of the footprint's bounding box.</param>
    public static bool IsSolid(Picture picture, Vector2 footprint)
    {
        Vector2 far = new(footprint.Y, 0);
        float top = picture.Min.Y + picture.Size.Y;
        int inside = 0, covered = 0;
        for (int y = 0; y < picture.Height; y++)
            for (int x = 0; x < picture.Width; x++)
            {
                Vector2 at = picture.Min + new Vector2(x + 0.5f, picture.Height - y - 0.5f) / picture.PixelsPerUnit - far;
                if (!IsInBox(at, footprint, top))
                    continue;
                inside++;
                if (picture.Pixels[(y * picture.Width + x) * 4 + 3] >= Opaque)
                    covered++;
            }

        return covered > 0 && covered >= Least * inside;
    }

    private static bool IsInBox(Vector2 at, Vector2 footprint, float top)
    {
        float ground = MathF.Max(-footprint.Y - at.X / 2, -footprint.X + at.X / 2);
        return at.X >= -footprint.Y && at.X <= footprint.X && at.Y >= ground && at.Y <= top - MathF.Abs(at.X) / 2;
    }
}
