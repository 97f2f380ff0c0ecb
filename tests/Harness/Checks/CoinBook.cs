using Engine;

namespace Harness.Checks;

/// <summary>Adds up what every earning and spending says. If there is less than that, coins went behind the player's back.</summary>
internal sealed class CoinBook
{
    private const double Moment = 5;

    private GameSave? _save;
    private int _balance;

    public IEnumerable<Finding>? FindMissing()
    {
        if (!Watchfulness.HasWorld || World.Find<GameSave>() is not { } save)
            return null;
        int balance = GameSave.GetCurrency(Currency.Coins);
        if (!ReferenceEquals(save, _save))
        {
            _save = save;
            _balance = balance;
            Listen();
        }

        // Tests put coins into the purse without a word.
        int missing = _balance - balance;
        return missing <= 0 ? [] : [new Finding(missing, $"{missing} coins", Moment)];
    }

    /// <summary>Again after each start of the game, which may have forgotten its listeners.</summary>
    private void Listen()
    {
        EventManager.System.CurrencyGained -= HandleGained;
        EventManager.System.CurrencyPreSpent -= HandleSpent;
        EventManager.System.CurrencyGained += HandleGained;
        EventManager.System.CurrencyPreSpent += HandleSpent;
    }

    private void HandleGained(string currency, int amount, string reason, string id) => Enter(currency, amount);

    private void HandleSpent(string currency, int amount, string reason, string id) => Enter(currency, -amount);

    // Whoever can't pay all pays what there is.
    private void Enter(string currency, int amount)
    {
        if (currency == Currency.Coins)
            _balance = Math.Max(0, _balance + amount);
    }
}
