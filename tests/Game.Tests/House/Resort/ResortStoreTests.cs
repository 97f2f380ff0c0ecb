using Engine;
using Engine.Interface;
using Screens;
using UI.Store;
using UI.Store.Furniture;

namespace Game.Tests.House.Resort;

/// <summary>Two days before the lantern nights end, and with them the sale of the haunted cabin.</summary>
public sealed class ResortStoreTests() : ResortKeeper(new GameSetup { Start = new DateTime(2026, 11, 6, 9, 0, 0, DateTimeKind.Utc) })
{
    private const string Haunted = "h2_Cabin1_HauntedCabin", Quilt = "CozyBedQuilt";

    [Fact]
    public void The_key_board_leads_to_the_furniture_sets()
    {
        Player.Click("uiHudMenu");
        Player.Click("uiMenuSets");
        Assert.IsType<FurnitureSetsMenu>(Player.TopWindow);
    }

    [Fact]
    public void A_click_on_the_approval_explains_it()
    {
        Player.Click(World.Find<ApprovalDisplay>()!);
        Assert.IsType<ResortApprovalTutorial>(Player.TopWindow);
    }

    [Fact]
    public void Guests_choose_to_use_what_has_a_seat_or_can_be_switched_on()
    {
        // Whoever is tired finds a bed, and lanterns need nobody.
        string[] others = ["AdultBedFurn", "KidsBedFurn", "CandleOnHolder"];
        string[] wanted = [.. DataStorage.GuestPlans.Select(static plan => plan.requirements.reqObject)];
        Assert.All(
            FurnitureStore.AllItems(GameSettings.ResortFurnitureStoreName)
                .Select(static item => FurnitureOnMapManager.Instance.Create(item.Id)!)
                .Where(static piece => piece.SitPointCount > 0 || piece.onProp.Length > 0),
            piece => Assert.Contains(piece.ObjectType, wanted.Concat(others)));
    }

    [Fact]
    public void Furniture_is_sold_at_the_gate()
    {
        const string Books = "ResortGuestBooks";
        BuyAndPlace(Books, new(700, 700));
        Player.Click("uiHudDecorate");
        Player.Drag(
            FurnitureOnMapManager.Instance.GetAllFurniture().Single(static one => one.identifier == Books),
            GateIntObject.Instance!);
        Player.Click("uiDeedSell");
        Player.Wait(2);
        Assert.DoesNotContain(Books, Furniture);
    }

    [Theory]
    [InlineData("uiStoreResortFurniture", "ResortSeascape")]
    [InlineData("uiStoreHospitality", "HospitalityRobes")]
    public void An_item_waits_for_its_whole_approval(string store, string item)
    {
        GameSave.ResortApproval = 9.5f;
        Player.OpenStore(store);
        Player.Click(Player.FindInStore(item).BuyButton);
        Assert.IsType<InvalidGenerationPopup>(Player.TopWindow);
        CloseWindows();

        GameSave.ResortApproval = 10;
        Player.OpenStore(store);
        Player.Buy(item);
        Assert.True(GameSave.IsServerInventoryItemAcquired(item));
    }

    [Theory]
    [InlineData("uiStoreResortFurniture", "ResortAquarium", "Bugs")]
    [InlineData("uiStoreHospitality", "HospitalityMaps", "OldNewspaper")]
    public void An_item_that_waits_for_a_collection_leads_to_it(string store, string item, string collection)
    {
        GameSave.ResortApproval = 100;
        CloseWindows();
        List<CollectionProperties> others = [.. CollectiblesManager.CombinedCollections.Where(other => other.name != collection)];
        others.ForEach(static other => GameSave.AddUnviewedCollectible(other.allCollectibles[0].name));
        Player.OpenStore(store);
        Player.Click(Player.FindInStore(item).BuyButton);
        Assert.Equal(collection, Assert.IsType<CollectionMenu>(Player.TopWindow).SelectedTab);
        Assert.All(others, static other => Assert.Equal(1, CollectiblesManager.CountUnviewed(other)));

        foreach (int number in Enumerable.Range(0, CollectiblesManager.GetCollectionCollectibles(collection).Count))
            CollectiblesManager.UnlockCollectable(collection, number);
        CloseWindows();
        Player.OpenStore(store);
        Player.Buy(item);
        Assert.True(GameSave.IsServerInventoryItemAcquired(item));
    }

