using Backend;
using Hearthvale.UI;

namespace Game.Tests.Stores;

public sealed class StoreRuleTests
{
    [Theory]
    [InlineData(7, 0.75f, 5)]
    [InlineData(10, 0.75f, 8)]
    [InlineData(5, 0.5f, 2)]
    public void Discounts_round_halves_to_even(int cost, float factor, int price) => Assert.Equal(price, PriceRule.Scale(cost, factor));

    [Theory]
    [InlineData(5, 0, 2)]
    [InlineData(5, 3, 4)]
    [InlineData(5, 10, 5)]
    [InlineData(0, 3, 7)] // no maximum: the fixed amount
    public void A_sale_grows_with_the_generations(int most, int generation, int count) => Assert.Equal(count,
        new StoreSaleMenu.SaleDataDefaults { AmountOfItemsToInclude = 7, MinAmountOfItemsToInclude = 2, MaxAmountOfItemsToInclude = most }
            .ItemCount(generation));

    [Theory]
    [InlineData(int.MaxValue, 20, 1119, 1241)]
    [InlineData(1010, 10, 1010, 1010)]
    public void The_bank_forecasts_interest_and_income_up_to_the_maximum(int maximum, int interest, int tomorrow, int dayAfter)
    {
        var forecast = new BankForecast(1000, 0.02f, 100, maximum);
        Assert.Equal((interest, tomorrow, dayAfter), (forecast.Interest, forecast.BalanceOn(0), forecast.BalanceOn(1)));
    }

    [Theory]
    [InlineData(50, 100, 0.5, 1)]
    [InlineData(99, 100, 0.8, 1)]
    [InlineData(100, 100, 0.8, 0.8)]
    [InlineData(0, 0, 0, 0)]
    public void The_bank_spreads_a_flat_week_over_the_top_of_its_bars(double first, double last, double firstBar, double lastBar) =>
        Assert.Equal([firstBar, lastBar], BankForecast.BarHeights([first, last]).Select(height => Math.Round(height, 3)));
}
