/*
 * Cheats that overwrite the two bonus multipliers in the saved settings, the same values that
 * WheelRewards.Grant sets.
 */
using CheatsMenu.Attributes;

public partial class RouletteSettings
{
    [Cheat("Set Career Bonus", "Roulette Wheel")]
    public static void SetCarrerBonusCheat(int value) => GameSave.GetRouletteSettings().CareerBonusMultiplier = value;

    [Cheat("Set Coin Bonus", "Roulette Wheel")]
    public static void SetCoinBonusCheat(int value) => GameSave.GetRouletteSettings().CoinBonusMultiplier = value;
}
