using System.Numerics;
using Navigation;

/// <summary>Paths take no account of other people, so a walker is drawn a step aside while passing somebody.</summary>
internal sealed class Sidestep(Villager walker)
{
    /// <summary>Distances on the ground, where one up the screen counts twice: when to begin, and how far to stay apart.</summary>
    private const float Reach = 56, Clearance = 44, Widest = 24;

    /// <summary>Two who meet head-on both step to their right.</summary>
    private const float HeadOn = 4;

    /// <summary>Longer steps are jumps to another place.</summary>
    private const float LongestStep = 30;

    private Vector2 _before;

    /// <summary>How far aside to draw the walker in this frame.</summary>
    public Vector2 Next()
    {
        Vector2 place = walker.Position.AsVector2(), step = OnGround(place - _before);
        _before = place;
        if (step == Vector2.Zero || step.Length() > LongestStep)
            return Vector2.Zero;
        Vector2 ahead = Vector2.Normalize(step), right = new(ahead.Y, -ahead.X);
        float shift = 0;
        VillagerManager household = VillagerManager.Instance;
        // Not "Everybody": this runs for each walker in each frame.
        foreach (List<Villager> group in (ReadOnlySpan<List<Villager>>)[household.villagers, household.tempWorkers, household.guests])
            foreach (Villager other in group)
                if (IsInTheWay(other))
                    shift += StepFor(OnGround(other.Position.AsVector2() - place), ahead, right);
        if (shift == 0)
            return Vector2.Zero;
        Vector2 aside = right * new Vector2(1, 0.5f) * Math.Clamp(shift, -Widest, Widest);
        return HvGrid.IsWalkablePredicate(HvGrid.Instance.NodeFromWorldPoint(new Vector3(place + aside, 0))) ? aside : Vector2.Zero;
    }

    private static float StepFor(Vector2 other, Vector2 ahead, Vector2 right)
    {
        float side = Vector2.Dot(other, right), nearness = Math.Clamp(2 - 2 * MathF.Abs(Vector2.Dot(other, ahead)) / Reach, 0, 1);
        return MathF.Max(0, Clearance - MathF.Abs(side)) * 0.6f * nearness * (side > HeadOn ? -1 : 1);
    }

    private static Vector2 OnGround(Vector2 distance) => distance * new Vector2(1, 2);

    /// <summary>Not those who are lifted, hidden or seated, or whom the walker is meeting.</summary>
    private bool IsInTheWay(Villager other) =>
        other != walker && !other.Dragging && other.IsInSight() && other.Owner.Get<Standing>()?.Carrier is null
        && !ReferenceEquals(walker.planObject, other) && !ReferenceEquals(other.planObject, walker);
}
