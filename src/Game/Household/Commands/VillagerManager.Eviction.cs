public partial class VillagerManager
{
    /// <summary>Evicts the whole family and clears its tree.</summary>
    public void EvictVillagers()
    {
        foreach (Villager person in villagers.ToList())
            if (!person.IsHired())
                person.Evict();
        GameSave.FamilyTree.EvictFamily();
        // The next family hasn't applied for the child: the office will refuse, and pay the fee back.
        if (GameSave.AdoptionPendingQueue is { } application)
        {
            application.CurrentGen = -1;
            GameSave.AdoptionPendingQueue = application;
        }
        AnalyticSystem.ReportEvent("EVICTION.EVICT", new()
        {
            ["TimePlayedBeforeEviction"] = GameSystem.GetGameDateTime() - GameSave.FirstLaunchDate,
        });
    }
}
