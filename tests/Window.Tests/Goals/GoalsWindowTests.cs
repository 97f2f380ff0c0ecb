using Screens;

namespace Window.Tests.Goals;

public sealed class GoalsWindowTests() : PlayedWindow(new GameSetup { ShowsTutorials = true })
{
    [Fact]
    public void Tutorials_goals_and_to_do_lists_show_their_windows()
    {
        Player.StartNewGame();
        Player.Wait(2);
        TodoManager.UpdateTodo("PraiseActionPraise", 3);
        Player.Click("TodoHeader");
        Keep("tutorial-and-todo-note");
        Player.Click("uiTutorialDone");
        Player.Click("TodoTasks");
        Keep("todo-list");
        Player.Click("uiTodoBack");

        Player.Click("uiHudStore");
        Keep("tutorial-store");
        Player.CloseWindow();
        AchievementManager.UpdateAchievements(4, "Fernholt", "SirSpot");
        Player.Click("uiHudMenu");
        Player.Click("uiMenuGoals");
        Keep("goals");
        Player.Click("uiTutorialDone");
        ScreenManager.Instance.CloseAll();

        TodoManager.CheatProgressComplete();
        Keep("todo-reward");
        Player.Click("uiRewardTake");
        Keep("todo-crumpled");
        TodoRewards.CheatChoiceReward();
        Keep("todo-choice");
    }

    private void Keep(string name)
    {
        Player.Wait(0.8);
        Photograph(name);
    }
}
