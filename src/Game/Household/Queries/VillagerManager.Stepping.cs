// Cycling through the household with the panel's arrows.
public partial class VillagerManager
{
    public AbstractVillager? GetNextVillager(AbstractVillager? v, bool excludeDead) => Step(v, excludeDead, 1);

    public AbstractVillager? GetPreviousVillager(AbstractVillager? v, bool excludeDead) => Step(v, excludeDead, -1);

    /// <summary>The person that the panel showed last, or the next valid one.</summary>
    public Villager? GetValidVillager(int index)
    {
        int before = 0;
        foreach (Villager person in villagers)
        {
            if (person.IsPresent() && person.ID >= index && before <= index)
                return person;
            before = person.ID;
        }

        return GetRandomMortal();
    }

    private AbstractVillager? Step(AbstractVillager? from, bool excludeDead, int direction)
    {
        List<AbstractVillager> all = [.. SortedVillagers];
        int start = from == null ? -1 : all.IndexOf(from);
        if (start < 0)
            return excludeDead ? GetRandomAliveVillagerOrPet() : GetRandomMortalPeepOrPet();

        for (int i = 1; i <= all.Count; i++)
        {
            AbstractVillager one = all[(start + i * direction + all.Count * all.Count) % all.Count];
            bool isSkipped = excludeDead && one != from && one.IsDead();
            if (!isSkipped && one.Owner.ActiveInHierarchy)
                return one;
        }

        return null;
    }
}
