using System.Numerics;

namespace Engine;

/// <summary>Point, circle and overlap queries. Results are in the order in which the colliders woke.</summary>
public static class Colliders
{
    private static readonly List<Collider> s_all = [];

    /// <param name="layers">See <see cref="Layers.Mask"/>.</param>
    public static List<Collider> At(ColliderSet set, Vector2 point, int layers = Layers.Everything) =>
        Find(set, new Rect(point.X, point.Y, 0, 0), layers, triggers: true, collider => collider.Contains(point));

    /// <summary>The frontmost collider at a point: the one with the smallest z.</summary>
    public static Collider? Nearest(ColliderSet set, Vector2 point, int layers = Layers.Everything) =>
        At(set, point, layers).MinBy(collider => collider.Transform.Position.Z);

    public static List<Collider> InCircle(ColliderSet set, Vector2 centre, float radius, int layers = Layers.Everything) => Find(
        set, new Rect(centre.X, centre.Y, 0, 0).Grow(radius), layers, triggers: true, collider => IsNear(collider, centre, radius));

    /// <summary>Fills an array instead of allocating a list, for frequent callers.</summary>
    /// <returns>The number found; results that don't fit the array are dropped.</returns>
    public static int InCircle(ColliderSet set, Vector2 centre, float radius, int layers, Collider[] found)
    {
        Rect area = new Rect(centre.X, centre.Y, 0, 0).Grow(radius);
        int count = 0;
        foreach (Collider collider in s_all)
        {
            if (count == found.Length)
                break;
            if (collider.Set == set && collider.Answers && Layers.Has(layers, collider.Owner.Layer) && Meets(collider.Area, area)
                && IsNear(collider, centre, radius))
                found[count++] = collider;
        }

        return count;
    }

    /// <summary>All other colliders that overlap the given one.</summary>
    public static List<Collider> On(Collider shape, ColliderSet set, int layers = Layers.Everything, bool triggers = true)
    {
        Vector2[][] outlines = [.. shape.Outlines()];
        return Find(set, shape.Area, layers, triggers, other =>
            !ReferenceEquals(other, shape) && Overlaps(shape, outlines, other));
    }

    /// <summary>Whether a collider would overlap the shape if it were moved that far.</summary>
    public static bool WouldOverlap(Collider shape, Collider moving, Vector2 way) =>
        Overlaps(shape, [.. shape.Outlines().Select(outline => Array.ConvertAll(outline, corner => corner - way))], moving, way);

    /// <param name="outlines">Those of the shape, seen from the other collider's present place.</param>
    private static bool Overlaps(Collider shape, Vector2[][] outlines, Collider other, Vector2 way = default) =>
        other.Outlines().Any(outline =>
            shape.Contains(outline[0] + way)
            || outlines.Any(own => other.Contains(own[0]) || Polygons.OutlinesCross(own, outline)));

    internal static void Add(Collider collider) => s_all.Add(collider);

    internal static void Remove(Collider collider) => s_all.RemoveAll(other => ReferenceEquals(other, collider));

    private static List<Collider> Find(ColliderSet set, Rect area, int layers, bool triggers, Predicate<Collider> touches)
    {
        var found = new List<Collider>();
        foreach (Collider collider in s_all)
        {
            if (collider.Set != set || !collider.Answers || !Layers.Has(layers, collider.Owner.Layer))
                continue;
            if ((!collider.IsTrigger || triggers) && Meets(collider.Area, area) && touches(collider))
                found.Add(collider);
        }

        return found;
    }

    private static bool IsNear(Collider collider, Vector2 centre, float radius) =>
        collider.Contains(centre) || collider.Outlines().Any(outline => Polygons.Distance(outline, centre) <= radius);

    private static bool Meets(Rect a, Rect b) => a.MaxX >= b.X && b.MaxX >= a.X && a.MaxY >= b.Y && b.MaxY >= a.Y;
}
