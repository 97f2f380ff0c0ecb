namespace Hearthvale.UI;

/// <summary>How the balance will grow in the coming week.</summary>
/// <param name="Rate">The daily interest, as a fraction.</param>
/// <param name="Income">What the parents earn in a day.</param>
/// <param name="Maximum">The most coins that a household can have.</param>
public readonly record struct BankForecast(int Balance, float Rate, int Income, int Maximum = int.MaxValue)
{
    public const int Days = 7;

    // The forecast is a little cautious.
    private const double InterestShare = 0.97;

    // A nearly flat week is spread over the bars' top fifth.
    private const float FlatFrom = 0.8f;

    public int Interest => Math.Min((int)((decimal)Rate * Balance), Maximum - Balance);

    /// <summary>Heights from 0 to 1.</summary>
    public static float[] BarHeights(double[] values)
    {
        double most = values.Max(), least = values.Min();
        if (most <= 0)
            return new float[values.Length];
        return values[0] / most <= FlatFrom
            ? Array.ConvertAll(values, value => (float)(value / most))
            : Array.ConvertAll(values, value => FlatFrom + (most > least ? (float)((value - least) / (most - least)) * (1 - FlatFrom) : 0));
    }

    /// <param name="day">0 is tomorrow.</param>
    public int BalanceOn(int day) => (int)Math.Min(Projection()[day], Maximum);

    /// <summary>The balances from tomorrow on, without the maximum.</summary>
    public double[] Projection()
    {
        double[] days = new double[Days];
        days[0] = Balance + Income + (Balance >= Maximum ? 0 : Balance * (double)Rate * InterestShare);
        for (int day = 1; day < Days; day++)
            days[day] = days[day - 1] + Income + days[day - 1] * Rate * InterestShare;
        return days;
    }
}
