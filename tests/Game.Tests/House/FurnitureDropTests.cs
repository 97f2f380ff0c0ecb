using System.Numerics;
using Engine;
using Engine.Drawing;
using Game.Tests.Plans;
using Navigation;

namespace Game.Tests.House;

/// <summary>Where a piece comes down that the player lets go of.</summary>
public sealed class FurnitureDropTests : IDisposable
{
    private static readonly Vector2 s_livingRoom = new(1150, 1060), s_bedroom = new(920, 1560), s_meadow = new(2100, 1700);

    private readonly FurnishedHouse _house = new();

    private static FurnitureOnMapManager Furniture => FurnishedHouse.Furniture;

    public void Dispose() => _house.Dispose();

    [Fact]
    public void Furniture_dropped_in_a_wall_is_placed_and_saved_beside_it()
    {
        PlaceableInteractiveObject table = FurnishedHouse.Take("CoffeeTablePine");
        var wall = new Vector2(1180, 1180);
        Assert.True(HvGrid.Instance.NodeFromWorldPoint(new Vector3(wall, 0)).IsBlocking);

        FurnishedHouse.Drop(table, wall);

        Assert.True(table.IsValidDrop(out _));
        Assert.InRange(Vector2.Distance(wall, Flat(table)), 1, 200);
        Assert.Contains(GameSave.FurnitureSaveNew.GetObjects(), saved =>
            saved.ObjId == table.identifier && saved.Location.X == table.Transform.Position.X);
    }

    [Fact]
    public void Furniture_dropped_in_the_shower_stands_beside_it()
    {
        PlaceableInteractiveObject candles = FurnishedHouse.Take("CandlesScented");
        GroundBox shower = World.Find<ShowerInterObject>()!.Owner.Get<Standing>()!.Ground;

        FurnishedHouse.Drop(candles, shower.Centre);

        Assert.Contains(candles, Furniture.GetAllFurniture());
        Assert.False(shower.Overlaps(candles.Owner.Get<Standing>()!.Ground));
    }

    [Theory]
    [InlineData("CurtainLinen")]
    [InlineData("CouchCorduroy")]
    public void What_is_held_still_and_outlined_in_green_comes_down_there(string item)
    {
        PlaceableInteractiveObject? piece = null;
        InventoryBar.IsDecorating = true;
        foreach (Vector2 place in from x in Enumerable.Range(10, 12) from y in Enumerable.Range(10, 9) select 90 * new Vector2(x, y))
        {
            piece = piece.Ref() ?? FurnishedHouse.Take(item);
            if (!_house.Hold(piece, place))
                continue;
            Vector2 held = Flat(piece);
            piece.moveToMouse();
            Assert.Equal(held, Flat(piece));
            piece.StopDrag();
            Assert.Equal(held, Flat(piece));
            _house.Live(0.1);
        }

        InventoryBar.IsDecorating = false;
    }

    [Fact]
    public void Furniture_dropped_close_behind_a_wall_steps_into_sight()
    {
        _house.Live(0.1);
        PlaceableInteractiveObject table = FurnishedHouse.Take("CoffeeTablePine");
        IEnumerable<Vector2> places =
            from x in Enumerable.Range(50, 30)
            from y in Enumerable.Range(40, 30)
            select new Vector2(20 * x, 20 * y);
        Vector2 hidden = places.First(place =>
        {
            table.SetPosition(new Vector3(place, 0));
            return table.IsValidDrop(out _) && IsHidden(table);
        });
        table.AttachOutline();
        table.UpdateOutline(validDrop: false);

        FurnishedHouse.Drop(table, hidden);

        Assert.Equal(new Colour(0, 1, 0), table.Outline!.Colour);
        Assert.True(table.IsValidDrop(out _));
        Assert.InRange(Vector2.Distance(hidden, Flat(table)), 8, 120);
        Assert.False(IsHidden(table));
    }

    [Theory]
    [InlineData("CoffeeTablePine")]
    [InlineData("BedOakDouble")]
    public void Furniture_dropped_on_a_wall_comes_down_in_the_room(string item)
    {
        _house.Live(0.1);
        PlaceableInteractiveObject piece = FurnishedHouse.Take(item);
        foreach (int height in (int[])[90, 120, 150])
        {
            FurnishedHouse.Drop(piece, s_bedroom + new Vector2(0, height));
            Assert.InRange(Vector2.Distance(Flat(piece), s_bedroom), 0, 75);
        }
    }

