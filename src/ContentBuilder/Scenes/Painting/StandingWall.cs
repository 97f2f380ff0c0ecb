using System.Numerics;

namespace ContentBuilder.Scenes.Painting;

/// <summary>A wall and the rooms that own it.</summary>
/// <param name="Owners">The rooms that have it, or its own id if it is an outside wall.</param>
internal sealed record StandingWall(Wall File, Vector2 From, Vector2 To, string[] Owners)
{
    /// <summary>Heights, in world units.</summary>
    public const float Full = 126, Half = 64, Cut = 22;

    public const float Thickness = 5;

    /// <summary>Doors are measured at the middle of their threshold, which is this far in front of the wall.</summary>
    public const float Threshold = 8;

    /// <summary>Where the front or back edge of a raked wall's top changes its slope.</summary>
    public static float[] Bends => [Cut - Thickness, Cut, Full - Thickness, Full];

    public bool FacesSouthEast => File.Facing == "SE";

    public float Length => Vector2.Distance(From, To);

    public Vector2 Along => Vector2.Normalize(To - From);

    /// <summary>The ground direction from the wall into the room in front of it.</summary>
    public Vector2 Front => FacesSouthEast ? Vector2.UnitX : Vector2.UnitY;

    /// <summary>Runs along one of the two diagonals, as all do but round ones.</summary>
    public bool IsStraight => MathF.Min(MathF.Abs(Along.X), MathF.Abs(Along.Y)) < .02f;

    public bool IsHigh => File.Height is "full" or "raked";

    public Vector2 At(float distance) => From + Along * distance;

    public float HeightAt(float distance) => File.Height switch
    {
        "full" => Full,
        "half" => Half,
        "cut" => Cut,
        _ => Math.Clamp(distance, Cut, Full),
    };

    /// <summary>A slope is seen edge-on; its back edge rises earlier, so that its cap shows all the same.</summary>
    public float BackHeightAt(float distance) => HeightAt(distance + Thickness);

    /// <summary>The interval in which a high wall stands on the same line as this low one; null if there is none.</summary>
    public (float From, float To)? SpanCoveredBy(StandingWall other)
    {
        if (IsHigh || !other.IsHigh || !IsStraight || !other.IsStraight || other.File.Facing != File.Facing
            || MathF.Abs(Vector2.Dot(other.From - From, Front)) > 1)
            return null;
        float from = MathF.Max(0, Vector2.Dot(other.From - From, Along)), to = MathF.Min(Length, Vector2.Dot(other.To - From, Along));
        return to - from > 1 ? (MathF.Round(from), MathF.Round(to)) : null;
    }

    /// <summary>The interval that a doorway cuts out, measured from the wall's start; null if the door isn't in this wall.</summary>
    public (float From, float To)? GapOf(Door door, Vector2 centre)
    {
        bool isHere = IsStraight && door.Facing == File.Facing
            && MathF.Abs(Vector2.Dot(centre - From, Front) - Threshold) < 6;
        float middle = Vector2.Dot(centre - From, Along);
        return isHere && middle > 0 && middle < Length ? (middle - door.Width / 2, middle + door.Width / 2) : null;
    }
}
