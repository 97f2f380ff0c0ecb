using System.Numerics;
using Engine;
using Game.Tests.Plans;
using Hearthvale.Character;
using Navigation;

namespace Game.Tests.House;

/// <summary>What kitchen and bathroom of the main house do with people who are dropped on them, and with the player's taps.</summary>
public sealed class FixturesTests : IClassFixture<FixturesTests.Family>, IDisposable
{
    private readonly Family _house;
    private readonly List<string> _said = [];

    public FixturesTests(Family house)
    {
        _house = house;
        house.Complaints.Clear();
        EventManager.Game.DealerSay += Listen;
        foreach (Villager person in LivingHouse.People)
            person.SetIdlePlan(Couple.Plan("Rest", Couple.Wait(9999)), forgetPlans: true, triggerAbort: true);
        Parent.status!.career.SetNoCareer();
        ClearTable();
    }

    private static Villager Parent => LivingHouse.People[0];

    private static Villager Child => LivingHouse.People[1];

    public void Dispose() => EventManager.Game.DealerSay -= Listen;

    /// <param name="state">What shows in the house meanwhile.</param>
    /// <param name="why">What the player reads.</param>
    [Theory]
    [InlineData("KitchenCounter", "parent", 36, "", "PreparingAMeal")]
    [InlineData("KitchenCounter", "parent", 35, "", "LookingForSnacksDispatch")]
    [InlineData("KitchenCounter", "child", 60, "", "LookingForSnacksDispatch")]
    [InlineData("KitchenCounter", "parent", 60, "MalfunctionAnts1", "ShakeHead", "NeedExterminator")]
    [InlineData("KitchenCounter", "parent", 60, "MalfunctionStoveFire", "FixingStove")]
    [InlineData("KitchenCounter", "child", 60, "MalfunctionStoveFire", "ShakeHead", "eSayTooYoung")]
    [InlineData("KitchenCounter", "cook", 60, "", "WorkKitchenDispatch")]
    [InlineData("KitchenNECounter", "cook", 60, "", "WorkKitchenDispatch")]
    [InlineData("KitchenNECounter", "cook", 60, "MalfunctionStoveFire", "FixingStove")]
    [InlineData("KitchenSink", "cook", 60, "", "WorkKitchenDispatch")]
    [InlineData("KitchenSink", "parent", 30, "", "GetADrink")]
    [InlineData("KitchenSink", "parent", 31, "", "LookingForSnacksDispatch")]
    [InlineData("KitchenSink", "parent", 31, "Dishes", "CleanDishes")]
    [InlineData("KitchenSink", "parent", 31, "MalfunctionKitchenSink", "FixingKitchenSink")]
    [InlineData("KitchenSink", "child", 31, "MalfunctionKitchenSink", "ShakeHead", "eSayTooYoung")]
    [InlineData("KitchenTable", "parent", 50, "", "PreparingAMeal")]
    [InlineData("KitchenTable", "child", 50, "", "ShakeHead", "eSayTooYoung")]
    [InlineData("KitchenTable", "child", 50, "Meal0", "HavingAMealDispatch")]
    [InlineData("KitchenTable", "child", 50, "Groceries", "PuttingAwayGroceries")]
    [InlineData("KitchenTrash", "parent", 50, "", "TakingOutKitchenTrash")]
    [InlineData("KitchenFridge", "parent", 50, "MalfunctionFridge", "ShakeHead", "NeedTechFixingFridge")]
    [InlineData("Shower", "parent", 50, "", "Shower")]
    [InlineData("Shower", "parent", 50, "MalfunctionShower", "FixingShower")]
    [InlineData("Shower", "child", 50, "MalfunctionShower", "ShakeHead", "eSayTooYoung")]
    [InlineData("Shower", "parent", 50, "MalfunctionCloggedBathroom", "ShakeHead", "NeedPlumber")]
    [InlineData("BathroomSink", "parent", 50, "MalfunctionBRoomSink", "FixingBRoomSink")]
    [InlineData("Toilet", "parent", 50, "MalfunctionToilet", "FixingToilet")]
    [InlineData("Toilet", "parent", 50, "", "LOGIC_IGNORE")]
    public void A_fixture_gives_a_fitting_plan_or_says_why_not(
        string fixture,
        string who,
        int hunger,
        string state,
        string plan,
        string why = "")
    {
        Villager person = who == "child" ? Child : Parent;
        if (who == "cook")
            person.status!.career.SetSpecificCareer("PastryDesigner");
        person.Hunger = hunger;
        person.Dirtiness = 50;
        EventManager.Game.OnPropActivate(state);
        try
        {
            Assert.Equal(state == "MalfunctionStoveFire", Find(fixture).ObserveMessage == "ObserveFire");
            Assert.Equal(plan, Ask(Find(fixture), person));
            Assert.Equal(why.Length > 0 ? [Utils.Localize(why)] : [], _said);
        }
        finally
        {
            EventManager.Game.OnPropDeactivate(state);
            EventManager.Game.OnReleaseSemaphore(person.Identifier);
        }
    }

