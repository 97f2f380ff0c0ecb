using System.Runtime.CompilerServices;
using Engine;
using Engine.Window;

namespace Window.Tests;

/// <summary>What the player does between two looks at the window.</summary>
public sealed class WindowInputTests : IDisposable
{
    private const byte A = 38, B = 56, Backspace = 22, Enter = 36, Shift = 50, Control = 37, Left = 113;

    private readonly GameWindow _window = GameWindow.Open(new GameOptions { Width = 640, Height = 360 }, out string problem)
        ?? throw new InvalidOperationException(problem);

    private readonly Desktop _desktop = new();

    public void Dispose()
    {
        World.Clear();
        _desktop.Dispose();
        _window.Dispose();
    }

    [Fact]
    public void Clicks_quicker_than_a_frame_all_arrive()
    {
        _desktop.Click(1, 100, 60);
        _desktop.Click(1, 300, 200);
        _desktop.Click(3, 5, 5);
        var seen = new List<string>();
        for (int frame = 0; frame < 20; frame++)
        {
            NextFrame();
            seen.AddRange(Input.Touches.Where(t => t.Phase == TouchPhase.Ended).Select(t => $"{t.Position.X} {t.Position.Y}"));
            if (Input.ButtonWentUp(1))
                seen.Add("second");
        }

        Assert.Equal(["100 300", "300 160", "second"], seen);
    }

    [Theory]
    [InlineData(0, 900)]
    [InlineData(50, 0)] // A hand that rests before it lets go throws nothing.
    public void A_throw_is_as_fast_as_the_hand_however_seldom_the_window_looks(int rest, int speed)
    {
        _desktop.Throw(100, 60, speed: 900, rest);
        var seen = new List<Touch>();
        for (int frame = 0; frame < 20; frame++)
        {
            NextFrame();
            seen.AddRange(Input.Touches.Where(t => t.Phase == TouchPhase.Ended));
        }

        Assert.Equal(speed, Assert.Single(seen).Speed.X, 20f);
    }

    [Fact]
    public void No_notch_of_the_wheel_is_lost()
    {
        for (int i = 0; i < 3; i++)
            _desktop.Click(4, 100, 100);
        _desktop.Click(5, 100, 100);
        float turned = 0;
        for (int frame = 0; frame < 20; frame++)
        {
            NextFrame();
            turned += Input.Wheel;
        }

        Assert.Equal(2, turned);
    }

    [Fact]
    public void A_key_is_the_letter_that_the_players_layout_has_there()
    {
        const byte BesideTab = 24;
        var seen = new List<Key>();
        // The players may change it more than once while the game runs.
        foreach (char letter in "abq")
        {
            _desktop.Label(BesideTab, letter);
            _desktop.Press(BesideTab);
            for (int frame = 0; frame < 20; frame++)
            {
                NextFrame();
                seen.AddRange(Enum.GetValues<Key>().Where(Input.WentDown));
            }
        }

        Assert.Equal([Key.A, Key.B, Key.Q], seen);
    }

    [Theory]
    [InlineData("a<b.", A, Backspace, B, Enter)]
    [InlineData("a-<b", Shift, A, Left, Backspace, B)]
    [InlineData("ab", Control, A, B)]
    public void Quickly_typed_characters_keep_their_place_among_the_keys(string expected, params byte[] keys)
    {
        foreach (byte key in keys)
            _desktop.Press(key);
        string seen = "";
        for (int frame = 0; frame < 20; frame++)
        {
            NextFrame();
            // A field takes the characters of a frame first, but none beside Control.
            seen += (Input.IsHeld(Key.Control) ? "" : Input.Typed)
                + (Input.WentDown(Key.Backspace) ? "<" : "")
                + (Input.WentDown(Key.Left) ? "-" : "")
                + (Input.WentDown(Key.Enter) ? "." : "");
        }

        Assert.Equal(expected, seen);
    }

    [Theory]
    [InlineData('\uFE51', 1)] // Like a letter that the input method keeps, an accent types nothing by itself.
    [InlineData('a', 2)]
    public void Enter_that_ends_a_word_of_the_input_method_does_nothing_else(char letter, int expected)
    {
        const byte BesideTab = 24;
        _desktop.Label(BesideTab, letter);
        _desktop.Press(BesideTab);
        _desktop.Press(Enter);
        _desktop.Press(Enter);
        int seen = 0;
        for (int frame = 0; frame < 20; frame++)
        {
            NextFrame();
            seen += Input.WentDown(Key.Enter) ? 1 : 0;
        }

        Assert.Equal(expected, seen);
    }

    [Fact]
    public void An_empty_clipboard_holds_no_text() => Assert.Equal("", Clipboard.Read());

    [Fact]
    public void The_desktop_minimises_the_window_and_closes_it()
    {
        _desktop.Minimise();
        PollUntil(() => _window.IsMinimised);
        Assert.False(_window.IsClosing);
        _desktop.Restore();
        PollUntil(() => !_window.IsMinimised);
        Assert.False(_window.IsClosing);
        _desktop.Close();
        PollUntil(() => _window.IsClosing);
    }

    [Fact]
    public void A_button_that_is_held_while_the_window_goes_away_counts_as_released()
    {
        _desktop.Hold(1, 100, 60);
        for (int frame = 0; frame < 5; frame++)
            NextFrame();
        Assert.True(Input.IsButtonHeld(0));
        _desktop.Minimise();
        PollUntil(() => _window.IsMinimised);
        NextFrame();
        Assert.False(Input.IsButtonHeld(0));
    }

    private void NextFrame()
    {
        Thread.Sleep(5);
        _window.Poll();
        World.Tick(GameHost.Step);
    }

    // The screen passes on what happened in its own time.
    private void PollUntil(Func<bool> isSeen, [CallerArgumentExpression(nameof(isSeen))] string wanted = "")
    {
        for (int i = 0; i < 200 && !isSeen(); i++)
        {
            Thread.Sleep(10);
            _window.Poll();
        }

        Assert.True(isSeen(), $"Waited in vain for {wanted}.");
    }
}
