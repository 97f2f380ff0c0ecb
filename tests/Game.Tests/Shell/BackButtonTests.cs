using Engine;

namespace Game.Tests.Shell;

public sealed class BackButtonTests : GameTest
{
    private readonly List<string> _closed = [];

    public BackButtonTests()
    {
        new SceneObject("BackButtonController").Add<BackButtonController>();
        BackButtonController.Register(new Window("first", _closed));
        BackButtonController.Register(new Window("second", _closed));
        Play(2);
    }

    [Fact]
    public void Escape_closes_the_newest_window_and_not_two_at_once()
    {
        Escape();
        Play(0.3);
        Escape();
        Assert.Equal(["second"], _closed);
        Play(0.3);
        Escape();
        Assert.Equal(["second", "first"], _closed);
    }

    [Fact]
    public void Escape_reaches_nothing_under_an_alert()
    {
        AlertPop.Create();
        AlertPop.ShowYesNo("note", "Title", "Message", null, priority: false, 600);
        Escape();
        AlertPop.Hide("note");
        Play(0.5);
        Escape();
        Assert.Empty(_closed);
        Play(0.7);
        Escape();
        Assert.Equal(["second"], _closed);
    }

    [Fact]
    public void Escape_reaches_a_window_before_what_has_opened_below_it()
    {
        BackButtonController.Register(new Window("window", _closed, BackLayer.Windows));
        BackButtonController.Register(new Window("bar", _closed));
        Escape();
        Play(0.5);
        Escape();
        Assert.Equal(["window", "bar"], _closed);
    }

    private void Escape()
    {
        Input.Push(InputEvent.Down(Key.Escape));
        Input.Push(InputEvent.Up(Key.Escape));
        Play(0.1);
    }

    private sealed class Window(string name, List<string> closed, BackLayer layer = BackLayer.House) : IBackButtonHandler
    {
        public BackLayer BackLayer => layer;

        public void DoBackAction()
        {
            closed.Add(name);
            BackButtonController.Unregister(this);
        }
    }
}
