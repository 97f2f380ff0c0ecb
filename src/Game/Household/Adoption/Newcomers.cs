using Navigation;

/// <summary>Children who join the household from outside.</summary>
internal static class Newcomers
{
    private static readonly (int X, int Y) s_arrival = (40, 40);

    /// <summary>Stores the record and puts the child on the road in front of the gate.</summary>
    public static Villager? Arrive(VillagerSave child)
    {
        GameSave.Villagers.SetObject(child);
        Villager? person = VillagerManager.Instance.CreateVillager(child, VillagerType.normal, dontSetId: false);
        person?.SetPosition(HvGrid.Instance.GetNode(s_arrival.X, s_arrival.Y).WorldPosition);
        person?.UpdateCurrentNode();
        return person;
    }
}