    [Theory]
    [InlineData("Shower", "clean parent")]
    [InlineData("CarouselSmall", "clean parent")]
    [InlineData("OfficeBookShelf", "parent with a baby")]
    [InlineData("LawnMower", "child")]
    [InlineData("BBQSmallStd", "child")]
    [InlineData("OfficePhone", "child")]
    public void Whoever_would_refuse_a_thing_thinks_of_the_reason_while_held_over_it(string id, string who)
    {
        InteractiveObject thing = Island.instance!.GetTarget(id) ?? FurnitureOnMapManager.Instance.Create(id)!;
        Villager person = who == "child" ? Child : Parent;
        person.Dirtiness = 0;
        person.status!.isPregnant = who == "parent with a baby";
        person.SetCarryingBaby(1, destroy: !person.status.isPregnant);

        string thought = thing.ObserveString(person);
        Assert.Empty(_said);
        thing.InteractWithObject(person.Position, person, userInteraction: true);
        _house.Live(0.3);

        person.status.isPregnant = false;
        person.SetCarryingBaby(1, destroy: true);
        if (thing is PlaceableInteractiveObject)
            EngineObject.DestroyNow(thing.Owner);
        Assert.Equal([Utils.Localize(thought)], _said.Select(Utils.Localize));
    }

    [Fact]
    public void The_clean_notice_too_that_the_shower_is_broken()
    {
        Parent.Dirtiness = 0;
        EventManager.Game.OnPropActivate("MalfunctionShower");

        string thought = Find("Shower").ObserveString(Parent);

        EventManager.Game.OnPropDeactivate("MalfunctionShower");
        Assert.Equal("ObserveBroken", thought);
    }

    [Theory]
    [InlineData("OfficeWestWorkstationMonitor", "MalfunctionComputer")]
    [InlineData("OfficeEastWorkstationMonitor", "MalfunctionInternet")]
    public void A_better_monitor_shows_the_outage_of_the_one_behind_it(string monitor, string sign)
    {
        EventManager.Game.OnPropActivate(sign);

        bool isShown = World.FindAll<InventoryInteractiveObject>(includeInactive: true).Single(one => one.Identifier == monitor)
            .PropIsActive(sign);

        EventManager.Game.OnPropDeactivate(sign);
        Assert.True(isShown);
    }

