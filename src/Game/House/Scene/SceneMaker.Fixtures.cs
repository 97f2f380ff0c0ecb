using System.Numerics;
using Engine;

internal sealed partial class SceneMaker
{
    private static StationaryInteractiveObject MakeFixture(FixtureDesign design, Room room)
    {
        var owner = new SceneObject(design.Identifier, room.Transform);
        owner.Transform.Position = new Vector3(design.At, 0);
        StationaryInteractiveObject thing = MakeKind(design.Kind);
        owner.Add(thing);
        thing.identifier = design.Identifier;
        thing.objectType = design.ObjectType;
        thing.facingDirection = design.PlanFacing.Length > 0 ? design.PlanFacing : design.Facing;
        thing.standPoints = [.. design.StandPoints];
        thing.sitPoints = [.. design.SitPoints];
        thing.semaphores = [.. design.Slots];
        thing.autoSetZOnAwake = true;
        if (thing is InventoryInteractiveObject bought)
            bought.requiredInventoryItem = design.RequiredItem;
        (thing as FamilyTripNode)?.Design = design.Node ?? new();

        FurnitureUses.AddTo(thing);
        Hotspots.AddTo(thing, room);
        if (SceneCatalog.FindLook(design.Look) is { } look)
            Dress(thing, look, design.Facing);
        if (thing is HotspotComputers { identifier: "OfficeWorkStation1" })
            Hearthvale.EmailNotificationProp.AddTo(thing.Transform);
        return thing;
    }

    private static void Dress(StationaryInteractiveObject thing, ObjectDesign design, string facing)
    {
        ObjectLook look = ObjectParts.AddLook(thing, design);
        look.ShowSide(isBack: facing[0] == 'N');
        bool isMirrored = facing is "SW" or "NE";
        if (isMirrored)
            thing.Transform.LocalScale = new Vector3(-1, 1, 1);
        thing.TakeLook(look);

        if (thing.standPoints.Count == 0)
            return;
        ObjectParts.AddInterest(
            thing, decidesItself: thing is not InventoryInteractiveObject && thing.GetType() != typeof(StationaryInteractiveObject));
        // As high as the sprite, so that people can be dropped on the door of a fridge.
        float tall = MathF.Max(design.Height, look.Whole.Sprite?.Drawn.MaxY ?? 0);
        AddOutline(thing, design.Footprint, tall);
    }

    // People are dropped on the outline; presses go by the sprite (ThingInSight). The bounding box, which overlaps its neighbours, only
    // measures the position.
    internal static void AddOutline(StationaryInteractiveObject thing, Vector2 ground, float tall)
    {
        PolygonCollider outline = thing.Owner.Add<PolygonCollider>();
        outline.Set = ColliderSet.House;
        outline.SetPaths([ObjectShape.Block(ground, tall)]);

        float width = ground.X + ground.Y, height = width / 2 + tall;
        thing.myBoxCollider = thing.Owner.Add<BoxCollider>();
        thing.myBoxCollider.Centre = new Vector2(width / 2, tall - height / 2);
        thing.myBoxCollider.Size = new Vector2(width, height);
        thing.myBoxCollider.Enabled = thing.activeCollider = false;
    }

    private static StationaryInteractiveObject MakeKind(string kind)
    {
        if (typeof(StationaryInteractiveObject).Assembly.GetType(kind) is { IsAbstract: false } type
            && type.IsAssignableTo(typeof(StationaryInteractiveObject)))
            return (StationaryInteractiveObject)Activator.CreateInstance(type)!;
        Log.Warning($"There is no kind \"{kind}\" of fixture; it does nothing of its own");
        return new StationaryInteractiveObject();
    }
}
