using System.Numerics;
using Game.Tests.Plans;

namespace Game.Tests.Life;

public sealed class BabyTests
{
    [Theory]
    [InlineData(30, 100, 30, 100, 105)]
    [InlineData(31, 100, 30, 100, 103)]
    [InlineData(50, 100, 50, 100, 63)]
    [InlineData(51, 100, 30, 100, 0)]
    [InlineData(25, 40, 25, 70, 75)]
    public void The_chance_of_a_baby_falls_with_age_and_infertility(int herAge, int herFertility, int hisAge, int hisFertility, int chance)
    {
        using var house = new MarriedCouple();
        Assert.Equal(chance, Conception.ChanceOfPregnancy(herAge, herFertility, hisAge, hisFertility));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void A_hug_leads_to_a_baby_who_becomes_a_person_a_year_later(int seed)
    {
        using var house = new MarriedCouple(seed);

        house.Hug();
        house.Await(house.Ann.IsCaringForBaby, seconds: 120);
        int[] expected = [.. GameSave.PendingKids.Select(baby => baby.uniqueId)];
        Assert.Equal(expected, MarriedCouple.ChildrenOnTree.Select(child => child.uniqueID));
        Assert.Equal("eSayAlreadyPregnant", Embrace.FindRefusal(house.Tom, house.Ann));

        house.Skip(TimeSpan.FromHours(2.2));

        Assert.Equal(expected, LivingHouse.People.Skip(2).Select(child => child.UniqueId));
        Assert.All(LivingHouse.People.Skip(2), child => Assert.Equal(1, child.DisplayAge()));
        Assert.DoesNotContain(LivingHouse.People, person => person.IsCaringForBaby() || person.IsPregnant());
        Assert.Empty(GameSave.PendingKids);
        Assert.Empty(house.Complaints);
    }

    [Fact]
    public void Half_the_daughters_look_like_their_father()
    {
        const int RedHair = 13, RedPlaits = 15;
        using var house = new MarriedCouple();
        house.Tom.status!.headSkinId = RedHair;
        List<VillagerSave> children = [];
        while (children.Count < 80)
        {
            Pregnancy.Impregnate(house.Ann, house.Tom, twins: false, triplets: false);
            children.Add(GameSave.PendingKids[0]);
            house.Ann.status!.isPregnant = false;
            MarriedCouple.ChildrenOnTree.Clear();
        }

        ILookup<VillagerGender, int> heads = children.ToLookup(child => child.gender, child => child.headSkinId);
        Assert.InRange(heads[VillagerGender.female].Average(head => head == RedPlaits ? 1 : 0), 0.2, 0.8);
        Assert.InRange(heads[VillagerGender.male].Average(head => head == RedHair ? 1 : 0), 0.2, 0.8);
    }

    [Fact]
    public void Newborn_twins_stand_beside_their_parent_and_each_other()
    {
        using var house = new MarriedCouple();
        Pregnancy.Impregnate(house.Ann, house.Tom, twins: true, triplets: false);
        house.Ann.SimPregnancy();
        Assert.DoesNotContain(
            LivingHouse.People,
            static one => LivingHouse.People.Exists(other => other != one && PersonalSpace.AreTooClose(one, other)));
    }

    [Theory]
    [InlineData("RockingTheBaby")]
    [InlineData("Idle")]
    public void Nobody_goes_on_rocking_a_baby_that_stands_beside_them(string plan)
    {
        using var house = new MarriedCouple();
        Pregnancy.Impregnate(house.Ann, house.Tom, twins: false, triplets: false);
        house.Ann.StartPlan(plan);
        house.LiveUntil(() => house.Ann.AnimationController.CurrentAction == "Rock", 120);
        house.Ann.SimPregnancy();
        Assert.NotEqual("Rock", house.Ann.AnimationController.CurrentAction);
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(1)]
    public void Whoever_is_embraced_turns_to_the_other(int lookedTo)
    {
        using var house = new MarriedCouple();
        house.Ann.AnimationController.SetDirection(new Vector2(lookedTo, -1));
        house.Hug();
        Assert.InRange(house.Ann.GetStandPoint(null).X, -60, -30);
    }

    [Theory]
    [InlineData("CouchCorduroy", 1)]
    [InlineData("CommunitySofa", 2)] // On the second seat, one would sit with their back to the other.
    public void A_couple_takes_two_free_seats_beside_each_other(string item, int first)
    {
        using var house = new MarriedCouple();
        Villager lodger = VillagerManager.Instance.CreateVillager("Max", VillagerGender.male, 30);
        lodger.SetIdlePlan(Couple.Plan("Rest", Couple.Wait(9999)), forgetPlans: true, triggerAbort: true);
        foreach (PlaceableInteractiveObject piece in FurnitureOnMapManager.Instance.GetAllFurniture())
            piece.HandleOccupySemaphore("Seat1", lodger.Identifier);
        List<string> said = LivingHouse.Listen();
        house.Hug();
        house.Await(() => said.Contains("NeedCouchOrBed"), seconds: 30);

        PlaceableInteractiveObject sofa = FurnitureInUse.Put(FurnitureInUse.Take(item));
        sofa.HandleOccupySemaphore("Seat0", lodger.Identifier);
        house.Hug();
        Villager[] couple = [house.Tom, house.Ann];
        house.Await(() => Array.TrueForAll(couple, static one => one.CurrentStep?.data.miscStr == "Cuddle"), seconds: 90);

        Assert.Equal([first, first + 1], couple.Select(one => sofa.GetSemaphoreIndex(one.Identifier)));
        Assert.All(couple, one => Assert.InRange(
            Vector2.Distance(one.Position.AsVector2(), sofa.GetSitPointInWorld(sofa.GetSemaphoreIndex(one.Identifier)).AsVector2()), 0, 1));
        // They sit, and don't lie as in bed.
        Assert.All(couple, static one => Assert.NotEqual("Cuddle", one.AnimationController.CurrentAction));
    }

    [Fact]
    public void A_couple_disturbs_nobody_while_another_sofa_is_free()
    {
        using var house = new MarriedCouple();
        Villager lodger = VillagerManager.Instance.CreateVillager("Max", VillagerGender.male, 30);
        lodger.SetIdlePlan(Couple.Plan("Rest", Couple.Wait(9999)), forgetPlans: true, triggerAbort: true);
        FurnitureInUse.RemoveAll();
        PlaceableInteractiveObject near = FurnitureInUse.Put(FurnitureInUse.Take("CouchCorduroy"));
        near.HandleOccupySemaphore("Seat0", lodger.Identifier);
        PlaceableInteractiveObject free = FurnitureInUse.Take("CouchCorduroy");
        free.SetPosition(near.Transform.Position + new Vector3(0, 160, 0));
        FurnitureInUse.Put(free);

        house.Hug();
        house.Await(() => Embrace.IsUnderWay(house.Ann) && house.Ann.planObject is not null, seconds: 30);
        Assert.Same(free, house.Ann.planObject);
    }

    [Theory]
    [InlineData("BedOakDouble")]
    [InlineData("CommunitySofa")] // Its seats are far apart, but nobody gets up again.
    public void Whoever_is_first_in_bed_waits_for_the_other(string item)
    {
        using var house = new MarriedCouple();
        house.Tom.AddLike(VillagerLikes.running);
        house.Ann.AddDislike(VillagerLikes.running);
        FurnitureInUse.RemoveAll();
        PlaceableInteractiveObject bed = FurnitureInUse.Put(FurnitureInUse.Take(item));
        house.Ann.SetPosition(new Vector3(1500, 700, 0));
        house.Ann.UpdateCurrentNode();

        house.Hug();
        Villager[] couple = [house.Tom, house.Ann];
        house.Await(() => Array.TrueForAll(couple, static one => one.CurrentStep?.data.miscStr == "Cuddle"), seconds: 120);

        Assert.All(couple, one => Assert.InRange(
            Vector2.Distance(one.Position.AsVector2(), bed.GetSitPointInWorld(bed.GetSemaphoreIndex(one.Identifier)).AsVector2()), 0, 1));
    }

    [Fact]
    public void Groceries_and_a_new_pet_wait_for_a_couple_on_its_way_to_bed()
    {
        using var house = new MarriedCouple();
        house.Hug();
        house.Await(() => house.Ann.GetBev() == "GoInHouseTarget", seconds: 30);

        VillagerManager.Instance.MakeAllVillagersDoIt("PuttingAwayGroceries", 0, int.MaxValue, VillagerGender.none, 0);
        VillagerManager.Instance.PurchasePet("PetTabbyPlain");
        house.Await(house.Ann.IsPregnant, seconds: 60);

        Assert.Equal(("CelebratingBaby", "CelebratingBaby"), (house.Ann.GetBev(), house.Tom.GetBev()));
        house.Await(() => VillagerManager.Instance.Pets[0].Owner.ActiveSelf, seconds: 120);
    }

    [Fact]
    public void Two_who_come_from_afar_to_hand_over_a_baby_stop_beside_each_other()
    {
        using var house = new MarriedCouple();
        Pregnancy.Impregnate(house.Ann, house.Tom, twins: false, triplets: false);
        house.Tom.CareGiver = true;
        house.Tom.SetPosition(house.Ann.Position + new Vector3(90, 0, 0));

        Decisions.All["DoBabyExchange"](house.Ann);
        Decisions.All["MoveToTheLeft"](house.Ann);
        Decisions.All["MoveToTheRight"](house.Tom);

        Vector3[] places = [.. ((string[])["leftBaby", "rightBaby"]).Select(Island.instance!.GetTargetWayPointV3)];
        Assert.Equal(40, Vector3.Distance(places[0], places[1]));
    }

    [Theory]
    [InlineData("", "", true)]
    [InlineData("", "cooking", false)]
    [InlineData("cooking", "", false)]
    public void Only_parents_who_have_time_take_turns_with_the_baby(string hers, string his, bool isCalled)
    {
        using var house = new MarriedCouple();
        Pregnancy.Impregnate(house.Ann, house.Tom, twins: false, triplets: false);
        Occupy(house.Ann, hers);
        string plan = Occupy(house.Tom, his);

        house.Skip(TimeSpan.FromMinutes(Pregnancy.MinutesWithBaby + 10));

        Assert.Equal(isCalled, house.Tom.GetCurrentPlanId() != plan);

        static string Occupy(Villager person, string type)
        {
            VillagerPlan plan = Couple.Plan("Occupation", Couple.Wait(9999));
            plan.planTypes.Add(type);
            person.SetIdlePlan(plan, forgetPlans: true, triggerAbort: true);
            return plan.id;
        }
    }

    [Fact]
    public void A_couple_says_when_there_will_be_no_baby()
    {
        using var house = new MarriedCouple();
        house.Ann.Fertility = house.Tom.Fertility = 0;
        // Any younger, chance would have a say.
        house.Ann.status!.age = 50 * VillagerInfo.GetAgeData().ageSlices;
        List<string> said = LivingHouse.Listen();
        Conception.Try();
        house.Ann.InteractWithObject(house.Ann.Position, house.Tom, userInteraction: true);
        Assert.Equal(["No baby this time. Ask us again in 20 minutes.", "Not yet. Ask me again in 20 minutes."], said);
    }

    [Fact]
    public void A_baby_that_is_born_during_an_absence_is_four_at_most()
    {
        using var house = new MarriedCouple();
        Pregnancy.Impregnate(house.Ann, house.Tom, twins: false, triplets: false);

        house.Skip(TimeSpan.FromDays(2));

        Assert.Equal(4, LivingHouse.People[2].DisplayAge());
    }

    [Fact]
    public void Only_the_heads_of_the_household_may_have_babies()
    {
        using var house = new MarriedCouple();
        Villager lodger = VillagerManager.Instance.CreateVillager("Max", VillagerGender.male, 30);

        Assert.Null(Embrace.FindRefusal(house.Tom, house.Ann));
        Assert.Equal("eSayNoClick", Embrace.FindRefusal(lodger, house.Ann));

        house.Ann.status!.age = 52 * VillagerInfo.GetAgeData().ageSlices;
        Assert.Equal("eSayTooOld", Embrace.FindRefusal(house.Tom, house.Ann));
    }

    [Theory]
    [InlineData(3, 3)]
    [InlineData(2, 2)]
    [InlineData(2, 1, true)]
    [InlineData(1, 1)]
    [InlineData(1, 0, true)]
    [InlineData(0, 0)]
    public void Triplets_take_only_the_places_that_are_left(int places, int babies, bool hasApplied = false)
    {
        using var house = new MarriedCouple();
        while (GameSave.FamilyTree.EmptyOffspringSlots() > places)
            GameSave.FamilyTree.AddOffspring(new VillagerSave("Kim", VillagerGender.male, 5)
            {
                uniqueId = GameSave.GetFreeVillagerUniqueID(),
            });

        GameSave.AdoptionPending = hasApplied;
        Assert.Equal(babies > 0, VillagerManager.Instance.IsRoomToPopulate());
        Assert.Equal(babies > 0, Pregnancy.Impregnate(house.Ann, house.Tom, twins: false, triplets: true));
        house.Skip(TimeSpan.FromHours(2.2));

        Assert.Equal(2 + babies, LivingHouse.People.Select(person => person.ID).Distinct().Count());
        Assert.Equal(places - babies, GameSave.FamilyTree.EmptyOffspringSlots());
    }

    [Theory]
    [InlineData(0)]
    [InlineData(60)]
    [InlineData(400)]
    public void A_baby_is_handed_over_from_any_distance(int distance)
    {
        using var house = new MarriedCouple();
        Pregnancy.Impregnate(house.Ann, house.Tom, twins: true, triplets: false);
        house.Tom.SetPosition(house.Ann.Position + new Vector3(distance, 0, 0));
        house.Tom.UpdateCurrentNode();
        // Somebody who works takes no baby.
        house.Tom.StartPlan("Idle");

        VillagerManager.Instance.TakeBaby(house.Tom);
        house.Await(house.Tom.IsCaringForBaby, seconds: 90);

        Assert.False(house.Ann.IsCaringForBaby());
        house.Skip(TimeSpan.FromHours(2.2));
        Assert.Equal(4, LivingHouse.People.Count);
    }

    [Fact]
    public void The_partner_takes_a_turn_with_the_baby_without_being_asked()
    {
        using var house = new MarriedCouple();
        Pregnancy.Impregnate(house.Ann, house.Tom, twins: false, triplets: false);

        // Each slice of age brings one try, which fails while the partner is busy.
        Assert.Contains(Enumerable.Range(0, 10), _ =>
        {
            house.Skip(TimeSpan.FromMinutes(GameSettings.gameSpeedNorm));
            return house.Game.HappensWithin(45, house.Tom.IsCaringForBaby);
        });
    }

    [Fact]
    public void Whoever_gives_up_the_care_while_the_partner_works_is_relieved_later()
    {
        using var house = new MarriedCouple();
        Pregnancy.Impregnate(house.Ann, house.Tom, twins: false, triplets: false);
        house.Tom.StartPlan("OfficeCarreerWork");
        house.Ann.SetCaregiverStatus(willCaregive: false, takeBaby: false);
        house.Live(1);
        Assert.Equal("OfficeCarreerWork", house.Tom.GetCurrentPlanId());

        house.Tom.StartPlan("Idle");
        VillagerManager.Instance.ChangeCareGiver();
        house.Await(house.Tom.IsCaringForBaby, seconds: 90);
    }

    [Fact]
    public void The_album_names_the_babies_until_their_carrier_is_relieved()
    {
        using var house = new MarriedCouple();
        var player = new Player(house.Game);
        Pregnancy.Impregnate(house.Ann, house.Tom, twins: true, triplets: false);
        VillagerSelectionAndReportController.SelectedVillager = house.Ann;
        NewMenuController.instance!.openProfileMenu();
        house.Game.Play(0.1);
        Assert.True(player.SeesPartOf(string.Join(", ", GameSave.PendingKids.Select(baby => baby.FirstName))));

        Engine.World.Find<ProfileMenu>()!.ToggleTakingCareOfBaby();
        Assert.True(player.Sees("uiProfileBaby"));
    }

    [Fact]
    public void Events_about_the_baby_make_nobody_a_caregiver()
    {
        using var house = new MarriedCouple();
        Pregnancy.Impregnate(house.Ann, house.Tom, twins: false, triplets: false);
        house.Tom.SetCaregiverStatus(willCaregive: false, takeBaby: false);
        IslandEventDefinition nappies = IslandEventsManager.GetIslandEvent("RanOutOfDiapers")!;

        Assert.True(nappies.canFire());
        Assert.Equal((house.Ann, false), (nappies.getVillager(), house.Tom.CareGiver));
    }

    [Fact]
    public void A_student_away_is_no_caregiver_for_the_babies_at_home()
    {
        using var house = new MarriedCouple();
        VillagerManager.Instance.CreateVillager("Max", VillagerGender.male, 20).LeftHouse();

        Assert.False(house.Tom.SetCaregiverStatus(willCaregive: false, takeBaby: false));
        Assert.True(house.Ann.SetCaregiverStatus(willCaregive: false, takeBaby: false));
    }

    [Fact]
    public void Whoever_puts_the_baby_down_close_to_death_takes_it_up_again_when_better()
    {
        using var house = new MarriedCouple();
        Pregnancy.Impregnate(house.Ann, house.Tom, twins: false, triplets: false);
        house.Ann.Health = 0;
        Assert.False(house.Ann.IsCaringForBaby());

        house.Ann.Health = 20;
        Assert.True(house.Ann.IsCaringForBaby());
    }

    [Fact]
    public void Nobody_rocks_a_baby_that_they_dont_hold()
    {
        using var house = new MarriedCouple();
        Pregnancy.Impregnate(house.Ann, house.Tom, twins: false, triplets: false);
        house.Ann.Health = 0;
        house.Ann.StartPlan("Idle");
        Decisions.All["Idle"](house.Ann);
        Assert.DoesNotContain(house.Ann.Plans[0].plan!.steps, static step => step.data.miscStr == "Rock");
        Assert.False(house.Ann.CanDoBehaviour(DataStorage.FindPlan("RockingTheBaby")!.requirements, "RockingTheBaby"));
    }

    [Fact]
    public void Whoever_carries_babies_survives_until_they_are_born()
    {
        using var house = new MarriedCouple();
        Pregnancy.Impregnate(house.Ann, house.Tom, twins: true, triplets: false);
        house.Ann.Health = house.Tom.Health = 0;

        house.Await(() => house.Tom == null, seconds: 120);
        house.Skip(TimeSpan.FromHours(2.2));

        Assert.Equal(
            MarriedCouple.ChildrenOnTree.Select(child => child.uniqueID),
            LivingHouse.People.Where(person => !person.IsAdult()).Select(child => child.UniqueId));
        Assert.Equal(2, GameSave.FamilyTree.CountSurivingChildren());
        Assert.Empty(GameSave.PendingKids);
    }
}
