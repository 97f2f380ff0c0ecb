using System.Numerics;
using Engine.Rigs;
using Game.Tests.Plans;
using Hearthvale.Character;

namespace Game.Tests.Behaviours;

public sealed class RestingTests(Couple house) : DecisionTest(house)
{
    private const string Couch = "CookieCrumbsSofa", AdultBed = "WaterBed", KidsBed = "VideoGamesBed", BunkBed = "KidsBedLowBunk";

    [Theory]
    [InlineData(35, "Sub-UseCouch-2 | UseCouchPlanA-2")]
    [InlineData(36, "Sub-UseCouch-1-SW | UseCouchPlanA-1")]
    public void Tired_people_rest_on_the_couch(int energy, string plans)
    {
        Place(Couch, "SW");
        Ann.Energy = energy;
        Assert.Equal(plans, Decide(Ann, "UseCouch"));
    }

    [Theory]
    [InlineData("SleepAdult", "Sub-SleepAdult-0SE |", "Sub-SleepAdult-0SE |", "Sub-SleepAdult-0SE |", AdultBed, Couch, KidsBed)]
    [InlineData("SleepKids", "Sub-SleepKids-0SE |", "Sub-SleepKids-1SE |", "Sub-SleepKids-2SE |", KidsBed, AdultBed, Couch)]
    public void Sleepers_take_the_best_place_that_is_free(string label, string first, string second, string third, params string[] items)
    {
        List<PlaceableInteractiveObject> places = [.. items.Select(item => Place(item))];
        House.Live(0.1);
        foreach ((PlaceableInteractiveObject place, string plans) in places.Zip([first, second, third]))
        {
            Assert.Equal(plans, Decide(Ann, label));
            Assert.Same(place, Ann.planObject);
            Ann.GiveUp();
            Fill(place);
        }

        Assert.Contains("SleepKids", Decide(Ann, label), StringComparison.Ordinal);
        Assert.Null(Ann.planObject);
    }

    [Theory]
    [InlineData("NappingCouch", Couch, "Sub-NappingCouch-1 |", "gives up")]
    [InlineData("UseCouch", Couch, "Sub-UseCouch-0 |", "gives up")]
    [InlineData("FeelingVerySick", AdultBed, "Sub-FeelingVerySick-CantFindFurn |", "Sub-FeelingVerySick-CantFindFurn |")]
    public void Without_a_free_place_people_rest_elsewhere(string label, string item, string whenTaken, string whenMissing)
    {
        Assert.Equal(whenMissing, Decide(Ann, label));
        Fill(Place(item));
        Assert.Equal(whenTaken, Decide(Ann, label));
    }

    [Theory]
    [InlineData("FeelingVerySick", 9, KidsBed)]
    [InlineData("FeelingVerySick", 17, KidsBed)]
    [InlineData("SleepAdult", 17, KidsBed)]
    [InlineData("SleepAdult", 17, Couch)]
    public void Children_leave_the_double_bed_to_their_parents(string label, int years, string other)
    {
        Place(AdultBed);
        PlaceableInteractiveObject own = Place(other);
        House.Live(0.1);
        int age = Ann.status!.age;
        Ann.status.age = years * VillagerInfo.GetAgeData().ageSlices;
        Decide(Ann, label);
        Ann.status.age = age;
        Assert.Same(own, Ann.planObject);
    }

    [Theory]
    [InlineData(Couch, false, KidsBed)]
    [InlineData(BunkBed, false, BunkBed)]
    [InlineData(KidsBed, true, KidsBed, KidsBed)]
    public void Teenagers_leave_the_last_place_in_childrens_beds_to_a_child(string taken, bool isInBed, params string[] beds)
    {
        foreach (string item in (string[])[.. beds, Couch])
            Place(item);
        House.Live(0.1);
        (int ann, int tom) = (Ann.status!.age, Tom.status!.age);
        int year = VillagerInfo.GetAgeData().ageSlices;
        (Ann.status.age, Tom.status.age) = (17 * year, 9 * year);
        if (isInBed)
        {
            Tom.StartPlan("FeelingVerySick");
            House.Until(static () => Tom.planObject is not null);
        }

        Decide(Ann, "SleepAdult");
        (Ann.status.age, Tom.status.age) = (ann, tom);
        Assert.Equal(taken, Ann.planObject?.Identifier);
    }

