using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Rigs;
using Game.Tests.Plans;
using static Game.Tests.Plans.Couple;

namespace Game.Tests.WorldMap;

/// <summary>A person can be taken hold of wherever their figure is drawn.</summary>
public sealed class PressingTests : IDisposable
{
    private static readonly float[] s_shares = [0.02f, 0.25f, 0.5f, 0.75f, 0.98f];

    private readonly Couple _house = new();
    private readonly GameInputControl _hand = World.Find<GameInputControl>()!;

    public PressingTests()
    {
        foreach (InventoryInteractiveObject equipment in World.FindAll<Room>()
            .SelectMany(room => room.objects).OfType<InventoryInteractiveObject>())
            equipment.HandleItemPurchased([new ServerInventoryItem { ItemId = equipment.requiredInventoryItem }]);
        // Of two who overlap, the one in front is pressed.
        new SceneObject("Depth").Add<DepthSorter>();
        _house.Live(2);
        _house.Calm();
        Tom.SetPosition(Vector3.Zero);
    }

    private static Rect Drawn => Ann.Owner.GetInChildren<FigureRenderer>()!.Area;

    public void Dispose() => _house.Dispose();

    [Theory]
    [InlineData("Sit In Chair NW")]
    [InlineData("Sit In Chair SE")]
    [InlineData("Lie SW")]
    [InlineData("LieDown")]
    public void A_person_can_be_pressed_on_every_seat_and_beside_all_equipment(string pose)
    {
        List<InteractiveObject> things = [.. World.FindAll<InteractiveObject>().Where(thing => thing.Owner.ActiveInHierarchy)];
        IEnumerable<(string Identifier, Vector3 Place, bool IsSeat)> seats =
            things.SelectMany(thing => Enumerable.Range(0, thing.SitPointCount)
            .Select(seat => (thing.Identifier, Place: thing.GetSitPointInWorld(seat), IsSeat: true)));
        IEnumerable<(string Identifier, Vector3 Place, bool IsSeat)> ground = things.OfType<InventoryInteractiveObject>().Select(thing =>
            (thing.Identifier, Place: thing.Transform.Position + new Vector3(thing.GetStandPoint(null), 0), IsSeat: false));
        List<string> faults = [];

        foreach ((string name, Vector3 place, bool isSeat) in seats.Concat(ground))
        {
            _house.Calm();
            _house.Live(0.5);
            Ann.SetPosition(place);
            Ann.SetZ(0);
            Ann._peepAnimationController!.IsSeated = isSeat;
            Ann._peepAnimationController.PlayAction(pose);
            CameraController.instance!.SetPosition(place with { Z = Camera.Main!.Transform.Position.Z });
            _house.Live(1.5);
            Assert.NotEqual(ClipLegs.Stand, Ann._peepAnimationController.Skeleton.Clip!.Legs);
            int missed = MissedPresses();
            if (missed > 0 || !Lifts(Drawn.Centre))
                faults.Add($"{name} at {place}: {missed} presses missed");
        }

        Assert.Contains(things, thing => thing is InventoryInteractiveObject);
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Fact]
    public void Also_when_drawn_beside_their_place_as_in_a_tub()
    {
        Ann._peepAnimationController!.Transform.LocalPosition = new Vector3(24, 10, 0);
        CameraController.instance!.SetPosition(Ann.Position with { Z = Camera.Main!.Transform.Position.Z });
        _house.Live(0.5);

        Assert.Equal(0, MissedPresses());
    }

    [Theory]
    [InlineData(8, true)]
    [InlineData(60, false)]
    public void A_click_that_just_misses_a_person_means_them(float beside, bool isMeant)
    {
        Ann.SetPosition(new Vector3(2100, 1700, 0));
        CameraController.instance!.SetPosition(Ann.Position with { Z = Camera.Main!.Transform.Position.Z });
        _house.Live(0.5);

        Assert.Equal(isMeant, Selects(Drawn.Centre + new Vector2(Drawn.Width / 2 + beside, 0)));
    }

