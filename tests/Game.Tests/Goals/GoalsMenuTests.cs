namespace Game.Tests.Goals;

public sealed class GoalsMenuTests
{
    [Fact]
    public void Every_tab_lists_its_goals()
    {
        using var player = new Player();
        player.StartNewGame();
        player.Wait(3);

        GameSave.HandleSwrveDeepLink("goals");
        Assert.IsType<GoalsMenu>(player.TopWindow);
        foreach (AchievementCategory tab in GameSave.TitleFlagAchievementCategories().Reverse())
        {
            player.Click(tab.id + "GoalCategory");
            player.WaitFor($"Achievement{GameSave.TitleFlagAchievements().First(goal => goal.category == tab.id).id}Title");
        }
    }

    [Fact]
    public void A_goal_is_paid_once_when_its_target_was_lowered_to_what_was_reached()
    {
        using var player = new Player();
        player.StartNewGame();
        player.Wait(3);
        GameSave.AchievementProgress!["SirSpot"].current = 1000;
        GameSave.SaveAchievements();
        int coins = GameSave.GetCurrency(Currency.Coins);

        for (int visit = 0; visit < 2; visit++)
        {
            player.ComeBackAfter(TimeSpan.FromMinutes(1));
            player.Wait(1);
            Assert.Equal(coins + 30, GameSave.GetCurrency(Currency.Coins));
        }
    }

    [Fact]
    public void Running_event_goals_come_first_with_their_time_left()
    {
        using var player = new Player(new GameSetup { Start = new DateTime(2027, 7, 20, 10, 0, 0, DateTimeKind.Utc) });
        player.StartNewGame();
        AchievementManager.UpdateAchievement("LakeCampSuperPointer", 100);
        player.Wait(3);
        player.CloseWindows();
        Assert.Equal("LakeCampSuperPointer", Assert.Single(Goal.InCategory("event", [])).Id);

        player.Click("uiHudMenu");
        player.Click("uiMenuGoals");
        player.Click("tripsGoalCategory");

        Assert.True(player.SeesPartOf("0 of 60, "));
        Assert.False(HvEventSystem.IsAnyUnopened<HvEventSystem.TimeLimitedAchievementEventInstance>());
        Assert.Equal(["LakeCampLaserPointer", "LakeCampSuperPointer"], Goal.InCategory("trips", []).Select(goal => goal.Id));
    }
}
