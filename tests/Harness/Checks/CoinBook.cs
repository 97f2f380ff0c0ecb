using Engine;

namespace Harness.Checks;

/// <summary>Adds up what every earning and spending says. If the purse holds anything else, coins went behind the player's back.</summary>
internal sealed class CoinBook
{
    private const double Moment = 5;

    private readonly HeadlessGame _game;
    private GameSave? _save;
    private int _balance;

    public CoinBook(HeadlessGame game)
    {
        _game = game;
        game.Disposed += StopListening;
    }

    public IEnumerable<Finding>? FindDifference()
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

        int difference = balance - _balance;
        return difference == 0 ? [] : [new Finding(difference, $"{difference:+0;-0} coins", Moment)];
    }

    /// <summary>Again after each start of the game, which may have forgotten its listeners.</summary>
    private void Listen()
    {
        StopListening();
        EventManager.System.CurrencyGained += HandleGained;
        EventManager.System.CurrencyPreSpent += HandleSpent;
        EventManager.System.CurrencyUpdated += HandleUpdated;
    }

    private void StopListening()
    {
        EventManager.System.CurrencyGained -= HandleGained;
        EventManager.System.CurrencyPreSpent -= HandleSpent;
        EventManager.System.CurrencyUpdated -= HandleUpdated;
    }

    private void HandleGained(string currency, int amount, string reason, string id) => Enter(currency, amount);

    private void HandleSpent(string currency, int amount, string reason, string id) => Enter(currency, -amount);

    /// <summary>A test may fill or empty the purse without a word.</summary>
    private void HandleUpdated(string currency, int balance)
    {
        if (currency == Currency.Coins && !_game.IsInFrame)
            _balance = balance;
    }

    // Whoever can't pay all pays what there is.
    private void Enter(string currency, int amount)
    {
        if (currency == Currency.Coins && _game.IsInFrame)
            _balance = Math.Max(0, _balance + amount);
    }
}
