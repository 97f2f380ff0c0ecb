using System.Numerics;
using Engine;

/// <summary>
/// An object's ground area along the two isometric axes: A runs south-east, B south-west. Larger values on both are nearer to the viewer.
/// </summary>
public readonly record struct GroundBox(float MinA, float MaxA, float MinB, float MaxB)
{
    /// <summary>Its middle in the world.</summary>
    public Vector2 Centre => ToWorld((MinA + MaxA) / 2, (MinB + MaxB) / 2);

    /// <summary>The part of the world that it covers, with the triangles at its corners.</summary>
    public Rect Area => Rect.FromCorners(MinA - MaxB, -(MaxA + MaxB) / 2, MaxA - MinB, -(MinA + MinB) / 2);

    public Vector2 FarCorner => ToWorld(MinA, MinB);

    /// <summary>Its near corner and the two beside that.</summary>
    public Vector2[] FrontCorners => [ToWorld(MaxA, MaxB), ToWorld(MaxA, MinB), ToWorld(MinA, MaxB)];

    private float Extent => MaxA - MinA + MaxB - MinB;

    /// <param name="north">Its far corner.</param>
    /// <param name="size">Its lengths toward south-east and south-west.</param>
    public static GroundBox From(Vector2 north, Vector2 size)
    {
        float a = north.X / 2 - north.Y, b = -north.Y - north.X / 2;
        return new GroundBox(a, a + size.X, b, b + size.Y);
    }

    public static GroundBox Between(Vector2 farCorner, Vector2 nearCorner)
    {
        GroundBox far = From(farCorner, Vector2.Zero), near = From(nearCorner, Vector2.Zero);
        return new GroundBox(far.MinA, near.MinA, far.MinB, near.MinB);
    }

    /// <summary>Its point that is nearest to a point in the world.</summary>
    public Vector2 Nearest(Vector2 point)
    {
        GroundBox at = From(point, Vector2.Zero);
        return ToWorld(Math.Clamp(at.MinA, MinA, MaxA), Math.Clamp(at.MinB, MinB, MaxB));
    }

    /// <summary>Whether a point lies off a corner, beside none of the four sides.</summary>
    public bool IsOffCorner(Vector2 point)
    {
        GroundBox at = From(point, Vector2.Zero);
        return (at.MinA < MinA || at.MinA > MaxA) && (at.MinB < MinB || at.MinB > MaxB);
    }

    /// <summary>The box with its two far sides moved inward, at most to its middle.</summary>
    public GroundBox WithoutFarRim(float rim) =>
        this with { MinA = MathF.Min(MinA + rim, (MinA + MaxA) / 2), MinB = MathF.Min(MinB + rim, (MinB + MaxB) / 2) };

    /// <summary>The box with all four sides moved inward, at most to its middle.</summary>
    public GroundBox WithoutRim(float rim)
    {
        float a = (MinA + MaxA) / 2, b = (MinB + MaxB) / 2;
        return new(MathF.Min(MinA + rim, a), MathF.Max(MaxA - rim, a), MathF.Min(MinB + rim, b), MathF.Max(MaxB - rim, b));
    }

    /// <summary>The box with all four sides moved outward.</summary>
    public GroundBox WithRim(float rim) => new(MinA - rim, MaxA + rim, MinB - rim, MaxB + rim);

    public bool Contains(Vector2 point) => Carries(From(point, Vector2.Zero));

    public bool Overlaps(in GroundBox other) =>
        MinA < other.MaxA && other.MinA < MaxA && MinB < other.MaxB && other.MinB < MaxB;

    public GroundBox Moved(Vector2 way)
    {
        GroundBox step = From(way, Vector2.Zero);
        return new(MinA + step.MinA, MaxA + step.MinA, MinB + step.MinB, MaxB + step.MinB);
    }

    /// <summary>Whether something this high on the whole box covers a point behind it.</summary>
    public bool Hides(Vector2 point, float height)
    {
        GroundBox at = From(point, Vector2.Zero);
        // How far below the point the box begins and ends.
        float near = MathF.Max(MinA - at.MinA, MinB - at.MinB), far = MathF.Min(MaxA - at.MinA, MaxB - at.MinB);
        return far > 0 && near <= far && near < height;
    }

    /// <returns>-1 if this box is behind the other, 1 if it is in front, 0 if neither can cover the other.</returns>
    public int CompareTo(in GroundBox other)
    {
        // Somebody in a basket, on a mat or on a stool.
        bool carries = Carries(other), isCarried = other.Carries(this);
        if (carries && isCarried && Extent != other.Extent)
            return Extent > other.Extent ? -1 : 1;
        if (carries != isCarried)
            return carries ? -1 : 1;

        // How far each box is in front of the other; where they overlap slightly, the axis with the larger gap decides.
        float before = MathF.Max(MinA - other.MaxA, MinB - other.MaxB), behind = MathF.Max(other.MinA - MaxA, other.MinB - MaxB);
        if (before >= 0 && behind >= 0)
            return 0;
        return before > behind ? 1 : behind > before ? -1 : 0;
    }

    private static Vector2 ToWorld(float a, float b) => new(a - b, -(a + b) / 2);

    private bool Carries(in GroundBox other)
    {
        float a = (other.MinA + other.MaxA) / 2, b = (other.MinB + other.MaxB) / 2;
        return a > MinA && a < MaxA && b > MinB && b < MaxB;
    }
}
