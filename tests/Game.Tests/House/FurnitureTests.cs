using System.Numerics;
using Engine;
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

    private static int CountFurnished()
    {
        int count = 0;
        for (int x = 0; x < HvGrid.Instance.GridSize.x; x++)
            for (int y = 0; y < HvGrid.Instance.GridSize.y; y++)
                count += HvGrid.Instance.GetNode(x, y).CurrentTileType == HvNode.TileType.Furniture ? 1 : 0;
        return count;
    }
}
