/*
 * Pays out coins from partner offers and provides two cheats for trying out crash reports. A
 * payout is refused without a save, for an amount of 0 or less, or if its transaction id equals
 * the one last stored.
 */
using CheatsMenu.Attributes;

public sealed partial class GameSave
{
    private const string TransactionKey = "OfferwallLatestTransactionId";

    private string offerwallLatestTransactionId = "";

    /// <summary>Grants coins earned from partner offers, once per transaction.</summary>
    public static void AwardOfferwall(int currencyAmount, string? transactionId)
    {
        if (Instance is not { } save || currencyAmount <= 0 || (transactionId ?? "") == save.offerwallLatestTransactionId)
            return;

        // The id is stored and sent before the coins are granted, so a repeated call with the same
        // id already stops at the check above.
        save.offerwallLatestTransactionId = transactionId ?? "";
        SendStringToSave(TransactionKey, save.offerwallLatestTransactionId);
        GainCoins(currencyAmount, "OfferwallReward", "Offerwall");
        SaveController.SaveGame();
    }

    [Cheat("Force Exception", "Crash reports")]
    private static void CheatException() => CrashReporter.Report(new InvalidOperationException("test exception"));

#pragma warning disable CA2201 // Deliberately thrown to test exception reporting.
    [Cheat("Force Null Ref", "Crash reports")]
    private static void CheatNullRef() => throw new NullReferenceException("test null reference");
#pragma warning restore CA2201
}
