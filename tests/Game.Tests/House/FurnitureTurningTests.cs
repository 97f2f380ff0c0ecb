using System.Numerics;

namespace Game.Tests.House;

public sealed class FurnitureTurningTests : IDisposable
{
    private static readonly Vector2 s_bedroom = new(920, 1560), s_meadow = new(2100, 1700);

    private readonly FurnishedHouse _house = new();

    private static FurnitureOnMapManager Furniture => FurnishedHouse.Furniture;

    public void Dispose() => _house.Dispose();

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
        FurnishedHouse.Drop(chair, chair.Transform.Position.AsVector2() + end - chair.Owner.Get<Standing>()!.Ground.Centre);
        ObjectPlacementRotation arrows = global::House.GetFurnitureArrows()!;
        arrows.Setup(piece);
        Vector2 before = arrows.Transform.Position.AsVector2();

        arrows.RotateRight();

        Assert.NotEqual(turned, standing.Ground);
        Assert.Equal(before, arrows.Transform.Position.AsVector2());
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
        _house.Hold(curtain, new Vector2(1395, 1685));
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
        CameraController.instance!.cameraTransform.Position = new Vector3(clock.Transform.Position.AsVector2() - new Vector2(aside, 0), 0);

        clock.RotateAndSave(clockwise: true);

        Assert.NotNull(livingRoom);
        Assert.Equal((facing, livingRoom), (clock.facingDirection, Room()));

        Room? Room() => RoomManager.instance!.RoomAt(standing.BeforeWall(standing.Ground).Centre);
    }
}
