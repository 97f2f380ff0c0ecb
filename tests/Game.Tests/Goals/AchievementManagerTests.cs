using Game.Tests.Plans;

namespace Game.Tests.Goals;

public sealed class AchievementManagerTests : IDisposable
{
    private readonly Couple _house = new();

    private static int Coins => GameSave.GetCurrency(Currency.Coins);

    public void Dispose() => _house.Dispose();

    [Fact]
    public void A_goal_is_paid_once_also_after_a_crash_and_its_counter_goes_on()
    {
        Achievement goal = Array.Find(GameSave.TitleFlagAchievements(), one => one.id == "Frugalista")!;
        int before = Coins;

        AchievementManager.UpdateAchievement("Frugalista", goal.progressCap - 1);
        Assert.Null(AchievementPop.CurrentId);
        AchievementManager.UpdateAchievement("Frugalista", 3);
        Assert.Equal("Frugalista", AchievementPop.CurrentId);
        Assert.Equal(before + goal.rewardAmount, Coins);
        Assert.Equal(1, AchievementManager.GetAchievementProgress("Fashionista"));
        Assert.Equal(1, AchievementManager.GetAchievementProgress("AchievementCollector"));

        _house.Live(10);
        _house.Crash();
        _house.GoHome();
        before = Coins;
        AchievementManager.ResetAchievement("Frugalista");
        AchievementManager.UpdateAchievement("Frugalista", 1);
        Assert.Equal(goal.progressCap + 3, AchievementManager.GetAchievementProgress("Frugalista"));
        Assert.Equal(before, Coins);
        Assert.Null(AchievementPop.CurrentId);
    }

    [Fact]
    public void An_urgent_question_interrupts_a_goal_which_returns_afterwards()
    {
        int? answer = null;
        AchievementManager.UpdateAchievement("Hic", 1000);
        AchievementPop.ShowYesNo("question", "Sure?", "", (_, button) => answer = button, priority: true, 600);

        new Player(_house.Game).Click(AlertPop.NoString.ToUpperInvariant());
        Assert.Equal(1, answer);
        Assert.Equal("Hic", AchievementPop.CurrentId);
    }

    [Fact]
    public void Goals_completed_together_are_announced_one_after_the_other()
    {
        var player = new Player(_house.Game);
        AchievementManager.UpdateAchievements(1000, "Hic", "BadDog");

        Assert.Equal("Hic", AchievementPop.CurrentId);
        player.Click("GoalReached");
        Assert.Equal("BadDog", AchievementPop.CurrentId);
        Assert.True(player.CanClick("uiHudMenu"));
        player.PressEscape();
        Assert.Null(AchievementPop.CurrentId);
    }

    [Fact]
    public void Escape_closes_no_goal_that_is_hidden_by_a_profile()
    {
        var player = new Player(_house.Game);
        VillagerSelectionAndReportController.SelectedVillager = Couple.Ann;
        player.Click("PortraitButton");
        AchievementManager.UpdateAchievement("Hic", 1000);
        player.Wait(1);

        player.PressEscape();
        Assert.Equal((null, "Hic"), (Engine.World.Find<ProfileMenu>(), AchievementPop.CurrentId));
    }

    [Fact]
    public void A_goal_is_announced_once_the_inventory_bar_is_closed()
    {
        var player = new Player(_house.Game);
        InventoryBar.SetOpen(true);
        AchievementManager.UpdateAchievement("Hic", 1000);
        player.Wait(1);
        Assert.False(player.CanClick("GoalReached"));

        InventoryBar.SetOpen(false);
        player.Click("GoalReached");
        Assert.Null(AchievementPop.CurrentId);
    }

    [Fact]
    public void Each_kind_of_groceries_counts_once_a_day()
    {
        Buy("Groceries2", "Groceries2", "Groceries1");
        Assert.Equal(2, AchievementManager.GetAchievementProgress("NotPyramid"));

        GameSave.PyramidAchievementTimer = GameSystem.GetGameDateTime();
        _house.Live(0.1);
        Assert.Equal(0, AchievementManager.GetAchievementProgress("NotPyramid"));
        Buy("Groceries1", "Groceries2", "Groceries3", "Groceries4");
        Assert.True(AchievementManager.IsAchievementComplete("NotPyramid"));
    }

    [Fact]
    public void Purchases_advance_the_goals_of_their_kind()
    {
        (string Item, string Goal)[] purchases =
        [
            ("Garden10_NE_Cactus", "Fernholt"), ("OfficeShredder", "OfficeFuture"), ("WorkshopLathe", "WorkshopWonders"),
            ("KitchenBlender", "DreamKitchen"), ("Pool", "CoolPool"), ("PaintingHarbour", "DreamingWendmoor"), ("AquariumStd", "Gillwick"),
            ("BBQPair", "TimeToQ"), ("SlotMachineFruit", "FunHouse"), ("AntiqueRadioStd", "LetsDance"),
            (DataStorage.ClothingItems.First(outfit => outfit.customData.Rarity == "Rare").Id, "WardrobeWarrior"),
        ];

        Buy([.. purchases.Select(purchase => purchase.Item), "RadioPocket"]);

        Assert.All(purchases, purchase => Assert.Equal(1, AchievementManager.GetAchievementProgress(purchase.Goal)));
        Assert.Equal(3, AchievementManager.GetAchievementProgress("BuildingFuture"));
    }

    private static void Buy(params string[] items) => PurchaseGoals.Count([.. items.Select(id => new ServerInventoryItem { ItemId = id })]);
}