    [Theory]
    [InlineData("CouchCorduroy")]
    [InlineData("BedOakDouble")]
    public void Furniture_dropped_on_the_wall_of_a_full_corner_comes_down_in_the_room(string item)
    {
        _house.Live(0.1);
        PlaceableInteractiveObject piece = FurnishedHouse.Take(item);
        Standing standing = piece.Owner.Get<Standing>()!;
        foreach (Vector2 window in RoomManager.instance!.GetWall("Wall_Kitchen_NW")!.Windows)
            foreach (int height in (int[])[0, 60])
            {
                FurnishedHouse.Drop(piece, window + new Vector2(0, height) + Flat(piece) - standing.Ground.Centre);
                Assert.Equal("Kitchen", RoomManager.instance.RoomAt(standing.Ground.Centre)?.roomID);
            }
    }

    [Theory]
    [InlineData(1116, 1636, "Bathroom")]
    // Between the walls of the study and of the room before it is a strip of ground.
    [InlineData(1692, 1604, "Room1_BasicUpgrade_Paired_Rooms")]
    public void Over_a_wall_its_middle_decides_into_which_room_a_bed_comes(float x, float y, string room)
    {
        RoomManager.instance!.TurnRoomOn("Room1_BasicUpgrade_Paired_Rooms", noWorkers: true);
        _house.Live(0.1);
        PlaceableInteractiveObject bed = FurnishedHouse.Take("BedOakDouble");
        FurnishedHouse.Drop(bed, new Vector2(x, y));
        Assert.Equal(room, RoomManager.instance!.RoomAt(bed.Owner.Get<Standing>()!.Ground.Centre)?.roomID);
    }

    [Fact]
    public void The_view_follows_furniture_whose_place_is_behind_the_inventory_bar()
    {
        InventoryBar.IsDecorating = true;
        Camera camera = CameraController.GetMainCamera()!;
        CameraController.instance!.SetPosition(new Vector3(s_bedroom + new Vector2(0, 160), 0));
        PlaceableInteractiveObject bed = FurnishedHouse.Take("BedOakDouble");
        FurnishedHouse.Drop(bed, s_bedroom + new Vector2(0, 150));
        Assert.InRange(camera.WorldToScreen(bed.MiddleInView).Y, 0, 229);
        _house.Live(3);
        Assert.InRange(camera.WorldToScreen(bed.MiddleInView).Y, 230, Screen.Height);
    }

    [Fact]
    public void The_view_comes_closer_to_furniture_that_the_inventory_bar_covers_at_the_edge_of_the_map()
    {
        InventoryBar.IsDecorating = true;
        CameraController.instance!.SetZoom(0);
        PlaceableInteractiveObject chair = FurnishedHouse.Take("ChairKitchenStd");
        FurnishedHouse.Drop(chair, new Vector2(740, 360));
        InventoryBar.IsDecorating = true;
        _house.Live(5);
        Assert.InRange(CameraController.GetMainCamera()!.WorldToScreen(chair.MiddleInView).Y, 230, Screen.Height);
    }

    [Fact]
    public void The_view_stays_when_furniture_is_put_down_beside_the_inventory_bar()
    {
        InventoryBar.IsDecorating = true;
        Camera camera = CameraController.GetMainCamera()!;
        PlaceableInteractiveObject chair = FurnishedHouse.Take("ChairKitchenStd");
        var place = new Vector2(1130, 1120);
        CameraController.instance!.SetPosition(new Vector3(place + new Vector2(0, 140), 0));
        Assert.InRange(camera.WorldToScreen(place).Y, 180, 229);
        FurnishedHouse.Drop(chair, place);
        Assert.False(CameraController.instance.TargetActive());
    }

    [Fact]
    public void The_view_stands_still_for_whoever_takes_the_next_piece()
    {
        CameraController camera = CameraController.instance!;
        camera.SetTarget(camera.MainCameraTransform.Position + new Vector3(200, 0, 0));
        InventoryBar.IsDecorating = true;
        FurnishedHouse.Take("ChairKitchenStd").StartDragging();
        Assert.False(camera.TargetActive());
    }