    [Fact]
    public void Of_two_in_a_bed_the_one_is_meant_whose_head_is_pressed()
    {
        PlaceableInteractiveObject bed = FurnitureOnMapManager.Instance.GetAllFurniture()
            .First(static piece => piece.ObjectType == "AdultBedFurn");
        foreach (Villager person in (Villager[])[Ann, Tom])
        {
            person.StartPlan("SleepAdult");
            person.SetCurrentObject(bed, forgetPlans: false, triggerAbort: false, doPlan: false, ignoreCarrying: false);
        }

        _house.Until(static () => LivingHouse.People.TrueForAll(static person => person.AnimationController.CurrentAction == "Sleep SE"));
        CameraController.instance!.SetPosition(bed.Transform.Position with { Z = Camera.Main!.Transform.Position.Z });
        _house.Live(1);
        Assert.True(Selects(HeadOf(Ann), Ann), "Ann's head");
        Assert.True(Selects(HeadOf(Tom), Tom), "Tom's head");

        static Vector2 HeadOf(Villager person)
        {
            FigureRenderer body = person.Owner.GetInChildren<FigureRenderer>()!;
            return body.Transform.ToWorldPoint(new Vector3(body.Figure.FindBone("Eyes")!.Position, 0)).AsVector2();
        }
    }

    [Fact]
    public void A_press_on_a_baby_means_whoever_carries_it()
    {
        Ann.SetPosition(new Vector3(2100, 1700, 0));
        Tom.SetPosition(new Vector3(2080, 1710, 0));
        Ann.SetCarryingBaby(1, destroy: false);
        CameraController.instance!.SetPosition(Ann.Position with { Z = Camera.Main!.Transform.Position.Z });
        _house.Live(0.5);

        Rect baby = Ann.GetCarryingBabies()[0].Owner.GetInChildren<FigureRenderer>()!.Area;
        Assert.True(Selects(new Vector2(Drawn.X + 2, baby.Centre.Y)));
    }

