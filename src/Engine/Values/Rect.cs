using System.Numerics;

namespace Engine;

/// <summary>A rectangle whose corner (X, Y) is the lower left one: y points up.</summary>
public struct Rect(float x, float y, float width, float height) : IEquatable<Rect>
{
    public float X = x, Y = y, Width = width, Height = height;

    public static Rect FromCorners(float minX, float minY, float maxX, float maxY) => new(minX, minY, maxX - minX, maxY - minY);

    public static Rect FromCorners(Vector2 min, Vector2 max) => new(min.X, min.Y, max.X - min.X, max.Y - min.Y);

    public readonly float MaxX => X + Width;
    public readonly float MaxY => Y + Height;
    public readonly Vector2 Min => new(X, Y);
    public readonly Vector2 Max => new(X + Width, Y + Height);
    public readonly Vector2 Size => new(Width, Height);
    public readonly Vector2 Centre => new(X + Width / 2, Y + Height / 2);

    /// <summary>The lower and left edges belong to the rectangle, the upper and right ones don't.</summary>
    public readonly bool Contains(Vector2 point) => point.X >= X && point.X < X + Width && point.Y >= Y && point.Y < Y + Height;

    public readonly bool Overlaps(Rect other) => other.MaxX > X && other.X < MaxX && other.MaxY > Y && other.Y < MaxY;

    public readonly Rect Intersect(Rect other) => FromCorners(
        MathF.Max(X, other.X), MathF.Max(Y, other.Y),
        MathF.Max(MathF.Max(X, other.X), MathF.Min(MaxX, other.MaxX)), MathF.Max(MathF.Max(Y, other.Y), MathF.Min(MaxY, other.MaxY)));

    public readonly Rect Union(Rect other) => FromCorners(Vector2.Min(Min, other.Min), Vector2.Max(Max, other.Max));

    public readonly Rect Grow(float by) => new(X - by, Y - by, Width + 2 * by, Height + 2 * by);

    public static bool operator ==(Rect a, Rect b) => a.Equals(b);
    public static bool operator !=(Rect a, Rect b) => !a.Equals(b);

    public readonly bool Equals(Rect other) => X == other.X && Y == other.Y && Width == other.Width && Height == other.Height;
    public override readonly bool Equals(object? obj) => obj is Rect other && Equals(other);
    public override readonly int GetHashCode() => HashCode.Combine(X, Y, Width, Height);
    public override readonly string ToString() => $"({X}, {Y}, {Width} x {Height})";
}
