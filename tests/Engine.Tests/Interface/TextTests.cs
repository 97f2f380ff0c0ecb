using System.Numerics;
using Engine.Text;

namespace Engine.Tests.Interface;

public sealed class TextTests
{
    private static TextFormat Format => new(Fonts.Bold, 20);

    [Fact]
    public void Tags_colour_a_text_and_take_no_space()
    {
        var marked = new TextLayout("a <color=#ff0000>red</color> b < c", Format);
        Assert.Equal(TextLayout.Measure(Fonts.Bold, 20, "a red b < c"), marked.Width, 3);
        Assert.Equal("red".Length, marked.Glyphs.Count(g => g.Colour == new Colour(1, 0, 0)));
        var shown = new TextLayout("<color=red>x", Format with { HasTags = false });
        Assert.Equal("<color=red>x".Length, shown.CharacterCount);
    }

    [Fact]
    public void A_long_text_wraps_then_shrinks_then_ends_with_an_ellipsis()
    {
        const string Text = "The cat wants to play ball with everybody in the house";
        TextFormat wrapped = Format with { Width = 200, Wraps = true };
        var layout = new TextLayout(Text, wrapped);
        Assert.True(layout is { LineCount: > 2, Width: <= 200 });

        var shrunk = new TextLayout(Text, wrapped with { Height = 60, SmallestSize = 15 });
        Assert.True(shrunk is { Size: < 20 and >= 15 });

        var cut = new TextLayout(Text, wrapped with { Height = 50, SmallestSize = 19, UsesEllipsis = true });
        Assert.True(cut is { Size: 19, Height: <= 54, Width: <= 200 });
        Assert.True(cut.CharacterCount < Text.Length);
        Assert.Equal(-1, cut.Glyphs[^1].Index);

        var line = new TextLayout(Text, Format with { Width = 100, UsesEllipsis = true });
        Assert.True(line is { LineCount: 1, Width: <= 100 });
    }

    [Fact]
    public void Centred_lines_are_balanced()
    {
        TextFormat format = Format with { Width = 300, Wraps = true, Align = TextAlign.Centre };
        const string Text = "We keep your island on this computer, here";
        var greedy = new TextLayout(Text, format);
        var balanced = new TextLayout(Text, format with { IsBalanced = true });
        Assert.Equal(greedy.LineCount, balanced.LineCount);
        Assert.True(balanced.Width < greedy.Width);
    }

    [Fact]
    public void Balancing_breaks_no_word()
    {
        float longest = new TextLayout("Seven-spotted", Format).Width;
        var balanced = new TextLayout("Seven-spotted bug", Format with { Width = longest + 10, Wraps = true, IsBalanced = true });
        Assert.Equal(longest, balanced.Width, tolerance: 0.01f);
    }

    [Fact]
    public void A_word_that_is_too_long_breaks_after_its_hyphen()
    {
        const string First = "Wilhelmina-";
        float width = new TextLayout(First + "Jo", Format).Width;
        Assert.Equal((First.Length, 1), Break(new TextLayout(First + "Josephine", Format with { Width = width, Wraps = true })));

        static (int, int) Break(TextLayout text) => (text.Glyphs.Count(glyph => glyph.Line == 0), text.Glyphs[^1].Line);
    }

    [Fact]
    public void Caret_index_and_position_round_trip()
    {
        var layout = new TextLayout("Milo Marlow", Format with { Width = 300 });
        for (int i = 0; i <= 11; i++)
            Assert.Equal(i, layout.FindCaret(new Vector2(layout.Caret(i).X + 0.1f, 5)));
    }
}