    [Fact]
    public void A_small_pet_before_somebody_also_takes_a_press_beside_it()
    {
        string breed = VillagerManager.Instance.PetBreeds!.PetBreedMap.Values.First(static one => one.Type == PetType.Rodent).BreedName;
        Pet mouse = VillagerManager.Instance.CreatePet(new PetSave(PetType.Rodent, breed))!;
        mouse.SetIdlePlan(Plan("Rest", Wait(9999)), forgetPlans: true, triggerAbort: true);
        Ann.SetPosition(new Vector3(2100, 1700, 0));
        mouse.SetPosition(new Vector3(2082, 1698, 0));
        CameraController.instance!.SetPosition(Ann.Position with { Z = Camera.Main!.Transform.Position.Z });
        _house.Live(0.5);

        Rect box = mouse.MyCollider!.Area;
        Assert.DoesNotContain(s_shares, x => s_shares.Any(y => Selects(box.Min + box.Size * new Vector2(x, y))));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)] // a window opens, or the game loses the focus
    public void Whoever_is_held_over_something_goes_there_only_if_the_player_lets_go(bool isCancelled)
    {
        CameraController.instance!.SetPosition(Ann.Position with { Z = Camera.Main!.Transform.Position.Z });
        _house.Live(0.5);
        Vector2 point = Press(Drawn.Centre);
        _hand.MoveTouch(point.X, point.Y + 50, 0, 0, 50);
        Assert.True(Ann.Dragging);
        Ann.SetPosition(new Vector3(World.Find<ShowerInterObject>()!.Middle, 0) - VillagerSelectionAndReportController.DragOffset);

        if (isCancelled)
            _hand.CancelInput();
        else
            _hand.EndTouch(0, 0);

        Assert.Equal((false, !isCancelled), (Ann.Dragging, Ann.IsDoingAsTold));
    }

    [Fact]
    public void Whoever_swings_would_land_below_the_pointer()
    {
        CameraController.instance!.SetPosition(Ann.Position with { Z = Camera.Main!.Transform.Position.Z });
        _house.Live(0.5);
        Vector2 point = Press(Drawn.Centre);
        _hand.MoveTouch(point.X, point.Y + 50, 0, 0, 50);
        (Ann.DragOffset, Ann.DragDeltaX) = (Vector3.Zero, 0);
        Ann.SetPosition(Ann.Position + new Vector3(-300, 0, 0));
        Ann.Drag();
        Assert.True(MathF.Abs(Ann.DragOffset.X) > 20);
        Assert.Equal(Ann.Position.X - Ann.DragOffset.X, GameController.LandingPoint(Ann.Transform).X, 0.1f);
    }

    [Fact]
    public void What_is_seen_behind_a_bed_takes_presses_and_drops()
    {
        Vector2 corner = new(2100, 1700);
        PlaceableInteractiveObject bed = Put("BedOakDouble", corner), radio = Put("RadioPocket", corner + new Vector2(96, 8));
        CameraController.instance!.SetPosition(bed.Transform.Position with { Z = Camera.Main!.Transform.Position.Z });
        _house.Live(0.5);
        Vector2 seen = radio.mySprite!.DrawnArea.Centre + new Vector2(0, 6), floor = seen - new Vector2(24, 0);
        Assert.All([seen, floor], point => Assert.True(bed.Owner.Get<Collider>()!.Contains(point)));

        Ann.SetPosition(new Vector3(seen, 0) - VillagerSelectionAndReportController.DragOffset);
        Assert.Same(radio, GameController.WithinPointOfInterest(Ann.Transform));

        Ann.SetPosition(Vector3.Zero);
        InventoryBar.IsDecorating = true;
        Assert.Equal([null, radio, bed], new[] { floor, seen, bed.MiddleInView }.Select(Lifted));
        InventoryBar.IsDecorating = false;
    }

    [Fact]
    public void A_better_fridge_answers_for_the_one_that_it_replaces()
    {
        InteractiveObject better = World.FindAll<InventoryInteractiveObject>().First(static one => one.ObjectType == "KitchenSuperFridge");
        Vector2 middle = better.mySprite!.DrawnArea.Centre;

        Assert.Equal("KitchenFridge", ThingInSight.At(Camera.Main!, middle)?.Collider.Owner.Name);
    }

    [Fact]
    public void A_press_on_a_net_takes_the_trampoline_and_not_the_tower_behind_it()
    {
        Vector2 corner = new(2100, 1700);
        PlaceableInteractiveObject tower = Put("PlayStructureTower", corner + new Vector2(0, 48));
        PlaceableInteractiveObject trampoline = Put("TrampolineNetted", corner);
        Vector2 net = PointOn(trampoline, 0.75f, 0.755f);
        _house.Live(0.1);

        Assert.Equal(0, tower.mySprite!.DistanceTo(net));
        Assert.Same(trampoline.Owner, ThingInSight.At(Camera.Main!, net)?.Collider.Owner);
    }

    [Fact]
    public void A_press_between_two_curtains_takes_them()
    {
        PlaceableInteractiveObject curtains = Put("CurtainLinen", new Vector2(2100, 1700));
        CameraController.instance!.SetPosition(curtains.Transform.Position with { Z = Camera.Main!.Transform.Position.Z });
        _house.Live(0.5);

        InventoryBar.IsDecorating = true;
        Assert.Same(curtains, Lifted(PointOn(curtains, 0.5f, 0.35f)));
        InventoryBar.IsDecorating = false;
    }

    private static Vector2 PointOn(PlaceableInteractiveObject piece, float x, float y) =>
        piece.mySprite!.DrawnArea is var drawn ? drawn.Min + drawn.Size * new Vector2(x, y) : default;

    private static PlaceableInteractiveObject Put(string item, Vector2 place)
    {
        PlaceableInteractiveObject piece = House.FurnishedHouse.Take(item);
        piece.SetPosition(new Vector3(place, 0));
        FurnitureOnMapManager.Instance.AddToMap(piece);
        return piece;
    }

    private PlaceableInteractiveObject? Lifted(Vector2 place)
    {
        Vector2 point = Press(place);
        _hand.MoveTouch(point.X, point.Y + 20, 0, 0, 20);
        PlaceableInteractiveObject? lifted = World.FindAll<PlaceableInteractiveObject>().FirstOrDefault(static piece => piece.dragging);
        lifted?.dragging = false;
        _hand.CancelInput();
        return lifted;
    }

    private int MissedPresses() => s_shares.Sum(x => s_shares.Count(y => !Selects(Drawn.Min + Drawn.Size * new Vector2(x, y))));

    private bool Selects(Vector2 place, Villager? wanted = null)
    {
        Villager? selected = null;
        EventManager.Game.VillagerSelected += Note;
        Press(place);
        _hand.EndTouch(0, 0);
        EventManager.Game.VillagerSelected -= Note;
        return selected == (wanted ?? Ann);

        void Note(Villager person) => selected = person;
    }

    private bool Lifts(Vector2 place)
    {
        Vector2 point = Press(place);
        _hand.MoveTouch(point.X, point.Y + 50, 0, 0, 50);
        bool isLifted = Ann.Dragging;
        Ann.SetPosition(new Vector3(1000, 1000, 0));
        _hand.CancelInput();
        return isLifted;
    }

    private Vector2 Press(Vector2 place)
    {
        Vector2 point = Camera.Main!.WorldToScreen(place);
        _hand.BeginTouch(point.X, point.Y, 0);
        return point;
    }
}