    [Theory]
    [InlineData(9, "lock")]
    [InlineData(10, "plus")]
    public void The_plan_marks_a_place_whose_rooms_all_wait_for_approval(int approval, string icon)
    {
        GameSave.ResortApproval = approval;
        Player.OpenStore(RoomStore);
        Button pin = World.FindAll<Button>().Single(static button => button.Name == "uiRoomsh2_LargeRoom1");
        Assert.Equal(Kit.FindPicture(icon), pin.Face().Icon!.Sprite);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_room_of_an_event_counts_down_and_stays_only_with_those_who_bought_it(bool isBought)
    {
        GameSave.ResortApproval = 30;
        Buy(CozyBedroom, Cafeteria);
        Player.OpenStore(RoomStore);
        Player.Click("uiRoomsh2_Cabin1");
        Player.Click(Haunted);
        Assert.True(Player.SeesPartOf("Only for"));
        CloseWindows();
        if (isBought)
            Buy(Haunted);

        StayAway(hours: 4 * 24);
        Return();
        Assert.True(RoomManager.IsRoomActiveOnPlayfab(Cafeteria));
        Player.OpenStore(RoomStore);
        Player.Click("uiRoomsh2_Cabin1");
        Assert.Equal(isBought, Player.CanClick(Haunted));
        Assert.False(Player.SeesPartOf("Only for"));
    }

    [Fact]
    public void The_furniture_of_a_room_is_on_sale_once_the_room_stands()
    {
        Player.OpenStore(RoomStore);
        Player.OrderRoom(CozyBedroom);
        CloseWindows();
        Player.OpenStore("uiStoreResortFurniture");
        Assert.False(Player.CanClick("Cosy bedroom"));
        CloseWindows();

        Player.WaitUntil(() => RoomManager.IsRoomActive(CozyBedroom), 300);
        CloseWindows();
        Player.OpenStore("uiStoreResortFurniture");
        Player.Click("Cosy bedroom");
    }

    /// <summary>The bar covers the HUD, which comes back only after the journey has begun.</summary>
    [Fact]
    public void The_way_home_is_there_after_a_journey_from_the_open_supplies()
    {
        GoHome();
        Player.Click("uiHudPantry");
        TravelPopup.Open("car");
        Player.Click("uiTravelResort");
        Player.WaitUntil(() => GameController.IsSecondHouse() && !HeadlessGame.IsBetweenScenes, 60);
        Player.Wait(1.5);
        CloseWindows();

        GoHome();
    }

    [Fact]
    public void The_store_opens_at_a_piece_and_does_not_sell_it_outside_its_event()
    {
        GameSave.ResortApproval = 20;
        ResortFurnitureStore.OpenStoreAtItem("BlossomTeaTable");
        Player.WaitFor("NotAvailable");
        Assert.False(Player.FindInStore("BlossomTeaTable").IsPurchasable());
    }

    [Fact]
    public void The_tabs_of_a_finished_resort_can_be_read()
    {
        string[] withLongestNames =
        [
            "h2_SmallRoom1_LuxuryBedroom", "h2_SmallRoom2_WelcomingBedroom", Cafeteria, "h2_LargeRoom2_CommunityRoom", Haunted,
            "h2_Cabin2_RusticCabin", "h2_Patio_Jacuzzi",
        ];
        foreach (string room in withLongestNames)
            RoomManager.BuildRoomCheat(room);
        Player.OpenStore("uiStoreResortFurniture");
        Assert.Empty(LookFaults.Find(Player.TopWindow));
    }

    [Fact]
    public void The_lotto_and_the_raffle_are_drawn()
    {
        Player.OpenStore("uiStoreResortSpecial");
        for (int ticket = 0; ticket < 4; ticket++)
        {
            int owned = GameSave.ServerInventory.Count, coins = GameSave.GetCurrency(Currency.Coins);
            Player.Click(Player.FindInStore("ResortGambling").BuyButton);
            Player.Click("uiStoreBuy");
            Player.WaitUntil(static () => AlertPop.IsShowing("LottoManager"));
            Player.Click("OK");
            Player.Wait(2);
            Assert.True(GameSave.ServerInventory.Count > owned || GameSave.GetCurrency(Currency.Coins) > coins - 300);
        }

        Player.Click(Player.FindInStore("RaffleTicket1").BuyButton);
        Player.Click("BuyTicket");
        Player.Click("uiRewardTake");
    }

    [Fact]
    public void The_bar_holds_only_what_belongs_here_and_takes_it_back()
    {
        InventoryStock Stock() => InventoryBar.Instance.Stock;
        Assert.Empty(Stock().ItemsOf("Resort"));
        Build(CozyBedroom);
        BuyAndPlace(Quilt, MiddleOf(CozyBedroom), "Cosy bedroom");
        int popularity = ApprovalController.Instance!.GetFurniturePopularity();

        Player.Click("uiHudDecorate");
        Player.Drag(Thing(Quilt), "ItemIcons");
        Assert.Equal([Quilt], Stock().ItemsOf("Resort"));
        Assert.True(ApprovalController.Instance.GetFurniturePopularity() < popularity);
        Player.Click("Done");
        Player.OpenStore(RoomStore);
        Player.OrderRoom(CozyBedroom, "Remove");
        Player.Click("uiResortGoOn");
        CloseWindows();
        Assert.Equal(0, Stock().CountOf(Quilt));
        Order("Change", CozyBedroom);
        Hurry(() => RoomManager.IsRoomActive(CozyBedroom), 400);
        Assert.Equal(1, Stock().CountOf(Quilt));

        GoHome();
        Assert.Equal((0, 1), (Stock().CountOf(Quilt), Stock().CountOf("Meds3")));
        Return();
        Assert.Equal((1, 0), (Stock().CountOf(Quilt), Stock().CountOf("Meds3")));
    }
}
