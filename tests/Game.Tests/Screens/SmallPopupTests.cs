using Screens;

namespace Game.Tests.Screens;

public sealed class SmallPopupTests : IDisposable
{
    private readonly Player _player = new();

    public SmallPopupTests() => _player.StartNewGame();

    public void Dispose() => _player.Dispose();

    [Fact]
    public void A_reward_names_its_amount_and_unit()
    {
        RewardMenu menu = ScreenManager.Instance.GetScreenInstance<RewardMenu>();
        menu.Open();
        (string, int, string)[] rows = [("CN", 1, "For you: 1 COIN"), ("CN", 2, "For you: 2 COINS"), ("XX", 5, "For you:")];
        foreach ((string currency, int amount, string sentence) in rows)
        {
            menu.SetData(currency, amount);
            _player.WaitFor(sentence);
        }

        _player.Click("uiRewardTake");
        Assert.Null(_player.TopWindow);
    }

    [Fact]
    public void Help_opens_from_the_house_menu_and_turns_to_its_last_lesson()
    {
        _player.Click("uiHudMenu");
        _player.Click("uiMenuHelp");
        Assert.False(_player.Sees("uiHelpResort"));

        while (_player.CanClick("NextLesson"))
        {
            _player.Click("NextLesson");
            Assert.Empty(LookFaults.Find(_player.TopWindow));
        }

        Assert.True(_player.Sees("uiHelpResort"));
    }

    [Fact]
    public void The_tool_bar_slides_praise_out_of_reach_and_back()
    {
        foreach (bool isInReach in (bool[])[false, true])
        {
            _player.Click("uiHudToolBar");
            _player.Wait(0.5);
            Assert.Equal(isInReach, _player.CanClick("uiHudPraise"));
        }
    }

    [Theory]
    [InlineData(0.1)]
    [InlineData(0.4)]
    public void Two_clicks_on_the_application_for_a_child_choose_nobody(double apart)
    {
        GameSave.SetCurrency(Currency.Coins, 1000);
        _player.OpenStore("uiStoreSpecial");
        _player.Click(_player.FindInStore("Adoption").BuyButton);
        _player.ClickTwice(Target.Near("300", "uiStoreApply"), apart);
        Assert.IsType<AdoptionScreen>(_player.TopWindow);
    }

    [Fact]
    public void A_second_prize_is_shown_after_the_first_also_to_a_double_click()
    {
        foreach (string prize in (string[])["BedPineDouble", "CouchTwoSeatBlue"])
        {
            BasicRewardPopup popup = ScreenManager.Instance.GetScreenInstance<BasicRewardPopup>();
            popup.SetData(prize, 1);
            popup.Open();
        }

        _player.WaitFor("BedPineDoubleShortDesc");
        _player.ClickTwice("uiRewardTake");
        _player.WaitFor("CouchTwoSeatBlueShortDesc");
        _player.CloseWindow();
        Assert.Null(_player.TopWindow);
    }
}
