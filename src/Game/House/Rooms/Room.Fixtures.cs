using System.Numerics;
using Engine;

// The room's fixtures and props.
public partial class Room
{
    private Vector2[]? _outline;

    public bool ContainsObject(string id) => GetInteractiveObject(id) is not null;

    /// <summary>The first fixture of that name or type.</summary>
    public InteractiveObject? GetInteractiveObject(string id) =>
        objects.Find(thing => thing != null && (thing.Identifier == id || thing.ObjectType == id));

    public Vector3 GetInteractiveObjectLocation(string id) => GetInteractiveObject(id)?.Transform.Position ?? Vector3.Zero;

    /// <summary>Whether a point lies inside its outline.</summary>
    public bool Contains(Vector2 point) => Design is { } design && Polygons.Contains(_outline ??= [.. design.Area], point);

    /// <summary>A place inside its outline, away from the walls. While builders are at work, these are the walls of their site.</summary>
    public Vector2 GetRandomSpot()
    {
        if (IsWaitingForBuilders && constructionRoom != null)
            return constructionRoom.GetRandomSpot();
        IReadOnlyList<Vector2> corners = Design!.Area;
        Vector2 middle = corners.Aggregate(Vector2.Add) / corners.Count;
        int side = RandomController.GetInt(corners.Count, 0);
        var edge = Vector2.Lerp(corners[side], corners[(side + 1) % corners.Count], RandomController.GetFloat(1, 0));
        return Vector2.Lerp(middle, edge, RandomController.GetFloat(0.8f, 0.1f));
    }

    /// <summary>Switches on the first prop of that name or type, of the room or else of its fixtures.</summary>
    public virtual void ActivateProp(string id)
    {
        if (FindProp(id) is { } prop)
            prop.Activate(playSound: true);
        else
            Log.Info($"prop not found {id} {roomID}");
    }

    public virtual void DeactivateProp(string id) => FindProp(id)?.Deactivate(playSound: true);

    public virtual bool PropIsActive(string id) =>
        props.Exists(prop => IsCalled(prop, id) && prop.isActive) || objects.Exists(thing => thing != null && thing.PropIsActive(id));

    /// <summary>Assigns a person a slot at one of the fixtures.</summary>
    public virtual void HandleObjectSemaphore(string objectName, string propName, AbstractVillager peep)
    {
        if (GetInteractiveObject(objectName) is { } thing)
            thing.HandleOccupySemaphore(propName, peep.Identifier);
        else
            Log.Error($"object not found {objectName} in: {roomID}");
    }

    /// <summary>Reserves the slot at the first fixture where it is free.</summary>
    public virtual bool IsSemaphoreFree(string sema, string villagerID) =>
        objects.Exists(thing => thing != null && thing.IsSemaphoreFree(sema, villagerID));

    private Prop? FindProp(string id) =>
        props.Find(prop => IsCalled(prop, id)) ?? FixtureProps().FirstOrDefault(prop => IsCalled(prop, id));

    private IEnumerable<Prop> FixtureProps()
    {
        for (int i = 0; i < objects.Count; i++)
            foreach (Prop? prop in objects[i].Ref()?.props ?? [])
                if (prop != null)
                    yield return prop;
                else
                    Log.Error($"missing prop in object {objects[i].Identifier} {roomID} {i}");
    }

    private static bool IsCalled(Prop prop, string id) => prop != null && (prop.id == id || prop.propType == id);
}
