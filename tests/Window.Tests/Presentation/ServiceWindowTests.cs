using Engine;

namespace Window.Tests.Presentation;

public sealed class ServiceWindowTests : PlayedWindow
{
    [Fact]
    public void The_menu_tells_the_version_and_the_house_shows_film_and_highlight()
    {
        Player.Launch();
        Assert.True(Player.SeesPartOf($"UserID: {GameSave.UUID}"));
        Photograph("service-menu");
        Player.Quit();

        Player.StartNewGame();
        Player.Click("VideoAd");
        Player.Wait(2.5);
        Photograph("service-film");
        Player.Wait(4);
        Photograph("service-reward");
        Player.Click("uiRewardTake");

        InteractiveObject piece = World.Find<PlaceableInteractiveObject>()!;
        Player.LookAt(piece);
        Island.instance!.ShowOutLine(piece.Transform.Position, piece);
        Player.Wait(0.4);
        Photograph("service-highlight");
        Island.instance.DisableOutLine();

        AdPop.Show("AP_FetchingTime");
        Player.Game.Play(0.2);
        Assert.True(Player.Sees("AP_FetchingTime"));
        Photograph("service-time");
        AdPop.Hide();
    }
}
