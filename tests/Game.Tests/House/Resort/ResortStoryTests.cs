using Metadata;
using Screens;

namespace Game.Tests.House.Resort;

public sealed class ResortStoryTests : ResortKeeper
{
    private bool IsTold => Player.TopWindow is ResortStoryEventMenu or ResortEmailScreen;

    [Theory]
    [InlineData(0, 4620)]
    [InlineData(1, 6700)]
    public void All_stories_are_told_once_and_pay_for_their_answers(int answer, int coins)
    {
        ApprovalController.SetPopularity(60);
        GameSave.ResortPopularity = 60;
        GameSave.TriggerOnce("GgTheDiscoveryEvent");
        CollectiblesManager.UnlockCollectable("OldNewspaper", 7);
        // The goals for earnings would add their rewards.
        GameSave.GainCurrency(Currency.Coins, 5_000, "test", "test", convertForHolder: true);
        CloseWindows();
        Assert.Equal(18, ResortStoryEventsManager.ResortEvents.Count);
        int paid = 0;
        for (int told = 0; told < 18; told++)
        {
            ResortStoryEventDefinition story = LetNextStoryCome();
            int before = GameSave.GetCurrency(Currency.Coins);
            Player.Click(answer == 0 ? $"eEvent{story.id}ChoiceA" : $"eEvent{story.id}ChoiceB");
            paid += GameSave.GetCurrency(Currency.Coins) - before;
            Assert.True(Player.SeesPartOf(ResortStoryEventsManager.TextOf(story, Ann, answer).Result(answer)));
            Player.Click(Player.TopWindow is ResortEmailScreen ? "eOK" : "Continue");
            CloseWindows();
        }

        Assert.Equal(coins, paid);
        Assert.Equal(answer == 0, GameSave.IsServerInventoryItemAcquired("ResortSeascape"));
        Assert.Null(ResortStoryEventsManager.GetAvailableResortEvent());
    }

    [Fact]
    public void The_first_guest_is_told_of_once_more_than_the_lobby_is_furnished()
    {
        Assert.Equal("ResortOldBell", LetNextStoryCome().id);
        Player.Click("AnswerA");
        CloseWindows();
        GameSave.ActualTimePlayed = GameSave.ResortStoryTimer.AddSeconds(1);
        Player.Wait(1);
        Assert.Equal("", GameSave.NextResortStoryEvent);

        BuyAndPlace("ResortGuestBooks", new(700, 700));
        Assert.Equal("ResortFirstGuest", LetNextStoryCome().id);
    }

    [Fact]
    public void A_story_waits_at_home_and_outlasts_a_restart_until_it_is_answered()
    {
        GoHome();
        GameSave.ActualTimePlayed = GameSave.ResortStoryTimer.AddSeconds(1);
        Player.WaitUntil(() => GameSave.NextResortStoryEvent == "ResortOldBell");
        Assert.False(IsTold);

        Player.TravelToResort();
        Player.WaitUntil(() => IsTold);
        Player.ComeBackAfter(TimeSpan.FromMinutes(1));
        CloseWindows();
        Player.TravelToResort();
        Player.Click("AnswerA");

        Assert.True(GameSave.HasTriggeredOnce("ResortOldBell"));
    }

    [Fact]
    public void A_story_waits_until_the_player_has_decorated()
    {
        Player.Click("uiHudDecorate");
        GameSave.ActualTimePlayed = GameSave.ResortStoryTimer.AddSeconds(1);
        Player.Wait(2);
        Assert.False(IsTold);

        Player.Click("Done");
        Player.WaitUntil(() => IsTold);
    }

    [Fact]
    public void A_question_waits_for_its_answer()
    {
        LetNextStoryCome();
        Player.PressEscape();
        Player.Wait(2);
        Assert.True(IsTold);
    }

    [Fact]
    public void A_letter_that_was_closed_comes_again_after_a_while()
    {
        const string Letter = "ResortGuestBook";
        foreach (ResortStoryEventDefinition other in ResortStoryEventsManager.ResortEvents.Where(static story => story.id != Letter))
            GameSave.TriggerOnce(other.id);
        LetNextStoryCome();
        Player.PressEscape();
        GameSave.ActualTimePlayed += TimeSpan.FromMinutes(9);
        Player.Wait(5);
        Assert.Equal((false, ""), (IsTold, GameSave.NextResortStoryEvent));

        Assert.Equal(Letter, LetNextStoryCome().id);
    }

    private ResortStoryEventDefinition LetNextStoryCome()
    {
        GameSave.ActualTimePlayed = GameSave.ResortStoryTimer.AddSeconds(1);
        Player.Game.Tick();
        ResortStoryEventDefinition story = ResortStoryEventsManager.GetResortStoryEvent(GameSave.NextResortStoryEvent)!;
        if (DataStorage.GetResortEmailMessage() == EmailMessage.ResortEvent)
            Player.Drag(Ann, Thing("OfficeWorkStation1"));
        Player.WaitUntil(() => IsTold, 200);
        return story;
    }
}