    [Theory]
    [InlineData("CollectionCabinet", 0.5f, 0.9f, "Office")]
    [InlineData("CollectionCabinet", 1, 0.84f, "Office")]
    [InlineData("KitchenFridge", 0.5f, 0.9f, "Kitchen")]
    [InlineData("CoffeeTablePine", 0.5f, 0.3f, "Room2_Old")]
    public void Whoever_refuses_a_thing_stands_before_it(string thing, float across, float up, string room)
    {
        Parent.Hunger = 0;
        Rect shape = World.FindAll<InteractiveObject>().First(one => one.Identifier == thing).Owner.Get<Collider>()!.Area;

        LivingHouse.Drop(Parent, on: shape.Min + shape.Size * new Vector2(across, up));

        Vector2 place = Parent.Position.AsVector2();
        Assert.False(Parent.IsDoingAsTold);
        Assert.Equal(room, RoomManager.instance!.RoomAt(place)?.Name);
        Assert.True(HvGrid.IsWalkablePredicate(HvGrid.Instance.NodeFromWorldPoint(Parent.Position)), "in furniture");
        Assert.False(DepthOrder.Hides(place), "hidden");
    }

    [Fact]
    public void Small_children_dig_in_the_bin_and_not_beside_it()
    {
        ((PeepAnimationController)Child.AnimationController).GrowTo(3);
        Child.StartPlan("DiggingGarbage");
        _house.LiveUntil(static () => Child.CurrentStep?.data.miscStr == "Bend", seconds: 60);

        Assert.InRange(Vector2.Distance(Find("KitchenTrash").Middle, Child.Position.AsVector2()), 0, 40);
        Assert.Equal(BodyDirection.NorthWest, Child.AnimationController.BodyDirection);
    }

    [Theory]
    [InlineData(19, "ShakeHead")]
    [InlineData(20, "Shower")]
    public void Only_the_dirty_shower(int dirtiness, string plan)
    {
        Parent.Dirtiness = dirtiness;
        Find("Shower").InteractWithObject(Parent.Position, Parent, userInteraction: true);

        Assert.Equal(plan, Parent.GetCurrentPlanId());
    }

    [Theory]
    [InlineData("Lawnmower", 12, true)]
    [InlineData("Lawnmower", 13, false)]
    [InlineData("Spa", 4, true)]
    [InlineData("Spa", 5, false)]
    public void Hotspots_refuse_children_who_are_too_young(string type, int years, bool isRefused)
    {
        var thing = (InteractiveObject)new SceneObject(type).Add(new StationaryInteractiveObject { ObjectType = type });
        Hotspots.AddTo(thing);
        int age = Child.Age;
        Child.Age = years * VillagerInfo.GetAgeData().ageSlices;

        thing.Owner.Get<Hotspot>()!.GetObjectPlan(Child, thing, out _, out _);

        Child.Age = age;
        EngineObject.DestroyNow(thing.Owner);
        Assert.Equal(isRefused, _said.Contains(Utils.Localize("eSayTooYoung")));
    }

    [Theory]
    [InlineData(14, "")]
    [InlineData(15, "UsingPhone")]
    public void Only_adults_use_the_phone(int years, string plan)
    {
        int age = Child.Age;
        Child.Age = years * VillagerInfo.GetAgeData().ageSlices;

        string chosen = Find("OfficePhone").DecidePlan(Child, "", out _, out _);

        Child.Age = age;
        Assert.Equal(plan, chosen);
    }

    [Theory]
    [InlineData("PoolLargeStd", 4, "ShakeHead")]
    [InlineData("PoolLargeStd", 5, "PlayInPool")]
    [InlineData("PoolLargeStd", 30, "SwimmingPool")]
    [InlineData("PingpongTableStd", 5, "ShakeHead")]
    [InlineData("CarouselSmall", 12, "RidingCarousel")]
    [InlineData("CarouselSmall", 13, "ShakeHead")]
    [InlineData("SlotMachineFruit", 13, "ShakeHead")]
    public void Some_furniture_is_not_for_all_ages(string item, int years, string plan)
    {
        PlaceableInteractiveObject piece = FurnitureOnMapManager.Instance.Create(item)!;
        int age = Child.Age;
        Child.Age = years * VillagerInfo.GetAgeData().ageSlices;

        string chosen = Ask(piece, Child);

        Child.Age = age;
        EngineObject.DestroyNow(piece.Owner);
        Assert.Equal(plan, chosen);
    }

