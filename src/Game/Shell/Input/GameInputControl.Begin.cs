using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Interface;
using Engine.Rigs;

/// <content>Decides what receives a touch: the UI, an object or the map.</content>
public partial class GameInputControl
{
    private const int MostHits = 8;

    /// <summary>Pixels by which a click may miss somebody: they walk on while one aims.</summary>
    private const float NearMiss = 24;

    /// <summary>The same for things, where no other one is seen.</summary>
    private const float NearMissOfThing = 8;

    /// <summary>How much farther than a fixture somebody within it can be, such as a bather in a tub.</summary>
    private const float DepthWithin = 0.01f;

    /// <summary>Layers whose objects can be touched.</summary>
    public int _layerMask = Layers.Mask("Default");

    /// <summary>The world's camera draws this layer, but not the next one.</summary>
    public string m_worldMask = "Default";
    public string m_worldNotMask = "NotMain";
    public string m_uiMask = "UI";

    public void BeginTouch(float x, float y, float z)
    {
        var point = new Vector2(x, y);
        if (PointerEvents.Under(point).Exists(element => element.Tag != "TutorialBlock"))
        {
            touchInfo.isActive = false;
            return;
        }

        var place = new Vector3(x, y, z);
        touchInfo = new TouchInfo { touchLoc = place, lastLoc = place, isActive = true, isTap = true };
        ForgetTap();
        if (HitInterface(point))
            return;

        Camera? camera = Utils.GetCameraForLayer(m_worldMask, m_worldNotMask);
        Vector2 world = camera?.ScreenToWorld(point) ?? point;
        ThingInSight? seen = camera is null ? null : ThingInSight.At(camera, world, Reach(NearMissOfThing));
        Collider? somebody = FindSomebody(world);
        touchInfo.objectHit = Offer(HitsInHouse(world, seen, somebody)) ?? OfferToPlaced(world, seen);
        Tell("begin");
        if (touchInfo.objectHit == null || touchInfo.objectHit!.Get<Room>() is not null)
        {
            _ground = (new Vector3(world, 0), point);
            CameraController.instance?.StopGlide();
        }

        _meant = FindReceiver() ?? (somebody is null && !IsForThing() ? FindBeside(world, Reach(NearMiss)) : null);

        float Reach(float pixels) => Vector2.Distance(world, camera?.ScreenToWorld(point + new Vector2(pixels, 0)) ?? world);
    }

    /// <summary>The person or pet at a point. A bag of groceries is for the table, whoever sits there.</summary>
    private static Collider? FindSomebody(Vector2 world) => InventoryBar.SelectedClickable is Groceries ? null
        : Colliders.At(ColliderSet.Placed, world).FindAll(IsSomebody).MinBy(Depth);

    private static bool IsSomebody(Collider hit) => hit.Owner.Get<AbstractVillager>()?.IsHidden() == false;

    /// <param name="somebody">Comes before small things, and before those that are behind them.</param>
    private List<Collider> HitsInHouse(Vector2 world, ThingInSight? seen, Collider? somebody)
    {
        List<Collider> hits = HitsAt(ColliderSet.House, world, seen, _layerMask);
        if (somebody is not null)
            hits.RemoveAll(hit => hit.Owner.Get<StationaryInteractiveObject>() is { } fixture
                && (fixture.IsSmall || Depth(hit) > Depth(somebody) - DepthWithin));
        return hits;
    }

    /// <summary>Whoever gets what the player gives them with this touch, also behind a door.</summary>
    private SceneObject? FindReceiver() => InventoryBar.SelectedClickable is not { IsForSomebody: true } ? null
        : touchInfo.objectHit?.Get<AbstractVillager>() is not null ? touchInfo.objectHit
        : FindBehindDoor();

    /// <summary>A cabinet lets the view be moved by it, but the click is meant for it.</summary>
    private bool IsForThing() => InventoryBar.SelectedClickable is not { IsForSomebody: true }
        && _reached.Exists(static touched => touched.Get<Room>() is null);

    private SceneObject? FindBehindDoor() => _reached.Select(static touched => touched.Get<StationaryInteractiveObject>()?.Occupant)
        .FirstOrDefault(static user => user?.IsHidden() == true)?.Owner;

    private static SceneObject? FindBeside(Vector2 place, float reach) => Colliders.InCircle(ColliderSet.Placed, place, reach)
        .FindAll(IsSomebody)
        .MinBy(hit => Vector2.Distance(hit.Area.Centre, place))?.Owner;

    /// <summary>World-space UI gets the touch first.</summary>
    private bool HitInterface(Vector2 point)
    {
        Camera? camera = Utils.GetCameraForLayer(m_uiMask, m_worldMask);
        if (camera == null || Colliders.Nearest(ColliderSet.House, camera.ScreenToWorld(point), Layers.Mask(m_uiMask)) is not { } hit)
            return false;
        (touchInfo.isUI, touchInfo.objectHit) = (true, hit.Owner);
        Touch(hit.Owner);
        return true;
    }

    /// <summary>Household members take priority over hired workers, and whoever is seen there over those who are only near.</summary>
    private SceneObject? OfferToPlaced(Vector2 world, ThingInSight? seen)
    {
        List<Collider> hits = [.. HitsAt(ColliderSet.Placed, world, seen).OrderBy(Depth).Take(MostHits)];
        // Whoever furnishes the house means the bed, not the sleeper beside whom they press it.
        if (InventoryBar.IsDecorateModeOn && seen is { IsBare: true })
            hits.RemoveAll(static hit => hit.Owner.Get<AbstractVillager>() is not null);
        if (hits.Exists(hit => hit.Owner.Get<Villager>() is { IsTempWorker: false }))
            hits.RemoveAll(hit => hit.Owner.Get<Villager>() is { IsTempWorker: true });
        // The boxes of two who lie side by side cover each other's heads. Small pets also take a press beside them.
        if (hits.Exists(IsSeen))
            hits.RemoveAll(hit => hit.Owner.Get<Villager>() is not null && !IsSeen(hit));
        return Offer(hits);

        bool IsSeen(Collider hit) => hit.Owner.Get<AbstractVillager>()?.IsHidden() == false
            && hit.Owner.GetAllInChildren<FigureRenderer>().Exists(body => ThingInSight.Covers(body, world));
    }

    /// <summary>What takes a press there. Of things, it is only the one that the player sees.</summary>
    private static List<Collider> HitsAt(ColliderSet set, Vector2 world, ThingInSight? seen, int layers = Layers.Everything)
    {
        List<Collider> hits = Colliders.At(set, world, layers);
        // Where only the ground is seen, a fixture may still be meant: one throws things away through the open garden gate.
        if (seen is null && set == ColliderSet.House)
            return hits;
        hits.RemoveAll(ThingInSight.IsThing);
        if (seen?.Collider.Set == set)
            hits.Add(seen.Collider);
        return hits;
    }

    /// <summary>The frontmost object is touched first.</summary>
    private static float Depth(Collider hit) => hit.Transform.Position.Z + hit.Transform.DepthShift;

    private void Touch(SceneObject target)
    {
        _reached.Add(target);
        target.Send("TouchStart", this);
    }

    /// <returns>The first object that takes the touch.</returns>
    private SceneObject? Offer(List<Collider> hits)
    {
        foreach (Collider hit in hits)
        {
            skipObject = false;
            Touch(hit.Owner);
            if (!skipObject)
                return hit.Owner;
        }

        skipObject = false;
        return null;
    }
}
