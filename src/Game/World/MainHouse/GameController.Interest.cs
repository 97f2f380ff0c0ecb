using System.Numerics;
using Engine;
using Engine.Drawing;

/// <content>Finds the drop target under a dragged character.</content>
public partial class GameController
{
    /// <summary>How far from the middle of a chair somebody may be who sits on it.</summary>
    private const float ChairRadius = 18;

    /// <summary>How far from its foot or its seat somebody may be dropped to sit on it, and how high the seat is drawn.</summary>
    private const float ChairReach = 24, SeatHeight = 22;

    /// <summary>How far from where one stands at an attraction of a trip people still use it.</summary>
    private const float AttractionReach = 120;

    /// <summary>Fixtures that are of no use alone, and the thing that people use who are put on them.</summary>
    private static readonly Dictionary<string, string> s_parts = new()
    {
        ["seat1Object"] = "workStation1Object",
        ["seat2Object"] = "workStation2Object",
        ["SpaSteps"] = "Spa",
        ["HotTubSteps"] = "HotTub",
    };

    /// <summary>The object that a dragged person would be dropped on.</summary>
    public static InteractiveObject? WithinPointOfInterest(Transform peepTransform) =>
        FirstOfInterest(Under(peepTransform));

    /// <summary>The same for a pet, for which most things have no use.</summary>
    public static InteractiveObject? WithinPointOfPetInterest(Transform peepTransform) =>
        FirstOfInterest(Under(peepTransform).Where(static thing =>
            thing is AbstractVillager || thing.TakesGifts || !string.IsNullOrEmpty(thing.GetPetObjectPlan())));

    public static InteractiveObject? RectWithinPointOfInterest(Rect check, InteractiveObject source) =>
        Current?.PointsOfInterest.Find(point => point != null && point != source && point.RectWithin(check)
            && point.Owner.ActiveInHierarchy && (point.AlwaysShowInterest() || point.MySpriteRenderer is not { Enabled: false }));

    /// <summary>Where a dragged character would land: the middle of the ring, below the pointer even while it swings.</summary>
    public static Vector3 LandingPoint(Transform peepTransform)
    {
        float swing = peepTransform.Owner.Get<AbstractVillager>()?.DragOffset.X ?? 0;
        return peepTransform.Position + VillagerSelectionAndReportController.DragOffset - new Vector3(swing, 0, 0);
    }

    /// <summary>
    /// What is at the landing point, in the order in which it takes a drop: the thing that one sees there, those that reach into the air
    /// before it, front to back, then characters, last those with whom the dragged person can do nothing. What an adult can repair comes
    /// alone, and so does a person for whom the dragged one is meant.
    /// </summary>
    public static IEnumerable<InteractiveObject> Under(Transform peepTransform)
    {
        Vector2 at = LandingPoint(peepTransform).AsVector2();
        Villager? dragged = peepTransform.Owner.Get<Villager>();
        // On trips people are dragged to what there is to do.
        Villager? held = IsOwnedHouse() ? dragged : null;
        InteractiveObject? seen = Camera.Main is { } camera ? ThingInSight.At(camera, at)?.Collider.Owner.Get<InteractiveObject>() : null;
        List<InteractiveObject> hits = LeaveOutSmall([.. ThingsAt(ColliderSet.House, at)
            .Concat(ThingsAt(ColliderSet.Placed, at))
            .Append(seen)
            .OfType<InteractiveObject>()
            .Where(thing => thing.Transform != peepTransform)
            .Distinct()]);
        if (held?.IsAdult() == true && FindToRepair(hits, at) is { } broken)
            return [broken];
        if (held is not null && FindMeant(held, at) is { } person && hits.OfType<PickupObject>().All(find => IsNearer(person, find, at)))
        {
            if (person.IsAwaiting(held))
                return [person];
            // What else lies below the ring takes the drop, with no help from whoever stands near.
            if (hits.TrueForAll(thing => thing is PickupObject || thing == person || (thing is not AbstractVillager && !thing.IsPOI())))
                hits = [person];
            // Somebody who could only refuse doesn't keep it from them.
            else if (hits.TrueForAll(thing => thing is Villager other && other.WhyNotMeet(held) is not null))
                hits = [.. hits.Union([person])];
        }

        if (hits is [var part] && FindWhole(part) is { } whole)
            hits = [whole];
        if (hits.TrueForAll(static thing => thing is AbstractVillager))
            hits.AddRange(ThingsBeside(at, hits, dragged));
        return hits
            .OrderBy(static thing => thing is AbstractVillager)
            .ThenBy(thing => dragged is not null && (thing as Villager)?.WhyNotMeet(dragged) is not null)
            .ThenBy(thing => thing != seen)
            .ThenBy(static thing => thing.Transform.Position.Z + thing.Transform.DepthShift);
    }

    /// <summary>What stands on a counter or desk is for those who use that.</summary>
    private static List<InteractiveObject> LeaveOutSmall(List<InteractiveObject> hits)
    {
        List<InteractiveObject> others = hits.FindAll(static thing => thing is not InventoryInteractiveObject || thing.IsPOI());
        return others.Count == 0 && hits is [var small, ..]
            ? [.. ThingsAt(ColliderSet.House, small.Middle).Where(static thing => thing.IsPOI())]
            : others;
    }

    private static InteractiveObject? FindWhole(InteractiveObject part) => s_parts.TryGetValue(part.Identifier, out string? whole)
        ? RoomManager.instance?.FindRoomWithObject(part)?.GetInteractiveObject(whole)
        : null;

