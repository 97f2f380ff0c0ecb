using Backend;
using Engine;
using UI.Store;
using UI.Store.Furniture;

namespace Game.Tests.Stores;

public sealed class BuyingTests : ShoppingTest
{
    private const string Bed = "BedOakDouble";
    private const int BedPrice = 420;

    public BuyingTests() => NewMenuController.instance!.openFurnitureMenuStore("FurnBedroom", 0);

    [Fact]
    public void One_coin_too_few_is_refused_and_the_exact_price_is_enough()
    {
        AskFor(Bed);
        Coins = BedPrice - 1;
        Player.WaitFor("YouCantAffordThis");
        World.Find<StoreBuyPopup>()!.BuyBtnHandler();
        AssertNothingPending();

        Coins = BedPrice;
        World.Find<StoreBuyPopup>()!.BuyBtnHandler();
        Player.WaitUntil(() => Owned(Bed) == 1);
    }

    [Fact]
    public void A_click_anywhere_on_a_card_asks_as_its_price_does_unless_it_is_locked()
    {
        Player.FindInStore("WaterBed");
        Player.Click("WaterBedShortDesc");
        Assert.IsType<FurnitureStore>(Player.TopWindow);
        Player.FindInStore(Bed);
        Player.Click(Bed + "ShortDesc");
        Assert.IsType<StoreBuyPopup>(Player.TopWindow);
    }

    [Theory]
    [InlineData(0.2)]
    [InlineData(0.35)]
    public void Three_quick_clicks_on_a_price_buy_nothing(double apart)
    {
        Player.ClickOften(Player.FindInStore(Bed).BuyButton, times: 3, apart);
        Assert.IsType<StoreBuyPopup>(Player.TopWindow);
    }

    [Fact]
    public void A_double_click_beside_the_question_does_not_ask_for_the_card_below()
    {
        AskFor(Bed);
        Player.ClickTwice(Target.OnScreen(new(250, 360)));
        Assert.IsType<FurnitureStore>(Player.TopWindow);
    }

    [Fact]
    public void A_double_click_on_a_notice_does_not_ask_for_the_card_below()
    {
        Player.FindInStore(Bed);
        AlertPop.ShowAlert("notice", "", "It rains.");
        Player.ClickTwice("eOK");
        Assert.IsType<FurnitureStore>(Player.TopWindow);
    }

    [Fact]
    public void The_store_says_what_was_bought()
    {
        Player.Buy(Bed);
        Assert.True(Player.SeesPartOf(Utils.Localize("uiStoreBought").Replace("[name]", Utils.Localize(Bed + "ShortDesc"))));
    }

    [Fact]
    public void A_locked_item_explains_itself_and_a_click_beside_it_leads_back_to_the_store()
    {
        AskFor("WaterBed");
        Assert.True(Player.Sees("InvalidGenerationLevel"));
        Assert.False(Player.CanClick("uiStoreBuy"));
        Player.Click(Target.OnScreen(new(10, 10)));
        Assert.IsType<FurnitureStore>(Player.TopWindow);
    }

    [Fact]
    public void The_second_half_of_a_slow_double_click_on_a_card_is_ignored()
    {
        Player.FindInStore(Bed).BuyButtonClickedHandler();
        Player.Game.Play(0.35);
        Input.Push(InputEvent.Press(new(10, 10)));
        Player.Game.Tick();
        Input.Push(InputEvent.Release(new(10, 10)));
        Player.Wait(1);

        Assert.IsType<StoreBuyPopup>(Player.TopWindow);
    }

    [Fact]
    public void A_double_click_and_Escape_during_a_slow_purchase_buy_once()
    {
        AskFor(Bed);
        Player.Game.Backend.Faults.DelayNext(RequestKind.Script, Player.Game.Time.UtcNow.AddSeconds(4));
        StoreBuyPopup popup = World.Find<StoreBuyPopup>()!;
        popup.BuyBtnHandler();
        popup.BuyBtnHandler();

        // The scripted player would wait for the blocker to go.
        Input.Push(InputEvent.Down(Key.Escape));
        Input.Push(InputEvent.Up(Key.Escape));
        Player.Game.Play(1);
        Assert.True(Purchase.IsPending);
        Assert.IsType<AlertPop>(Player.TopWindow);

        Player.WaitUntil(() => !Purchase.IsPending);
        Player.Wait(1);
        Assert.IsType<FurnitureStore>(Player.TopWindow);
        Assert.Equal(1, Owned(Bed));
        Assert.False(SaveController.SaveLocked);
    }

