/*
 * Fills the bank window from the household's state each time it opens. SetData gathers the working
 * parents, the balance, the interest rate and the coin limit into a BankForecast, which does the
 * arithmetic, and writes the results into the widgets that Layout made. The figures are a
 * snapshot: nothing here updates them while the window is open.
 */
using PluginIntegration.AdNetworks;
using Screens;

namespace Hearthvale.UI;

/// <summary>The balance, the parents' incomes, the interest and the coming week.</summary>
public sealed partial class BankMenu : AbstractScreen
{
    public override void Open()
    {
        // Before the base opens the window, so that it doesn't appear with the figures of the last
        // visit.
        SetData();
        base.Open();
    }

    public override void Close()
    {
        AdNetworkController.TryShowInterstitial();
        base.Close();
    }

    /// <summary>
    /// The second replacement must follow the first, as it mends the possessive of the inserted
    /// name: "James's" becomes "James'".
    /// </summary>
    private static string IncomeTitle(Villager earner) => Utils.Localize("DailyIncome")
        .Replace("[name]", earner.Name, StringComparison.Ordinal)
        .Replace("s's", "s'", StringComparison.Ordinal);

    private void SetData()
    {
        List<Villager> earners =
            [.. VillagerManager.Instance.GetParentVillagers().Where(parent => parent.IsAdult() && parent.CareerObject.name != "none")];
        // Without the main control or an entry for coins there is no limit.
        int maximum = DataStorage.MainControl?.CurrenciesMaximum.GetValueOrDefault(Currency.Coins, int.MaxValue) ?? int.MaxValue;
        // With 1000 coins, a rate of 0.02, an income of 100 and no limit in reach, the interest
        // reads 20 but tomorrow's balance 1119, because the projection counts 97 % of the
        // interest.
        var forecast = new BankForecast(Money.Balance, GameSave.GetMoney().interestRate, earners.Sum(earner => earner.Salary), maximum);
        _currentBalance.Text = Utils.NumberFormat(forecast.Balance);
        _tomorrowsBalance.Text = Utils.Localize("uiBankTomorrowAmount", [Utils.NumberFormat(forecast.BalanceOn(0))]);
        _nextWeeksBalance.Text = Utils.Localize("uiBankNextWeek", [Utils.NumberFormat(forecast.BalanceOn(BankForecast.Days - 1))]);
        _dailyInterestIncome.Show(
            "hourglass", Utils.Localize("uiBankNextInterest", [Utils.NumberFormat(forecast.Interest), $"{forecast.Rate:P2}"]));
        _dailyInterestIncome.Owner.SetActive(forecast.Rate > 0);
        _incomes.Refill(earners, IncomeRow);
        SetProjectedGraph(forecast.Projection());
    }

    /// <summary>
    /// The towers use the projection without the maximum, unlike the capped amounts in the texts. A
    /// value's index becomes the tower's day, hence the check for exactly one value a day.
    /// </summary>
    private void SetProjectedGraph(double[] values)
    {
        ArgumentOutOfRangeException.ThrowIfNotEqual(values.Length, BankForecast.Days);
        _projectIncomeHistogram.Refill(BankForecast.BarHeights(values).Index(), bar => Tower(bar.Index, bar.Item));
    }
}
