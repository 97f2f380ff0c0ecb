using System.Numerics;
using Engine;
using Hearthvale.GardenAndLawn;

namespace Game.Tests.House;

public sealed class ChoresWalkTests : HouseKeeper
{
    private const string LawnRoom = "Garden11_E_Lawn", BedRoom = "Garden12_W_Flower";

    private static SockPileInterObject Pile => SockPileInterObject.Instance!;

    private static Lawn Lawn => LawnAndGardenManager.GetActiveLawns().Single();

    private static GardenBed Bed => LawnAndGardenManager.GetActiveGardens().Single();

    [Fact]
    public void Socks_go_from_the_floor_through_basket_washer_and_dryer()
    {
        PlaceableInteractiveObject washer = Furnish("Washer", new Vector2(1500, 1150)), dryer = Furnish("Dryer", new Vector2(1600, 1100));
        PlaceableInteractiveObject basket = Furnish("LaundryBasketWicker", new Vector2(1700, 1050));
        Player.Drag(Ann, World.FindAll<PickupObject>().First(piece => piece.Identifier.Contains("Sock")));
        Hurry(() => GameSave.SockPileCount == 1, 90);
        Assert.True(basket.PropIsActive("Full"));

        Player.Drag(Ann, basket);
        Hurry(washer.GetOnState, 60);
        Assert.False(basket.PropIsActive("Full"));
        Hurry(dryer.GetOnState, 120);
        Hurry(() => !Ann.DoingLaundry, 120);
        Assert.Equal((0, 0, false), (GameSave.SockPileCount, GameSave.GetWorldState(WorldState.Laundry), dryer.GetOnState()));
    }

    [Fact]
    public void Whoever_is_put_on_a_dryer_without_a_washer_says_no()
    {
        Player.Drag(Ann, Furnish("Dryer", new Vector2(1600, 1100)));

        Hurry(() => Ann.GetBev() == "ShakeHead", 5);
    }

    [Fact]
    public void The_socks_lie_on_the_floor_again_when_their_basket_is_taken_away()
    {
        Pile.addSock();
        PlaceableInteractiveObject basket = Furnish("LaundryBasketWicker", MiddleOf("Room0_BasicUpgrade_Top_Room"));
        Assert.False(Pile.sockRenderer!.Owner.ActiveInHierarchy);

        Buy("Room0_BasicUpgrade_Top_Room");

        Assert.True(basket == null);
        Assert.True(Pile.sockRenderer.Owner.ActiveInHierarchy);
        Assert.Equal(Vector3.Zero, GameSave.LaundryBasketLoc);
    }

    [Fact]
    public void Socks_washed_by_hand_stay_washed_unless_the_washing_is_broken_off()
    {
        Pile.addSock();
        Pile.addSock();
        Player.Drag(Ann, Pile);
        Hurry(() => Ann.GetBev() == "ShakeHead", 5);

        Rooms.TurnRoomOn("Room1_EastBathroomUpgrade", noWorkers: true);
        Furnish("DryingRackWood", new Vector2(1500, 1150));
        GameSave.SetWorldState(WorldState.Laundry, 1); // Somebody else is washing.
        Player.Drag(Ann, Pile);
        Player.WaitFor("eSaySocksInWash");
        GameSave.SetWorldState(WorldState.Laundry, 0);
        Player.Drag(Ann, Pile);
        Hurry(() => Pile.NumOfSocks == 1, 30);
        Ann.GiveUp();
        Assert.Equal(2, Pile.NumOfSocks);
        // The other bathroom stays dry.
        Assert.Single(World.FindAll<Prop>(), static prop => prop is { id: "LaundryBreak", isActive: true });

        Player.Drag(Ann, Pile);
        Hurry(() => Ann.DoingLaundry, 5);
        Hurry(() => !Ann.DoingLaundry, 240);
        Assert.Equal((0, 0), (Pile.NumOfSocks, GameSave.SockPileCount));
    }

