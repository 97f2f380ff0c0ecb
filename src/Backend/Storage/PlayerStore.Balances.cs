/*
 * Keeps one row for each player and currency, with the amount and a separate unsent change.
 * SetUnsent stores the changes of the latest checkpoint beside the amounts, and
 * AddUnsentToBalances later folds them in. Until then Balances leaves them out.
 */
namespace Backend;

internal sealed partial class PlayerStore
{
    /// <summary>
    /// Amounts are stored as 64-bit numbers and limited only on reading: 3,000,000,000 is returned
    /// as 2,147,483,647, while the row keeps the full amount.
    /// </summary>
    public Dictionary<string, int> Balances(string player) =>
        Rows("SELECT code, amount FROM balance WHERE player = $player ORDER BY code",
            row => KeyValuePair.Create(row.GetString(0), (int)Math.Clamp(row.GetInt64(1), int.MinValue, int.MaxValue)), ("$player", player))
        .ToDictionary(StringComparer.Ordinal);

    /// <summary>May end below zero: coins earned in the last seconds are uploaded only after the purchase they pay for.</summary>
    public void AddBalance(string player, string code, long amount) =>
        Execute("""
            INSERT INTO balance (player, code, amount) VALUES ($player, $code, $amount)
            ON CONFLICT (player, code) DO UPDATE SET amount = amount + $amount
            """, ("$player", player), ("$code", code), ("$amount", amount));

    /// <summary>
    /// Rows are set to zero instead of deleted, so the player's currencies stay known. Clearing
    /// unsent too keeps AddUnsentToBalances from bringing an old change back.
    /// </summary>
    public void ClearBalances(string player) =>
        Execute("UPDATE balance SET amount = 0, unsent = 0 WHERE player = $player", ("$player", player));

    /// <summary>See <see cref="Checkpoint.Unsent"/>. Replaces that of the checkpoint before.</summary>
    public void SetUnsent(string player, IReadOnlyDictionary<string, int> changes)
    {
        // Currencies missing from the new changes must not keep their old value.
        Execute("UPDATE balance SET unsent = 0 WHERE player = $player AND unsent <> 0", ("$player", player));
        foreach ((string code, int change) in changes)
        {
            Execute("UPDATE balance SET unsent = $change WHERE player = $player AND code = $code",
                ("$change", change), ("$player", player), ("$code", code));
        }
    }

    /// <summary>
    /// Covers all players. Both assignments see the old row, so an amount of 100 with -30 unsent
    /// becomes 70 with 0, and a second call changes nothing.
    /// </summary>
    public void AddUnsentToBalances() => Execute("UPDATE balance SET amount = amount + unsent, unsent = 0 WHERE unsent <> 0");
}
