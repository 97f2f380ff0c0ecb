using UI.Store;

namespace Game.Tests.Stores;

public sealed class EverydayStoreTests : ShoppingTest
{
    private IStoreItem[] InView =>
        [.. ((AbstractStoreMenu)Player.TopWindow!).Scroller.Visible<StorePanel>().Select(panel => panel.StoreItem)];

    [Fact]
    public void Clothes_alternate_by_gender_with_one_of_each_rarity_and_change_with_the_period()
    {
        Player.OpenStore("uiStoreClothing");
        ClothingStoreItemDefinition[] first = [.. InView.Cast<ClothingStoreItemDefinition>()];
        Assert.Equal(["male Common", "female Common", "male Uncommon", "female Uncommon", "male Rare", "female Rare"],
            first.Select(outfit => $"{outfit.customData.Gender} {outfit.customData.Rarity}"));
        Reopen("uiStoreClothing");
        Assert.Equal(first, InView);

        DateTime start = GameSystem.GetGameDateTime().AddHours(-50);
        GameSave.ClothingStoreStartTimer = start;
        Reopen("uiStoreClothing");

        Assert.Equal(6, InView.Except(first).Count());
        Assert.Equal(start.AddDays(2), GameSave.ClothingStoreStartTimer);
    }

    [Fact]
    public void Each_page_of_groceries_holds_other_goods_and_tells_what_they_bring()
    {
        Player.OpenStore("uiStoreFood");
        List<string> seen = [];
        for (int goods = StoreListing.Items("Food").Count; seen.Count < goods; Player.Wait(2))
        {
            seen.AddRange(InView.Select(item => item.Id));
            Player.Click("Next");
        }

        Assert.Equal(seen.Distinct(), seen);
        Assert.EndsWith("130 food, and a happier family.", StoreItemLook.Description(DataStorage.GetStoreItem("GoodGroceries1")!));
    }

    [Fact]
    public void Descriptions_fill_in_the_numbers_that_tuning_can_change() =>
        Assert.DoesNotContain(DataStorage.StoreItems.Select(StoreItemLook.Description), text => text.IndexOfAny(['{', '[']) >= 0);

    [Fact]
    public void The_flea_market_sells_each_thing_once_and_stays_sold_out_until_the_next_period()
    {
        Player.OpenStore("uiStoreFleaMarket");
        string[] stock = [.. InView.Select(item => item.Id)];
        Assert.Equal(6, stock.Distinct().Count());
        foreach (string item in stock)
            Player.Buy(item);
        Assert.True(Player.Sees("uiStoreSoldOut"));

        Player.ComeBackAfter(TimeSpan.FromMinutes(5));
        NewMenuController.instance!.openFleaMarketMenuAt(0);
        Assert.Empty(InView);

        FleaMarket.FleaMarketItemsRefresh();
        Assert.Equal(6, InView.Select(item => item.Id).Except(stock).Count());
    }

    [Fact]
    public void The_flea_market_changes_while_somebody_stands_in_it_and_keeps_to_what_it_has_offered()
    {
        Player.OpenStore("uiStoreFleaMarket");
        IStoreItem[] stock = InView;
        AskFor(stock[0].Id);
        GameSave.FleaMarketStartTimer = GameSystem.GetGameDateTime().AddHours(-24).AddSeconds(2);
        Player.Wait(3);
        int price = PriceCharged(() =>
        {
            Player.Click("uiStoreBuy");
            Player.WaitUntil(() => Owned(stock[0].Id) == 1);
            Player.Wait(1);
        });

        Assert.Equal(stock[0].Cost, price);
        Assert.Equal(6, InView.Except(stock).Count());
        Assert.True(Player.SeesPartOf("23h59m"));
    }

    [Fact]
    public void The_flea_market_leaves_out_owned_papers_and_survives_a_period_of_zero()
    {
        GameSave.SetTitleFlag(GameSave.FleaMarketDefaultsKey, """{"MinutesToReset": 0, "AmountOfItems": 100}""");
        GameSave.AddServerItemToClient(new ServerInventoryItem { ItemId = "AntiSpamSoftware" });
        Player.OpenStore("uiStoreFleaMarket");

        IEnumerable<string> missing = StoreListing.Items("FleaMarket").Select(item => item.Id).Except(GameSave.FleaMarketItems!)!;
        Assert.Equal(["AntiSpamSoftware"], missing);
    }

    [Fact]
    public void Workshop_equipment_needs_a_workshop_and_other_equipment_is_celebrated_once()
    {
        Player.OpenStore("uiStoreCareer");
        Player.Click("uiStoreWorkshop");
        AskFor("WorkshopFan");
        Assert.True(Player.Sees("CantPurchaseNoWorkshop"));
        Player.CloseWindow();

        Player.Click("uiStoreOffice");
        Player.Buy("OfficeShredder");

        Assert.All([Mother, Child], person => Assert.Equal("CelebratingOfficeUpgrade", person.GetCurrentPlanId()));
        Assert.False(Player.FindInStore("OfficeShredder").IsForSale);
    }

    [Fact]
    public void A_better_fridge_works_though_the_old_one_was_broken()
    {
        Breakdowns.Fridge.Start();
        Player.OpenStore("uiStoreCareer");
        Player.Buy("KitchenSuperFridge");
        Assert.False(Breakdowns.Fridge.IsActive);
        Assert.Empty(GameSave.GetMalfunctionSave());
    }

    private void Reopen(string store)
    {
        Player.CloseWindow();
        Player.Click(store);
    }
}
