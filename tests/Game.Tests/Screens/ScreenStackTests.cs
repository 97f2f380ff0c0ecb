using Engine;
using Engine.Interface;
using Screens;

namespace Game.Tests.Screens;

public sealed class ScreenStackTests : ScreenTest
{
    private readonly ScreenManager _manager;
    private int _changes;

    public ScreenStackTests()
    {
        _manager = ScreenManager.Create();
        AlertPop.Create();
        Tick(1.1f);
        _manager.OnStackStateChange += () => _changes++;
    }

    public class Cover : AbstractScreen
    {
        public string Told = "";

        public Cover()
        {
            OnOpen += () => Told += "open ";
            OnClosed += () => Told += "closed ";
        }

        protected override void OnFadedIn() => Told += "in ";
    }

    public sealed class Second : Cover;

    public sealed class Kept : Cover
    {
        public Kept() => destroyWhenClosed = false;
    }

    public sealed class Note : Cover
    {
        public override bool DisableScreenUnderneath => false;
    }

    private T Open<T>() where T : AbstractScreen
    {
        T screen = _manager.GetScreenInstance<T>();
        screen.Open();
        return screen;
    }

    private static bool IsSeen(AbstractScreen screen) =>
        screen != null && screen.Owner.Get<CanvasGroup>() is { Alpha: > 0.9f, Interactable: true };

    [Theory]
    [InlineData(1024, 600)]
    [InlineData(1024, 504)] // what a desktop leaves of a monitor of 1024 x 600
    [InlineData(900, 700)]
    [InlineData(800, 1000)]
    public void Windows_have_room_for_their_contents_at_every_size(float width, float height)
    {
        Screen.Size = new(width, height);
        Tick();
        Rect room = _manager.Content.Rect;
        Assert.True(room is { Width: > 1136.9f, Height: > 665.9f }, $"{room}");
    }

    [Fact]
    public void A_window_hides_the_windows_it_covers_and_restores_them()
    {
        Cover first = Open<Kept>();
        Tick(0.2f);
        Cover note = Open<Note>();
        Tick(0.6f);
        Assert.True(IsSeen(first) && IsSeen(note));

        // Covered on its way in, it must not go on appearing.
        Second cover = Open<Second>();
        Tick(0.1f);
        Assert.Equal((false, false, 0f), (IsSeen(first), IsSeen(note), first.Owner.Get<CanvasGroup>()!.Alpha));
        Tick(0.6f);
        Press(Key.Escape);
        Tick(0.2f);
        Assert.True(_manager.ScreenIsOpen<Second>() && !IsSeen(note));
        Press(Key.Escape);
        Tick(0.4f);
        Assert.True(IsSeen(first) && IsSeen(note) && cover == null);
        Assert.Equal("open in closed ", cover!.Told);
        Assert.Equal(4, _changes);
    }

    [Fact]
    public void Opening_a_closing_window_brings_the_same_one_back()
    {
        Cover screen = Open<Cover>();
        Tick(0.6f);
        screen.Close();
        Tick(0.2f);
        Assert.Same(screen, Open<Cover>());
        Tick(0.6f);
        Assert.Equal(("open in open in ", true, 1), (screen.Told, IsSeen(screen), _changes));
        _manager.CloseAll();
        Assert.False(_manager.ScreenIsOpen<Cover>());
        Assert.DoesNotContain("closed", screen.Told);
    }

    [Fact]
    public void Only_a_window_that_the_player_opens_takes_clicks_and_Escape_at_once()
    {
        Assert.True(TakesClicks(OpenByClick<Kept>()));

        Cover window = Open<Cover>();
        Tick(0.4f);
        Assert.False(TakesClicks(window));
        Press(Key.Escape);
        Tick(0.2f);
        Assert.True(TakesClicks(window));

        // A click in it brings other buttons up under the pointer.
        OpenByClick<Cover>();
        Assert.False(TakesClicks(window));
    }

    [Fact]
    public void Clicks_that_were_meant_for_something_else_put_off_the_first_answer()
    {
        Cover window = Open<Cover>();
        foreach (bool takesClicks in (bool[])[false, false, false, true])
        {
            Input.Push(InputEvent.Press(default));
            Input.Push(InputEvent.Release(default));
            Tick(0.4f);
            Assert.Equal(takesClicks, TakesClicks(window));
        }
    }

    private static bool TakesClicks(AbstractScreen screen) => CanvasGroup.AllowsInput(screen.Transform);

    private T OpenByClick<T>() where T : AbstractScreen
    {
        Input.Answer(() => Open<T>());
        return _manager.GetScreenInstance<T>();
    }

    [Fact]
    public void Escape_reaches_the_uppermost_window_only_and_nothing_under_an_alert()
    {
        Open<Kept>();
        Open<Second>();
        Tick(0.6f);
        AlertPop.ShowAlert("A", "title", "message");
        Press(Key.Escape);
        Tick(0.6f);
        Assert.True(_manager.ScreenIsOpen<Second>());
        AlertPop.Hide();
        Tick(1.1f);
        Press(Key.Escape);
        Tick(0.6f);
        Assert.Equal((false, true), (_manager.ScreenIsOpen<Second>(), _manager.ScreenIsOpen<Kept>()));
        Assert.Same(_manager.GetScreenInstance<Kept>(), Open<Kept>());
    }
}
