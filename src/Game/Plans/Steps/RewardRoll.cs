using Engine;
using Screens;

/// <summary>Rolls a step's reward and grants it to the household.</summary>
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

    /// <returns>The granted item, or an empty string.</returns>
    public static string Grant(IReadOnlyDictionary<string, int> rewards)
    {
        string item = Draw(rewards);
        if (item.Length == 0)
            return "";
        EventManager.Cloud.OnCloudScriptRequest("Deeplinking", $"gift^{item}");
        BasicRewardPopup popup = ScreenManager.Instance.GetScreenInstance<BasicRewardPopup>();
        popup.SetData(item, 1);
        popup.Open();
        return item;
    }

    public static int CostOf(string item)
    {
        if (DataStorage.StoreItemsDictionary.TryGetValue(item, out StoreItemDefinition? known))
            return known.cost;
        return DataStorage.GetStoreItem(item) is { Currency: Currency.Coins } sold ? sold.Cost : 0;
    }

    /// <summary>Without any weight the last item wins.</summary>
    private static string Draw(IReadOnlyDictionary<string, int> rewards)
    {
        int left = RandomController.GetInt(rewards.Values.Sum(), 0);
        foreach ((string item, int weight) in rewards)
        {
            if (left < weight)
                return item;
            left -= weight;
        }

        return rewards.Keys.LastOrDefault("");
    }
}
