/*
 * Keeps a running balance and a sum per reason from the game's currency events, counting coins
 * only. Listen subscribes two handlers that both end in Enter, spending with a negative sign,
 * while Earned grows by gains alone. Balance can also be set from outside, to begin at an amount
 * that no event reported.
 */
namespace Harness.Generations;

/// <summary>Adds up what every earning and spending says, to be compared with the balance.</summary>
public sealed class Ledger(Diary diary)
{
    private const int Windfall = 1000;

    private readonly SortedDictionary<string, int> _reasons = [];

    public int Balance { get; set; }

    public int Earned { get; private set; }

    public override string ToString() => string.Join(", ", _reasons.Select(reason => $"{reason.Key} {reason.Value}"));

    /// <summary>Again after each start of the game, which forgets its listeners.</summary>
    public void Listen()
    {
        // Unsubscribing first keeps a second call from entering each amount twice; removing a
        // handler that isn't there does nothing.
        Close();
        EventManager.System.CurrencyGained += HandleGained;
        EventManager.System.CurrencyPreSpent += HandleSpent;
    }

    public void Close()
    {
        EventManager.System.CurrencyGained -= HandleGained;
        EventManager.System.CurrencyPreSpent -= HandleSpent;
    }

    private void HandleGained(string currency, int amount, string reason, string id)
    {
        if (currency != Currency.Coins)
            return;
        Earned += amount;
        if (amount >= Windfall)
            diary.Note($"gets {amount} coins, {reason} {id}");
        Enter(amount, reason);
    }

    private void HandleSpent(string currency, int amount, string reason, string id)
    {
        if (currency == Currency.Coins)
            Enter(-amount, reason);
    }

    private void Enter(int amount, string reason)
    {
        Balance += amount;
        // A new reason starts from 0, so a gain of 50 and a spending of 20 under the same one
        // leave 30.
        _reasons[reason] = _reasons.GetValueOrDefault(reason) + amount;
    }
}