    [Fact]
    public void Without_a_free_couch_nobody_sleeps_standing()
    {
        Fill(Place(Couch));
        Ann.StartPlan("NappingCouch");
        House.Until(
            () =>
            {
                Assert.NotEqual("FallAsleep", Ann.AnimationController.CurrentAction);
                return Ann.GetBev() != "NappingCouch";
            },
            patience: 60);
    }

    [Theory]
    [InlineData("NE", 1)]
    [InlineData("NW", 1)]
    [InlineData("SE", -1)]
    public void People_reach_a_couch_from_the_front(string facing, int up)
    {
        Vector2 seat = Place(Couch, facing).GetSitPointInWorld(0).AsVector2();
        House.Live(0.1);
        Ann.SetDestination(seat, forced: false);
        Assert.Equal(up, Math.Sign(Ann.NavDestination.Y - seat.Y));
        Ann.StopWalking();
    }

    [Fact]
    public void Sleepers_keep_their_arms_under_the_quilt()
    {
        Place("BedPineDouble");
        Ann.Energy = 5;
        Ann.StartPlan("SleepAdult");
        House.Until(() => Ann.AnimationController.CurrentAction?.StartsWith("Sleep", StringComparison.Ordinal) == true, patience: 60);
        DepthOrder.Arrange();
        Figure figure = Ann.AnimationController.Skeleton;
        Assert.Equal(0, figure.GetSlotAlpha(figure.Rig.FindSlot("Upperarm_R_Tint")));
    }

    [Fact]
    public void Nobody_stands_on_a_sofa()
    {
        PlaceableInteractiveObject sofa = Place(Couch);
        Ann.SetPosition(sofa.GetStandPointInWorld(ensureWalkablePoint: false));
        Ann.UpdateCurrentNode();
        Ann.Energy = 80;
        Ann.StartPlan("UseCouch");
        House.Until(() => IsOnSofa() && Ann.AnimationController.CurrentAction == "Sit In Chair", patience: 60);
        Assert.True(IsOnSofa());
        Ann.StartPlan("GoToKitchenCenter");
        House.Until(() => !IsOnSofa(), patience: 10);
        Assert.False(IsOnSofa());

        bool IsOnSofa()
        {
            bool isOn = ObjectLook.FindSeatAround(Ann.Position.AsVector2()) is not null;
            Assert.True(!isOn || Ann.AnimationController is PeepAnimationController { IsSeated: true });
            return isOn;
        }
    }

    [Fact]
    public void Nobody_stops_beside_somebody_who_sleeps()
    {
        PlaceableInteractiveObject bed = Place(AdultBed);
        Vector2 pillow = bed.GetSitPointInWorld(0).AsVector2(), beside = pillow + new Vector2(60, -40);
        Assert.Equal(beside, StandingRoom.Find(Tom, beside, target: null));

        Ann.StartPlan("SleepAdult");
        House.Until(() => Ann.planObject == bed && Vector2.Distance(Ann.Position.AsVector2(), pillow) < 40);
        Assert.NotEqual(beside, StandingRoom.Find(Tom, beside, target: null));
    }

    [Fact]
    public void Whoever_is_at_boarding_school_takes_up_no_room()
    {
        Tom.SetPosition(new Vector3(1700, 1000, 0));
        Vector2 place = Tom.Position.AsVector2();
        Assert.NotEqual(place, StandingRoom.Find(Ann, place, target: null));

        Tom.LeftHouse();
        Vector2 found = StandingRoom.Find(Ann, place, target: null);
        Tom.ResetLeftHome();
        Assert.Equal(place, found);
    }

    [Fact]
    public void Nobody_stands_before_those_who_sit_on_a_couch()
    {
        Vector2 seat = Place(Couch).GetSitPointInWorld(0).AsVector2(), before = seat - new Vector2(0, 62);
        Ann.SetPosition(new Vector3(seat + new Vector2(500, 0), 0));
        Assert.Equal(before, StandingRoom.Find(Tom, before, target: null));

        Ann.SetPosition(new Vector3(seat, 0));
        House.Live(0.1);
        Assert.NotEqual(before, StandingRoom.Find(Tom, before, target: null));
    }

