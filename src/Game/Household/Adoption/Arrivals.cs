using System.Numerics;
using Navigation;

/// <summary>Where people and pets appear who come to the house.</summary>
internal static class Arrivals
{
    private static readonly GridIndex s_gate = new(40, 40);

    /// <summary>A place on the open ground before the house.</summary>
    public static Vector3 BeforeHouse =>
        HvGrid.Instance.GetNode(RandomController.GetInt(60, 20), RandomController.GetInt(45, 20)).WorldPosition;

    public static void PlaceBeforeHouse(AbstractVillager one) => Place(one, BeforeHouse);

    public static void PlaceAtGate(AbstractVillager one) => Place(one, HvGrid.Instance.GetNode(s_gate).WorldPosition);

    /// <summary>Stores the record of a child who joins the household, and lets it come in at the gate.</summary>
    public static Villager? TakeIn(VillagerSave child)
    {
        GameSave.Villagers.SetObject(child);
        Villager? person = VillagerManager.Instance.CreateVillager(child, VillagerType.normal, dontSetId: false);
        if (person is not null)
            PlaceAtGate(person);
        return person;
    }

    private static void Place(AbstractVillager one, Vector3 place)
    {
        one.SetPosition(place);
        one.UpdateCurrentNode();
    }
}
