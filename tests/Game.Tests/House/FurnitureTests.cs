using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Assets;
using Game.Tests.Plans;
using Navigation;

namespace Game.Tests.House;

public sealed class FurnitureTests : IDisposable
{
    private static readonly Vector2 s_livingRoom = new(1150, 1060), s_bedroom = new(920, 1560), s_meadow = new(2100, 1700);

    private readonly FurnishedHouse _house = new();

    private static FurnitureOnMapManager Furniture => FurnishedHouse.Furniture;

    public void Dispose() => _house.Dispose();

    [Fact]
    public void Everything_in_the_catalogue_shows_four_sides_and_fits_somewhere()
    {
        string[] items = [.. AssetBundleManager.GetAssetBundleFromObjectName("item_CouchCorduroy")!.Names(AssetTypes.Text)
            .Where(name => name.StartsWith("item_", StringComparison.Ordinal)).Select(name => name[5..])];

        List<string> faults = [];
        foreach (string item in items)
        {
            PlaceableInteractiveObject piece = Furniture.Create(item)!;
            bool fits = false;
            foreach (string facing in new[] { "SE", "SW", "NW", "NE" })
            {
                piece.RotateTo(facing);
                if (piece.mySprite?.Sprite is null)
                    faults.Add($"{item} has no picture facing {facing}");
                foreach (Vector2 place in new[] { s_livingRoom, s_bedroom, s_meadow })
                {
                    piece.SetPosition(new Vector3(place, 0));
                    fits |= piece.IsValidDrop(out Vector3? near) || near is not null;
                }
            }

            if (!fits)
                faults.Add($"{item} fits nowhere");
            EngineObject.DestroyNow(piece.Owner);
        }

        Assert.True(items.Length > 280);
        Assert.Empty(faults);
        Assert.Empty(_house.Complaints);
    }

    [Theory]
    [InlineData("NW", "SE")]
    [InlineData("NE", "SW")]
    public void A_hammock_saved_from_behind_shows_its_opposite_side(string saved, string shown)
    {
        PlaceableInteractiveObject hammock = Furniture.Create("HammockStd")!;

        hammock.RotateOnInitialize(saved);

        Assert.Equal(shown, hammock.facingDirection);
    }

    [Fact]
    public void Who_lies_where_the_car_parks_gets_up()
    {
        PlaceableInteractiveObject couch = Furniture.GetAllFurnitureOfType("CouchFurn")[0];
        Villager ann = LivingHouse.People[0];
        ann.SetIdlePlan(Couple.Plan("Sitting", Couple.Wait(9999)), forgetPlans: true, triggerAbort: true);
        ann.planObject = couch;

        var area = new SceneObject("Ground");
        area.Transform.Position = couch.Transform.Position + new Vector3(0, -50, 0);
        area.Add<PolygonCollider>().SetPaths([[new(-200, -200), new(200, -200), new(200, 200), new(-200, 200)]]);
        area.Add<ReturnFurnitureInArea>();

        Assert.DoesNotContain(couch, Furniture.GetAllFurniture());
        Assert.NotEqual("Sitting", ann.GetBev());
    }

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
    [InlineData("WallPainting1Std", "SE", 1440, 1616, "CollectionCabinet")]
    [InlineData("CurtainLinen", "SW", 1612, 1660, "OfficeBookShelf")]
    public void Nothing_hangs_before_a_cabinet_that_is_built_in(string item, string facing, float x, float y, string name)
    {
        GroundBox cabinet = DepthOrder.Things.Single(thing => thing.Owner.Name == name).Ground;
        PlaceableInteractiveObject picture = FurnishedHouse.Take(item);
        picture.RotateTo(facing);
        picture.SetPosition(new Vector3(x, y, 0));

        Assert.True(cabinet.Overlaps(picture.Owner.Get<Standing>()!.Ground));
        Assert.False(picture.IsValidDrop(out _));
    }

