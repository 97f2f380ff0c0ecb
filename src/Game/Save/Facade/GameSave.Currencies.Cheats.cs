using CheatsMenu.Attributes;

public sealed partial class GameSave
{
    [Cheat("Coins: Set", "Currency")]
    private static void SetCoinsCheat(int value) => SetCurrency("CN", value);

    [Cheat("Coins: Add 1", "Currency")]
    private static void Add1CoinCheat() => GainByCheat("CN", 1);

    [Cheat("Coins: Add 10", "Currency")]
    private static void Add10CoinCheat() => GainByCheat("CN", 10);

    [Cheat("Coins: Add 100", "Currency")]
    private static void Add100CoinCheat() => GainByCheat("CN", 100);

    [Cheat("Coins: Add 1K", "Currency")]
    private static void Add1kCoinCheat() => GainByCheat("CN", 1000);

    [Cheat("Coins: Add 1M", "Currency")]
    private static void Add1mCoinCheat() => GainByCheat("CN", 1000000);

    [Cheat("Coins: Add 1G", "Currency")]
    private static void Add1gCoinCheat() => GainByCheat("CN", 1000000000);

    [Cheat("Food: Set", "Currency")]
    private static void SetFoodCheat(int value) => SetCurrency("FD", value);

    [Cheat("Food: Add 1", "Currency")]
    private static void Add1FoodCheat() => GainByCheat("FD", 1);

    [Cheat("Food: Add 10", "Currency")]
    private static void Add10FoodCheat() => GainByCheat("FD", 10);

    [Cheat("Food: Add 100", "Currency")]
    private static void Add100FoodCheat() => GainByCheat("FD", 100);

    [Cheat("Food: Add 1K", "Currency")]
    private static void Add1kFoodCheat() => GainByCheat("FD", 1000);

    [Cheat("Food: Add 1M", "Currency")]
    private static void Add1mFoodCheat() => GainByCheat("FD", 1000000);

    [Cheat("Food: Add 1G", "Currency")]
    private static void Add1gFoodCheat() => GainByCheat("FD", 1000000000);

    [Cheat("Pet Food: Set", "Currency")]
    private static void SetPetFoodCheat(int value) => SetCurrency("PF", value);

    [Cheat("Pet Food: Add 1M", "Currency")]
    private static void Add1mPetFoodCheat() => GainByCheat("PF", 1000000);

    private static void GainByCheat(string currency, int amount) => GainCurrency(currency, amount, "Cheat", "Cheat", null, false, false);
}
