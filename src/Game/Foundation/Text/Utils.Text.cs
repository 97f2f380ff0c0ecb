/*
 * Turns numbers, colours, lists and words into text. Numbers and letter case follow the invariant
 * culture, so the result doesn't change with the language of the system.
 */
using System.Globalization;
using Engine;

public static partial class Utils
{
    private static readonly string[][] s_romanDigits =
    [
        ["", "I", "II", "III", "IV", "V", "VI", "VII", "VIII", "IX"],
        ["", "X", "XX", "XXX", "XL", "L", "LX", "LXX", "LXXX", "XC"],
        ["", "C", "CC", "CCC", "CD", "D", "DC", "DCC", "DCCC", "CM"],
        ["", "M", "MM", "MMM"],
    ];

    public static string? FirstLetterToUpper(string? str) => string.IsNullOrEmpty(str) ? str : char.ToUpperInvariant(str[0]) + str[1..];

    public static string NumberFormat(int number) => number.ToString("#,0", CultureInfo.InvariantCulture);

    public static string NumberFormat(float number) => number.ToString("#,0", CultureInfo.InvariantCulture);

    /// <summary>
    /// A channel of 0.5 becomes 127.5, is cut to 127 and reads "7F".
    /// </summary>
    public static string ToRGBHex(Colour c) => $"#{ToByte(c.R):X2}{ToByte(c.G):X2}{ToByte(c.B):X2}";

    /// <summary>Converts a channel from 0..1 to a byte, rounding down.</summary>
    public static byte ToByte(float f) => (byte)(Math.Clamp(f, 0, 1) * 255);

    public static string ArrayToStringList(List<string>? list, string seperator) => string.Join(seperator, list ?? []);

    /// <param name="number">From 0, which has no numeral, to 3999.</param>
    public static string IntToRomanNumerals(int number)
    {
        string numerals = "";
        // Takes the digits from the right and puts each numeral in front: 1994 gives "IV", "XC",
        // "CM" and "M", so "MCMXCIV". A negative number gives an empty text; from 4000 on, the
        // table lookup throws.
        for (int place = 0; number > 0; place++, number /= 10)
            numerals = s_romanDigits[place][number % 10] + numerals;
        return numerals;
    }
}