    [Theory]
    [InlineData("Room0_Old", "SE", -24)]
    [InlineData("Room0_Old", "SE", 24)]
    // Above a desk that is built in, and beside the end of a low wall.
    [InlineData("Office", "SW", 0)]
    [InlineData("Room1_BasicUpgrade_Paired_Rooms", "SW", 0)]
    public void A_curtain_dropped_near_a_window_hangs_before_it(string room, string facing, float aside)
    {
        RoomManager.instance!.TurnRoomOn(room, noWorkers: true);
        _house.Live(0.1);
        Vector2 window = RoomManager.instance.GetRoom(room, isSilent: false)!.Design!.Windows[0];
        PlaceableInteractiveObject curtain = FurnishedHouse.Take("CurtainLinen");
        curtain.RotateTo(facing);
        curtain.SetPosition(Vector3.Zero);

        FurnishedHouse.Drop(curtain, window + new Vector2(aside, aside / 2) - curtain.Owner.Get<Standing>()!.Ground.Centre);

        Assert.InRange(Vector2.Distance(curtain.Owner.Get<Standing>()!.Ground.Centre, window), 0, 14);
    }

    [Fact]
    public void The_turning_arrows_hang_close_below_a_picture()
    {
        PlaceableInteractiveObject picture = FurnishedHouse.Take("WallPainting1Std");
        FurnishedHouse.Drop(picture, new Vector2(836, 1572));

        ObjectPlacementRotation arrows = global::House.GetFurnitureArrows()!;
        arrows.Setup(picture);

        Assert.InRange(picture.mySprite!.DrawnArea.Y - arrows.Transform.Position.Y, 10, 40);
    }

    [Fact]
    public void The_turning_arrows_stay_under_the_pointer_when_a_piece_steps_aside()
    {
        PlaceableInteractiveObject piece = FurnishedHouse.Take("CredenzaWalnut"), chair = FurnishedHouse.Take("ChairKitchenStd");
        FurnishedHouse.Drop(piece, s_meadow);
        Standing standing = piece.Owner.Get<Standing>()!;
        piece.RotateAndSave(clockwise: true);
        GroundBox turned = standing.Ground;
        piece.RotateAndSave(clockwise: false);
        Vector2 end = turned.FrontCorners.MaxBy(corner => Vector2.Distance(corner, standing.Ground.Nearest(corner)));
        FurnishedHouse.Drop(chair, Flat(chair) + end - chair.Owner.Get<Standing>()!.Ground.Centre);
        ObjectPlacementRotation arrows = global::House.GetFurnitureArrows()!;
        arrows.Setup(piece);
        Vector2 before = arrows.Transform.Position.AsVector2();

        arrows.RotateRight();

        Assert.NotEqual(turned, standing.Ground);
        Assert.Equal(before, arrows.Transform.Position.AsVector2());
    }

    [Fact]
    public void A_picture_hangs_above_the_bed_but_not_over_another_picture()
    {
        PlaceableInteractiveObject picture = FurnishedHouse.Take("WallPainting1Std"), second = FurnishedHouse.Take("PaintingUnsigned");
        picture.RotateTo("SE");
        GroundBox bed = Furniture.GetAllFurnitureOfType("AdultBedFurn")[0].Owner.Get<Standing>()!.Ground.WithRim(8);
        IEnumerable<Vector2> places =
            from x in Enumerable.Range(100, 22)
            from y in Enumerable.Range(196, 12)
            select new Vector2(8 * x, 8 * y);
        Vector2 aboveBed = places.First(place =>
        {
            picture.SetPosition(new Vector3(place, 0));
            return bed.Overlaps(picture.Owner.Get<Standing>()!.Ground) && picture.IsValidDrop(out _);
        });
        FurnishedHouse.Drop(picture, aboveBed);

        second.SetPosition(picture.Transform.Position);
        Assert.False(second.IsValidDrop(out _));
    }

