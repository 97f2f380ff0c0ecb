namespace Game.Tests.Tutorials;

public sealed class WelcomeTests
{
    [Fact]
    public void No_offer_opens_by_itself_in_a_newcomers_first_half_hour()
    {
        var feast = new DateTime(2026, 12, 26, 12, 0, 0, DateTimeKind.Utc);
        using var player = new Player(new GameSetup { Start = feast, ShowsTutorials = true, ShowsOffers = true });
        player.StartNewGame();
        player.Wait(3);
        Assert.Null(player.TopWindow);
        player.Click("uiTutorialDone");
        player.Wait(3);
        Assert.Null(player.TopWindow);

        player.ComeBackAfter(TimeSpan.FromMinutes(1));
        // By now the founder may be at work, which has a tutorial of its own.
        while (player.CanClick("uiTutorialDone"))
            player.Click("uiTutorialDone");
        player.Wait(10);
        Assert.Null(player.TopWindow);

        GameSave.ActualTimePlayed = GameSave.ActualTimePlayed.AddMinutes(30);
        player.WaitUntil(() => player.TopWindow is UI.Store.ComboPopup);
    }
}