    [Fact]
    public void A_refused_purchase_leaves_no_blocker_and_is_not_replayed_after_the_restart()
    {
        bool isDelivered = false;
        Player.Allow("Switched to fail");
        Player.Game.Backend.Faults.FailNext(RequestKind.Script, BackendErrorCode.Unknown);
        Assert.True(Purchase.Start(DataStorage.GetStoreItem(Bed)!, _ => isDelivered = true));
        Player.WaitFor("AP_NetworkFail_Title");
        AssertNothingPending();

        RestartFromAlert();
        Assert.Equal(0, Owned(Bed));
        Coins = BedPrice;
        FurnitureStore.OpenStoreAtItem(Bed);
        Assert.Equal(BedPrice, Buy(Bed));
        Assert.False(isDelivered);
    }

    [Fact]
    public void A_purchase_that_is_never_answered_ends_in_the_timeout_alert()
    {
        Player.Game.Backend.Faults.LoseNext(RequestKind.Script);
        Assert.True(Purchase.Start(DataStorage.GetStoreItem(Bed)!));
        Player.Game.PlayUntil(() => AlertPop.IsShowing("timeout"), seconds: 320, frame: 2);

        RestartFromAlert();
        AssertNothingPending();
        Assert.Equal(0, Owned(Bed));
    }

    [Fact]
    public void Salaries_are_paid_without_the_backend()
    {
        Assert.True(Purchase.Start(DataStorage.GetStoreItem("EmployeeSalary")!));
        Assert.Equal(5000 - WorkerContracts.Salary("Maid") - WorkerContracts.Salary("Gardener"), Coins);
        AssertNothingPending();
    }

    [Fact]
    public void Furniture_that_needs_another_piece_sells_that_one_first()
    {
        DataStorage.GetStoreItem(Bed)!.DeserializeCustomData("""{"reqFurn": "BedIronDouble"}""");
        World.Find<FurnitureStore>()!.ShowPage("FurnBedroom", 0);
        Assert.True(Player.FindInStore(Bed).FurnLocked);
        Player.Buy(Bed);
        Assert.Equal((1, 0), (Owned("BedIronDouble"), Owned(Bed)));
        Assert.Equal(BedPrice, Buy(Bed));
    }

    [Fact]
    public void A_piece_that_waits_for_a_generation_shows_its_price_and_stays_out_of_the_sale()
    {
        const string WaterBed = "WaterBed";
        GameSave.SaveFurnitureSaleData(new FurnitureSaleData(TimeSpan.FromDays(1), [WaterBed]));
        FurnitureStore store = World.Find<FurnitureStore>()!;
        store.RefreshStores();
        Assert.Empty(store.Pages[TabbedStoreMenu.SaleTabIndex].Items);

        store.ShowPage("FurnBedroom", 0);
        StorePanel locked = Player.FindInStore(WaterBed);
        Assert.Equal(
            (true, "Generation 2", "1,600"), (locked.State.IsLocked, locked.State.Missing?.Text, locked.BuyButton.Face().Price!.Text));
        Assert.All(store.Scroller.Views<ShelfPanel>(),
            panel => Assert.Equal(panel.State.IsLocked, panel.Owner.Get<StoreCard>()!.LockMark.Owner.ActiveSelf));
    }

    [Fact]
    public void Each_card_is_worked_out_once()
    {
        var menu = new CountingMenu();
        World.Find<FurnitureStore>()!.Scroller.Show(
            [.. FurnitureStore.AllItems().Take(StoreScroller.PanelCap)],
            ShelfPanel.Create,
            (panel, item) => panel.SetStorePanel(item, menu));
        Assert.Equal(StoreScroller.PanelCap, menu.Refreshes);
    }

    private void RestartFromAlert()
    {
        Player.Click("AP_NetworkFail_Restart");
        Player.WaitUntil(() => HeadlessGame.IsInMenu, 30);
        Player.EnterHouse();
    }

    private sealed class CountingMenu : IStoreMenu
    {
        public string Id => "Furniture";

        public int Refreshes { get; private set; }

        public void OnBuyClicked(IStoreItem item, StorePanel panel)
        {
        }

        public void OnRefresh(IStoreItem item, StorePanel panel) => Refreshes++;

        public void HandleItemsPurchased(IStoreItem item, StorePanel? panel, List<ServerInventoryItem> serverItems)
        {
        }
    }
}