    [Theory]
    [InlineData(499, 1)]
    [InlineData(500, 2)]
    [InlineData(999, 2)]
    [InlineData(1000, 0)]
    public void The_open_fridge_shows_how_much_food_is_left(int food, int frame)
    {
        PropFridge fridge = Find("KitchenFridge").props.OfType<PropFridge>().First();
        int before = GameSave.GetCurrency("FD");
        GameSave.SetCurrency("FD", food);

        fridge.Activate(playSound: false);
        fridge.Deactivate(playSound: false);

        GameSave.SetCurrency("FD", before);
        Assert.Equal(frame, fridge.fridgeFrames.IndexOf(fridge.myRenderer!.Sprite!));
        BreadAndCansProp onTop = fridge.fridgeBreadsAndCans!;
        Assert.Equal((frame == 0, frame == 2), (onTop.fridgeBreads!.Enabled, onTop.fridgeCans!.Enabled));
    }

    [Fact]
    public void A_tap_turns_the_shower_off_and_sends_its_user_out()
    {
        InteractiveObject shower = Find("Shower");
        Parent.Dirtiness = 90;
        shower.InteractWithObject(Parent.Position, Parent, userInteraction: true);
        Tap(shower);
        Assert.True(shower.PropIsActive("Shower"));
        Assert.Equal("Shower", Parent.GetCurrentPlanId());

        Tap(shower);

        Assert.False(shower.PropIsActive("Shower"));
        Assert.NotEqual("Shower", Parent.GetCurrentPlanId());
    }

    [Theory]
    [InlineData("VIP_Closed", "VIPClosed-plan")]
    [InlineData("VIP_Open", "Sub-VIPInsideTent")]
    public void The_tent_lets_people_in_while_the_lounge_is_open(string lounge, string plan)
    {
        RoomManager rooms = RoomManager.instance!;
        rooms.TurnRoomOn(lounge, noWorkers: true);
        _house.Live(0.1);
        InteractiveObject tent = rooms.GetRoom(lounge, isSilent: false)!.GetInteractiveObject("Tent")!;

        tent.InteractWithObject(Parent.Position, Parent, userInteraction: true);
        _house.Live(0.5);

        Assert.Equal(plan, Parent.GetCurrentPlanId());
        Assert.True(tent.PropIsActive(lounge), "no sign");
        RoomManager.IfRoomActiveClose(lounge);
    }

    [Fact]
    public void A_knock_brings_out_whoever_rests_in_the_tent()
    {
        RoomManager.instance!.TurnRoomOn("VIP_Open", noWorkers: true);
        _house.Live(0.1);
        InteractiveObject tent = HouseManager.FindVIP()!.GetInteractiveObject("Tent")!;
        tent.InteractWithObject(Parent.Position, Parent, userInteraction: true);
        _house.LiveUntil(Parent.IsHidden, 60);

        Tap(tent);

        Assert.False(Parent.IsHidden());
        RoomManager.IfRoomActiveClose("VIP_Open");
    }

    [Fact]
    public void Running_water_stops_by_itself()
    {
        InteractiveObject sink = Find("KitchenSink");
        Tap(sink);
        Assert.True(sink.PropIsActive("KitchenSinkWater"));
        _house.Skip(TimeSpan.FromSeconds(21));
        Assert.False(sink.PropIsActive("KitchenSinkWater"));
    }