    [Theory]
    [InlineData("NW")]
    [InlineData("NE")]
    public void Furniture_that_faces_a_wall_is_not_used_from_the_next_room(string facing)
    {
        PlaceableInteractiveObject dresser = FurnishedHouse.Take("DresserOak");
        dresser.RotateTo(facing);
        foreach (int step in Enumerable.Range(0, 8))
        {
            FurnishedHouse.Drop(dresser, new Vector2(1000 + 12 * step, 1190));
            Vector3 user = dresser.GetStandPointInWorld(ensureWalkablePoint: false);
            var middle = new Vector3(dresser.Owner.Get<Standing>()!.Ground.Centre, 0);
            Assert.DoesNotContain(HvGrid.Instance.Line(user, middle), static cell => cell.IsBlocking);
        }
    }

    [Fact]
    public void Furniture_makes_way_for_the_family_car()
    {
        Transform beach = World.Find<FamilyTripTravelControl>()!.Transform;
        int indoors = Furniture.AmountFurniture("CoffeeTablePine");
        FurnishedHouse.Drop(FurnishedHouse.Take("CoffeeTablePine"), new Vector2(beach.Position.X + 60, beach.Position.Y - 20));
        Assert.Equal(indoors + 1, Furniture.AmountFurniture("CoffeeTablePine"));

        AssetLoader.GetAsset<FamilyTripTravelDataObject>("ft_FamilyTripIntObjDefault", beach)!.Prefab.Create(beach);

        Assert.Equal(indoors, Furniture.AmountFurniture("CoffeeTablePine"));
    }

    [Fact]
    public void Furniture_dropped_where_it_cannot_stand_returns_to_the_inventory()
    {
        PlaceableInteractiveObject table = FurnishedHouse.Take("CoffeeTablePine");
        FurnishedHouse.Drop(table, s_livingRoom);
        int saved = GameSave.FurnitureSaveNew.Count;

        FurnishedHouse.Drop(table, new Vector2(60, 2440));
        _house.Live(0.1);

        Assert.True(table == null);
        Assert.Equal(saved - 1, GameSave.FurnitureSaveNew.Count);
    }

    [Fact]
    public void Furniture_dropped_in_a_full_room_returns_to_the_inventory_instead_of_vanishing_behind_its_wall()
    {
        List<string> said = LivingHouse.Listen();
        PlaceableInteractiveObject table;
        do
        {
            table = FurnishedHouse.Take("PoolTableWalnut");
            FurnishedHouse.Drop(table, new Vector2(1470, 1640));
            _house.Live(0.1);
            Assert.False(table != null && table.Owner.Get<Standing>()! is var standing
                && DepthOrder.IsBehindWall(standing.Ground.Centre, standing.Top));
        }
        while (table != null);

        Assert.Contains(Utils.Localize("NoRoomHere"), said);
    }

    [Fact]
    public void Copies_dropped_at_the_same_place_stand_beside_each_other()
    {
        PlaceableInteractiveObject[] tents = [.. Enumerable.Range(0, 3).Select(_ => FurnishedHouse.Take("TentTwoPersons"))];
        foreach (PlaceableInteractiveObject tent in tents)
            FurnishedHouse.Drop(tent, s_meadow);
        Assert.All(tents, tent => Assert.All(
            tents.Where(other => other != tent),
            other => Assert.True(Vector3.Distance(tent.Transform.Position, other.Transform.Position) > 60,
                $"{tent.Transform.Position} {other.Transform.Position}")));
        Assert.Empty(_house.Complaints);
    }

    [Fact]
    public void Steps_before_doors_stay_free()
    {
        GroundBox[] steps = [.. Scenery.Steps];
        foreach (GroundBox flight in steps)
        {
            PlaceableInteractiveObject couch = FurnishedHouse.Take("CouchCorduroy");
            couch.SetPosition(Vector3.Zero);
            Vector2 middle = couch.Owner.Get<Standing>()!.Ground.Centre;
            FurnishedHouse.Drop(couch, flight.Centre - middle);
            Assert.True(couch != null, "back in its box");
            Assert.False(couch.Owner.Get<Standing>()!.Ground.WithoutRim(4).Overlaps(flight));
        }

        Assert.NotEmpty(steps);
    }

