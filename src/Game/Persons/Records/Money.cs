/// <summary>The household's bank account.</summary>
public partial class Money
{
    /// <summary>The fraction of the balance that each interest payment adds.</summary>
    public float interestRate;

    public static int Balance => SaveController.GetCurrency(Currency.Coins);

    /// <summary>Zero once the account is full.</summary>
    public double GetNextInterestPayment() =>
        DataStorage.MainControl?.CurrenciesMaximum.TryGetValue(Currency.Coins, out int most) == true && Balance >= most
            ? 0
            : (double)interestRate * Balance;

    /// <summary>Whole coins, as they are paid. In decimal, because 0.01 as a float is a little less than a hundredth.</summary>
    public int InterestFor(int days) => (int)((decimal)interestRate * Balance * days);

    public void BumpInterestRate() =>
        interestRate = Math.Min(interestRate + GameSettings.moneyInterestRateBump, GameSettings.maxInterestRate);
}
