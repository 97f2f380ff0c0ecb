using System.Numerics;
using Game.Tests.Household;
using Game.Tests.Plans;

namespace Game.Tests.Behaviours;

public sealed class BathroomsTests(Couple house) : DecisionTest(house)
{
    private static Room Bathroom => RoomManager.instance!.GetRoom("Bathroom", isSilent: false)!;

    [Theory]
    [InlineData("FlossingAnyBathroom", "Sub-Flossing-")]
    [InlineData("BrushHairAnyBathroom", "Sub-BrushingHair-")]
    [InlineData("WashHairAnyBathroom", "Sub-WashingHair-")]
    [InlineData("ApplyDeoAnyBathroom", "Sub-ApplyingDeo-")]
    public void The_person_who_reserved_the_sink_uses_it(string label, string use)
    {
        Decide(Ann, label);
        string plan = Ann.GetBev();
        Assert.Equal("| NoBathroomSinkFree", Decide(Tom, label));
        House.Until(() => Ann.GetBev() != plan || Ann.GetSubBev().StartsWith(use, StringComparison.Ordinal));
        Assert.StartsWith(use, Ann.GetSubBev(), StringComparison.Ordinal);
    }

    [Theory]
    [InlineData("PoppingPimple", "BathroomSink", "| Sub-PoppingPimple", "| NoBathroomSinkFree")]
    [InlineData("BrushTeeth", "BathroomSink", "| BrushTeeth BrushTeethPlanA", "| BrushTeeth BrushTeethPlanA")]
    [InlineData("NotFeelingWell", "BathroomSink", "Sub-NotFeelingWell-0 |", "Sub-NotFeelingWell-1 |")]
    [InlineData("Shower", "Shower", "| Shower", "| ShowerFail")]
    public void A_fixture_stays_reserved_for_its_first_user(string label, string fixture, string first, string second)
    {
        Assert.Equal(first, Decide(Ann, label));
        Assert.Equal(second, Decide(Tom, label));
        Assert.Equal([Ann.Identifier], Bathroom.GetInteractiveObject(fixture)!.semaphoreOccupants);
    }

    [Fact]
    public void Nobody_is_called_out_of_the_shower()
    {
        Decide(Ann, "Shower");
        Assert.Equal((false, false), (Ann.HasTime(), Ann.HasTimeFor("HavingAMealDispatch")));
    }

    [Theory]
    [InlineData("Idle", "CheckingNewOutfit")]
    [InlineData("OfficeCarreerWork", "OfficeCarreerWork")]
    public void New_clothes_keep_nobody_from_work(string plan, string afterwards)
    {
        Ann.StartPlan(plan);
        Ann.ApplyNewOutfit(DataStorage.GetClothingItem("OutfitF01")!, triggerBehaviour: true);
        Assert.Equal(afterwards, Ann.GetBev());
    }

    [Theory]
    [InlineData("BrushTeeth", "malfunctionSinkProp", "FreakOutBathroomSinkLeak")]
    [InlineData("FlossingAnyBathroom", "malfunctionSinkProp", "FreakOutBathroomSinkLeak")]
    [InlineData("Shower", "malfunctionShowerProp", "FreakOutShowerLeak")]
    [InlineData("PeepPoop", "malfunctionToiletProp", "FreakOutToiletLeak")]
    public void Leaking_fixtures_are_not_used(string label, string fault, string reaction)
    {
        Ann.Poo = 50;
        Bathroom.ActivateProp(fault);
        string answer = Decide(Ann, label);
        Bathroom.DeactivateProp(fault);
        Assert.Equal($"starts {reaction}", answer);
    }

    [Theory]
    [InlineData(24, "starts ShakeHead", null)]
    [InlineData(25, "starts Poop", "Bathroom")]
    public void The_toilet_needs_an_urge(int urge, string answer, string? room)
    {
        Ann.Poo = urge;
        Assert.Equal((answer, room), (Decide(Ann, "PeepPoop"), Ann.planRoom?.roomID));
    }

    [Fact]
    public void Nobody_is_seen_on_the_toilet()
    {
        Ann.Poo = 50;
        Decide(Ann, "PeepPoop");
        Vector2 seat = Bathroom.GetInteractiveObject("Toilet")!.GetSitPointInWorld(0).AsVector2();
        bool wasHidden = false;
        House.Until(() =>
        {
            Assert.True(Ann.IsHidden() || Vector2.Distance(Ann.Position.AsVector2(), seat) > 20);
            wasHidden |= Ann.IsHidden();
            return wasHidden && !Ann.IsHidden();
        });
        Assert.True(wasHidden);
    }

    [Fact]
    public void Nobody_goes_into_the_toilet_beside_its_door()
    {
        Vector3 door = Bathroom.GetInteractiveObject("Toilet")!.GetStandPointInWorld(ensureWalkablePoint: true), elsewhere = Ann.Position;
        Ann.SetPosition(door);
        Tom.Poo = 50;
        Decide(Tom, "PeepPoop");
        Assert.False(House.Game.HappensWithin(30, Tom.IsHidden));

        Ann.SetPosition(elsewhere);
        House.Until(Tom.IsHidden);

        Assert.Equal((door.X, door.Y), (Tom.Position.X, Tom.Position.Y));
    }

    [Fact]
    public void The_toilet_opens_by_itself_when_its_user_is_called_away()
    {
        Ann.Poo = 50;
        Decide(Ann, "PeepPoop");
        House.Until(Ann.IsHidden);

        House.Calm();

        House.Until(() => !Bathroom.GetInteractiveObject("Toilet")!.PropIsActive("ToiletDoorClosed"), 70);
    }

    [Fact]
    public void A_shower_that_is_broken_off_runs_until_somebody_turns_it_off()
    {
        InteractiveObject shower = Bathroom.GetInteractiveObject("Shower")!;
        Ann.Dirtiness = 90;
        shower.InteractWithObject(Ann.Position, Ann, userInteraction: true);
        House.Until(() => shower.PropIsActive("Shower"));
        Assert.True(shower.PropIsActive("Shower"));

        Ann.GiveUp();
        Assert.True(shower.PropIsActive("Shower"));

        Tom.StartPlan("TurnOffShower");
        House.Until(() => !shower.PropIsActive("Shower"));
        Assert.Null(ObjectLook.FindSeat(Tom.Position.AsVector2())); // He reaches in from outside.
    }

    [Fact]
    public void A_baby_is_not_seen_in_the_shower()
    {
        GameSave.AddPendingKid(Someone.Aged(0));
        Ann.SetCarryingBaby(1, destroy: false);
        VillagerBaby baby = Ann.GetCarryingBabies()[0];
        Ann.Dirtiness = 90;
        Bathroom.GetInteractiveObject("Shower")!.InteractWithObject(Ann.Position, Ann, userInteraction: true);
        House.Until(() => !baby.Owner.ActiveSelf);
        Assert.False(baby.Owner.ActiveSelf);

        Ann.GiveUp();
        House.Until(() => baby.Owner.ActiveSelf);

        Assert.True(baby.Owner.ActiveSelf);
        Ann.SetCarryingBaby(1, destroy: true);
        GameSave.ClearPendingKids();
    }
}
