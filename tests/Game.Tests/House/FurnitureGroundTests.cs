using System.Numerics;
using Engine;
using Engine.Drawing;
using Game.Tests.Plans;
using Navigation;

namespace Game.Tests.House;

/// <summary>What stands somewhere has the ground to itself, and what hangs somewhere the wall.</summary>
public sealed class FurnitureGroundTests : IDisposable
{
    /// <summary>What is held at the edge of a room may come down just beyond it.</summary>
    private const float StepAside = 56;

    private static readonly Vector2 s_livingRoom = new(1150, 1060), s_meadow = new(2100, 1700), s_pond = new(1950, 1570);

    private readonly FurnishedHouse _house = new();

    private static FurnitureOnMapManager Furniture => FurnishedHouse.Furniture;

    public void Dispose() => _house.Dispose();

    [Theory]
    [InlineData("DresserOak")]
    [InlineData("ArmchairMossy")]
    [InlineData("CouchCorduroy")]
    [InlineData("CandlesScented")]
    public void Nothing_comes_down_in_another_thing(string item)
    {
        _house.Live(0.1);
        foreach (string larger in (string[])["BedOakDouble", "PoolTableGreen", "Pool"])
            FurnishedHouse.Drop(FurnishedHouse.Take(larger), s_meadow);
        Standing[] things = [.. DepthOrder.Things.Where(static thing => !thing.IsScenery || thing.Owner.Name.Contains("Stool"))];
        Assert.True(things.Length > 40);

        foreach (Standing thing in things)
        {
            PlaceableInteractiveObject piece = FurnishedHouse.Take(item);
            Vector2 fromMiddle = Flat(piece) - GroundOf(piece).Centre;
            FurnishedHouse.Drop(piece, thing.Ground.Centre + fromMiddle);
            if (AlertPop.IsShowing())
            {
                World.Find<AlertPop>()!.ButtonTap(1);
                _house.Live(0.5);
                continue;
            }

            Assert.Contains(piece, Furniture.GetAllFurniture());
            Assert.DoesNotContain(things, other => !other.HangsOnWall && other.Ground.WithoutRim(3).Overlaps(GroundOf(piece)));
            FurnitureInUse.Remove(piece);
        }
    }

    [Fact]
    public void What_stands_in_another_thing_since_earlier_versions_stays_there()
    {
        Vector2 place = Flat(Furniture.GetAllFurnitureOfType("AdultBedFurn")[0]);

        ComeBackToDresserAt(place);

        Assert.Equal(place, Flat(Furniture.GetAllFurnitureOfType("DresserFurn")[0]));
    }

    [Theory]
    [InlineData("Office")]
    [InlineData("Room0_Old")]
    public void What_has_no_space_where_it_is_held_stays_in_the_room(string name)
    {
        _house.Live(0.1);
        RoomManager rooms = RoomManager.instance!;
        Room room = rooms.GetRoom(name, isSilent: false)!;
        PlaceableInteractiveObject piece = FurnishedHouse.Take("ArmchairMossy");
        Vector2 middle = room.Design!.Area.Aggregate(Vector2.Add) / room.Design.Area.Count;
        List<Vector2> strays = [];
        for (int x = -10; x <= 10; x++)
            for (int y = -10; y <= 10; y++)
            {
                Vector2 held = middle + 24 * new Vector2(x, y);
                if (rooms.RoomAt(held) != room || DepthOrder.Hides(piece.Owner.Get<Standing>()!, GroundBox.From(held, Vector2.Zero)))
                    continue;
                FurnishedHouse.Drop(piece, held + Flat(piece) - GroundOf(piece).Centre);
                Vector2 place = GroundOf(piece).Centre;
                if (rooms.RoomAt(place) != room && Vector2.Distance(place, held) > StepAside)
                    strays.Add(held);
            }

        Assert.Empty(strays);
    }

    [Fact]
    public void What_has_no_space_where_it_is_held_does_not_come_down_in_a_doorway()
    {
        Room kitchen = RoomManager.instance!.GetRoom("Kitchen", isSilent: false)!;
        PlaceableInteractiveObject bed = FurnishedHouse.Take("KidsBedPlain");

        FurnishedHouse.Drop(bed, new Vector2(904, 1228) + Flat(bed) - GroundOf(bed).Centre);

        Assert.Same(kitchen, RoomManager.instance.RoomAt(GroundOf(bed).Centre));
        Assert.All(GroundOf(bed).FrontCorners, corner => Assert.Same(kitchen, RoomManager.instance.RoomAt(corner) ?? kitchen));
    }

