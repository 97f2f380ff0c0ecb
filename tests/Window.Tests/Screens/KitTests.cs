namespace Window.Tests.Screens;

public sealed class KitTests : ScreenWindow
{
    [Fact]
    public void The_kit_shows_all_its_parts()
    {
        KitSheet.Open();
        Tick(1);
        Photograph("kit");
        Assert.Empty(Faults());
    }
}
