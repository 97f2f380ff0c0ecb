/*
 * RandomReward picks an item through Draw and hands it to GiveRewardImmediate, which can also be
 * called with a known item. Granting sends a gift request to the cloud and queues a popup until
 * the screen is free.
 */
using Screens;

/// <summary>Draws one of several items by weight and grants it at once.</summary>
public static class FamilyTripGatchaRewardController
{
    /// <param name="entries">Weights by item.</param>
    /// <returns>The granted item, or an empty string.</returns>
    public static string RandomReward(IReadOnlyDictionary<string, int> entries)
    {
        string item = Draw(entries);
        // Draw finds nothing in an empty table. The last key stands in, or an empty string if
        // there is none, which grants nothing.
        if (string.IsNullOrWhiteSpace(item))
            item = entries.Keys.LastOrDefault("");
        GiveRewardImmediate(item);
        return item;
    }

    public static void GiveRewardImmediate(string itemID)
    {
        if (string.IsNullOrWhiteSpace(itemID))
            return;
        EventManager.Cloud.OnCloudScriptRequest("Deeplinking", $"gift^{itemID}");
        ScreenManager.OpenWhenFree(() => Show(itemID));
    }

    private static void Show(string item)
    {
        BasicRewardPopup popup = ScreenManager.Instance.GetScreenInstance<BasicRewardPopup>();
        popup.SetData(item, 1);
        popup.Open();
    }

    private static string Draw(IReadOnlyDictionary<string, int> entries)
    {
        int left = RandomController.GetInt(entries.Values.Sum(), 0);
        foreach ((string item, int weight) in entries)
        {
            // With weights 2, 3 and 5, a 4 passes the first item, becomes 2 and picks the second.
            if (left < weight)
                return item;
            left -= weight;
        }

        return "";
    }
}
