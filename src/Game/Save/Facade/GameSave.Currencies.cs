/*
 * Changes currency balances and tells the rest of the game about it. SaveController holds the
 * balances; the methods here change them first and then raise events, show the change and count
 * goals, so listeners can already read the new balance. The money and food store records are
 * separate from those balances and are sent by their own save methods.
 */
using Engine;

public sealed partial class GameSave
{
    private Money money = new();
    private FoodStore foodStore = new();

    public static void GainCoins(int amount, string reason, string id = "") => GainCurrency(Currency.Coins, amount, reason, id);

    public static int GetCurrency(string currency) => SaveController.GetCurrency(currency);

    /// <param name="currency">Its code.</param>
    /// <param name="amount">Capped at the currency's maximum.</param>
    /// <param name="reason">For goals and analytics.</param>
    /// <param name="id">The source, for analytics.</param>
    /// <param name="convertForHolder">Whether the coins fly behind the interface.</param>
    public static void GainCurrency(string currency, int amount, string reason, string id = "", bool convertForHolder = false)
    {
        // Read before the addition, since the room left below the maximum can't be worked out
        // afterwards.
        int before = SaveController.GetCurrency(currency);
        SaveController.AddCurrency(currency, amount);
        // Trims only what is reported, as the full amount has already gone to AddCurrency. With a
        // maximum of 1000 and 950 before, a gain of 100 is reported as 50. The long arithmetic and
        // the lower bound keep the cast from overflowing. A currency without a listed maximum
        // keeps its amount.
        if (DataStorage.MainControl?.CurrenciesMaximum.TryGetValue(currency, out int maximum) == true)
            amount = (int)Math.Max(Math.Min((long)maximum - before, amount), int.MinValue);
        if (currency == Currency.Coins && !IsSimulating)
            SoundController.Play("Coin");
        // At a full balance the trimmed amount is 0, so no gain is announced or counted, but the
        // update event below is still raised.
        if (amount >= 1)
        {
            EventManager.System.OnCurrencyGained(currency, amount, reason, id);
            CountGain(currency, amount, reason);
            CurrencyDisplay.ShowChange(currency, amount, spend: false, null, convertForHolder);
        }

        EventManager.System.OnCurrencyUpdated(currency, SaveController.GetCurrency(currency));
    }

    /// <summary>Spends the amount, or the whole balance if that is less.</summary>
    /// <returns>False only for an unknown currency.</returns>
    public static bool UseCurrency(
        string currency, int amount, string reason, string id = "", SceneObject? destination = null, bool convertForHolder = false)
    {
        // A refused spend leaves before the display and the events, so listeners hear only of
        // spends that went through.
        if (!SaveController.UseCurrency(currency, amount))
            return false;

        CurrencyDisplay.ShowChange(currency, amount, spend: true, destination, convertForHolder);
        EventManager.System.OnCurrencyUpdated(currency, SaveController.GetCurrency(currency));
        // Raised at once and with the amount and reason. OnCurrencySpent carries only the currency
        // and may come later, so it can't replace this event.
        EventManager.System.OnCurrencyPreSpent(currency, amount, reason, id);

        // Else the display raises the event when its coins have landed.
        if (destination == null && !CurrencyDisplay.CanTriggerEventForCurrency(currency))
            EventManager.System.OnCurrencySpent(currency);
        return true;
    }

    public static void SetCurrency(string currency, int value)
    {
        if (!Exists())
        {
            Log.Error($"Couldn't find currency {currency}\namount: {value}");
            return;
        }

        SaveController.SetCurrency(currency, value);
        EventManager.System.OnCurrencyUpdated(currency, value);
    }

    public static void IncrementFood(int amount, string reason)
    {
        if (!Exists())
            return;

        // Only a real gain enters the summary; zero or negative amounts still go on to
        // GainCurrency.
        if (amount > 0)
            SetSummaryStat(new StatDefinition("Stat_FoodGain", amount, singular: false, isInt: true), null);
        GainCurrency(Currency.Food, amount, reason, convertForHolder: true);
    }

    /// <summary>
    /// Whether what comes for this reason counts for goals. The start balance, the food club's parcels and what only comes back don't.
    /// </summary>
    public static bool IsEarned(string reason) =>
        reason is not ("startBalance" or "FoodClub" or "foodclub" or "ReturnFunds") && !reason.EndsWith("Refund", StringComparison.Ordinal);

    /// <summary>
    /// Without a save this gives a new object that is not kept, so changes to it are lost.
    /// </summary>
    public static Money GetMoney() => Instance?.money ?? new Money();

    public static void SaveMoney()
    {
        if (Instance is { } save)
            SendRecord("money", save.money);
    }

    public static FoodStore GetFoodStore() => Instance?.foodStore ?? new FoodStore();

    public static void SaveFoodStore()
    {
        if (Instance is { } save)
            SendRecord("foodStore", save.foodStore);
    }

    private static void CountGain(string currency, int amount, string reason)
    {
        // For example, a reason of "PetRefund" ends in "Refund" and stops here, while
        // "OfferwallReward" is counted.
        if (!IsEarned(reason))
            return;
        if (currency == Currency.Coins)
        {
            // The amount is not shared out: a gain of 50 coins passes 50 to each of the four
            // goals.
            foreach (string goal in (string[])["GettinPaid", "BringHomeBacon", "MindMoney", "TrumpThis"])
                AchievementManager.UpdateAchievement(goal, amount);
        }
        else if (currency == Currency.Food)
        {
            AchievementManager.UpdateAchievement("Preparadness", amount);
        }
    }
}
