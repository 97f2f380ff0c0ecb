using Engine;

namespace Game.Tests.Foundation;

public sealed class UtilsTextTests : IDisposable
{
    public UtilsTextTests()
    {
        Texts.Use("test");
        Texts.Add("test", new Dictionary<string, string>
        {
            ["Greeting"] = "Hello,\\nneighbour",
            ["Timer_Minutes"] = "[1] min [0] s",
            ["Timer_Hours"] = "[2] h [1] min",
            ["Timer_Days"] = "[3] d [2] h",
            ["Timer_WholeDays"] = "[value] days",
            ["Timer_WholeHours"] = "[value] hours",
            ["Timer_WholeMinutes"] = "[value] minutes",
            ["Quote1"] = "First",
            ["QuoteLong"] = "never drawn",
            ["Joke1"] = "One",
            ["Joke2"] = "Two",
            ["Joke3"] = "Three",
            ["Empty"] = "",
        });
    }

    public void Dispose() => Texts.Use("en");

    [Theory]
    [InlineData("Greeting", "Hello,\nneighbour")]
    [InlineData("Greeting  ", "Hello,\nneighbour")]
    [InlineData("Unknown ", "Unknown ")]
    [InlineData("Empty", "Empty")]
    [InlineData(null, null)]
    public void A_key_without_a_text_shows_itself(string? key, string? text) => Assert.Equal(text, Utils.Localize(key));

    [Fact]
    public void Random_texts_come_from_numbered_keys_only()
    {
        for (int i = 0; i < 20; i++)
            Assert.Equal("First", Utils.LocalizeRandom("Quote"));
        Assert.Equal("", Utils.LocalizeRandom("Missing"));
    }

    [Fact]
    public void Random_texts_are_drawn_alike_also_the_last_one()
    {
        string[] told = [.. Enumerable.Range(0, 60).Select(static _ => Utils.LocalizeRandom("Joke"))];
        Assert.Contains(told.Zip(told.Skip(1)), static pair => pair.First == pair.Second);
        Assert.Equal(3, told.Distinct().Count());
    }

    [Theory]
    [InlineData("Male", "He lost his hat")]
    [InlineData("female", "She lost her hat")]
    [InlineData("FEMALE", "[He/She] lost {his/her} hat")]
    public void Pronouns_follow_the_gender(string gender, string text) =>
        Assert.Equal(text, Utils.LocalizeGenderReplace("[He/She] lost {his/her} hat", gender));

    [Theory]
    [InlineData(59, "0 min 59 s")]
    [InlineData(3600, "1 h 00 min")]
    [InlineData(2 * 86400 + 5 * 3600, "2 d 05 h")]
    [InlineData(-5, "0 min 00 s")]
    public void Seconds_show_in_the_units_that_fit(int seconds, string text) => Assert.Equal(text, Utils.SecondsToString(seconds));

    [Theory]
    [InlineData("45.03:00:00", "45 days")]
    [InlineData("7.00:00:00", "7 days")]
    [InlineData("6.23:00:00", "06d23h")]
    public void Weeks_are_told_in_days(string span, string text) => Assert.Equal(text, Utils.GetTimeLeftText(TimeSpan.Parse(span)));

    [Theory]
    [InlineData("6.20:00:00", "7 days")]
    [InlineData("1.05:00:00", "29 hours")]
    [InlineData("04:00:00", "4 hours")]
    [InlineData("00:04:39", "5 minutes")]
    public void Sentences_tell_times_in_words(string span, string text) => Assert.Equal(text, Utils.GetTimeInWords(TimeSpan.Parse(span)));

    [Theory]
    [InlineData("45.03:00:00", "01m02w", "01m02w01d03h00m00s")]
    [InlineData("29.23:00:00", "04w01d", "04w01d23h00m00s")]
    [InlineData("7.00:00:00", "01w00d", "01w00d00h00m00s")]
    [InlineData("2.05:00:00", "02d05h", "02d05h00m00s")]
    [InlineData("03:07:00", "03h07m", "03h07m00s")]
    [InlineData("00:00:42", "00m42s", "00m42s")]
    [InlineData("-00:05:03", "-05m-03s", "-05m-03s")]
    public void Countdowns_begin_with_the_largest_unit(string span, string brief, string full)
    {
        var left = TimeSpan.Parse(span);
        Assert.Equal((brief, full), (Utils.GetShortenedTimeText(left), Utils.GetFullTimeText(left)));
    }

    [Theory]
    [InlineData("Oona", false)]
    [InlineData("", false)]
    [InlineData("Sir W a n k s", true)]
    [InlineData("Daaaamn", true)]
    public void Names_with_banned_words_are_detected(string name, bool isBad) => Assert.Equal(isBad, Utils.PossiblyContainsBadWords(name));

    [Theory]
    [InlineData(1994, "MCMXCIV")]
    [InlineData(40, "XL")]
    [InlineData(0, "")]
    public void Roman_numerals(int number, string numerals) => Assert.Equal(numerals, Utils.IntToRomanNumerals(number));

    [Theory]
    [InlineData(999, "999", "999")]
    [InlineData(99_999, "99,999", "99,999")]
    [InlineData(999_999, "999K", "999,999")]
    [InlineData(int.MaxValue, "2G", "2,147,483,647")]
    public void Large_amounts_may_be_shortened(int value, string brief, string full) =>
        Assert.Equal(
            (brief, full),
            (NumberFormatting.FormatNumberWithSuffix(value, shorten: true),
                NumberFormatting.FormatNumberWithSuffix(value, shorten: false)));

    [Fact]
    public void Small_text_tools()
    {
        Assert.Equal("-1,500", Utils.NumberFormat(-1500));
        Assert.Equal("0", Utils.NumberFormat(0.4f));
        Assert.Equal("#FF7F00", Utils.ToRGBHex(new Colour(1, 0.5f, 0)));
        Assert.Equal("Hotspot Pet Bowl", StringTools.PrettifyName("HotspotPetBowl"));
        Assert.Equal("Saved 3 keys", DebugTool.RemoveTags("<b>Saved</b> 3 keys"));
        Assert.Equal("a ", DebugTool.RemoveTags("a < b"));
    }
}
