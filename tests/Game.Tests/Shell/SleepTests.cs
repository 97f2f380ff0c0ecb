using Engine;
using Game.Tests.Plans;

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

    [Fact]
    public void A_family_lives_through_the_hours_that_a_developer_skips()
    {
        var noon = new DateTime(2026, 6, 1, 12, 0, 0, DateTimeKind.Utc);
        using var house = new LivingHouse(1, noon, ("Ann Park", VillagerGender.female, 30));
        house.Crash();
        int age = GameSave.Villagers.Single().age;

        World.Find<MenuControl>()!.HourSkip2();
        house.GoHome();

        Assert.Equal(age + 12, LivingHouse.People.Single().Age);
    }

    private static void Sleep(Player player, TimeSpan time)
    {
        var detector = new SleepDetector();
        player.Game.Time.Advance(time.TotalSeconds);
        detector.Check();
    }
}