    [Fact]
    public void Whoever_sat_on_a_couch_goes_to_bed_for_the_night()
    {
        PlaceableInteractiveObject couch = Place(Couch), bed = Place(AdultBed);
        House.Live(0.1);
        Decide(Ann, "UseCouch");
        Ann.currentObject = couch;
        Decisions.All["SleepAdult"](Ann);
        Assert.Same(bed, Ann.planObject);
    }

    [Fact]
    public void Nobody_sits_down_on_somebody_who_has_stayed_after_resting()
    {
        PlaceableInteractiveObject couch = Place(Couch);
        Decide(Ann, "UseCouch");
        Tom.SetPosition(couch.GetSitPointInWorld(Ann.planSeat));
        int taken = Ann.planSeat;
        Ann.GiveUp();
        Decide(Ann, "UseCouch");
        Assert.NotEqual(taken, Ann.planSeat);
    }

    [Theory]
    [InlineData(Couch, "NW", "Sub-CheckingFurnitureMagazineNW", true)]
    [InlineData(AdultBed, "SW", "Sub-CheckingFurnitureMagazineBedSW", true)]
    [InlineData(KidsBed, "SW", "Sub-CheckingFurnitureMagazineNoFreeCouch", false)]
    public void Magazine_readers_walk_to_a_seat_only_if_they_found_one(string item, string facing, string plan, bool walks)
    {
        Place(item, facing);
        Assert.Contains(plan, Decide(Ann, "CheckingFurnitureMagazineCouch").Split(' '));
        Assert.Equal(walks, Ann.Plans[0].plan!.steps[1].action == "go");
    }

    [Theory]
    [InlineData("Tickeling", "Sub-BeingTickeled-1")]
    [InlineData("BeingTickeled", "Sub-Tickeling-1")]
    public void A_chase_ends_with_both_in_one_place(string plan, string partnersEnd)
    {
        Ann.SetIdlePlan(plan, forgetPlans: true, triggerAbort: true);
        House.Until(() => Tom.GetSubBev() == partnersEnd && Tom.CurrentStep?.action != "meet");
        Assert.Equal((plan, partnersEnd), (Ann.GetBev(), Tom.GetSubBev()));
        Assert.InRange(Vector3.Distance(Ann.Position, Tom.Position), 0, 80);
    }

    [Fact]
    public void A_person_who_refuses_steps_aside()
    {
        Ann.SetPosition(new Vector3(global::Island.instance!.GetTargetWayPoint("YardGeneral1")!.Loc(), 0));
        Ann.UpdateCurrentNode();
        Vector3 before = Ann.Position;
        Ann.SetIdlePlan(
            Couple.Plan(Asking, Couple.Step("decision", new PlanStepsData { miscStr = "ShakeHead" }), Couple.Wait(9999)),
            forgetPlans: true,
            triggerAbort: true);
        Assert.InRange(House.Until(() => Ann.GetBevStep() == "2/3"), 0, 5);
        Assert.Equal(before.X, Ann.Position.X, 8f);
        Assert.InRange(Ann.Position.Y - before.Y, 4, 27);
        Assert.False(Ann.IsBusyWithAnotherVillager());
    }

    [Fact]
    public void Nobody_sleeps_beside_others_on_a_sofa_while_a_bed_is_free()
    {
        PlaceableInteractiveObject sofa = Place(Couch), bed = Place(KidsBed);
        Assert.True(Furniture.LinkPeepToFurniture(sofa, Tom, out _));
        Decide(Ann, "SleepAdult");
        Assert.Same(bed, Ann.planObject);
    }

