using System.Numerics;
using Engine;
using Game.Tests.Plans;
using Navigation;
using Screens;

namespace Game.Tests.Life;

public sealed class MourningTests
{
    [Fact]
    public void The_dead_lie_on_the_bed_while_the_family_mourns_beside_it()
    {
        using var house = new MarriedCouple();
        PlaceableInteractiveObject bed = HouseQueries.PlacesToLie(Vector3.Zero).First();

        house.Tom.Happiness = 95;
        house.Ann.Health = 0;
        house.Live(1);

        Assert.InRange(house.Tom.Happiness, 30, 50);
        Assert.Same(bed.Owner, ObjectLook.FindSeat(house.Ann.Position.AsVector2())?.Thing.Owner);
        Assert.False(house.Tom.TakeSeat(bed.ObjectType, out _));
        Assert.Equal("MourningTheDead", house.Tom.GetCurrentPlanId());
        Assert.InRange(Vector3.Distance(house.Tom.Position, house.Ann.Position), 0, 250);
        house.Await(() => house.Ann == null, seconds: 90);
        Assert.Single(GameSave.Villagers.GetObjects());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_view_stays_with_the_mourners_although_a_pet_or_the_maid_is_selected(bool isPet)
    {
        using var house = new MarriedCouple();
        Pet.AdoptPetCheat("Cat");
        VillagerManager.Instance.GetWorkerTypeAndCount("MaidService", setFocus: false, null);
        AbstractVillager selected = isPet ? VillagerManager.Instance.Pets[0] : VillagerManager.Instance.tempWorkers[0];
        selected.SetPosition(new Vector3(2000, 700, 0));
        selected.UpdateCurrentNode();
        house.Live(2);
        VillagerSelectionAndReportController.SelectedAbstractVillager = selected;

        house.Ann.Health = 0;
        house.Live(5);

        Assert.True(CameraController.GetMainCamera()!.Visible.Contains(house.Ann.Position.AsVector2()));
    }

    [Fact]
    public void Furniture_in_the_hand_stays_where_it_is_when_the_view_goes_to_the_dead()
    {
        using var player = new Player();
        Villager founder = player.StartNewGame();
        PlaceableInteractiveObject couch = FurnitureOnMapManager.Instance.GetAllFurnitureOfType("CouchFurn")[0];
        Vector2 meadow = new(1900, 850);
        InventoryBar.IsDecorating = true;

        player.Drag(couch, meadow, whileHeld: () => founder.Health = 0);

        Assert.InRange(Vector2.Distance(couch.Transform.Position.AsVector2(), meadow), 0, 50);
    }

    [Fact]
    public void Who_dies_in_the_shower_is_laid_out_in_their_clothes()
    {
        using var house = new MarriedCouple();
        house.Ann.StartPlan("ShowerAnyBathroom");
        house.LiveUntil(() => house.Ann.IsInSwimwear, 90);
        house.Ann.Health = 0;
        house.Live(1);
        Assert.False(house.Ann.IsInSwimwear);
    }

    [Fact]
    public void Mourners_stay_until_the_burial_unless_somebody_else_dies()
    {
        using var house = new LivingHouse(
            1,
            new DateTime(2026, 6, 1, 12, 0, 0, DateTimeKind.Utc),
            ("Ann", VillagerGender.female, 35),
            ("Tom", VillagerGender.male, 36),
            ("Kim", VillagerGender.male, 12));
        (Villager ann, Villager tom, Villager kim) = (LivingHouse.People[0], LivingHouse.People[1], LivingHouse.People[2]);
        ann.Health = 0;
        house.Live(20);
        kim.SetPosition(new Vector3(1400, 1000, 0));
        kim.UpdateCurrentNode();
        kim.GiveUp();
        house.Live(30);
        Assert.InRange(Vector3.Distance(kim.Position, tom.Position), 0, 300);
        Assert.Equal(("MourningTheDead", "MourningTheDead"), (tom.GetCurrentPlanId(), kim.GetCurrentPlanId()));

        tom.Health = 0;
        house.Live(1);
        Assert.Equal(("BeingDead", "MourningTheDead"), (tom.GetCurrentPlanId(), kim.GetCurrentPlanId()));
        Assert.InRange(Vector3.Distance(kim.Position, tom.Position), 0, 250);
    }

    [Fact]
    public void The_family_gathers_around_a_grave_and_not_in_one_spot()
    {
        using var house = new MarriedCouple();
        Pet.AdoptPetCheat("Dog");
        house.Live(1);

        VillagerManager.Instance.Pets[0].Health = 0;
        house.LiveUntil(() => house.Ann.GetCurrentPlanId() == "MournPetGrave", seconds: 2);

        Assert.False(PersonalSpace.AreTooClose(house.Ann, house.Tom));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_joins_the_family_beside_a_deathbed_mourns_too(bool isChild)
    {
        using var house = new LivingHouse(
            1, new DateTime(2026, 6, 1, 12, 0, 0, DateTimeKind.Utc), ("Ann", VillagerGender.female, 35), ("Kim", VillagerGender.male, 12));
        (Villager ann, Villager kim) = (LivingHouse.People[0], LivingHouse.People[1]);
        GameSave.FamilyTree.StartFamilyTree(ann);
        kim.Health = 0;
        house.Live(1);

        VillagerSave newcomer = VillagerManager.Instance.GenerateRandomVillagerSave(isChild);
        if (isChild)
        {
            newcomer.age = 8 * VillagerInfo.GetAgeData().ageSlices;
            GameSave.AdoptionPendingQueue = new AdoptionQueue { Save = newcomer, adoptedAge = newcomer.age };
            AdoptionReply.TakeIn();
        }
        else
        {
            Wedding.Hold(ann, newcomer, "Tom", dowry: 0);
        }

        house.Live(1);
        Assert.Equal(["MourningTheDead", "BeingDead", "MourningTheDead"], LivingHouse.People.Select(person => person.GetCurrentPlanId()));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_person_is_mourned_before_a_pet_whoever_dies_first(bool isPetFirst)
    {
        using var house = new MarriedCouple();
        Pet.AdoptPetCheat("Dog");
        Pet dog = VillagerManager.Instance.Pets[0];
        house.Live(1);

        (isPetFirst ? (AbstractVillager)dog : house.Ann).Health = 0;
        house.Live(8);
        Assert.Equal("uiTripBurial", Journey.Obstacle);
        dog.Health = house.Ann.Health = 0;
        house.Live(1);

        Assert.Equal(
            ("Pet-BeingDead", "BeingDead", "MourningTheDead"),
            (dog.GetCurrentPlanId(), house.Ann.GetCurrentPlanId(), house.Tom.GetCurrentPlanId()));
        Assert.InRange(Vector3.Distance(house.Tom.Position, house.Ann.Position), 0, 250);
        house.LiveUntil(static () => World.Find<PetDeathScreenAnimated>() is not null, seconds: 60);
        house.Await(() => house.Ann == null && house.Tom.GetCurrentPlanId() is not ("MourningTheDead" or "MournPetGrave"), 110);
    }

    [Fact]
    public void Who_dies_in_the_hand_of_the_player_is_laid_out_like_everybody()
    {
        using var house = new MarriedCouple();
        house.Ann.CanDrag(new SceneObject("Hand").Add<GameInputControl>());
        Assert.True(house.Ann.Dragging);

        house.Ann.Health = 0;
        house.Live(1);

        Assert.False(house.Ann.Dragging);
        Assert.NotNull(ObjectLook.FindSeat(house.Ann.Position.AsVector2()));
        house.Await(() => house.Ann == null, seconds: 90);
    }

    [Fact]
    public void Who_dies_on_the_way_out_is_buried_too()
    {
        using var house = new MarriedCouple();
        house.Ann.SetLeftHome("College");
        house.Live(1);

        house.Ann.Health = 0;
        house.Live(1);

        Assert.Equal("BeingDead", house.Ann.GetCurrentPlanId());
    }

    [Fact]
    public void Perfume_is_not_wasted_on_a_widower()
    {
        using var house = new MarriedCouple();
        house.Ann.Health = 0;
        house.Live(1);

        InventoryBar.SelectedClickable = new SceneObject("Perfume").Add<ClickableItem>();
        InventoryBar.SelectedClickable.itemID = "Perfume";
        bool isUsed = house.Tom.DispatchRotatingSundry();

        InventoryBar.SelectedClickable = null;
        Assert.False(isUsed);
    }

    [Fact]
    public void The_dead_are_buried_while_the_player_is_away()
    {
        using var player = new Player();
        player.Launch();
        Residents.Add("Ann", VillagerGender.female, 35);
        Residents.Add("Tom", VillagerGender.male, 38);
        Residents.SkipOpening();
        player.EnterHouse();
        VillagerManager.Instance.villagers[1].Health = 0;
        player.Wait(5);

        player.ComeBackAfter(TimeSpan.FromMinutes(3));

        Assert.Equal("Ann", Assert.Single(VillagerManager.Instance.villagers).FirstName);
        player.WaitUntil(() => player.TopWindow is DeathScreenAnimated);
    }

    [Fact]
    public void The_dead_take_no_plans_but_their_own()
    {
        using var house = new MarriedCouple();
        house.Ann.Health = 0;
        house.Live(1);

        house.Ann.StartPlan("Celebrate");
        house.Ann.SetLeftHome("ShortTermBoardingSchool");
        house.Ann.GiveUp();

        Assert.Equal(("BeingDead", false), (house.Ann.GetCurrentPlanId(), house.Ann.LeavingHome()));
        house.Await(() => house.Ann == null, seconds: 90);
        house.Await(() => house.Tom.GetCurrentPlanId() != "MourningTheDead", seconds: 10);
    }

    [Fact]
    public void A_new_pet_is_fetched_after_the_burial()
    {
        using var house = new MarriedCouple();
        house.Ann.Health = 0;
        house.Live(1);

        VillagerManager.Instance.PurchasePet("PetTabbyPlain");
        house.Live(10);
        Assert.Equal("MourningTheDead", house.Tom.GetCurrentPlanId());

        house.Await(() => VillagerManager.Instance.Pets[0].Owner.ActiveSelf, seconds: 300);
        Assert.True(house.Ann == null);
    }

    [Fact]
    public void An_island_event_waits_for_the_burial()
    {
        using var player = new Player(new GameSetup { HasIslandEvents = true });
        player.Launch();
        Residents.Add("Ann", VillagerGender.female, 35);
        Residents.Add("Tom", VillagerGender.male, 38);
        Residents.SkipOpening();
        player.EnterHouse();
        Villager tom = VillagerManager.Instance.villagers[1];
        tom.Health = 0;
        DateTime due = GameSave.IslandEventTimer = GameSystem.GetGameDateTime();

        player.WaitUntil(() => player.TopWindow is DeathScreenAnimated, seconds: 120);
        Assert.Equal(due, GameSave.IslandEventTimer);
        player.Wait(2);
        player.Click(Target.OnScreen(Screen.Size / 2));
        player.WaitUntil(() => GameSave.IslandEventTimer != due, seconds: 20);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_dead_stay_on_the_floor_when_their_bed_is_taken_away(bool isRoomChanged)
    {
        using var house = new MarriedCouple();
        house.Ann.Health = 0;
        house.Live(1);

        var bed = (PlaceableInteractiveObject)house.Ann.planObject!;
        if (isRoomChanged)
            RoomOccupants.StopUsing([bed], room: null);
        else
            bed.dragging = true;
        house.Live(1);

        Assert.Equal("BeingDead", house.Ann.GetBev());
        Assert.True(HvGrid.Instance.NodeFromWorldPoint(house.Ann.Position).IsWalkable);
        Assert.Null(ObjectLook.FindSeat(house.Ann.Position.AsVector2()));
    }

    [Fact]
    public void Two_who_die_together_lie_in_different_places()
    {
        using var house = new MarriedCouple();

        house.Ann.Health = house.Tom.Health = 0;
        house.Live(1);

        Assert.NotEqual(house.Ann.Position.AsVector2(), house.Tom.Position.AsVector2());
        house.Await(() => house.Ann == null && house.Tom == null, seconds: 90);
    }

    [Theory]
    [InlineData("CouchFurn", 0)]
    [InlineData("CouchFurn", 10)]
    [InlineData("", 0)]
    [InlineData("", 10)]
    public void Without_a_double_bed_two_dead_lie_apart(string furniture, double secondsBetween)
    {
        using var house = new MarriedCouple();
        TakeAwayPlacesToLie(but: furniture);

        house.Ann.Health = 0;
        house.Live(secondsBetween);
        house.Tom.Health = 0;
        house.Live(1);

        Assert.InRange(Vector2.Distance(house.Ann.Position.AsVector2(), house.Tom.Position.AsVector2()), 90, 300);
        house.Await(() => house.Ann == null && house.Tom == null, seconds: 90);
    }

    [Fact]
    public void Two_dead_pets_lie_apart()
    {
        using var house = new MarriedCouple();
        Pet.AdoptPetCheat("Dog");
        Pet.AdoptPetCheat("Cat");
        house.Live(1);

        List<Pet> pets = VillagerManager.Instance.Pets;
        pets.ForEach(static pet => pet.Health = 0);
        house.Live(1);

        Assert.InRange(Vector2.Distance(pets[0].Position.AsVector2(), pets[1].Position.AsVector2()), 24, 300);
    }

    [Fact]
    public void Who_is_dropped_on_the_deathbed_mourns()
    {
        using var house = new MarriedCouple();
        house.Ann.Health = 0;
        house.Live(1);

        house.Ann.planObject!.InteractWithObject(house.Ann.Position, house.Tom, userInteraction: true);

        Assert.Equal("MourningTheDead", house.Tom.GetCurrentPlanId());
    }

    [Fact]
    public void A_pet_keeps_its_farewell_when_a_person_dies_after_it()
    {
        using var house = new MarriedCouple();
        Pet.AdoptPetCheat("Dog");
        LifeEventQueue queue = GameSave.LifeEvents;
        queue.QueueLifeEventPending(ELifeEventId.eLifeEvent_College, house.Tom.status, null);
        queue.QueueLifeEventPending(ELifeEventId.eLifeEvent_PetDeath, VillagerManager.Instance.Pets[0].SaveData, null);

        queue.QueueLifeEventPending(ELifeEventId.eLifeEvent_Death, house.Ann.status, null);

        Assert.Equal(
            [ELifeEventId.eLifeEvent_PetDeath, ELifeEventId.eLifeEvent_Death],
            queue.eventQueue.Select(static waiting => waiting.lifeEvent));
    }

    [Fact]
    public void Without_furniture_the_dead_lie_at_the_default_spot()
    {
        using var house = new MarriedCouple();
        TakeAwayPlacesToLie();

        house.Ann.Health = 0;
        house.Live(1);

        Assert.Equal(Island.instance!.GetTargetWayPoint("DefaultDeadSpot")!.Loc(), house.Ann.Position.AsVector2());
        house.Await(() => house.Ann == null, seconds: 90);
    }

    [Fact]
    public void Only_the_dead_lie_on_the_floor_outdoors()
    {
        using var house = new MarriedCouple();
        Vector2 yard = Island.instance!.GetTargetWayPoint("DefaultDeadSpot")!.Loc();

        Assert.NotNull(RoomManager.instance!.RoomAt(StandingRoom.FindToLie(house.Tom, yard)!.Value));
        house.Tom.Health = 0;
        Assert.Null(RoomManager.instance.RoomAt(StandingRoom.FindToLie(house.Tom, yard)!.Value));
    }

    [Fact]
    public void Nobody_lies_on_the_floor_behind_a_cupboard()
    {
        using var house = new MarriedCouple();
        house.Tom.Health = 0;
        PlaceableInteractiveObject cupboard = FurnitureInUse.Put(FurnitureInUse.Take("BookCaseOak"));

        Vector2 place = StandingRoom.FindToLie(house.Tom, cupboard.Owner.Get<Standing>()!.Ground.FarCorner + new Vector2(0, 30))!.Value;

        Assert.False(DepthOrder.Hides(place, size: 0));
    }

    private static void TakeAwayPlacesToLie(string but = "")
    {
        while (HouseQueries.PlacesToLie(Vector3.Zero).FirstOrDefault(piece => piece.ObjectType != but) is { } piece)
        {
            FurnitureOnMapManager.Instance.RemoveFromTypeLists(piece, pickUp: true);
            GameSave.FurnitureSaveNew.RemoveObjectByKey(piece.Identifier);
            EngineObject.DestroyNow(piece.Owner);
        }
    }
}
