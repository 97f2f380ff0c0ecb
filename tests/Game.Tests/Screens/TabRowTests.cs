using Engine;
using Engine.Interface;

namespace Game.Tests.Screens;

public sealed class TabRowTests : ScreenTest
{
    [Fact]
    public void All_tabs_stay_in_a_row_that_becomes_narrower()
    {
        TabRow row = Kit.Tabs();
        Kit.Canvas("test").With(row.Top(66, 0, 0, 0));
        row.Show([.. Enumerable.Range(0, 12).Select(static page => new TabData($"{page}"))]);
        row.Open = 5;

        Screen.Size = new(900, 720);
        Tick();

        Assert.All(row.Owner.GetAllInChildren<Toggle>(), tab => Assert.True(tab.Rect().WorldRect.MaxX < row.Rect().WorldRect.MaxX + 1));
        Assert.Equal(5, row.Open);
    }
}