    [Fact]
    public void A_drawer_closes_after_whoever_was_called_away()
    {
        Ann.StartPlan("OrganizingBedroomCloset");
        Hurry(() => FindOpenDresser() is not null, 60);
        Ann.StartPlan("Confused");
        Hurry(() => FindOpenDresser() is null, 40);

        static PlaceableInteractiveObject? FindOpenDresser() =>
            FurnitureOnMapManager.Instance.GetRandomFurnitureOfType("DresserFurn", propActive: "Open");
    }

    [Fact]
    public void A_lawn_grows_and_is_mown_and_a_bed_dries_and_is_watered()
    {
        Build(LawnRoom, BedRoom);
        Hurry(() => !Bed.IsBeingWatered && Bed.WaterLevel > 0, 60);
        Furnish("LawnMower", new Vector2(2000, 1100));
        for (int days = 0; !Lawn.Tiles.Any(tile => tile.TileData.BaseState is >= TileState.GreenMedium and < TileState.Brown); days++)
        {
            Assert.InRange(days, 0, 6);
            Player.Drag(Ann, Thing("SE_Lawn_Spigot"));
            Hurry(() => Lawn.WaterLevel > 100_000, 60);
            StayAway(hours: 24);
            Player.Wait(3);
            CloseWindows();
        }

        Player.Drag(Ann, Thing("LawnMower"));
        Hurry(() => Lawn.IsBeingMowed, 30);
        Hurry(() => !Ann.IsMowing, 200);
        Assert.False(Lawn.LawnNeedsMowing());
        int weed = CollectiblesManager.SpawnWeedAt(Lawn.Tiles.First().Transform.Position);
        Lawn.Tiles.First().TileData.WeedIndex = weed;
        CollectiblesManager.RemoveWeed(weed);
        Assert.False(Lawn.LawnNeedsMowing());

        Bed.WaterLevel = 40_000;
        Assert.True(Bed.IsBrown);
        Player.Drag(Ann, MiddleOf(BedRoom));
        Hurry(() => !Bed.IsBrown, 60);
        Hurry(() => !Bed.IsBeingWatered, 60);
        Assert.False(global::House.PropIsActive("WateringFlowerBedW"));
    }

    [Fact]
    public void The_sprinklers_spray_behind_whoever_stands_before_the_bed()
    {
        Build(BedRoom);
        Ann.SetPosition(new Vector3(MiddleOf(BedRoom) + new Vector2(0, -100), 0));
        Bed.TurnOnSprinklers();
        Hurry(() => Spray().Any(), 5);

        float ann = DepthOf(Ann.Owner.Get<Standing>()!), beds = Bed.Owner.GetAllInChildren<Standing>().Max(DepthOf);
        Assert.All(Spray(), spray => Assert.InRange(DepthOf(spray), ann, beds));

        static IEnumerable<Standing> Spray() => World.FindAll<Standing>().Where(static one => one.Owner.Name == "Spray");
        static float DepthOf(Standing thing) => thing.Transform.Position.Z + thing.Transform.DepthShift;
    }

