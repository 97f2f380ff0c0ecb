using System.Numerics;

/// <summary>
/// The ground that something stands on, along the two directions in which the world is built: A runs to the south-east,
/// B to the south-west. What has more of both is nearer to the viewer.
/// </summary>
public readonly record struct GroundBox(float MinA, float MaxA, float MinB, float MaxB)
{
    private float Extent => MaxA - MinA + MaxB - MinB;

    /// <param name="north">Its far corner.</param>
    /// <param name="size">Its lengths toward south-east and south-west.</param>
    public static GroundBox From(Vector2 north, Vector2 size)
    {
        float a = north.X / 2 - north.Y, b = -north.Y - north.X / 2;
        return new GroundBox(a, a + size.X, b, b + size.Y);
    }

    /// <returns>-1 when this one stands behind the other, 1 when it stands before it, 0 when neither could cover the other.</returns>
    public int CompareTo(in GroundBox other)
    {
        // Somebody in a basket, on a mat or on a stool.
        bool carries = Carries(other), isCarried = other.Carries(this);
        if (carries && isCarried && Extent != other.Extent)
            return Extent > other.Extent ? -1 : 1;
        if (carries != isCarried)
            return carries ? -1 : 1;

        // How far the one lies before the other; the clearer of the two directions decides where boxes overlap a little.
        float before = MathF.Max(MinA - other.MaxA, MinB - other.MaxB), behind = MathF.Max(other.MinA - MaxA, other.MinB - MaxB);
        if (before >= 0 && behind >= 0)
            return 0;
        return before > behind ? 1 : behind > before ? -1 : 0;
    }

    private bool Carries(in GroundBox other)
    {
        float a = (other.MinA + other.MaxA) / 2, b = (other.MinB + other.MaxB) / 2;
        return a > MinA && a < MaxA && b > MinB && b < MaxB;
    }
}
