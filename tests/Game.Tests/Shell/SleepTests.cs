using Engine;

namespace Game.Tests.Shell;

public sealed class SleepTests
{
    [Fact]
    public void Sleep_of_the_machine_counts_as_going_to_the_background()
    {
        using var player = new Player();
        player.StartNewGame();
        GameSystem before = World.Find<GameSystem>()!;
        int days = GameSave.DaysActive;

        Sleep(player, TimeSpan.FromMinutes(2));
        player.WaitUntil(() => !GameSystem.TimeRequested);
        Assert.Same(before, World.Find<GameSystem>());

        GameSave.SockPileCount = 9;
        Sleep(player, TimeSpan.FromHours(25));
        player.WaitUntil(() => before == null);
        player.WaitUntil(() => HeadlessGame.IsInMenu || GameController.Ready, seconds: 60);
        Assert.Equal(days + 1, GameSave.DaysActive);
        Assert.Contains("\"sockPileCount\":9", GameSave.GetStringFromSave("islandGenericSave"));
    }

    private static void Sleep(Player player, TimeSpan time)
    {
        var detector = new SleepDetector();
        player.Game.Time.Advance(time.TotalSeconds);
        detector.Check();
    }
}
