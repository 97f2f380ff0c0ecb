namespace Game.Tests.Stores;

public sealed class BankTests
{
    [Fact]
    public void The_coming_days_are_those_of_the_player()
    {
        // A Friday evening in New York.
        using var player = new Player(new GameSetup { Start = new DateTime(2026, 6, 6, 1, 0, 0, DateTimeKind.Utc) });
        player.Game.Time.UtcOffset = TimeSpan.FromHours(-4);
        player.StartNewGame();
        player.Click("uiHudBank");
        string[] days = ["Tomorrow", "Sun", "Mon", "Tue", "Wed", "Thu", "Fri"];
        Assert.Equal(days, player.Texts.Where(days.Contains));
    }
}
