namespace Window.Tests.Screens;

public sealed class TitleReturnTests : PlayedWindow
{
    [Fact]
    public void The_player_goes_to_the_title_screen_and_back_into_the_same_house()
    {
        Player.StartNewGame();
        string founder = VillagerManager.Instance.villagers[0].Name;
        Player.Click("uiHudMenu");
        Player.Click("uiMenuSettings");
        Photograph("settings-in-house");
        Player.Click("uiSettingsToTitle");
        Player.WaitUntil(() => HeadlessGame.IsInMenu && !HeadlessGame.IsBetweenScenes);
        Player.Wait(2);
        Photograph("title-again");
        Assert.False(Player.CanClick("uiHudMenu"));

        Player.EnterHouse();
        Player.Wait(2);
        Player.CloseWindows();
        Player.Click("uiHudMenu");
        Player.WaitFor("uiMenuSettings");
        Assert.Equal(founder, Assert.Single(VillagerManager.Instance.villagers).Name);
    }
}
