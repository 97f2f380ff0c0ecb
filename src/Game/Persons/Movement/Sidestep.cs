using System.Numerics;
using Engine;
using Navigation;

/// <summary>
/// Paths lead round people at rest, where there is room, but not round those who walk. So a walker is drawn a step aside while passing
/// somebody.
/// </summary>
internal sealed class Sidestep(Villager walker)
{
    /// <summary>Distances on the ground, where one up the screen counts twice: when to begin, and how far to stay apart.</summary>
    private const float Reach = 56, Clearance = 44, Widest = 24;

    /// <summary>Two who meet head-on both step to their right.</summary>
    private const float HeadOn = 4;

    /// <summary>Those who go the same way in nearly one spot form a row, in the order of the household's lists.</summary>
    private const float Abreast = 12;

    /// <summary>Longer steps are jumps to another place.</summary>
    private const float LongestStep = 30;

    /// <summary>Easing rate: paths and walls are jagged, and a row would sway at each of their corners.</summary>
    private const float Calm = 5;

    private Vector2 _before;
    private float _shift;

    /// <summary>The way of the last step on the ground, with length 1; zero for whoever stands.</summary>
    public Vector2 Ahead { get; private set; }

    /// <summary>How far aside to draw the walker in this frame.</summary>
    public Vector2 Next()
    {
        Vector2 place = walker.Position.AsVector2(), step = OnGround(place - _before);
        _before = place;
        Vector2 way = step == Vector2.Zero || step.Length() > LongestStep ? Vector2.Zero : Vector2.Normalize(step);
        // Paths are jagged, and each of their steps would throw a row to and fro. Only real corners are turned at once.
        Ahead = Vector2.Dot(way, Ahead) > 0 ? Vector2.Normalize(Vector2.Lerp(Ahead, way, MathF.Min(1, Clock.Delta * Calm))) : way;
        float wanted = Ahead == Vector2.Zero ? 0 : Fit(ShiftBeside(place));
        // Whoever was held in by a wall moves out again as calmly.
        _shift = Fit(float.Lerp(_shift, wanted, MathF.Min(1, Clock.Delta * Calm)));
        return Aside(_shift);
    }

    /// <returns>How far to the right, on the ground.</returns>
    private float ShiftBeside(Vector2 place)
    {
        var right = new Vector2(Ahead.Y, -Ahead.X);
        float shift = 0, row = 0, rowLength = 1;
        bool isFirst = false;
        VillagerManager household = VillagerManager.Instance;
        // Not "Everybody": this runs for each walker in each frame.
        foreach (List<Villager> group in (ReadOnlySpan<List<Villager>>)[household.villagers, household.tempWorkers, household.guests])
        {
            foreach (Villager other in group)
            {
                isFirst |= other == walker;
                Vector2 distance = OnGround(other.Position.AsVector2() - place);
                float side = Vector2.Dot(distance, right);
                float nearness = Math.Clamp(2 - 2 * MathF.Abs(Vector2.Dot(distance, Ahead)) / Reach, 0, 1);
                if (nearness == 0 || MathF.Abs(side) >= Clearance || !IsInTheWay(other))
                    continue;
                if (MathF.Abs(side) < Abreast && GoesAlong(other))
                {
                    row += isFirst ? nearness : -nearness;
                    rowLength += nearness;
                }
                else
                {
                    shift += (Clearance - MathF.Abs(side)) * 0.6f * nearness * (side > HeadOn ? -1 : 1);
                }
            }
        }

        return Math.Clamp(shift, -Widest, Widest) + (rowLength > 1 ? PlaceInRow(row, rowLength) : 0);
    }

    /// <summary>Beside a wall or water the whole row moves over, or whoever is next to the wall would walk within a neighbour.</summary>
    private float PlaceInRow(float row, float rowLength)
    {
        float end = 2 * Widest * (rowLength - 1) / rowLength;
        return 2 * Widest * row / rowLength + Fit(end) + Fit(-end);
    }

    /// <returns>As much of the shift as there is free ground for.</returns>
    private float Fit(float shift)
    {
        // Paths cut corners, so the walker's own cell may belong to a wall.
        HvNode[] passed = [.. HvGrid.Instance.Line(walker.Position, walker.Position + new Vector3(Aside(shift), 0)).Skip(2)];
        return passed.Length == 0 ? shift : shift * passed.TakeWhile(HvGrid.IsWalkablePredicate).Count() / passed.Length;
    }

    /// <param name="shift">How far to the right, on the ground.</param>
    private Vector2 Aside(float shift) => new Vector2(Ahead.Y, -Ahead.X / 2) * shift;

    private static Vector2 OnGround(Vector2 distance) => distance * new Vector2(1, 2);

    /// <summary>Not those who are lifted, hidden or seated, or whom the walker is meeting.</summary>
    private bool IsInTheWay(Villager other) =>
        other != walker && !other.Dragging && other.IsInSight() && other.Owner.Get<Standing>()?.Carrier is null
        && !ReferenceEquals(walker.planObject, other) && !ReferenceEquals(other.planObject, walker);

    private bool GoesAlong(Villager other) => Vector2.Dot(Ahead, other.Owner.Get<StandingFigure>()?.Ahead ?? default) > 0;
}
