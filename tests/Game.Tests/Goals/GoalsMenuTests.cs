namespace Game.Tests.Goals;

public sealed class GoalsMenuTests
{
    [Fact]
    public void Every_tab_lists_its_goals_and_a_lowered_target_is_paid_once()
    {
        using var player = new Player();
        player.StartNewGame();
        player.Wait(3);
        GameSave.AchievementProgress!["SirSpot"].current = 1000;
        int coins = GameSave.GetCurrency(Currency.Coins);

        GameSave.HandleSwrveDeepLink("goals");
        Assert.IsType<GoalsMenu>(player.TopWindow);
        foreach (AchievementCategory tab in GameSave.TitleFlagAchievementCategories().Reverse())
        {
            player.Click(tab.id + "GoalCategory");
            player.WaitFor($"Achievement{GameSave.TitleFlagAchievements().First(goal => goal.category == tab.id).id}Title");
        }

        Assert.Equal(coins + 30, GameSave.GetCurrency(Currency.Coins));
    }
}