    [Theory]
    [InlineData("FlatScreenSmall", "SE", 1156, 1052)] // at an open edge
    [InlineData("FamilyFitTV", "SW", 1012, 1084)] // before steps to the garden
    public void A_television_is_put_where_people_can_watch_it_in_the_room(string item, string facing, float x, float y)
    {
        PlaceableInteractiveObject screen = FurnishedHouse.Take(item);
        screen.RotateTo(facing);
        screen.SetPosition(new Vector3(x, y, 0));
        Room? room = RoomManager.instance!.RoomAt(GroundOf(screen).Centre);

        Assert.False(screen.IsValidDrop(out Vector3? place));

        Assert.All(
            screen.GetBlockingActionPoints(),
            point => Assert.Same(room, RoomManager.instance.RoomAt((place!.Value + point).AsVector2())));
    }

    [Theory]
    [InlineData(1950, 1570)] // a pond
    [InlineData(680, 728)] // a bin
    public void What_stood_where_something_else_is_now_is_back_in_its_box(float x, float y)
    {
        string item = Furniture.GetAllFurnitureOfType("DresserFurn")[0].identifier;
        int owned = GameSave.GetServerInventoryItemCount(item);

        Vector2 middle = ComeBackToDresserAt(new Vector2(x, y));

        Assert.Equal((owned, 0), (GameSave.GetServerInventoryItemCount(item), Furniture.AmountFurniture(item)));
        Assert.DoesNotContain(GameSave.FurnitureSaveNew.GetObjects(), saved => saved.ObjId == item);
        Assert.False(HvGrid.Instance.NodeFromWorldPoint(new Vector3(middle, 0)).IsFurnished);
    }

    [Fact]
    public void A_career_tool_needs_no_space_until_it_is_bought()
    {
        InventoryInteractiveObject tool =
            World.FindAll<InventoryInteractiveObject>(includeInactive: true).First(static one => one.Identifier == "OfficeShredder");
        PlaceableInteractiveObject dresser = Furniture.GetAllFurnitureOfType("DresserFurn")[0];

        ComeBackToDresserAt(tool.Owner.Get<Standing>()!.Ground.Centre + Flat(dresser) - GroundOf(dresser).Centre);
        Assert.Single(Furniture.GetAllFurnitureOfType("DresserFurn"));

        EventManager.Cloud.OnItemsPurchased([new ServerInventoryItem { ItemId = "OfficeShredder" }]);
        Assert.Empty(Furniture.GetAllFurnitureOfType("DresserFurn"));
    }

    [Theory]
    [InlineData("CouchCorduroy", "SW", 2092, 1396, false)] // only its end shows beside the wall
    [InlineData("DresserOak", "SE", 1932, 1396, false)] // the wall runs along its front
    [InlineData("KidsPool", "SE", 1964, 1468, false)] // only its far rim shows above the wall
    [InlineData("DresserOak", "SE", 1964, 1516, true)] // most of it shows above the wall
    [InlineData("BedOakDouble", "SE", 1780, 1430, false)] // it would be in the room, though people get in from behind the wall
    public void Only_what_a_new_room_covers_or_hides_is_back_in_its_box(string item, string facing, float x, float y, bool stays)
    {
        PlaceableInteractiveObject piece = FurnishedHouse.Take(item);
        piece.RotateTo(facing);
        piece.SetPosition(new Vector3(x, y, 0));
        Assert.True(Furniture.AddToMap(piece));

        RoomManager.instance!.TurnRoomOn("Room1_BasicUpgrade_Paired_Rooms", noWorkers: true);
        _house.Live(0.1);

        Assert.Equal(stays, Furniture.GetAllFurniture().Contains(piece));
    }

    [Fact]
    public void Whoever_is_dropped_into_the_pond_stands_on_its_shore()
    {
        Villager ann = LivingHouse.People[0];
        LivingHouse.Drop(ann, s_pond);
        Assert.InRange(Vector2.Distance(s_pond, ann.Position.AsVector2()), 20, 120);
    }

    [Fact]
    public void A_chair_can_be_pushed_under_a_table_but_not_through_it()
    {
        PlaceableInteractiveObject table = FurnishedHouse.Take("TableHarvest"), chair = FurnishedHouse.Take("ChairKitchenStd");
        FurnishedHouse.Drop(table, s_meadow);
        chair.SetPosition(table.Transform.Position);
        Vector2 south = new(1, -0.5f);
        Vector2 side = GroundOf(table).Centre - GroundOf(chair).Centre + south * (GroundOf(table).MaxA - GroundOf(table).MinA) / 2;

        Assert.True(FitsAt(12));
        Assert.True(FitsAt(4));
        Assert.False(FitsAt(-12));

        bool FitsAt(float away)
        {
            chair.SetPosition(table.Transform.Position + new Vector3(side + away * south, 0));
            return chair.IsValidDrop(out _);
        }
    }

