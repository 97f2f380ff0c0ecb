using System.Numerics;
using Engine;

/// <content>Finds the drop target under a dragged character.</content>
public partial class GameController
{
    /// <summary>The object that a dragged person would be dropped on.</summary>
    public static InteractiveObject? WithinPointOfInterest(Transform peepTransform) =>
        FirstOfInterest(Under(peepTransform, static _ => true));

    /// <summary>The same for a pet: placed things count only when they have something for pets.</summary>
    public static InteractiveObject? WithinPointOfPetInterest(Transform peepTransform) =>
        FirstOfInterest(Under(peepTransform, static thing => !string.IsNullOrEmpty(thing.GetPetObjectPlan())));

    public static InteractiveObject? RectWithinPointOfInterest(Rect check, InteractiveObject source) =>
        s_instance.Ref()?.pointsOfInterest.Find(point => point != null && point != source && point.RectWithin(check)
            && point.Owner.ActiveInHierarchy && (point.AlwaysShowInterest() || point.MySpriteRenderer is not { Enabled: false }));

    /// <summary>The objects under a position: house fixtures first, then characters and placed furniture, each front to back.</summary>
    public static IEnumerable<InteractiveObject> Under(Transform peepTransform, Func<InteractiveObject, bool> placedCounts)
    {
        var at = new Vector2(peepTransform.Position.X, peepTransform.Position.Y);
        var fixtures = Colliders.At(ColliderSet.House, at).OrderBy(Depth).Select(Thing);
        var placed = Colliders.At(ColliderSet.Placed, at)
            .OrderBy(Depth)
            .Select(Thing)
            .Where(thing => thing != null && placedCounts(thing!));
        return fixtures.Concat(placed).OfType<InteractiveObject>().Where(thing => thing != null && thing.Transform != peepTransform);
    }

    protected void HandlePointOfInterestActivated(InteractiveObject point)
    {
        if (!pointsOfInterest.Contains(point))
            pointsOfInterest.Add(point);
    }

    protected void HandlePointOfInterestRemoved(InteractiveObject point) => pointsOfInterest.Remove(point);

    private static float Depth(Collider hit) => hit.Transform.Position.Z + hit.Transform.DepthShift;

    private static InteractiveObject? Thing(Collider collider) => collider.Owner.Get<InteractiveObject>();

    private static InteractiveObject? FirstOfInterest(IEnumerable<InteractiveObject> candidates)
    {
        List<InteractiveObject> all = [.. candidates];
        return all.Find(thing => thing.IsPOI() && thing is PickupObject)
            ?? all.Find(thing => thing.IsPOI() || thing.ObjectType is "Villager" or "Pet");
    }
}