    [Theory]
    [InlineData("CurtainLinen", "Room0_Old", true)]
    [InlineData("WallPainting1Std", "Room0_Old", false)]
    [InlineData("CurtainLinen", "Wall_Kitchen_NW", true)]
    [InlineData("WallPainting1Std", "Wall_Kitchen_NW", false)]
    public void Only_curtains_hang_over_a_window(string item, string place, bool hangs)
    {
        RoomManager house = RoomManager.instance!;
        Vector2 window = (house.GetRoom(place, isSilent: true)?.Design!.Windows ?? house.GetWall(place)!.Windows)[0];
        PlaceableInteractiveObject piece = FurnishedHouse.Take(item);
        piece.RotateTo("SE");
        IEnumerable<Vector2> places =
            from x in Enumerable.Range(-8, 16)
            from y in Enumerable.Range(-8, 16)
            select window + new Vector2(8 * x, 8 * y);

        Assert.Equal(hangs, places.Any(spot =>
        {
            piece.SetPosition(new Vector3(spot, 0));
            return piece.IsValidDrop(out _) && Vector2.Distance(piece.Owner.Get<Standing>()!.Ground.Nearest(window), window) < 12;
        }));
    }

    [Fact]
    public void A_clock_hangs_on_the_kitchen_wall_until_a_room_takes_its_place()
    {
        PlaceableInteractiveObject clock = FurnishedHouse.Take("WallClockBird");
        clock.RotateTo("SE");
        var wall = new Vector2(800, 1296);
        FurnishedHouse.Drop(clock, wall);
        Assert.InRange(Vector2.Distance(clock.Transform.Position.AsVector2(), wall), 0, 24);

        RoomManager.instance!.TurnRoomOn("Room5_NW_BasicUpgrade", noWorkers: true);
        _house.Live(1);

        Assert.DoesNotContain(clock, Furniture.GetAllFurniture());
    }

    [Fact]
    public void A_clock_hangs_before_all_strips_of_its_wall()
    {
        _house.Live(0.1);
        PlaceableInteractiveObject clock = FurnishedHouse.Take("WallClockBird");
        clock.RotateTo("SE");
        clock.SetPosition(new Vector3(852, 1108, 0));
        Assert.True(clock.IsValidDrop(out _));
        Standing standing = clock.Owner.Get<Standing>()!;

        DepthOrder.Arrange();

        Standing[] wall = [.. DepthOrder.Things.Where(thing =>
            thing.IsScenery && thing.Area.Overlaps(standing.Area) && thing.Ground.Overlaps(standing.Ground.WithRim(16)))];
        Assert.NotEmpty(wall);
        Assert.All(wall, strip => Assert.InRange(DepthOf(standing), float.MinValue, DepthOf(strip)));

        static float DepthOf(Standing thing) => thing.Transform.Position.Z + thing.Transform.DepthShift;
    }

    [Theory]
    [InlineData("PaintingGoldFrame")]
    [InlineData("PaintingHarbour")]
    public void No_picture_hangs_through_the_wall_between_two_rooms(string item)
    {
        RoomManager.instance!.TurnRoomOn("Room3_SE_Inside_Basic", noWorkers: true);
        _house.Live(0.1);
        PlaceableInteractiveObject picture = FurnishedHouse.Take(item);
        picture.RotateTo("SW");
        picture.SetPosition(Vector3.Zero);
        var corner = GroundBox.From(new Vector2(1326, 1089), Vector2.Zero);

        FurnishedHouse.Drop(picture, corner.Centre - picture.Owner.Get<Standing>()!.Ground.Centre);

        GroundBox ground = picture.Owner.Get<Standing>()!.Ground;
        Assert.InRange(Vector2.Distance(ground.Centre, corner.Centre), 8, 80);
        Assert.False(ground.MinA + 4 < corner.MinA && corner.MaxA < ground.MaxA - 4);
    }

