/*
 * Holds two bounds and lists, draws or compares by them. The fields are public and unchecked, so a
 * reversed pair can occur, and Range and Random treat it differently.
 */
using Engine;
using Newtonsoft.Json;

namespace Tessel.Utility;

/// <summary>Whole numbers from <see cref="Min"/> up to, but not including, <see cref="Max"/>.</summary>
[JsonConverter(typeof(IntRangeJsonConverter))]
public struct IntRange(int min, int max) : IEquatable<IntRange>
{
    private static readonly RandomSource s_random = new("ranges");

    public int Min = min;
    public int Max = max;

    /// <summary>
    /// From 2 to 5 gives 2, 3, 4, and equal bounds give nothing. Max must not be below Min, or
    /// Enumerable.Range throws.
    /// </summary>
    public readonly IEnumerable<int> Range() => Enumerable.Range(Min, Max - Min);

    /// <summary>
    /// An empty or reversed range returns Min without drawing.
    /// </summary>
    public readonly int Random() => Max > Min ? s_random.Next(Min, Max) : Min;

    public override readonly string ToString() => $"({Min}:{Max})";

    public readonly bool Equals(IntRange other) => Min == other.Min && Max == other.Max;
    public override readonly bool Equals(object? obj) => obj is IntRange other && Equals(other);
    public override readonly int GetHashCode() => HashCode.Combine(Min, Max);
    public static bool operator ==(IntRange left, IntRange right) => left.Equals(right);
    public static bool operator !=(IntRange left, IntRange right) => !left.Equals(right);
}
