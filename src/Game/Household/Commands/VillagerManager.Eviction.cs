public partial class VillagerManager
{
    /// <summary>Evicts the whole family and clears its tree.</summary>
    public void EvictVillagers()
    {
        foreach (Villager person in villagers.ToList())
            if (!person.IsHired())
                person.Evict();
        GameSave.FamilyTree.EvictFamily();
        AnalyticSystem.ReportEvent("EVICTION.EVICT", new()
        {
            ["TimePlayedBeforeEviction"] = GameSystem.GetGameDateTime() - GameSave.FirstLaunchDate,
        });
    }
}
