using System.Numerics;

// Looks up the targets that plans refer to.
public partial class Island
{
    /// <summary>Squared distance beyond which nothing counts as near.</summary>
    private const float FarSquared = 1_000_000;

    /// <summary>An object by its name or kind, the latest first; else a person by name.</summary>
    public InteractiveObject? GetTarget(string? id)
    {
        if (string.IsNullOrEmpty(id))
            return null;
        return LatestFirst().FirstOrDefault(obj => IsCalled(obj, id))
            ?? VillagerManager.Present?.GetVillager(id);
    }

    /// <summary>The first object of that name or kind.</summary>
    public InteractiveObject? GetInteractiveObjectFromId(string id) => interactiveObjs.Find(obj => obj != null && IsCalled(obj, id));

    /// <summary>Any object of these names or kinds, or the nearest.</summary>
    public InteractiveObject? FindObjectFromListOfTypes(List<string> type, Vector3 loc, bool findNearest)
    {
        List<InteractiveObject> candidates = [.. type.SelectMany(one => LatestFirst().Where(obj => IsCalled(obj, one)))];
        return (findNearest ? candidates.Where(obj => Away(obj) < FarSquared).MinBy(Away) : null) ?? candidates.GetRandom();

        float Away(InteractiveObject obj) => Vector2.DistanceSquared(obj.GetCenterOfSprite(), new Vector2(loc.X, loc.Y));
    }

    /// <param name="suits">Only objects for which this holds.</param>
    public InteractiveObject? GetNearestObjectFromList(
        List<string> typeList,
        Vector3 currentPosition,
        Predicate<InteractiveObject>? suits = null) => interactiveObjs
        .Where(obj => obj != null && (typeList.Contains(obj.Identifier) || typeList.Contains(obj.ObjectType)))
        .Where(obj => suits?.Invoke(obj) != false)
        .MinBy(obj => RoomManager.GetDistanceBetween(obj.Transform.Position, currentPosition));

    public InteractiveObject? GetRandomTarget(InteractiveObject source) =>
        interactiveObjs.FindAll(obj => obj != null && obj != source).GetRandom();

    public InteractiveObject? GetRandomTarget() => interactiveObjs.FindAll(obj => obj != null).GetRandom();

    /// <summary>One of the objects with these names.</summary>
    public InteractiveObject? GetRandomTargetFromIdList(List<string> idlist) =>
        idlist.Select(id => LatestFirst().FirstOrDefault(obj => obj.Identifier == id)).OfType<InteractiveObject>().ToList().GetRandom();

    /// <summary>The person on whom the view opened, before there was a HUD to show the selection.</summary>
    public Villager? FirstInView { get; private set; }

    /// <summary>Pans the camera to an object.</summary>
    public void PanCameraTo(string id)
    {
        if (GetTarget(id) is { } target)
            PanCameraTo(target);
    }

    /// <inheritdoc cref="PanCameraTo(string)"/>
    public static void PanCameraTo(InteractiveObject target) =>
        CameraController.instance?.SetTarget(target.Transform.Position, 1.25f);

    /// <summary>Pans the camera to the most relevant person: a newborn, a dead person, or anyone.</summary>
    public void PanCameraToLikelyObjet()
    {
        VillagerManager household = VillagerManager.Instance;
        if ((household.GetRandomJustBornVillager() ?? household.GetRandomDeadVillager() ?? household.GetRandomAliveVillager())
            is not { } person)
            return;
        VillagerSelectionAndReportController.SelectedVillager = FirstInView = person;
        CameraController.instance?.SetPosition(person.Position);
        CameraController.instance?.SetZoomTarget(1.25f);
    }

    private static bool IsCalled(InteractiveObject obj, string id) => obj.Identifier == id || obj.ObjectType == id;

    private IEnumerable<InteractiveObject> LatestFirst()
    {
        interactiveObjs.RemoveAll(obj => obj == null);
        return Enumerable.Reverse(interactiveObjs);
    }
}