    [Fact]
    public void Who_sleeps_alone_on_a_sofa_lies_along_it()
    {
        PlaceableInteractiveObject sofa = Place(Couch);
        Ann.StartPlan("SleepAdult");
        House.Until(() => Ann.AnimationController.CurrentAction == "Sleep SW");
        Assert.Equal("Sleep SW", Ann.AnimationController.CurrentAction);

        Assert.True(Furniture.LinkPeepToFurniture(sofa, Tom, out _));
        House.Live(0.5);
        Assert.Equal("Doze", Ann.AnimationController.CurrentAction);

        Tom.ReleaseSemaphore();
        House.Live(0.5);
        Assert.Equal("Sleep SW", Ann.AnimationController.CurrentAction);

        Tom.SetPosition(sofa.GetSitPointInWorld(Ann.planSeat == 0 ? 2 : 0));
        House.Live(0.5);
        Assert.Equal("Doze", Ann.AnimationController.CurrentAction);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)] // on the way to their seat
    public void On_a_round_sofa_nobody_hides_somebody_else(bool sits)
    {
        PlaceableInteractiveObject sofa = Place("CommunitySofa");
        for (int taken = 0; taken < sofa.SitPointCount; taken++)
        {
            sofa.ReleaseAllSemaphores();
            if (sits)
                Tom.SetPosition(sofa.GetSitPointInWorld(taken));
            else
                Assert.True(sofa.IsSemaphoreFree($"Seat{taken}", Tom.Identifier));
            Decide(Ann, "UseCouch");
            Assert.NotEqual(sofa.GetSitPointInWorld(taken).X, sofa.GetSitPointInWorld(Ann.planSeat).X);
        }
    }

    [Fact]
    public void Television_is_watched_from_a_sofa_before_it_but_not_beside_sleepers()
    {
        PlaceableInteractiveObject television = Place("TVFlatScreenStd", "SW"), sofa = Place(Couch, "NE");
        sofa.Transform.Position = television.Transform.Position - new Vector3(90, 80, 0);
        Ann.SetPosition(television.Transform.Position + new Vector3(600, 0, 0));
        Assert.True(television.IsSemaphoreFree("", Ann.Identifier));
        Assert.Equal("| Sub-WatchTVDispatch-Couch-NE", Decide(Ann, "WatchTVCouchCheck", television));
        Assert.False(television.DoesSemaphoreContain(Ann.Identifier));
        Assert.StartsWith("| Sub-WatchTVDispatch-1", Decide(Ann, "WatchTVDispatchFindTV"));

        PlaceableInteractiveObject bed = Place(AdultBed);
        bed.Transform.Position = television.Transform.Position + new Vector3(100, 0, 0);
        Tom.StartPlan("SleepAdult");
        Tom.planObject = bed;
        Assert.Equal("| Sub-WatchTVDispatch-NoTV", Decide(Ann, "WatchTVDispatchFindTV"));
    }

    [Fact]
    public void Who_goes_to_bed_beside_a_television_sends_the_watchers_away()
    {
        PlaceableInteractiveObject television = Place("TVFlatScreenStd", "SW"), bed = Place(AdultBed);
        bed.Transform.Position = television.Transform.Position + new Vector3(600, 0, 0);
        television.TurnOn();
        Tom.StartPlan("WatchTVDispatch");
        Tom.TVObject = television;
        Decide(Ann, "SleepAdult");
        Assert.Equal(("WatchTVDispatch", true), (Tom.GetBev(), television.GetOnState()));

        bed.Transform.Position = television.Transform.Position + new Vector3(100, 0, 0);
        Decide(Ann, "SleepAdult");
        Assert.Equal(("", false), (Tom.GetBev(), television.GetOnState()));
    }

    [Theory]
    [InlineData("WatchTVDispatch")]
    [InlineData("WatchMovie")]
    public void A_bed_beside_people_who_watch_television_is_taken_last(string watching)
    {
        PlaceableInteractiveObject television = Place("TVFlatScreenStd", "SW"), noisy = Place(AdultBed), quiet = Place(AdultBed);
        noisy.Transform.Position = television.Transform.Position + new Vector3(100, 0, 0);
        quiet.Transform.Position = television.Transform.Position + new Vector3(600, 0, 0);
        Tom.StartPlan(watching);
        Tom.TVObject = television;
        // Among beds that are equally good, chance decides.
        for (int night = 0; night < 10; night++)
        {
            Decide(Ann, "SleepAdult");
            Assert.Same(quiet, Ann.planObject);
            Ann.GiveUp();
        }
    }

    [Fact]
    public void Who_lies_in_bed_coughs_there()
    {
        PlaceableInteractiveObject bed = Place(AdultBed);
        House.Live(0.1);
        Ann.SetPosition(bed.GetSitPointInWorld(0));
        Assert.Equal("| Sub-SymptomLung-0", Decide(Ann, "SymptomLung"));
        Ann.SetPosition(Ann.Position - new Vector3(300, 0, 0));
        Assert.Equal("| Sub-SymptomLung-1", Decide(Ann, "SymptomLung"));
    }

    [Theory]
    [InlineData(Couch)]
    [InlineData("CafeteriaTable")]
    public void What_somebody_holds_is_not_drawn_over_their_neighbour(string item)
    {
        PlaceableInteractiveObject piece = Place(item);
        House.Live(0.1);
        float[] depths = [.. Enumerable.Range(0, piece.SitPointCount).Select(seat => piece.Look!.DepthOfSeat(seat)).Distinct().Order()];
        float between = depths.Zip(depths.Skip(1), static (one, next) => next - one).Min();
        Assert.InRange(Math.Abs(Ann.AnimationController.GetCarryPoint().Position.Z), 0, between);
    }

    [Theory]
    [InlineData("NappingCouch")]
    [InlineData("Sub-FeelingVerySick-CantFindFurn")]
    public void Who_lies_down_takes_a_sofa_that_nobody_else_uses(string label)
    {
        PlaceableInteractiveObject[] sofas = [Place(Couch), Place(Couch), Place(Couch)];
        House.Live(0.1);
        Assert.True(Furniture.LinkPeepToFurniture(sofas[0], Tom, out _));
        Assert.True(Furniture.LinkPeepToFurniture(sofas[2], Tom, out _));
        Decide(Ann, label);
        Assert.Same(sofas[1], Ann.planObject);
    }

    [Fact]
    public void Who_leaves_a_long_table_slides_out_of_it()
    {
        Ann.SetPosition(Place("CafeteriaTable", "NW").GetSitPointInWorld(2));
        Ann.StartPlan("SittingAtTable");
        House.Until(static () => Ann.AnimationController.CurrentAction == "Sit In Chair", patience: 60);
        Ann.StartPlan("GoToKitchenCenter");
        House.Until(static () => Ann.AnimationController is PeepAnimationController { IsSeated: false }, patience: 20);
        Assert.Null(ObjectLook.FindSeatAround(Ann.Position.AsVector2()));
    }

    [Theory]
    [InlineData("CabinBunk")]
    [InlineData("KidsBedLowBunk")]
    public void A_bunk_bed_sleeps_two(string item)
    {
        PlaceableInteractiveObject bed = Place(item);
        Assert.True(Furniture.LinkPeepToFurniture(bed, Tom, out _));
        Assert.True(Furniture.LinkPeepToFurniture(bed, Ann, out _));
    }

    [Theory]
    [InlineData("SitOnGround SW", true)]
    [InlineData("Lie SW", true)]
    [InlineData("Sit In Chair SW", false)]
    public void Only_furniture_takes_a_shadow_away(string clip, bool hasShadow)
    {
        Figure figure = Ann.AnimationController.Skeleton;
        int shadow = Array.FindIndex(figure.Rig.Parts, static part => part.Name == "Shadow");
        byte[] shapes = figure.Rig.FindClip(clip)!.Posture;
        Assert.Equal(hasShadow, shapes.All(shape => figure.Skin.Find(shadow, Side.Front, shape).Art is not null));
    }

    [Fact]
    public void Whoever_sleeps_without_a_bed_lies_on_the_floor()
    {
        Ann.StartPlan("Sub-SleepKids-3SE");
        House.Until(static () => Ann.AnimationController.CurrentAction?.StartsWith("Sleep", StringComparison.Ordinal) == true);
        for (int i = 0; i < 20; i++)
        {
            House.Live(0.1);
            DepthOrder.Arrange();
        }

        Assert.Equal(-Ann.AnimationController.Skeleton.RestHeight, Ann.AnimationController.Transform.LocalPosition.Y, 0.5);
    }

    [Theory]
    [InlineData("Twirl_CW")]
    [InlineData("RunOnSpot")]
    public void Nobody_spins_or_runs_upright_on_a_sofa(string action)
    {
        PeepAnimationController rig = Ann._peepAnimationController!;
        rig.IsSeated = true;
        rig.PlayAction(action);
        rig.IsSeated = false;
        Assert.Equal("Sit In Chair", rig.CurrentAction);
    }
}
