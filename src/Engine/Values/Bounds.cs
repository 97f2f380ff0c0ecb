using System.Numerics;

namespace Engine;

/// <summary>An axis-aligned box, given by its centre and half its size.</summary>
public struct Bounds(Vector3 centre, Vector3 extents) : IEquatable<Bounds>
{
    public Vector3 Centre = centre, Extents = extents;

    public static Bounds FromRect(Rect rect, float z = 0) => new(new Vector3(rect.Centre, z), new Vector3(rect.Size / 2, 0));

    public readonly Vector3 Min => Centre - Extents;
    public readonly Vector3 Max => Centre + Extents;
    public readonly Rect Flat => Rect.FromCorners(Min.X, Min.Y, Max.X, Max.Y);

    public readonly bool Contains(Vector3 point)
    {
        var away = Vector3.Abs(point - Centre);
        return away.X <= Extents.X && away.Y <= Extents.Y && away.Z <= Extents.Z;
    }

    public static bool operator ==(Bounds a, Bounds b) => a.Equals(b);
    public static bool operator !=(Bounds a, Bounds b) => !a.Equals(b);

    public readonly bool Equals(Bounds other) => Centre == other.Centre && Extents == other.Extents;
    public override readonly bool Equals(object? obj) => obj is Bounds other && Equals(other);
    public override readonly int GetHashCode() => HashCode.Combine(Centre, Extents);
    public override readonly string ToString() => $"{Centre} ± {Extents}";
}
