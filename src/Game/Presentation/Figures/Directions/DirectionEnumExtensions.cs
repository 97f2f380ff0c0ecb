/*
 * Converts a body direction to a vector, a look direction, a clip name suffix, or an east or north
 * flag. For a value outside the four directions the vector is zero, the suffix null and the flags
 * false, while ToLookDirection throws.
 */
using System.Numerics;

namespace Hearthvale.Character;

public static class DirectionEnumExtensions
{
    /// <summary>
    /// East is positive x and north positive y. The length is about 0.71, not 1, so scale it before
    /// using it as a unit vector.
    /// </summary>
    public static Vector2 ToVector2(this BodyDirection bodyDirection) => bodyDirection switch
    {
        BodyDirection.SouthWest => new(-0.5f, -0.5f),
        BodyDirection.SouthEast => new(0.5f, -0.5f),
        BodyDirection.NorthWest => new(-0.5f, 0.5f),
        BodyDirection.NorthEast => new(0.5f, 0.5f),
        _ => Vector2.Zero,
    };

    /// <summary>
    /// Matched by name because the two enums number their members differently: SouthWest is 0, but
    /// 0 as a LookDirection is Northeast.
    /// </summary>
    public static LookDirection ToLookDirection(this BodyDirection bodyDirection) => bodyDirection switch
    {
        BodyDirection.SouthWest => LookDirection.Southwest,
        BodyDirection.SouthEast => LookDirection.Southeast,
        BodyDirection.NorthWest => LookDirection.Northwest,
        BodyDirection.NorthEast => LookDirection.Northeast,
        _ => throw new ArgumentOutOfRangeException(nameof(bodyDirection), bodyDirection, null),
    };

    /// <summary>The clip name suffix: "SW", "SE", "NW" or "NE".</summary>
    public static string? ToDirectionString(this BodyDirection bodyDirection) => bodyDirection switch
    {
        BodyDirection.SouthWest => "SW",
        BodyDirection.SouthEast => "SE",
        BodyDirection.NorthWest => "NW",
        BodyDirection.NorthEast => "NE",
        _ => null,
    };

    internal static bool IsEast(this BodyDirection direction) => direction is BodyDirection.SouthEast or BodyDirection.NorthEast;

    internal static bool IsNorth(this BodyDirection direction) => direction is BodyDirection.NorthWest or BodyDirection.NorthEast;
}
