namespace Game.Tests.Shell;

public sealed class NapAndNewFamilyTests : IDisposable
{
    private readonly Player _player = new();

    public void Dispose() => _player.Dispose();

    [Fact]
    public void A_napping_family_has_not_aged_and_gives_way_to_another_only_after_three_questions()
    {
        string founder = _player.StartNewGame().Name;
        DateTime before = GameSystem.GetGameDateTime();
        OpenSettings();
        _player.Click("Village_Pause");
        _player.WaitUntil(() => HeadlessGame.IsInMenu && !HeadlessGame.IsBetweenScenes, seconds: 60);
        Assert.True(_player.Sees("uiMenuPaused"));

        _player.ComeBackAfter(TimeSpan.FromHours(30));
        Assert.Equal(founder, Assert.Single(VillagerManager.Instance.villagers).Name);
        Assert.InRange((GameSystem.GetGameDateTime() - before).TotalMinutes, 0, 5);

        _player.CloseWindows();
        OpenSettings();
        _player.Click("uiSettingsReset");
        _player.Click("AP_AskReset_Deed");
        _player.Click("AP_AskReset_Deed");
        _player.Click("AP_AskReset_3_Bad");
        Assert.Equal(founder, Assert.Single(VillagerManager.Instance.villagers).Name);

        GameSave.Settings!.reverseDayNight = true;
        GameSave.GetNotificationSettings().StoreNotificationsOn = false;
        _player.Click("uiSettingsReset");
        _player.Click("AP_AskReset_Deed");
        _player.Click("AP_AskReset_Deed");
        _player.Click("AP_AskReset_3_Correct");
        _player.WaitUntil(() => HeadlessGame.IsInMenu && !HeadlessGame.IsBetweenScenes, seconds: 60);
        Assert.True(GameSave.isNew);
        Assert.True(GameSave.Settings!.reverseDayNight);
        Assert.False(GameSave.GetNotificationSettings().StoreNotificationsOn);
    }

    [Fact]
    public void The_bank_keeps_its_promise_each_night_to_a_family_that_naps()
    {
        _player.StartNewGame();
        for (int night = 0; night < 3; night++)
        {
            GameSave.SetCurrency(Currency.Coins, 10_000);
            _player.Click("uiHudBank");
            Assert.True(_player.Sees("Next interest: +800 (8.00 %)"));
            _player.CloseWindows();
            OpenSettings();
            _player.Click("Village_Pause");
            _player.WaitUntil(() => HeadlessGame.IsInMenu && !HeadlessGame.IsBetweenScenes, seconds: 60);

            _player.ComeBackAfter(TimeSpan.FromHours(24));
            _player.Wait(9);
            _player.CloseWindows();

            Assert.True(Money.Balance >= 10_800);
        }
    }

    [Theory]
    [InlineData("Village_Pause")]
    [InlineData("uiSettingsToTitle")]
    public void The_title_screen_does_not_wait_for_a_busy_family(string way)
    {
        _player.StartNewGame();
        OpenSettings();
        _player.Click(way);
        for (int tick = 0; tick < 300 && !HeadlessGame.IsInMenu; tick++)
        {
            SaveController.AddKeyToSave("busy", $"{tick}");
            _player.Wait(0.03);
        }

        Assert.True(HeadlessGame.IsInMenu);
    }

    [Fact]
    public void A_family_founded_days_after_an_eviction_has_missed_nobody_if_the_machine_fails()
    {
        _player.StartNewGame();
        GameSave.DailyEmail.RecordLifeEvent(ELifeEventId.eLifeEvent_HomeRenovation, -1, "Kitchen", "none");
        _player.Wait(30);
        VillagerManager.Instance.EvictVillagers();
        _player.Quit();

        _player.Game.Time.Advance(TimeSpan.FromDays(2).TotalSeconds);
        _player.StartNewGame();
        _player.Wait(60);
        _player.Game.Kill();
        _player.Launch();
        Assert.False(GameSave.DailyEmail.commentOnTimeSinceLastPlay);
    }

    [Fact]
    public void Leaving_before_a_founder_is_chosen_adds_no_trash()
    {
        _player.Launch();
        _player.EnterHouse();
        _player.Wait(5);
        int trash = CollectiblesManager.Pickups.Count;
        Assert.NotEqual(0, trash);

        _player.ComeBackAfter(TimeSpan.Zero);
        _player.Wait(5);
        Assert.Equal(trash, CollectiblesManager.Pickups.Count);
    }

    private void OpenSettings()
    {
        _player.Click("uiHudMenu");
        _player.Click("uiMenuSettings");
    }
}