    [Fact]
    public void A_small_thing_is_not_lost_behind_the_fridge()
    {
        _house.Live(0.1);
        Standing fridge = World.FindAll<InteractiveObject>().First(thing => thing.Identifier == "KitchenFridge").Owner.Get<Standing>()!;
        PlaceableInteractiveObject box = FurnishedHouse.Take("HouseholdTools");
        Vector2 behind = fridge.Ground.FarCorner + new Vector2(0, 60);
        box.SetPosition(new Vector3(behind, 0));
        Assert.True(box.IsValidDrop(out _) && IsHidden(box));
        Standing small = box.Owner.Get<Standing>()!;
        Vector2 justVisible = fridge.Ground.FarCorner + new Vector2((small.Size.Y - small.Size.X) / 2, fridge.Cover - small.Top + 2);
        Assert.True(DepthOrder.Hides(small, small.Ground.Moved(justVisible - small.Ground.FarCorner)));

        FurnishedHouse.Drop(box, behind);

        Assert.True(box.IsValidDrop(out _) && !IsHidden(box));
    }

    [Theory]
    [InlineData("UmbrellaStriped", "ChairKitchenStd", 0, 30)]
    [InlineData("BedOakDouble", "NightStandPine", 26, 13)]
    public void What_can_be_seen_behind_a_parasol_or_a_bed_stays_there(string front, string back, float right, float up)
    {
        PlaceableInteractiveObject hides = FurnishedHouse.Take(front), piece = FurnishedHouse.Take(back);
        hides.SetPosition(new Vector3(s_livingRoom, 0));
        Vector2 behind = hides.Owner.Get<Standing>()!.Ground.FarCorner + new Vector2(right, up);
        Standing standing = piece.Owner.Get<Standing>()!;

        Assert.False(DepthOrder.Hides(standing, standing.Ground.Moved(behind - standing.Ground.FarCorner)));
    }

    [Fact]
    public void Nothing_fits_where_builders_are_at_work()
    {
        Room deck = RoomManager.instance!.GetRoom("Room8_BackDeck_Large", isSilent: false)!;
        PlaceableInteractiveObject table = FurnishedHouse.Take("CoffeeTablePine");
        table.SetPosition(new Vector3(deck.adder!.Owner.GetInParents<PolygonCollider>()!.Area.Centre, 0));
        Assert.True(table.IsValidDrop(out _));

        RoomManager.instance.TurnRoomOn(deck.roomID, noWorkers: false);
        _house.Live(1);

        Assert.False(table.IsValidDrop(out _));
    }

    [Fact]
    public void Whoever_stands_where_furniture_is_put_down_steps_aside()
    {
        Villager ann = Plans.LivingHouse.People[0], tom = Plans.LivingHouse.People[1];
        Pet cat = VillagerManager.Instance.CreatePet(new PetSave(PetType.Cat, "Tabby"))!;
        HvNode under = HvGrid.Instance.NodeFromWorldPoint(new Vector3(s_meadow + new Vector2(24, -24), 0));
        foreach (AbstractVillager one in (AbstractVillager[])[ann, tom, cat])
        {
            one.GiveUp();
            one.PlaceOn(under);
        }

        ann.planObject = tom;
        VillagerManager.Instance.GetWorkerTypeAndCount("MaidService", setFocus: false, null);
        Villager maid = Assert.Single(VillagerManager.Instance.tempWorkers);
        maid.SetIdlePlan(Plans.Couple.Plan("Dusting", Plans.Couple.Wait(99)), forgetPlans: true, triggerAbort: true);
        maid.PlaceOn(under);
        maid.planObject = KitchenTableIntObject.instance;
        PlaceableInteractiveObject table = FurnishedHouse.Take("CoffeeTablePine");
        FurnishedHouse.Drop(table, s_meadow);
        Assert.True(table.ContentAdder!.Covers(under.WorldPosition));

        Assert.Equal("Dusting", maid.GetBev());
        Assert.All([ann, tom, cat, maid], (AbstractVillager one) =>
            Assert.True(HvGrid.IsWalkablePredicate(HvGrid.Instance.NodeFromWorldPoint(one.Position)), $"{one.Name} at {one.Position}"));
    }

    private static Vector2 Flat(InteractiveObject thing) => new(thing.Transform.Position.X, thing.Transform.Position.Y);

    private static bool IsHidden(InteractiveObject thing) =>
        thing.Owner.Get<Standing>()! is var standing && DepthOrder.Hides(standing, standing.Ground);
}