    [Fact]
    public void Maid_and_gardener_work_for_their_pay_and_stop_without_it()
    {
        Buy(LawnRoom);
        Furnish("LawnMower", new Vector2(2000, 1100));
        Lawn.SetLawnAsLong();
        Player.OpenStore("uiStoreSpecial");
        Player.Buy("MaidService");
        Player.Buy("GardeningService");
        CloseWindows();
        Assert.NotEqual(0, CollectiblesManager.TrashCountMaid());
        Hurry(() => CollectiblesManager.TrashCountMaid() == 0, 600);
        Hurry(() => Lawn.WaterLevel > 0 && !Lawn.LawnNeedsMowing(), 900);

        // The pay falls due while nobody can see to it.
        HiredHelp.Maid.PaidUntil = GameSystem.GetGameDateTime().AddMinutes(10);
        CollectiblesManager.SpawnTrash("Sock", TileMap.FMapMaterial.Interior);
        StayAway(hours: 0.01);
        Assert.Equal(1, CollectiblesManager.TrashCountMaid());
        StayAway(hours: 25);
        Assert.Equal(0, CollectiblesManager.TrashCountMaid());
        Player.WaitPastLifeEvents(() => Player.Sees("EmployeeSalaryShortDesc"));
        Assert.True(Player.Sees("120"));
        Player.Click("uiSalaryPay");
        Player.Click("uiStoreBuy");
        CloseWindows();
        Assert.False(HiredHelp.Maid.IsSalaryDue || HiredHelp.Gardener.IsSalaryDue);

        // Weeds come up on the lawn while the gardener's bill isn't paid, but not if it fell due during an absence.
        LawnAndGardenManager.Instance.ApplySettings("""{"Lawn": {"WeedLowProb": 100}}""");
        CollectiblesManager.RemoveAllWeeds();
        Assert.Equal(0, WeedsAfterAbsence(hoursPaid: 1));
        Assert.NotEqual(0, WeedsAfterAbsence(hoursPaid: -1));
        HiredHelp.Gardener.Renew();

        HiredHelp.Maid.PaidUntil = GameSystem.GetGameDateTime().AddMinutes(1);
        GameController.TimeWarp(asCheat: false, 0);
        Player.Wait(0.5);
        Assert.Equal(0, CollectiblesManager.TrashCountMaid());
        HiredHelp.Maid.Renew();

        StayAway(hours: 30);
        Assert.Equal(0, CollectiblesManager.TrashCountMaid());
        // Whoever puts the bill off has to clean.
        StayAway(hours: 25);
        Assert.NotEqual(0, CollectiblesManager.TrashCountMaid());
        // The interest comes first.
        Player.Wait(9);
        Player.WaitPastLifeEvents(() => Player.CanClick("uiSalaryPay"));
        DateTime later = GameSystem.GetGameDateTime().AddHours(1);
        Assert.False(ServiceVisits.CallMaidIfDue(later) || ServiceVisits.CallGardenerIfDue(later));
        GameSave.SetCurrency(Currency.Coins, 10);
        Player.Click("uiSalaryPay");
        Player.WaitFor("YouCantAffordThis");
        Player.Click("uiStoreNotNow");
        Player.Click("uiSalaryDecline");
        Player.Click("uiKeepWorker");
        Assert.True(HiredHelp.Maid.IsHired && HiredHelp.Gardener.IsHired);
        Player.Click("uiSalaryDecline");
        Player.Click("uiDeedDismiss");
        CloseWindows();
        Assert.False(HiredHelp.Maid.IsHired || HiredHelp.Gardener.IsHired);
        Assert.Null(Player.TopWindow);

        GameSave.SetCurrency(Currency.Coins, 2000);
        GameSave.MaidTimer = GameSave.GardenerTimer = GameSystem.GetGameDateTime().AddMinutes(13);
        Player.OpenStore("uiStoreSpecial");
        Player.Buy("MaidService");
        Player.Buy("GardeningService");
        CloseWindows();
        // The old ones are still saying goodbye.
        Assert.True(VillagerManager.Instance.CheckForMaidOnMap() && VillagerManager.Instance.CheckForGardenerOnMap());
        Hurry(static () => IsAtWork("MaidService"), 150);
        Hurry(static () => IsAtWork("GardeningService"), 240);

        static int WeedsAfterAbsence(int hoursPaid)
        {
            LawnInfo lawn = LawnAndGardenManager.Instance.Lawns[LawnRoom];
            lawn.LastUpdateTime = GameSystem.GetGameDateTime().AddHours(-20);
            HiredHelp.Gardener.PaidUntil = lawn.LastUpdateTime.AddHours(hoursPaid);
            Lawn.LogicUpdate();
            return CollectiblesManager.WeedCount;
        }

        static bool IsAtWork(string plan) => VillagerManager.Instance.tempWorkers.Exists(worker => worker.GetCurrentPlanId() == plan);
    }
}
