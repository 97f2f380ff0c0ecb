/*
 * Decides what the wheel gives, hands it over and shows it. RoulettePopup calls Draw and Grant
 * before the wheel turns and Show after it has stopped, so Show must only display and never grant.
 */
using Screens;

/// <summary>Draws and grants the rewards of the career wheel.</summary>
internal static class WheelRewards
{
    /// <returns>The index of a reward, drawn by weight; any of them if none has a weight.</returns>
    public static int Draw(Roulette wheel)
    {
        // Rewards beyond the eighth have no piece to stop on, so they are left out. Negative
        // weights count as zero.
        int[] weights = [.. wheel.reward.Take(PieceHolder.SliceCount).Select(reward => Math.Max(0, reward.weight))];
        if (weights.Sum() == 0)
            return RandomController.GetInt(weights.Length, 0);

        int roll = RandomController.GetInt(weights.Sum(), 0);
        // Takes weights off the roll until it drops below zero. With weights 3, 0, 5 a roll of 0
        // to 2 gives index 0 and 3 to 7 gives index 2; a weight of zero is never hit.
        return Array.FindIndex(weights, weight => (roll -= weight) < 0);
    }

    public static void Grant(RouletteRewardItem reward)
    {
        int amount = reward.rewardAmount;
        switch (reward.rewardType)
        {
            case "career":
                // Replaces a bonus that is still unused instead of adding to it.
                GameSave.GetRouletteSettings().CareerBonusMultiplier = amount;
                break;
            case "coin":
                GameSave.GetRouletteSettings().CoinBonusMultiplier = amount;
                break;
            // Has to stand before the general "item" case, which would otherwise request coins as
            // gifts.
            case "item" when reward.rewardId == Currency.Coins:
                GameSave.GainCurrency(Currency.Coins, amount, "RouletteReward", convertForHolder: true);
                break;
            case "item":
                // One request for each unit, so an amount of zero sends none.
                for (int i = 0; i < amount; i++)
                    EventManager.Cloud.OnCloudScriptRequest("Deeplinking", "gift^" + reward.rewardId);
                break;
        }
    }

    /// <summary>Shows what has been granted. Coins need no window.</summary>
    public static void Show(RouletteRewardItem reward)
    {
        // The conditions mirror the cases of Grant; a new reward type needs a branch in both.
        if (reward.rewardType is "career" or "coin")
            ShowBonus(reward.rewardType, reward.rewardAmount);
        else if (reward.rewardType == "item" && reward.rewardId != Currency.Coins)
            ShowItem(reward.rewardId, reward.rewardAmount);
    }

    private static void ShowBonus(string rewardType, int multiplier)
    {
        RouletteRewardPopup popup = ScreenManager.Instance.GetScreenInstance<RouletteRewardPopup>();
        popup.SetData(rewardType, multiplier);
        popup.Open();
    }

    private static void ShowItem(string itemId, int amount)
    {
        BasicRewardPopup popup = ScreenManager.Instance.GetScreenInstance<BasicRewardPopup>();
        popup.SetData(itemId, amount);
        popup.Open();
    }
}
