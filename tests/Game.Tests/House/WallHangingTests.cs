using System.Numerics;

namespace Game.Tests.House;

/// <summary>Pictures, curtains and clocks.</summary>
public sealed class WallHangingTests : IDisposable
{
    private static readonly Vector2 s_bedroom = new(920, 1560);

    private readonly FurnishedHouse _house = new();

    private static FurnitureOnMapManager Furniture => FurnishedHouse.Furniture;

    public void Dispose() => _house.Dispose();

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

        Assert.True(_house.Hold(curtain, window + new Vector2(0, 50)));
        curtain.StopDrag();

        InventoryBar.IsDecorating = false;
        Assert.InRange(Vector2.Distance(window, curtain.Transform.Position.AsVector2()), 0, 60);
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

        _house.Hold(picture, new Vector2(1712, 1558));
        picture.StopDrag();

        InventoryBar.IsDecorating = false;
        Assert.Equal(
            "Room1_BasicUpgrade_Paired_Rooms", RoomManager.instance.RoomAt(picture.Owner.Get<Standing>()!.Ground.Centre)?.roomID);
    }
}