    [Fact]
    public void Pictures_on_one_wall_do_not_cover_each_other()
    {
        GroundBox first = Hang(), second = Hang();
        Assert.True(first.MaxB <= second.MinB || second.MaxB <= first.MinB);

        static GroundBox Hang()
        {
            PlaceableInteractiveObject picture = FurnishedHouse.Take("WallPainting1Std");
            picture.RotateTo("SE");
            FurnishedHouse.Drop(picture, new Vector2(836, 1572));
            Assert.Contains(picture, Furniture.GetAllFurniture());
            return picture.Owner.Get<Standing>()!.Ground;
        }
    }

    [Fact]
    public void What_is_held_over_a_window_hangs_there()
    {
        Vector2 window = RoomManager.instance!.GetRoom("Room0_Old", isSilent: false)!.Design!.Windows[0];
        PlaceableInteractiveObject curtain = FurnishedHouse.Take("CurtainLinen");
        InventoryBar.IsDecorating = true;

        Assert.True(Hold(curtain, window + new Vector2(0, 50)));
        curtain.StopDrag();

        InventoryBar.IsDecorating = false;
        Assert.InRange(Vector2.Distance(window, Flat(curtain)), 0, 60);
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
            if (!Hold(piece, place))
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

    [Fact]
    public void A_picture_dropped_above_a_wall_hangs_on_the_nearest()
    {
        _house.Live(0.1);
        PlaceableInteractiveObject picture = FurnishedHouse.Take("WallPainting1Std");
        FurnishedHouse.Drop(picture, new Vector2(988, 1764));
        Assert.InRange(picture.Transform.Position.X, 900, 1000);
    }

    [Fact]
    public void A_picture_without_a_place_in_the_corner_hangs_elsewhere_in_the_room()
    {
        _house.Live(0.1);
        foreach (string item in (string[])["WallPainting1Std", "WallClockPlain"])
        {
            PlaceableInteractiveObject picture = FurnishedHouse.Take(item);
            FurnishedHouse.Drop(picture, new Vector2(988, 1652));
            Assert.Equal(
                RoomManager.instance!.RoomAt(s_bedroom), RoomManager.instance.RoomAt(picture.Owner.Get<Standing>()!.Ground.Centre));
        }
    }

    [Fact]
    public void A_picture_held_high_before_its_wall_does_not_hang_in_the_room_behind()
    {
        RoomManager.instance!.TurnRoomOn("Room1_BasicUpgrade_Paired_Rooms", noWorkers: true);
        _house.Live(0.1);
        PlaceableInteractiveObject picture = FurnishedHouse.Take("WallPainting1Std");
        InventoryBar.IsDecorating = true;

        Hold(picture, new Vector2(1712, 1558));
        picture.StopDrag();

        InventoryBar.IsDecorating = false;
        Assert.Equal(
            "Room1_BasicUpgrade_Paired_Rooms", RoomManager.instance.RoomAt(picture.Owner.Get<Standing>()!.Ground.Centre)?.roomID);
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
    public void Lifting_a_table_keeps_the_footprints_of_its_neighbours()
    {
        PlaceableInteractiveObject stays = FurnishedHouse.Take("CoffeeTablePine"), goes = FurnishedHouse.Take("CoffeeTablePine");
        FurnishedHouse.Drop(stays, s_meadow);
        int taken = CountFurnished();
        goes.SetPosition(stays.Transform.Position + new Vector3(16, 8, 0));
        goes.ContentAdder!.AddToMap();
        Assert.True(CountFurnished() > taken);

        goes.ContentAdder.RemoveFromMap();

        Assert.Equal(taken, CountFurnished());
        EngineObject.DestroyNow(goes.Owner);
    }

    [Fact]
    public void Carrying_a_table_across_its_twin_keeps_the_twin_in_the_save()
    {
        PlaceableInteractiveObject stays = FurnishedHouse.Take("CoffeeTablePine"), goes = FurnishedHouse.Take("CoffeeTablePine");
        FurnishedHouse.Drop(stays, s_meadow);
        int saved = GameSave.FurnitureSaveNew.Count;
        InventoryBar.IsDecorating = true;
        goes.dragging = true;
        goes.SetPosition(stays.Transform.Position);

        goes.Drag();

        Assert.Equal(saved, GameSave.FurnitureSaveNew.Count);
        EngineObject.DestroyNow(goes.Owner);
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
    public void A_piece_can_be_turned_beside_its_twin()
    {
        PlaceableInteractiveObject turns = FurnishedHouse.Take("KidsBedPlain"), stays = FurnishedHouse.Take("KidsBedPlain");
        FurnishedHouse.Drop(turns, s_meadow);
        Vector3 before = turns.Transform.Position;
        turns.RotateAndSave(clockwise: true);
        Vector3 turned = turns.Transform.Position;
        turns.RotateAndSave(clockwise: false);
        Assert.Equal(before, turns.Transform.Position);
        Assert.NotEqual(before, turned);
        // The two lie edge to edge, so the one's corner after the turn is the other's.
        stays.Transform.Position = turned;
        Assert.True(Furniture.AddToMap(stays));
        int saved = GameSave.FurnitureSaveNew.Count;

        turns.RotateAndSave(clockwise: true);

        Assert.Equal(saved, GameSave.FurnitureSaveNew.Count);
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
    public void What_is_turned_in_a_full_room_stays_there()
    {
        Room bedroom = RoomManager.instance!.RoomAt(s_bedroom)!;
        List<PlaceableInteractiveObject> beds = [];
        do
        {
            beds.Add(FurnishedHouse.Take("BedOakDouble"));
            FurnishedHouse.Drop(beds[^1], s_bedroom);
        }
        while (IsInBedroom(beds[^1]));
        beds.RemoveAt(beds.Count - 1);

        foreach (PlaceableInteractiveObject bed in beds)
        {
            string before = bed.facingDirection;
            bed.RotateAndSave(clockwise: true);
            Assert.True(IsInBedroom(bed));
            Assert.NotEqual(before, bed.facingDirection);
        }

        bool IsInBedroom(PlaceableInteractiveObject bed) =>
            bed != null && RoomManager.instance!.RoomAt(bed.Owner.Get<Standing>()!.Ground.Centre) == bedroom;
    }

    [Fact]
    public void A_curtain_that_is_turned_stays_in_its_room()
    {
        PlaceableInteractiveObject curtain = FurnishedHouse.Take("CurtainLinen");
        InventoryBar.IsDecorating = true;
        Hold(curtain, new Vector2(1395, 1685));
        curtain.StopDrag();
        InventoryBar.IsDecorating = false;
        Standing standing = curtain.Owner.Get<Standing>()!;
        Room? bathroom = Room();

        curtain.RotateAndSave(clockwise: true);

        Assert.NotNull(bathroom);
        Assert.Equal(bathroom, Room());

        Room? Room() => RoomManager.instance!.RoomAt(standing.BeforeWall(standing.Ground).Centre);
    }

    [Theory]
    [InlineData(true, "SW")]
    [InlineData(false, "SE")]
    public void A_clock_turns_to_the_wall_at_the_other_end_of_its_room_if_the_player_sees_that(bool isSeen, string facing)
    {
        _house.Live(0.1);
        PlaceableInteractiveObject clock = FurnishedHouse.Take("WallClockBird");
        clock.RotateTo("SE");
        FurnishedHouse.Drop(clock, new Vector2(852, 1108));
        Standing standing = clock.Owner.Get<Standing>()!;
        Room? livingRoom = Room();

        float aside = isSeen ? 0 : CameraController.GetMainCamera()!.Visible.Width / 2 - 60;
        CameraController.instance!.cameraTransform.Position = new Vector3(Flat(clock) - new Vector2(aside, 0), 0);

        clock.RotateAndSave(clockwise: true);

        Assert.NotNull(livingRoom);
        Assert.Equal((facing, livingRoom), (clock.facingDirection, Room()));

        Room? Room() => RoomManager.instance!.RoomAt(standing.BeforeWall(standing.Ground).Centre);
    }

    [Fact]
    public void Taking_a_seat_releases_other_seats_of_the_same_type()
    {
        PlaceableInteractiveObject near = FurnishedHouse.Take("CouchCorduroy"), far = FurnishedHouse.Take("CouchCorduroy");
        FurnishedHouse.Drop(near, s_meadow);
        FurnishedHouse.Drop(far, s_meadow + new Vector2(400, 0));
        Villager ann = Plans.LivingHouse.People[0];
        ann.SetPosition(far.Transform.Position);
        Assert.True(Furniture.LinkPeepToFurniture("CouchFurn", ann, out PlaceableInteractiveObject? first, out _, findNearest: true));
        ann.SetPosition(near.Transform.Position);

        Assert.True(
            Furniture.LinkPeepToFurniture("CouchFurn", ann, out PlaceableInteractiveObject? second, out int seat, findNearest: true));

        Assert.Equal((far, near), (first, second));
        Assert.All(Enumerable.Range(0, far.SitPointCount), taken => Assert.True(far.WouldBeFree($"Seat{taken}", "somebody else")));
        Assert.False(near.WouldBeFree($"Seat{seat}", "somebody else"));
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
    public void A_picture_is_painted_once_and_then_stays()
    {
        PlaceableInteractiveObject easel = FurnishedHouse.Take("EaselStudent");
        FurnishedHouse.Drop(easel, s_livingRoom);
        FloatingAnimControl picture = easel.props.Single(static prop => prop!.id == "Canvas")!.anim.Single();
        Assert.False(picture.Playing);
        easel.ActivateProp("Canvas");
        foreach (int stage in (int[])[0, 1, 2, 2, 2])
        {
            _house.Live(14);
            Assert.Equal(stage, picture.currentFrame);
        }

        for (int turns = 0; turns < 4; turns++)
            easel.Rotate(clockwise: true);
        Assert.Same(picture.frames[2], picture.spriteRenderer!.Sprite);
    }

    [Fact]
    public void Whatever_lands_on_the_gate_is_for_sale()
    {
        InteractiveObject gate = World.FindAll<InteractiveObject>().First(thing => thing.Identifier == "FrontGate");
        Vector2 opening = gate.Owner.Get<Collider>()!.Area.Centre;
        bool[] offers = [.. Enumerable.Range(0, 12).Select(step => IsOffered(below: 10 * step))];
        Assert.True(offers[0], "the opening belongs to the gate");

        bool IsOffered(int below)
        {
            PlaceableInteractiveObject table = FurnishedHouse.Take("CoffeeTablePine");
            table.SetPosition(Vector3.Zero);
            FurnishedHouse.Drop(table, opening - table.GetCenterOfSprite() - new Vector2(0, below));
            bool isOffered = AlertPop.IsShowing();
            Assert.True(isOffered || !table.IsOverGarbage(), $"left on the gate, dropped {below} below its middle");
            if (isOffered)
                World.Find<AlertPop>()!.ButtonTap(1);
            else
                EngineObject.DestroyNow(table.Owner);
            _house.Live(1);
            return isOffered;
        }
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
    public void A_sold_piece_pays_once_it_has_left_the_inventory()
    {
        PlaceableInteractiveObject dresser = Furniture.GetAllFurniture().First(piece => piece.ObjectType == "DresserFurn");
        int coins = GameSave.GetCurrency("CN"), owned = GameSave.GetServerInventoryItemCount(dresser.identifier);

        dresser.SellItem();
        _house.Live(1);
        Assert.Equal(coins, GameSave.GetCurrency("CN"));
        World.Find<AlertPop>()!.ButtonTap(0);
        _house.Live(10);

        Assert.True(dresser == null);
        Assert.True(GameSave.GetCurrency("CN") > coins);
        Assert.False(AlertPop.IsBlocking());
        Assert.Equal(owned - 1, GameSave.GetServerInventoryItemCount(dresser!.identifier));
    }

    [Fact]
    public void A_tap_on_the_television_disturbs_everybody_who_watches_it()
    {
        PlaceableInteractiveObject set = Put("TVFlatScreenStd"), other = Put("TVFlatScreenStd");
        Villager guest = VillagerManager.Instance.CreateVillager(Household.Someone.Aged(40), VillagerType.guest, dontSetId: false)!;
        Villager[] viewers = [.. Plans.LivingHouse.People, guest];
        foreach (Villager person in viewers)
        {
            person.SetIdlePlan("WatchTVDispatch", forgetPlans: true, triggerAbort: true);
            person.TVObject = set;
        }

        foreach (PlaceableInteractiveObject screen in new[] { other, set })
        {
            Assert.All(viewers, person => Assert.Equal("WatchTVDispatch", person.GetCurrentPlanId()));
            screen.TurnOn();
            screen.Touched(new SceneObject("Hand").Add<GameInputControl>());
            Assert.False(screen.GetOnState());
        }

        Assert.All(viewers, person => Assert.Equal("Hey", person.GetCurrentPlanId()));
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
        Assert.True(Put("CoffeeTablePine").ContentAdder!.Covers(under.WorldPosition));

        Assert.Equal("Dusting", maid.GetBev());
        Assert.All([ann, tom, cat, maid], (AbstractVillager one) =>
            Assert.True(HvGrid.IsWalkablePredicate(HvGrid.Instance.NodeFromWorldPoint(one.Position)), $"{one.Name} at {one.Position}"));
    }

    [Fact]
    public void A_television_stays_on_until_somebody_sees_that_nobody_watches()
    {
        PlaceableInteractiveObject set = Put("TVFlatScreenStd");
        foreach (Villager person in LivingHouse.People)
            person.SetIdlePlan(Couple.Plan("Rest", Couple.Wait(9999)), forgetPlans: true, triggerAbort: true);
        set.TurnOn();
        _house.Live(150);
        Assert.True(set.GetOnState());

        LivingHouse.People[0].StartPlan("TurnOffTV");
        _house.LiveUntil(() => !set.GetOnState(), 60);
    }

    [Fact]
    public void A_banner_calls_everybody_to_the_party()
    {
        PlaceableInteractiveObject banner = Put("BirthdayBannerStd");
        Villager ann = LivingHouse.People[0];

        LivingHouse.Drop(ann, on: banner.Middle);
        // Whoever did as told comes again.
        LivingHouse.Drop(ann, on: banner.Middle);

        Assert.All(LivingHouse.People, person => Assert.Equal("CelebratingBirthday", person.GetCurrentPlanId()));
    }

    private static PlaceableInteractiveObject Put(string item)
    {
        PlaceableInteractiveObject piece = FurnishedHouse.Take(item);
        FurnishedHouse.Drop(piece, s_meadow);
        return piece;
    }

    private static Vector2 Flat(InteractiveObject thing) => new(thing.Transform.Position.X, thing.Transform.Position.Y);

    private static bool IsHidden(InteractiveObject thing) =>
        thing.Owner.Get<Standing>()! is var standing && DepthOrder.Hides(standing, standing.Ground);

    private static int CountFurnished()
    {
        int count = 0;
        for (int x = 0; x < HvGrid.Instance.GridSize.x; x++)
            for (int y = 0; y < HvGrid.Instance.GridSize.y; y++)
                count += HvGrid.Instance.GetNode(x, y).CurrentTileType == HvNode.TileType.Furniture ? 1 : 0;
        return count;
    }

    /// <returns>Whether it is outlined in green.</returns>
    private bool Hold(PlaceableInteractiveObject piece, Vector2 pointer)
    {
        piece.CanDrag(new SceneObject("Hand").Add<GameInputControl>());
        CameraController.instance!.cameraTransform.Position = new Vector3(pointer, 0);
        Input.Push(InputEvent.Moved(CameraController.GetMainCamera()!.WorldToScreen(pointer)));
        _house.Live(0.1);
        piece.moveToMouse();
        SpriteRenderer outlined = piece.Owner.GetAllInChildren<SpriteRenderer>().First(static part => part.Outline is not null);
        return outlined.Outline!.Colour == new Colour(0, 1, 0);
    }
}
