public partial class VillagerManager
{
    /// <summary>Evicts the whole family and clears its tree.</summary>
    public void EvictVillagers()
    {
        foreach (Villager person in villagers.ToList())
            if (!person.IsHired())
                person.Evict();
        GameSave.FamilyTree.EvictFamily();
        ForgetNews();
        AnalyticSystem.ReportEvent("EVICTION.EVICT", new()
        {
            ["TimePlayedBeforeEviction"] = GameSystem.GetGameDateTime() - GameSave.FirstLaunchDate,
        });
    }

    /// <summary>Drops the mail, scenes and news of the people who lived here until now.</summary>
    public static void ForgetNews()
    {
        DataStorage.ResetEmailQueue();
        // The envelope above the computer goes out, unless a bought event waits.
        DataStorage.ClearEmailPhoneEvents();
        GameSave.LifeEvents.ResetLifeEventQueue();
        GameSave.DailyEmail.Reset();
    }
}
