/*
 * Checks the cheat console against the small set of sample cheats nested in the test class. The
 * constructor resets part of their shared static state, opens the console and expands their group,
 * so each test starts from visible rows. Tests then find a row by its label, fill in its fields
 * and press its last button. They read the outcome from the static properties, from the text
 * gathered in Told, or from what the screen shows.
 */
using System.Numerics;
using CheatsMenu;
using CheatsMenu.Attributes;
using CheatsMenu.Fields;
using Engine;
using Engine.Interface;
using Game.Tests.Screens;

namespace Game.Tests.Cheats;

public sealed class CheatConsoleTests : ScreenTest
{
    private readonly CheatMenuBuilder _console;

    /// <summary>
    /// The samples are static and outlive a test, so the values that tests compare are set again
    /// here. The group must be expanded before a test looks for a row, because Row finds active
    /// rows only.
    /// </summary>
    public CheatConsoleTests()
    {
        Samples.Told = "";
        Samples.Count = 3;
        Samples.Day = new DateTime(2026, 6, 21, 18, 30, 0);
        _console = CheatMenuBuilder.Create();
        Tick();
        _console.Show();
        Group("zz samples").IsExpanded = true;
        Tick();
    }

    public enum Pace { Slow, Fast }

    public static class Samples
    {
        public static string Told = "";

        [Cheat("Count", "zz samples", hasUpdate: true)]
        public static int Count { get; set; }

        [Cheat("Day", "zz samples")]
        public static DateTime Day { get; set; }

        [Cheat("Locked", "zz samples")]
        public static int Locked => 7;

        [Cheat("Is on", "zz samples")]
        public static bool IsOn { get; set; }

        [Cheat("Broken", "zz samples")]
        public static int Broken => throw new InvalidOperationException("not yet");

        /// <summary>
        /// Declared ahead of "A" with the same weight, so the expected order A, B can't come from
        /// the order of declaration. The weight of -1 puts both before "Broken".
        /// </summary>
        [Cheat("B", "zz samples", sortWeight: -1)]
        public static void Second() => Told += "B";

        [Cheat("A", "zz samples", sortWeight: -1)]
        public static void First() => throw new InvalidOperationException("oh");

        [Cheat("Go", "zz samples")]
        private static void Go(Pace pace) => Told += pace;

        [Cheat("Place", "zz samples", "where")]
        private static void Put(Vector2 place) => Told += place.X + place.Y;

        [Cheat("Say", "zz samples", "words")]
        private static void Say(string text) => Told += text;

        [Cheat("Two", "zz two")]
        private static void TakesTwo(int a, int b) => Told += a + b;
    }

    private static CheatGroupHeader Group(string name) =>
        World.FindAll<CheatGroupHeader>(includeInactive: true).Single(g => g.Name == name);

    /// <summary>
    /// Single makes a missing row or a second one with the same label fail the test at once.
    /// </summary>
    private static AbstractCheatField Row(string name) =>
        World.FindAll<AbstractCheatField>().Single(row => row.Owner.GetInChildren<Label>()!.Text == name);

    /// <summary>
    /// Texts go to the fields from left to right. A null clears its field, and fields beyond the
    /// given texts keep what they hold.
    /// </summary>
    private static void Write(string row, params string?[] texts)
    {
        List<InputField> fields = Row(row).Owner.GetAllInChildren<InputField>();
        for (int i = 0; i < texts.Length; i++)
            fields[i].Text = texts[i] ?? "";
        Row(row).Owner.GetAllInChildren<Button>()[^1].Submit();
    }

    private static string Hint(string row) => Row(row).Owner.GetInChildren<InputField>()!.Placeholder!.Text;

    [Fact]
    public void Each_kind_of_value_has_its_row()
    {
        Write("Count", "12");
        // This isn't a number, so the 12 entered before has to stay.
        Write("Count", "many");
        Assert.Equal(12, Samples.Count);
        // Changed behind the console's back: the hint follows at the next tick, as the cheat is
        // declared with hasUpdate.
        Samples.Count = 13;
        Tick();
        Assert.Equal(("13", "7", "words"), (Hint("Count"), Hint("Locked"), Hint("Say")));

        Write("Say", "hello ");
        // With a coordinate left empty nothing may run. Only the second entry adds its sum, 1 + 4,
        // which is the 5 in the expected text.
        Write("Place", "1", "");
        Write("Place", "1", "4");
        Row("Go").Owner.GetInChildren<Dropdown>()!.Value = 1;
        Write("Go");
        Assert.Equal("hello 5Fast", Samples.Told);

        // Fields left blank keep their part of the date: month 6, day 21 and minute 30 stay, while
        // the year and the hour change.
        Write("Day", "2030", null, null, "6");
        Assert.Equal(new DateTime(2030, 6, 21, 6, 30, 0), Samples.Day);
        // There is no month 13, so the entry is refused and the year stays 2030.
        Write("Day", null, "13");
        Assert.Equal(2030, Samples.Day.Year);
        Row("Is on").Owner.GetInChildren<Toggle>()!.Submit();
        Assert.True(Samples.IsOn);
    }

    [Fact]
    public void Rows_are_sorted_by_weight_and_name_and_a_failing_cheat_is_only_logged()
    {
        Assert.Equal(
            ["A", "B", "Broken"],
            Group("zz samples")
                .ContentRect.Owner.GetAllInChildren<AbstractCheatField>()
                .Take(3)
                .Select(r => r.Owner.GetInChildren<Label>()!.Text));
        Write("A");
        Write("B");
        Tick();
        Assert.Equal("B", Samples.Told);
        Assert.Contains(Texts(), static text => text.Contains("Cheat \"A\": InvalidOperationException: oh"));
        // A method with two int parameters gets no row. Inactive rows are searched too, so a
        // collapsed group can't hide one.
        Assert.Empty(Group("zz two").ContentRect.Owner.GetAllInChildren<AbstractCheatField>(includeInactive: true));
    }

    /// <summary>
    /// "zz" matches both groups and opens neither, in capitals as well. "zz sam" leaves one, which
    /// opens.
    /// </summary>
    [Theory]
    [InlineData("zz sam", "zz samples", true)]
    [InlineData("zz", "zz samples zz two", false)]
    [InlineData("ZZ", "zz samples zz two", false)]
    public void A_search_opens_the_only_group_that_is_left(string input, string shown, bool isOpen)
    {
        _console.HandleEndEdit(input);
        List<CheatGroupHeader> groups = World.FindAll<CheatGroupHeader>();
        Assert.Equal(shown, string.Join(' ', groups.Select(g => g.Name)));
        Assert.Equal(isOpen, groups.Exists(g => g.IsExpanded));
    }

    [Fact]
    public void Enter_ends_the_search_only_at_a_single_hit()
    {
        var search = (InputField)Focus.Current!;
        search.Text = "nothing like it";
        Press(Key.Enter);
        Assert.True(search.IsWriting);
        search.Text = "zz sam";
        Press(Key.Enter);
        Assert.False(search.IsWriting);
    }

    [Fact]
    public void The_back_quote_key_opens_and_closes_it()
    {
        // The constructor has already opened the console, so the first press closes it.
        Press(Key.Backquote);
        Assert.Empty(World.FindAll<CheatGroupHeader>());
        Press(Key.Backquote);
        Assert.NotEmpty(World.FindAll<CheatGroupHeader>());
    }
}
