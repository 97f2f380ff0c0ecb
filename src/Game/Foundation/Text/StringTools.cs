/*
 * Splits a joined name into words by putting spaces before capitals inside it.
 */
using System.Text.RegularExpressions;

public static partial class StringTools
{
    /// <summary>
    /// A capital needs a character before it, so the first letter gets no space. Matches don't
    /// overlap: "ABC" becomes "A BC".
    /// </summary>
    [GeneratedRegex("([^^])([A-Z])")]
    private static partial Regex PrettifyNameRe { get; }

    /// <summary>"HotspotPetBowl" becomes "Hotspot Pet Bowl".</summary>
    public static string PrettifyName(string str) => PrettifyNameRe.Replace(str, "$1 $2");
}
