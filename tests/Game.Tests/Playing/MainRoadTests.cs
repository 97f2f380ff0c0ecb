using Engine;

namespace Game.Tests.Playing;

public sealed class MainRoadTests
{
    [Fact]
    public void The_menu_has_music()
    {
        using var player = new Player();
        player.Launch();

        player.WaitUntil(SoundController.IsPlayingMusic, 3);
    }

    [Fact]
    public void A_founder_moves_in_is_put_under_the_shower_and_is_older_after_some_hours()
    {
        using var player = new Player();
        Villager founder = player.StartNewGame();
        founder.Dirtiness = 60;

        player.Drag(founder, World.Find<ShowerInterObject>()!);
        Assert.Equal("Shower", founder.GetCurrentPlanId());
        player.WaitUntil(() => founder.Dirtiness < 60, seconds: 120);
        string name = founder.Name;
        int age = founder.Age;

        player.ComeBackAfter(TimeSpan.FromHours(6));
        founder = Assert.Single(VillagerManager.Instance.villagers);
        Assert.Equal(name, founder.Name);
        Assert.True(founder.Age > age);

        player.Click("uiHudMenu");
        player.Click("uiMenuSettings");
        Assert.IsType<SettingsMenu>(player.TopWindow);
        player.CloseWindow();
        player.CloseWindow();
        Assert.Null(player.TopWindow);
    }

    [Fact]
    public void Escape_leads_from_the_fame_page_back_to_the_tree()
    {
        using var player = new Player();
        player.StartNewGame();
        player.Click("uiHudMenu");
        player.Click("uiTreeTitle");
        player.Click("uiTreeFame");
        Assert.False(player.CanClick("uiTreeFame"));

        player.PressEscape();

        Assert.True(player.CanClick("uiTreeFame"));
    }

    [Fact]
    public void Who_is_sent_to_an_empty_bin_says_so()
    {
        using var player = new Player();
        Villager founder = player.StartNewGame();
        GameSave.KitchenGarbageCount = 0;

        player.Drag(founder, World.Find<KitchenGarbageIntObject>()!);

        Assert.Equal("ConfusedTrashIsEmpty", founder.GetCurrentPlanId());
    }
}
