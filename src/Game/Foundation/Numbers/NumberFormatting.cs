using System.Globalization;

public static class NumberFormatting
{
    /// <param name="value">0 or more.</param>
    /// <param name="shorten">Whether numbers from 100,000 on end in K, M or G.</param>
    public static string FormatNumberWithSuffix(int value, bool shorten) => FormatNumberWithSuffix((ulong)value, shorten);

    /// <inheritdoc cref="FormatNumberWithSuffix(int, bool)"/>
    public static string FormatNumberWithSuffix(ulong value, bool shorten) => value switch
    {
        >= 1_000_000_000 when shorten => $"{value / 1_000_000_000}G",
        >= 1_000_000 when shorten => $"{value / 1_000_000}M",
        >= 100_000 when shorten => $"{value / 1_000}K",
        _ => value.ToString("N0", CultureInfo.CurrentCulture),
    };
}