    /// <summary>The chairs in front of a table or desk stick out of its outline, and so do a puddle and whoever uses it.</summary>
    private static List<InteractiveObject> ThingsBeside(Vector2 at, List<InteractiveObject> hits, Villager? dragged) =>
    [
        .. ThingsWithChairAt(at, ChairReach)
            .Concat(ThingsWithChairAt(at - new Vector2(0, SeatHeight), ChairReach))
            .Concat(ThingsInUseBy(hits, dragged))
            .Concat(TapOfBedsAt(at))
            .Concat(dragged is not null && IsOwnedHouse() ? BrokenThingsAt(at) : [])
            .Distinct(),
    ];

    /// <summary>
    /// What is broken below the ring, or beside it if nothing else is there. A drop on the middle of another thing is meant for that.
    /// </summary>
    private static StationaryInteractiveObject? FindToRepair(List<InteractiveObject> hits, Vector2 ring)
    {
        return BrokenThingsAt(ring)
            .Where(thing => thing.IsToRepair && !hits.Exists(other => other != thing && other.IsPOI()
                && (!hits.Contains(thing) || MathF.Abs(AreaOf(other).Centre.X - ring.X) < AreaOf(other).Width / 4)))
            .MinBy(thing => Vector2.Distance(AreaOf(thing).Centre, ring));

        static Rect AreaOf(InteractiveObject thing) => thing.Owner.Get<Collider>()!.Area;
    }

    /// <summary>Somebody under the hand or the ring who has to do with the dragged person, whatever they sit or lie on.</summary>
    private static Villager? FindMeant(Villager held, Vector2 ring)
    {
        var body = Rect.FromCorners(ring, ring + new Vector2(0, Villager.CollarHeight));
        return VillagerManager.Instance.Everybody
            .Where(person => person != held && !person.IsHidden() && person.MyCollider?.Area.Overlaps(body) == true && person.CanMeet(held))
            .OrderByDescending(person => person.IsAwaiting(held))
            .ThenBy(person => person.WhyNotMeet(held) is not null)
            .ThenBy(person => Vector2.Distance(person.MyCollider!.Area.Centre, body.Centre))
            .FirstOrDefault();
    }

    private static bool IsNearer(Villager person, InteractiveObject find, Vector2 ring)
    {
        Rect body = person.MyCollider!.Area;
        return Vector2.Distance(new Vector2(body.Centre.X, body.Min.Y), ring) < Vector2.Distance(find.Transform.Position.AsVector2(), ring);
    }

    private static IEnumerable<InteractiveObject> ThingsAt(ColliderSet set, Vector2 point) =>
        Colliders.At(set, point).Select(static hit => hit.Owner.Get<InteractiveObject>().Ref()).OfType<InteractiveObject>();

    /// <summary>At home, a grown-up and a child may be meant for each other also at a table.</summary>
    private static IEnumerable<InteractiveObject> ThingsInUseBy(IEnumerable<InteractiveObject> hits, Villager? dragged) =>
        hits.OfType<Villager>()
            .Where(person => dragged is not null && (!IsOwnedHouse() || person.IsAdult() == dragged.IsAdult()))
            .SelectMany(static person => ThingsWithChairAt(person.Position.AsVector2(), ChairRadius).Concat(AttractionsOf(person)));

    private static IEnumerable<InteractiveObject> AttractionsOf(Villager person) =>
        Island.instance?.GetInteractiveObjects().OfType<FamilyTripNode>().Where(node =>
            node.Design.Behaviours.Contains(person.GetCurrentPlanId())
            && Vector2.Distance(
                node.GetStandPointInWorld(ensureWalkablePoint: false).AsVector2(), person.Position.AsVector2()) < AttractionReach) ?? [];

    private static IEnumerable<StationaryInteractiveObject> BrokenThingsAt(Vector2 point) =>
        Island.instance?.GetInteractiveObjects().OfType<StationaryInteractiveObject>()
            .Where(thing => thing != null && thing.Owner.ActiveInHierarchy && thing.IsPOI() && thing.IsBrokenNear(point)) ?? [];

    private static IEnumerable<InteractiveObject> ThingsWithChairAt(Vector2 point, float reach) =>
        Island.instance?.GetInteractiveObjects().Where(thing => thing != null && thing.Owner.ActiveInHierarchy && thing.IsPOI()
            && Enumerable.Range(0, thing.SitPointCount).Any(seat => IsChairAt(thing, seat, point, reach))) ?? [];

    /// <summary>Whoever is held over flower beds is to water them.</summary>
    private static IEnumerable<InteractiveObject> TapOfBedsAt(Vector2 point) =>
        RoomManager.instance?.BedsAt(point)?.objects.OfType<InteractiveObject>().Where(static thing => thing.IsPOI()) ?? [];

    private static bool IsChairAt(InteractiveObject thing, int seat, Vector2 point, float reach) =>
        Vector2.Distance(thing.GetSitPointInWorld(seat).AsVector2(), point) < reach
        && thing.Owner.Get<ObjectLook>()?.Design.Seats.ElementAtOrDefault(seat) is null or { IsToSitOn: true };

    private static InteractiveObject? FirstOfInterest(IEnumerable<InteractiveObject> candidates)
    {
        List<InteractiveObject> all = [.. candidates];
        return all.Find(thing => thing.IsPOI() && thing is PickupObject)
            ?? all.Find(thing => thing.IsPOI() || thing.ObjectType is "Villager" or "Pet");
    }
}