    [Fact]
    public void Groceries_on_the_table_fill_the_larder()
    {
        GameSave.AddServerItemToClient(new ServerInventoryItem { ItemId = "GoodGroceries2", ItemInstanceId = "bag", RemainingUses = 2 });
        InteractiveObject table = Find("KitchenTable");
        int food = GameSave.GetCurrency("FD");
        Component bag = new SceneObject("Bag").Add(new Groceries { itemID = "GoodGroceries2", type = FoodGroups.dairy, organic = true });
        InventoryBar.SelectedClickable = (ClickableItem)bag;
        _house.Live(0.1);

        Tap(table);
        Tap(table);

        InventoryBar.SelectedClickable = null;
        Assert.Equal(food + SimLoopInfo.GetFoodData().foodAmounts["GoodGroceries2"], GameSave.GetCurrency("FD"));
        Assert.Equal([false, true, false, false], GameSave.NutritionSnobAchievement);
        Assert.Equal([true, false, false, false], table.props.Take(4).Select(place => place!.isActive));
        Assert.All(LivingHouse.People, person => Assert.Equal("PuttingAwayGroceries", person.GetCurrentPlanId()));
        Assert.Empty(_house.Complaints);
    }

    [Fact]
    public void Groceries_do_not_stay_on_the_table_while_everybody_mourns()
    {
        foreach (Villager person in LivingHouse.People)
            person.StartPlan("MourningTheDead");
        InventoryBar.SelectedClickable = (ClickableItem)new SceneObject("Bag").Add(Groceries.For("GoodGroceries2")!);
        _house.Live(0.1);

        Tap(Find("KitchenTable"));

        InventoryBar.SelectedClickable = null;
        Assert.False(Find("KitchenTable").PropIsActive("Groceries"));
    }

    [Fact]
    public void Somebody_puts_away_the_groceries_that_others_were_called_away_from()
    {
        InventoryBar.SelectedClickable = (ClickableItem)new SceneObject("Bag").Add(Groceries.For("GoodGroceries2")!);
        _house.Live(0.1);
        Tap(Find("KitchenTable"));
        InventoryBar.SelectedClickable = null;

        foreach (Villager person in LivingHouse.People)
            person.SetIdlePlan(Couple.Plan("Rest", Couple.Wait(1)), forgetPlans: true, triggerAbort: true);

        _house.LiveUntil(() => !Find("KitchenTable").PropIsActive("Groceries"), seconds: 600);
    }

    [Theory]
    [InlineData("PetFoodBag", "Sub-PuttingAwayPetFood")]
    [InlineData("Groceries4", "Sub-PuttingAwayGroceries-Adult")]
    public void Pet_food_on_the_table_goes_to_the_pets(string item, string plan)
    {
        GameSave.AddServerItemToClient(new ServerInventoryItem { ItemId = item, ItemInstanceId = item, RemainingUses = 1 });
        var bag = (ClickableItem)new SceneObject("Bag").Add(Groceries.For(item)!);
        bag.itemID = item;
        InventoryBar.SelectedClickable = bag;
        _house.Live(0.1);

        Tap(Find("KitchenTable"));
        Decisions.All["PuttingAwayGroceries"](Parent);

        InventoryBar.SelectedClickable = null;
        Assert.Contains(Parent.Plans[0].plan!.steps, step => step.planId == plan);
    }

    private static void ClearTable()
    {
        EventManager.Game.OnPropDeactivate("Meal0");
        for (int place = 0; place < 4; place++)
            EventManager.Game.OnPropDeactivate($"Groceries{place}");
    }

    private static StationaryInteractiveObject Find(string fixture) =>
        World.FindAll<StationaryInteractiveObject>().First(thing => thing.Identifier == fixture);

    private static string Ask(InteractiveObject fixture, Villager person)
    {
        string plan = fixture.GetObjectPlan(person, out _, out _);
        return plan == "Decide" ? fixture.DecidePlan(person, plan, out _, out _) : plan;
    }

    private static void Tap(InteractiveObject fixture) => fixture.Touched(new SceneObject("Hand").Add<GameInputControl>());

    private void Listen(StatusReport? report) => _said.Add(report?.message ?? "");

    public sealed class Family() : LivingHouse(
        3,
        new DateTime(2026, 6, 1, 12, 0, 0, DateTimeKind.Utc),
        ("Ann Park", VillagerGender.female, 30),
        ("Tim Park", VillagerGender.male, 9));
}
