using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Window.Tests.House;

public sealed class HouseTests : PlayedWindow
{
    private static readonly Vector2 s_north = new(1180, 1560), s_south = new(1180, 1260), s_island = new(1880, 1400);

    [Fact]
    public void A_new_household_finds_its_house_in_order()
    {
        Player.StartNewGame();
        PhotographWorld("house-north", s_north, 320);
        PhotographWorld("house-south", s_south, 320);
        PhotographWorld("house-island", s_island, 1650);
        Assert.Empty(Player.Game.Errors);
    }

    [Fact]
    public void Everything_that_can_be_built_fits_together()
    {
        Player.StartNewGame();
        RoomManager.BuildAllRoomsCheat();
        Player.Wait(1);
        PhotographWorld("house-built", new Vector2(1180, 1360), 700);
        Assert.Empty(Player.Game.Errors);
    }

    [Fact]
    public void Furniture_stays_where_the_player_put_it()
    {
        Player.StartNewGame();
        Player.Wait(5);
        LookAt(s_south);
        InventoryBar.IsDecorating = true;
        PlaceableInteractiveObject couch = Couch();
        Vector3 start = couch.Transform.Position;
        string facing = couch.facingDirection;
        Vector2 middle = MiddleOf(couch);
        Player.Drag(Target.OnScreen(middle), Target.OnScreen(middle + new Vector2(-60, -10)));
        Assert.NotEqual(start, couch.Transform.Position);
        PhotographWorld("house-arrows", s_south, 320);

        SceneObject arrow = World.FindAll<ObjectPlacementRotationArrow>()[0].Owner;
        Assert.True(arrow.Get<BoxCollider>()!.Contains(arrow.Get<SpriteRenderer>()!.Area.Centre));
        Player.Click(arrow.Get<ObjectPlacementRotationArrow>()!);
        Assert.NotEqual(facing, couch.facingDirection);
        start = couch.Transform.Position;
        facing = couch.facingDirection;
        PhotographWorld("house-turned", s_south, 320);

        Player.ComeBackAfter(TimeSpan.Zero);
        Assert.Equal((start, facing), (Couch().Transform.Position, Couch().facingDirection));
    }

    [Fact]
    public void A_table_stays_in_sight_when_somebody_sits_down_at_it()
    {
        Player.StartNewGame();
        PlaceableInteractiveObject table = FurnitureInUse.Put(FurnitureInUse.Take("OvalTable"));
        ShootWorld(table.mySprite!.Area.Centre, DefaultView);
        TexturePages.IsImmediate = false;
        table.Owner.Get<ObjectLook>()!.Occupants++;
        Assert.All(
            table.Owner.GetAllInChildren<SpriteRenderer>(),
            static picture => Assert.True(picture.Sprite is null || TexturePages.Request(picture.Sprite), picture.Name));
    }

    [Fact]
    public void A_new_room_is_there_at_once()
    {
        Player.StartNewGame();
        ShootWorld(s_south, DefaultView);
        TexturePages.IsImmediate = false;
        RoomManager.BuildRoomCheat("Room4_SW_Bath");
        Player.Game.Tick();
        Camera view = CameraController.GetMainCamera()!;
        Assert.All(
            SceneRenderer.Find(view, view.Visible).OfType<SpriteRenderer>().Where(static picture => picture.Colour.A > 0),
            static picture => Assert.True(picture.Sprite is null || TexturePages.Request(picture.Sprite), picture.Name));
    }

    [Fact]
    public void Nobody_is_gone_for_a_moment_when_they_turn_round()
    {
        Villager founder = Player.StartNewGame();
        founder.AnimationController.PlayAction("WorkingSouth");
        ShootWorld(founder.Position.AsVector2(), DefaultView);
        TexturePages.IsImmediate = false;
        founder.AnimationController.PlayAction("Work");
        Player.Game.Tick();
        Shoot();
        Assert.True(founder.AnimationController.Skeleton.RequestSprites());
    }

    private static PlaceableInteractiveObject Couch() => FurnitureOnMapManager.Instance.GetAllFurnitureOfType("CouchFurn")[0];

    private static Vector2 MiddleOf(InteractiveObject thing) =>
        CameraController.GetMainCamera()!.WorldToScreen(thing.mySprite!.Area.Centre);

    private void LookAt(Vector2 place)
    {
        CameraController.instance!.cameraTransform.Position = new Vector3(place, 0);
        Player.Wait(0.5);
    }
}
