/*
 * Builds the id lookup of store items from the three catalogues, then starts the store timers that
 * have no value yet and caps the interest timer at the next server midnight.
 */
namespace UI.Store;

/// <summary>Prepares the stores when a house has loaded.</summary>
public static class StoreSetup
{
    public static void Run()
    {
        IEnumerable<IStoreItem> items = [.. DataStorage.StoreItems, .. DataStorage.ClothingItems, .. DataStorage.VillagerItems];
        // DistinctBy keeps the first item of an id, so store items win over clothing and villager
        // items; without it ToDictionary would throw on a duplicate id.
        DataStorage.StoreItemsDictionary = items
            .Where(item => item.Tabs?.Exists(tab => tab.Length > 0) == true)
            .DistinctBy(item => item.Id)
            .ToDictionary(item => item.Id, item => item.GetStoreItem());
        StartTimers();
    }

    private static void StartTimers()
    {
        if (GameSave.FleaMarketStartTimer == default)
            GameSave.FleaMarketStartTimer = GameSystem.GetGameDateTime();
        if (GameSave.ClothingStoreStartTimer == default)
            GameSave.ClothingStoreStartTimer = GameSystem.GetGameDateTime();
        // Earlier versions put it off while the family napped.
        DateTime midnight = GameSystem.GetRealServerDateTime().Date.AddDays(1);
        if (GameSave.InterestTimer == default || GameSave.InterestTimer > midnight)
            GameSave.InterestTimer = midnight;
    }
}
