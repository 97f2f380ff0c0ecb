using System.Numerics;
using Engine;
using Game.Tests.Household;
using Game.Tests.Life;
using Game.Tests.Plans;
using Hearthvale.Character;
using Navigation;

namespace Game.Tests.House;

/// <summary>Somebody who is put on a person means that one, whatever else is there.</summary>
public sealed class MeetingDropTests
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_is_dropped_on_the_partner_takes_the_baby_or_hears_who_could(bool isCaregiver)
    {
        using var house = new MarriedCouple();
        house.Ann.status!.isPregnant = true;
        house.Ann.SetCarryingBaby(1, destroy: false);
        house.Tom.CareGiver = isCaregiver;
        List<string> said = LivingHouse.Listen();

        Assert.True(house.Ann.InteractWithObject(house.Tom.Position, house.Tom, userInteraction: true));

        Assert.Equal(isCaregiver, house.Ann.GetCurrentPlanId().Contains("BabyExchange", StringComparison.Ordinal));
        Assert.Equal(isCaregiver ? [] : [Utils.Localize("eSayWhoTakesBaby").Replace("[name]", "Tom", StringComparison.Ordinal)], said);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_is_dropped_on_a_partner_at_work_hands_over_the_baby_unless_the_partner_is_ill(bool isIll)
    {
        using var house = new MarriedCouple();
        VillagerManager.Instance.CreateVillager("Max", VillagerGender.male, 30).CareGiver = true;
        Pregnancy.Impregnate(house.Ann, house.Tom, twins: false, triplets: false);
        if (isIll)
            house.Tom.SetSymptom(VillagerSymptom.head);
        List<string> said = LivingHouse.Listen();

        house.Tom.StartPlan("OfficeCarreerWork");
        Assert.True(house.Tom.InteractWithObject(house.Ann.Position, house.Ann, userInteraction: true));

        Assert.Equal(isIll ? [Utils.Localize("eSayTooSickForBaby")] : [], said);
        if (isIll)
            return;
        // Without a plan he might choose to go on working.
        Assert.NotEmpty(house.Tom.Plans);
        house.Await(house.Tom.IsCaringForBaby, seconds: 60);
    }

    [Fact]
    public void One_of_two_who_stand_together_answers_once()
    {
        var noon = new DateTime(2026, 6, 1, 12, 0, 0, DateTimeKind.Utc);
        using var house = new LivingHouse(
            1, noon, ("Ann Park", VillagerGender.female, 30), ("Tom Park", VillagerGender.male, 30), ("Ben Park", VillagerGender.male, 30));
        house.Live(0.2);
        GameSave.BabyTimer = GameSystem.GetGameDateTime().AddHours(2);
        (Villager ann, Villager tom) = (LivingHouse.People[0], LivingHouse.People[1]);
        // At work they would complain, and near a thing it would take the drop.
        foreach (Villager person in LivingHouse.People)
        {
            person.SetIdlePlan(Couple.Plan("Rest", Couple.Wait(9999)), forgetPlans: true, triggerAbort: true);
            person.PlaceOn(HvGrid.Instance.NodeFromWorldPoint(new Vector3(2000, 1000, 0)));
        }

        List<string> answers = LivingHouse.Listen();

        LivingHouse.Drop(ann, on: tom.MyCollider!.Area.Centre);

        Assert.Single(answers);
    }

    [Fact]
    public void A_story_for_a_child_is_no_question_to_whoever_stands_beside_it()
    {
        var noon = new DateTime(2026, 6, 1, 12, 0, 0, DateTimeKind.Utc);
        using var house = new LivingHouse(
            1,
            noon,
            ("Ann Park", VillagerGender.female, 30),
            ("Kim Park", VillagerGender.female, 8),
            ("Tom Park", VillagerGender.male, 30));
        house.Live(0.2);
        GameSave.BabyTimer = GameSystem.GetGameDateTime().AddHours(2);
        (Villager ann, Villager kim, Villager tom) = (LivingHouse.People[0], LivingHouse.People[1], LivingHouse.People[2]);
        kim.SetPosition(new Vector3(1700, 1100, 0)); // on the lawn
        tom.SetPosition(kim.Position + new Vector3(0, 4, 0)); // behind her
        DepthOrder.Arrange();

        LivingHouse.Drop(ann, on: kim.MyCollider!.Area.Centre);

        Assert.Contains(ann.GetCurrentPlanId(), (string[])["TellStory", "Tickeling"]);
    }

    [Fact]
    public void Whoever_is_embraced_at_the_table_stays_near_it()
    {
        using var house = new MarriedCouple();
        InteractiveObject table = Island.instance!.GetTarget("KitchenTable")!;
        foreach (int seat in Enumerable.Range(0, table.SitPointCount))
        {
            Vector2 chair = table.GetSitPointInWorld(seat).AsVector2();
            house.Ann.SetPosition(new Vector3(chair, 0));

            house.Hug();

            Assert.InRange(Vector2.Distance(chair, house.Ann.Position.AsVector2()), 0, 80);
        }
    }

    [Fact]
    public void A_partner_in_front_of_a_thing_takes_the_drop()
    {
        using var house = new MarriedCouple();
        house.Tom.SetIdlePlan(Couple.Plan("Rest", Couple.Wait(9999)), forgetPlans: true, triggerAbort: true);
        Vector2 counter = World.FindAll<InteractiveObject>().First(thing => thing.ObjectType == "KitchenCounter")
            .Owner.Get<PolygonCollider>()!.Area.Centre;
        LivingHouse.Hold(house.Ann, over: counter);
        Assert.Equal("KitchenCounter", GameController.WithinPointOfInterest(house.Ann.Transform)!.ObjectType);

        house.Tom.SetPosition(new Vector3(counter, 0));
        Vector2 middle = house.Tom.Owner.GetAllInChildren<Collider>().First().Area.Centre;
        house.Tom.SetPosition(new Vector3(2 * counter - middle, 0));

        Assert.Same(house.Tom, GameController.WithinPointOfInterest(house.Ann.Transform));
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(-30, false)] // the hand aims at the smudge in front of the feet
    public void Whoever_is_held_on_somebody_leaves_a_smudge_beside_them_alone(float ringBelowFeet, bool isMet)
    {
        using var house = new MarriedCouple();
        house.Tom.SetIdlePlan(Couple.Plan("Rest", Couple.Wait(9999)), forgetPlans: true, triggerAbort: true);
        house.Live(0.2);
        int index = CollectiblesManager.SpawnTrash(TrashKind.Smudge.Name, TrashKind.Smudge.Ground);
        PickupObject smudge = CollectiblesManager.Pickups.Single(piece => piece.TrashIndex == index);
        Rect tom = house.Tom.MyCollider!.Area;
        var feet = new Vector2(tom.Centre.X, tom.Y);
        smudge.Transform.Position = new Vector3(feet - new Vector2(0, 18), smudge.Transform.Position.Z);

        LivingHouse.Hold(house.Ann, over: feet + new Vector2(0, ringBelowFeet));

        Assert.Same(isMet ? house.Tom : smudge, GameController.WithinPointOfInterest(house.Ann.Transform));
    }

    [Theory]
    [InlineData("KitchenTable", 0)]
    [InlineData("KitchenTable", 62)]
    [InlineData("CouchFurn", 62)]
    [InlineData("AdultBedFurn", 0)]
    [InlineData("AdultBedFurn", 62)]
    public void A_partner_takes_the_drop_from_the_seat_below(string seat, float fromRingToHand)
    {
        using var house = new MarriedCouple();
        InteractiveObject thing = World.FindAll<InteractiveObject>().First(one => one.ObjectType == seat);
        (house.Tom.Energy, house.Tom.Hunger) = (10, 90);
        thing.InteractWithObject(house.Tom.Position, house.Tom, userInteraction: true);
        house.LiveUntil(() => ((PeepAnimationController)house.Tom.AnimationController).IsSeated, 300);
        house.Live(1);
        house.Tom.Hunger = 10;

        LivingHouse.Hold(house.Ann, over: house.Tom.MyCollider!.Area.Centre - new Vector2(0, fromRingToHand));
        Assert.Same(house.Tom, GameController.WithinPointOfInterest(house.Ann.Transform));
        house.Ann.StopDrag();

        house.Await(() => house.Tom.GetCurrentPlanId() == "GoInHouseTarget" || house.Ann.GetCurrentPlanId() == "GoInHouseTarget", 30);
    }

    [Fact]
    public void A_hug_ends_when_the_partner_is_led_away()
    {
        using var house = new MarriedCouple();
        LivingHouse.Hold(house.Ann, over: house.Tom.MyCollider!.Area.Centre);
        house.Ann.StopDrag();
        Assert.Equal("HugSprite", house.Ann.GetCurrentPlanId());
        house.Tom.GiveUp();
        house.Tom.StartPlan("ShakeHead");

        house.LiveUntil(() => house.Ann.GetCurrentPlanId() != "HugSprite", 5);
        Assert.DoesNotContain(house.Tom.GetCurrentPlanId(), (string[])["GoInHouseTarget", "Arguing", "Arguing1"]);
    }

    [Fact]
    public void A_partner_who_only_panics_before_a_leak_leaves_the_drop_to_it()
    {
        using var house = new MarriedCouple();
        Breakdowns.KitchenSink.TryStart();
        InteractiveObject sink = World.FindAll<InteractiveObject>().First(Breakdowns.KitchenSink.IsShownBy);
        house.Tom.StartPlan("FreakOutKitchenSinkLeak");
        Vector2 middle = sink.Owner.Get<PolygonCollider>()!.Area.Centre;
        house.Tom.SetPosition(new Vector3(middle - new Vector2(0, 40), 0));

        LivingHouse.Hold(house.Ann, over: middle);

        Assert.Same(sink, GameController.WithinPointOfInterest(house.Ann.Transform));
    }

    [Fact]
    public void Who_is_dropped_on_somebody_at_the_table_while_no_baby_can_come_joins_them()
    {
        using var house = new MarriedCouple();
        InteractiveObject table = World.FindAll<InteractiveObject>().First(static one => one.ObjectType == "KitchenTable");
        house.Tom.Hunger = 90;
        table.InteractWithObject(house.Tom.Position, house.Tom, userInteraction: true);
        house.Await(() => ((PeepAnimationController)house.Tom.AnimationController).IsSeated, 300);
        GameSave.BabyTimer = GameSystem.GetGameDateTime().AddHours(2);

        LivingHouse.Hold(house.Ann, over: house.Tom.MyCollider!.Area.Centre);

        Assert.Same(table, GameController.WithinPointOfInterest(house.Ann.Transform));
    }

    [Fact]
    public void A_child_says_why_somebody_with_a_baby_does_not_play()
    {
        using var house = new MarriedCouple();
        Villager ben = VillagerManager.Instance.CreateVillager("Ben", VillagerGender.male, 8);
        Pregnancy.Impregnate(house.Ann, house.Tom, twins: false, triplets: false);
        List<string> said = LivingHouse.Listen(to: ben);

        house.Ann.InteractWithObject(ben.Position, ben, userInteraction: true);

        Assert.Equal(["eSayBabyNeedsArms"], said);
    }

    [Fact]
    public void Whoever_is_dropped_on_a_guest_at_a_wall_stands_beside_them()
    {
        using var house = new MarriedCouple();
        Villager guest = VillagerManager.Instance.CreateVillager(Someone.Aged(40), VillagerType.guest, dontSetId: false)!;
        guest.PlaceOn(HvGrid.Instance.NodeFromWorldPoint(new Vector3(1012, 1228, 0)));

        LivingHouse.Drop(house.Ann, on: guest.MyCollider!.Area.Centre);

        Assert.InRange(Vector2.Distance(guest.Position.AsVector2(), house.Ann.Position.AsVector2()), 40, 60);
    }

    [Fact]
    public void A_child_who_is_dropped_on_a_parent_behind_a_wall_stays_with_them()
    {
        var noon = new DateTime(2026, 6, 1, 12, 0, 0, DateTimeKind.Utc);
        using var house = new LivingHouse(3, noon, ("Tom Park", VillagerGender.male, 30), ("Kim Park", VillagerGender.female, 8));
        house.Live(0.2);
        (Villager tom, Villager kim) = (LivingHouse.People[0], LivingHouse.People[1]);
        tom.SetPosition(new Vector3(1312, 1264, 0));

        LivingHouse.Drop(kim, on: tom.MyCollider!.Area.Centre);

        Assert.Contains(kim.GetCurrentPlanId(), (string[])["ListenStory", "BeingTickeled"]);
        Assert.InRange(Vector2.Distance(tom.Position.AsVector2(), kim.Position.AsVector2()), 0, 60);
    }

    [Theory]
    [InlineData(2, "eSayTooYoung")]
    [InlineData(8, "eSayNotUpForIt")] // with a headache
    [InlineData(16, "eSayConfused")]
    public void Whoever_cannot_play_with_a_child_says_so(int age, string remark)
    {
        var noon = new DateTime(2026, 6, 1, 12, 0, 0, DateTimeKind.Utc);
        using var house = new LivingHouse(1, noon, ("Ben Park", VillagerGender.male, age), ("Kim Park", VillagerGender.female, 9));
        house.Live(0.2);
        (Villager ben, Villager kim) = (LivingHouse.People[0], LivingHouse.People[1]);
        if (age == 8)
            ben.SetSymptom(VillagerSymptom.head);
        List<string> said = LivingHouse.Listen(to: ben);

        kim.InteractWithObject(kim.Position, ben, userInteraction: true);

        Assert.Equal([Utils.Localize(remark)], said);
    }

    [Fact]
    public void Whoever_gets_a_pet_at_work_says_that_the_piece_starts_over()
    {
        using var house = new MarriedCouple();
        Pet.AdoptPetCheat("Cat");
        house.Ann.StartPlan("WorkKitchen0");
        house.Ann.Plans[0].times[0] = 1;
        List<string> said = LivingHouse.Listen(to: house.Ann);

        house.Ann.InteractWithObject(house.Ann.Position, VillagerManager.Instance.Pets[0], userInteraction: true);

        Assert.Equal([Utils.Localize("eSayTakenFromWork")], said);
    }
}
