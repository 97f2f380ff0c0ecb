/*
 * Tests and cuts shapes against a convex outline. From builds the outline of a mask and cuts it by
 * the outer region, so a nested region already includes the limits of its ancestors. The tests
 * rest on Side, which is positive to the left of an edge and so, in counter-clockwise order, on
 * the inside. An outline without corners lets nothing through Cut.
 */
using System.Numerics;

namespace Engine.Interface;

/// <summary>The area that drawing is clipped to: a convex polygon in pixels, counter-clockwise.</summary>
internal sealed class ClipRegion
{
    /// <summary>Of the polygon that stands for an oval or a rectangle with round corners.</summary>
    private const int RoundCorners = 48;

    private readonly Vector2[] _outline;
    /// <summary>
    /// True if the outline is an axis-aligned rectangle, for which comparing with Bounds is enough.
    /// </summary>
    private readonly bool _isUpright;

    public readonly Rect Bounds;

    private ClipRegion(Vector2[] outline)
    {
        _outline = outline;
        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (Vector2 corner in outline)
        {
            min = Vector2.Min(min, corner);
            max = Vector2.Max(max, corner);
        }

        // Without corners, min and max would still hold their inverted starting values.
        Bounds = outline.Length == 0 ? default : Rect.FromCorners(min, max);
        _isUpright = outline.Length == 4
            && outline.All(c => (IsNear(c.X, min.X) || IsNear(c.X, max.X)) && (IsNear(c.Y, min.Y) || IsNear(c.Y, max.Y)));
    }

    public static ClipRegion From(Rect local, RectMask mask, in Matrix3x2 toPixels, ClipRegion? outer)
    {
        Vector2 half = local.Size / 2, rounding = mask.IsOval ? half : new Vector2(mask.CornerRadius);
        var outline = new Vector2[rounding == Vector2.Zero ? 4 : RoundCorners];
        for (int i = 0; i < outline.Length; i++)
        {
            (float y, float x) = MathF.SinCos((i + 0.5f) * MathF.Tau / outline.Length);
            // The half step in the angle keeps sine and cosine off zero, so each sample belongs to
            // one quarter. Without rounding, the four samples are the corners. With half size (50,
            // 20) and radius 10, the first lies at 3.75 degrees: (40 + 9.98, 10 + 0.65).
            Vector2 corner = (half - rounding) * new Vector2(MathF.Sign(x), MathF.Sign(y)) + rounding * new Vector2(x, y);
            outline[i] = Vector2.Transform(local.Centre + corner, toPixels);
        }

        // A mirroring transform reverses the order, and Side would then take the inside for the
        // outside.
        if (Turn(outline) < 0)
            Array.Reverse(outline);
        return outer is null ? new ClipRegion(outline) : new ClipRegion([.. outer.Cut(outline, static c => c, Vector2.Lerp)]);
    }

    public bool Contains(Vector2 pixel)
    {
        if (!Bounds.Contains(pixel))
            return false;
        for (int i = 0; i < _outline.Length && !_isUpright; i++)
            if (Side(i, pixel) < 0)
                return false;
        return true;
    }

    /// <summary>Whether the rectangle is entirely inside, and so needs no clipping.</summary>
    public bool Holds(Rect pixels)
    {
        if (_isUpright)
            return pixels.X >= Bounds.X && pixels.Y >= Bounds.Y && pixels.MaxX <= Bounds.MaxX && pixels.MaxY <= Bounds.MaxY;
        // The outline is convex, so a rectangle with all four corners inside is inside as a whole.
        return _outline.Length > 0 && Contains(pixels.Min) && Contains(pixels.Max) &&
               Contains(new Vector2(pixels.X, pixels.MaxY)) && Contains(new Vector2(pixels.MaxX, pixels.Y));
    }

    /// <summary>Clips a polygon to the region. Its vertices may carry data besides their position.</summary>
    public List<T> Cut<T>(ReadOnlySpan<T> corners, Func<T, Vector2> place, Func<T, T, float, T> mix)
    {
        List<T> left = [.. corners];
        if (_outline.Length == 0)
            return [];
        // Each pass keeps what lies on the inner side of one edge and hands it to the next.
        for (int edge = 0; edge < _outline.Length && left.Count > 0; edge++)
        {
            var kept = new List<T>(left.Count + 2);
            for (int i = 0; i < left.Count; i++)
            {
                T from = left[i], to = left[(i + 1) % left.Count];
                float a = Side(edge, place(from)), b = Side(edge, place(to));
                if (a >= 0)
                    kept.Add(from);
                // The edge is crossed between the two corners. With a = 3 and b = -1 the new
                // corner lies at 3 / 4 of the way; a - b can't be 0, as just one of them is
                // negative.
                if (a >= 0 != b >= 0)
                    kept.Add(mix(from, to, a / (a - b)));
            }

            left = kept;
        }

        return left;
    }

    /// <summary>
    /// The cross product: the distance from the edge times the edge's length. The length cancels
    /// out in Cut's quotient.
    /// </summary>
    private float Side(int edge, Vector2 point)
    {
        Vector2 from = _outline[edge], along = _outline[(edge + 1) % _outline.Length] - from, away = point - from;
        return along.X * away.Y - along.Y * away.X;
    }

    /// <summary>
    /// Twice the signed area, above 0 if counter-clockwise.
    /// </summary>
    private static float Turn(Vector2[] outline)
    {
        float turn = 0;
        for (int i = 0; i < outline.Length; i++)
        {
            Vector2 a = outline[i], b = outline[(i + 1) % outline.Length];
            turn += a.X * b.Y - a.Y * b.X;
        }

        return turn;
    }

    private static bool IsNear(float a, float b) => MathF.Abs(a - b) < 0.01f;
}