    [Fact]
    public void What_hangs_on_a_wall_has_it_behind_its_whole_width()
    {
        PlaceableInteractiveObject piece = FurnishedHouse.Take("WallPainting3Std");
        piece.RotateTo("SW");
        Vector2 end = RoomManager.instance!.GetRoom("Office", isSilent: false)!.Design!.Area.MaxBy(static corner => corner.X);
        List<float> ends = [];
        for (int x = -8; x < 4; x++)
            for (int y = -2; y < 8; y++)
            {
                piece.SetPosition(new Vector3(end + 8 * new Vector2(x, y), 0));
                if (piece.IsValidDrop(out _))
                    ends.Add(GroundOf(piece).Area.MaxX);
            }

        Assert.InRange(ends.Max(), end.X - 40, end.X + 4);
    }

    [Fact]
    public void Furniture_is_drawn_over_what_hangs_behind_it()
    {
        PlaceableInteractiveObject curtain = FurnishedHouse.Take("CurtainVelvet"), couch = FurnishedHouse.Take("CouchCorduroy");
        curtain.RotateTo("SW");
        curtain.SetPosition(new Vector3(1268, 1148, 0));
        couch.SetPosition(new Vector3(1116, 1148, 0));

        DepthOrder.Arrange();

        Assert.True(Depth(couch) < Depth(curtain));
    }

    [Fact]
    public void A_desk_at_a_window_is_drawn_over_the_curtain()
    {
        PlaceableInteractiveObject curtain = FurnishedHouse.Take("CurtainVelvet");
        curtain.RotateTo("SW");
        curtain.SetPosition(new Vector3(1684, 1628, 0));
        Assert.True(curtain.IsValidDrop(out _));

        DepthOrder.Arrange();

        Assert.True(Depth(DepthOrder.Things.First(static thing => thing.Name == "OfficeWorkStation1")) < Depth(curtain));
    }

    [Fact]
    public void A_picture_takes_the_place_of_those_that_belong_to_the_wall()
    {
        SpriteRenderer[] Own() => [.. World.FindAll<SpriteRenderer>().Where(static picture => picture.Name.Contains("-hangings"))];
        int before = Own().Length;
        PlaceableInteractiveObject picture = FurnishedHouse.Take("WallPainting1Std");

        FurnishedHouse.Drop(picture, new Vector2(840, 1568));
        Assert.Equal(before - 1, Own().Count(static own => own.Enabled));

        FurnitureInUse.Remove(picture);
        Assert.Equal(before, Own().Count(static own => own.Enabled));
    }

    [Fact]
    public void A_curtain_in_the_gate_is_for_sale()
    {
        Rect gate = World.FindAll<InteractiveObject>().First(static thing => thing.Identifier == "FrontGate").mySprite!.DrawnArea;
        PlaceableInteractiveObject curtain = FurnishedHouse.Take("CurtainLinen");

        curtain.SetPosition(curtain.Transform.Position + new Vector3(gate.Centre - curtain.mySprite!.DrawnArea.Centre, 0));

        Assert.True(curtain.IsOverGarbage());
    }

    [Theory]
    [InlineData(0.5f, -0.2f)]
    [InlineData(1.3f, 0.5f)]
    [InlineData(0.5f, 0.02f)]
    public void What_is_held_outside_the_view_comes_down_in_it(float right, float up)
    {
        InventoryBar.IsDecorating = true;
        CameraController.instance!.cameraTransform.Position = new Vector3(s_livingRoom, 0);
        _house.Live(1);
        PlaceableInteractiveObject piece = FurnishedHouse.Take("CoffeeTablePine");
        piece.CanDrag(new SceneObject("Hand").Add<GameInputControl>());
        Input.Push(InputEvent.Moved(new Vector2(right, up) * Screen.Size));
        _house.Live(0.1);

        piece.moveToMouse();

        Vector2 place = CameraController.GetMainCamera()!.WorldToScreen(GroundOf(piece).Centre);
        Assert.InRange(place.X, 0, Screen.Width);
        Assert.InRange(place.Y, InventoryBar.CoveredHeight - 1, Screen.Height);
        InventoryBar.IsDecorating = false;
    }

    /// <summary>Saves a household that has its dresser there, as an earlier version may have left it, and starts the game again.</summary>
    /// <returns>The middle of the dresser's ground.</returns>
    private Vector2 ComeBackToDresserAt(Vector2 place)
    {
        PlaceableInteractiveObject dresser = Furniture.GetAllFurnitureOfType("DresserFurn")[0];
        Furniture.RemoveFromTypeLists(dresser);
        dresser.SetPosition(new Vector3(place, 0));
        Assert.True(Furniture.AddToMap(dresser));
        Vector2 middle = GroundOf(dresser).Centre;
        SaveController.ForceSave();
        _house.Live(12);
        _house.Crash();
        _house.GoHome();
        return middle;
    }

    private static GroundBox GroundOf(PlaceableInteractiveObject piece) => piece.Owner.Get<Standing>()!.Ground;

    private static float Depth(Component thing) => thing.Transform.Position.Z + thing.Transform.DepthShift;

    private static Vector2 Flat(PlaceableInteractiveObject piece) => piece.Transform.Position.AsVector2();
}
