using Engine;

/// <summary>The rewards that a step can roll.</summary>
internal static class RewardRoll
{
    /// <summary>The step's items with their weights.</summary>
    public static Dictionary<string, int> Read(PlanStepsData data)
    {
        string[] items = data.miscStr.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        string[] weights = data.miscStr2.Split(',');
        var rewards = new Dictionary<string, int>();
        for (int i = 0; i < items.Length; i++)
        {
            int weight = 0;
            if (i >= weights.Length || !int.TryParse(weights[i], out weight))
                Log.Error($"the reward {items[i]} has no weight in \"{data.miscStr2}\"");
            rewards[items[i]] = weight;
        }

        return rewards;
    }

    public static int CostOf(string item)
    {
        if (DataStorage.StoreItemsDictionary.TryGetValue(item, out StoreItemDefinition? known))
            return known.cost;
        return DataStorage.GetStoreItem(item) is { Currency: Currency.Coins } sold ? sold.Cost : 0;
    }
}
