using System.Numerics;
using Navigation;

/// <summary>Where people and pets appear who come to a place.</summary>
internal static class Arrivals
{
    private const int ResortSpawnPoints = 12;
    private static readonly GridIndex s_gate = new(40, 40);

    /// <summary>A place on the open ground before the house.</summary>
    public static Vector3 BeforeHouse =>
        HvGrid.Instance.GetNode(RandomController.GetInt(60, 20), RandomController.GetInt(45, 20)).WorldPosition;

    public static void PlaceBeforeHouse(AbstractVillager one) => Place(one, BeforeHouse);

    public static void PlaceAtGate(AbstractVillager one) => Place(one, HvGrid.Instance.GetNode(s_gate).WorldPosition);

    public static void PlaceVisitor(Villager visitor) => Place(visitor, visitor.villagerType switch
    {
        VillagerType.ghost => Island.instance!.GetTargetWayPointV3("DefaultGhostPos"),
        VillagerType.guest => Island.instance!.GetTargetWayPointV3($"Spawn{RandomController.GetInt(ResortSpawnPoints + 1, 1)}"),
        _ => BeforeHouse,
    });

    /// <summary>Lets the family begin at the resort or on a trip.</summary>
    public static void PlaceFamilyAway()
    {
        List<Villager> family = VillagerManager.Instance.villagers;
        IEnumerable<string> places = GameController.IsOwnedHouse()
            ? Enumerable.Range(1, ResortSpawnPoints).Select(number => $"Spawn{number}")
            : FamilyTripController.CurrentEventDefinition?.spawnLocationTable ?? [];
        foreach ((Villager person, string place) in family.Zip(places))
            if (FindPlace(place) is { } at)
                person.SetPosition(at);
        foreach (Villager person in family.Where(person => person.IsPresent()))
            person.StartRoutine(person.DelayedStart());
    }

    /// <summary>Stores the record of a child who joins the household, and lets it come in at the gate.</summary>
    public static Villager? TakeIn(VillagerSave child)
    {
        GameSave.Villagers.SetObject(child);
        Villager? person = VillagerManager.Instance.CreateVillager(child, VillagerType.normal, dontSetId: false);
        if (person is not null)
            PlaceAtGate(person);
        return person;
    }

    private static Vector3? FindPlace(string id) =>
        Island.instance?.GetTargetWayPoint(id) is { } point
            ? new Vector3(point.Loc(), 0)
            : Island.instance?.GetTarget(id)?.Transform.Position;

    private static void Place(AbstractVillager one, Vector3 place)
    {
        one.SetPosition(place);
        one.UpdateCurrentNode();
    }
}
