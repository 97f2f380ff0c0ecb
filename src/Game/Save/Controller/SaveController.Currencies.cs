using Engine;

public sealed partial class SaveController
{
    private readonly Dictionary<string, CurrencyValue> currencyBuffer = new(StringComparer.Ordinal);

    public static int GetCurrency(string id) => Find(id)?.Local ?? 0;

    public static void SetCurrency(string id, int amount)
    {
        if (Find(id) is not { } currency)
            return;

        currency.Local = amount;
        CapCurrency(id);
        SaveGame();
    }

    /// <summary>Spends the amount, or the whole balance if that is less.</summary>
    /// <returns>False only for an unknown currency.</returns>
    public static bool UseCurrency(string id, int amount)
    {
        if (Find(id) is not { } currency)
            return false;

        int taken = Math.Max(Math.Min(currency.Local, amount), 0);
        if (id == Currency.TravelFunds)
            AchievementManager.UpdateAchievement("BoujieHoliday", taken);
        currency.Local -= taken;
        CapCurrency(id);
        SaveGame();
        return true;
    }

    /// <summary>Adds the amount up to the maximum; a negative amount is spent.</summary>
    public static void AddCurrency(string id, int amount)
    {
        if (amount < 0)
        {
            UseCurrency(id, amount == int.MinValue ? int.MaxValue : -amount);
            return;
        }

        if (Find(id) is not { } currency)
            return;

        currency.Local += CapCurrency(id, amount);
        SaveGame();
    }

    /// <summary>Lowers the balance to its maximum.</summary>
    public static void CapCurrency(string id)
    {
        if (Find(id) is { } currency)
            currency.Local = Math.Min(currency.Local, MaximumOf(id));
    }

    /// <returns>How much of the amount may be added; negative if the balance is above its maximum.</returns>
    public static int CapCurrency(string id, int amount)
    {
        long room = (long)MaximumOf(id) - GetCurrency(id);
        return (int)Math.Max(room < 0 ? room : Math.Min(room, amount), int.MinValue);
    }

    /// <summary>Marks the next balances received as the response to the currency upload.</summary>
    public static void ConfirmSentCurrencies()
    {
        foreach (CurrencyValue currency in Instance?.currencyBuffer.Values.ToArray() ?? [])
            currency.ConfirmSent();
    }

    private static CurrencyValue? Find(string id)
    {
        if (Instance is not { } controller)
            return null;

        // An unknown currency isn't an error until the first balances have arrived.
        if (!controller.currencyBuffer.TryGetValue(id, out CurrencyValue? currency) && controller.currencyBuffer.Count > 0)
            Log.Error($"currency not found {id}");
        return currency;
    }

    private static int MaximumOf(string id) =>
        DataStorage.MainControl?.CurrenciesMaximum.TryGetValue(id, out int maximum) == true ? maximum : int.MaxValue;

    private bool HasCurrencyUpdate() => currencyBuffer.Values.Any(currency => currency.client != currency.server);

    private void HandleCurrencyResponse(Dictionary<string, int> currencies)
    {
        foreach ((string code, int balance) in currencies)
        {
            if (currencyBuffer.TryGetValue(code, out CurrencyValue? known))
            {
                known.Server = balance;
                continue;
            }

            currencyBuffer.Add(code, new CurrencyValue(code, balance));
            AddCurrency(code, 0);
        }
    }
}
