/*
 * Cheat menu entries that change the balances of coins, food and pet food. The "Set" entries
 * replace the balance through SetCurrency, while the "Add" entries go through GainByCheat and
 * behave like a normal gain, with its maximum, events and display.
 */
using CheatsMenu.Attributes;

public sealed partial class GameSave
{
    /// <summary>
    /// Raises only the update event, so unlike the entries that add coins it doesn't advance goals.
    /// </summary>
    [Cheat("Coins: Set", "Currency")]
    private static void SetCoinsCheat(int value) => SetCurrency(Currency.Coins, value);

    [Cheat("Coins: Add 1", "Currency")]
    private static void Add1CoinCheat() => GainByCheat(Currency.Coins, 1);

    [Cheat("Coins: Add 10", "Currency")]
    private static void Add10CoinCheat() => GainByCheat(Currency.Coins, 10);

    [Cheat("Coins: Add 100", "Currency")]
    private static void Add100CoinCheat() => GainByCheat(Currency.Coins, 100);

    [Cheat("Coins: Add 1K", "Currency")]
    private static void Add1kCoinCheat() => GainByCheat(Currency.Coins, 1000);

    [Cheat("Coins: Add 1M", "Currency")]
    private static void Add1mCoinCheat() => GainByCheat(Currency.Coins, 1000000);

    /// <summary>
    /// One billion still fits an int, whose largest value is 2,147,483,647. GainCurrency works out
    /// the remaining room as a long.
    /// </summary>
    [Cheat("Coins: Add 1G", "Currency")]
    private static void Add1gCoinCheat() => GainByCheat(Currency.Coins, 1000000000);

    [Cheat("Food: Set", "Currency")]
    private static void SetFoodCheat(int value) => SetCurrency(Currency.Food, value);

    [Cheat("Food: Add 1", "Currency")]
    private static void Add1FoodCheat() => GainByCheat(Currency.Food, 1);

    [Cheat("Food: Add 10", "Currency")]
    private static void Add10FoodCheat() => GainByCheat(Currency.Food, 10);

    [Cheat("Food: Add 100", "Currency")]
    private static void Add100FoodCheat() => GainByCheat(Currency.Food, 100);

    [Cheat("Food: Add 1K", "Currency")]
    private static void Add1kFoodCheat() => GainByCheat(Currency.Food, 1000);

    [Cheat("Food: Add 1M", "Currency")]
    private static void Add1mFoodCheat() => GainByCheat(Currency.Food, 1000000);

    [Cheat("Food: Add 1G", "Currency")]
    private static void Add1gFoodCheat() => GainByCheat(Currency.Food, 1000000000);

    [Cheat("Pet Food: Set", "Currency")]
    private static void SetPetFoodCheat(int value) => SetCurrency(Currency.PetFood, value);

    [Cheat("Pet Food: Add 1M", "Currency")]
    private static void Add1mPetFoodCheat() => GainByCheat(Currency.PetFood, 1000000);

    /// <summary>
    /// The reason "Cheat" passes IsEarned, so coins and food added this way advance the
    /// achievements in CountGain. Pet food has no goal there.
    /// </summary>
    private static void GainByCheat(string currency, int amount) =>
        GainCurrency(currency, amount, "Cheat", "Cheat");
}
