using System.Numerics;
using Engine;
using Hearthvale.Character;

namespace Game.Tests.Goals.Trips;

public sealed class TripSeatTests : TripTest
{
    private static List<Villager> People => VillagerManager.Instance.villagers;

    [Fact]
    public void Whoever_is_dropped_on_a_taken_canoe_gets_the_other_one_or_says_that_none_is_left()
    {
        TravelAsThree();
        FamilyTripNode[] canoes = Attractions("Canoe");

        for (int i = 0; i < canoes.Length; i++)
            Send(People[i], canoes[0], "LakeRowingBoat");
        Player.WaitUntil(() => canoes.All(static canoe => People.Exists(person => person.planObject == canoe)));
        Send(People[canoes.Length], canoes[0], "ShakeHead");
        Assert.Equal("FT_SeatTaken", People[canoes.Length].GetCurrentThought());
    }

    [Fact]
    public void Whoever_the_player_sends_to_an_empty_hammock_gets_it_before_somebody_who_has_just_set_out()
    {
        TravelAsThree();
        FamilyTripNode hammock = Attractions("PineHammock").Single();
        People[0].StartPlan("LakeHammock");
        Player.WaitUntil(() => hammock.DoesSemaphoreContain(People[0].Identifier));

        Send(People[1], hammock, "LakeHammock");
        Player.WaitUntil(() => hammock.DoesSemaphoreContain(People[1].Identifier));
        Assert.NotEqual("LakeHammock", People[0].GetCurrentPlanId());
    }

    [Fact]
    public void Nobody_is_called_out_of_a_ride_that_was_paid_for()
    {
        TravelAsThree();
        Send(People[0], Attractions("Canoe")[0], "LakeRowingBoat");
        People[1].StartPlan("LakeBerries");
        VillagerManager.Instance.MakeAllVillagersDoIt("LakeStew", 0, int.MaxValue, VillagerGender.none, 0);
        Assert.Equal(("LakeRowingBoat", "LakeStew"), (People[0].GetCurrentPlanId(), People[1].GetCurrentPlanId()));
    }

    [Fact]
    public void Nobody_is_called_out_of_a_tent()
    {
        TravelAsThree();
        People[0].StartPlan("LakeNap");
        Player.WaitUntil(People[0].IsHidden, 60);
        VillagerManager.Instance.MakeAllVillagersDoIt("LakeStew", 0, int.MaxValue, VillagerGender.none, 0);
        Assert.Equal(("LakeNap", "LakeStew"), (People[0].GetCurrentPlanId(), People[1].GetCurrentPlanId()));
    }

    [Fact]
    public void A_story_on_a_trip_is_told_face_to_face()
    {
        TravelAsThree(years: 8);
        (Villager teller, Villager child) = (People[0], People[1]);
        teller.status!.likes.Add(VillagerLikes.stories);
        child.SetPosition(teller.Position + new Vector3(60, 0, 0));
        teller.AnimationController.SetDirection(BodyDirection.NorthWest.ToVector2());
        child.InteractWithObject(teller.Position, teller, userInteraction: true);

        Player.WaitUntil(() => child.AnimationController.CurrentAction == "Watch");
        Vector2 way = (child.Position - teller.Position).AsVector2();
        Assert.True(Vector2.Dot(way, teller.AnimationController.BodyDirection.ToVector2()) > 0, "The teller looks away.");
        Assert.True(Vector2.Dot(way, child.AnimationController.BodyDirection.ToVector2()) < 0, "The child looks away.");
    }

    [Fact]
    public void The_carousel_turns_until_its_last_rider_is_gone()
    {
        TravelAsThree("2027-09-14 10:00");
        FamilyTripNode carousel = Attractions("Carousel")[0];
        Villager[] riders = [People[0], People[1]];
        foreach (Villager rider in riders)
            Send(rider, carousel, "FairCarousel");
        Player.WaitUntil(() => Array.TrueForAll(riders, static rider => rider.CurrentStep?.action == "play anim"));

        riders[0].StartPlan("ShakeHead");
        Player.Wait(1);
        Assert.True(carousel.GetOnState());

        Send(People[2], carousel, "FairCarousel");
        riders[1].StartPlan("ShakeHead");
        Player.Wait(1);
        Assert.False(carousel.GetOnState());
    }

    [Fact]
    public void Two_who_meet_on_a_trip_only_hug()
    {
        TravelAsThree();
        GameSave.BabyTimer = GameSystem.GetGameDateTime().AddHours(1);
        People[1].InteractWithObject(People[0].Position, People[0], userInteraction: true);
        Assert.Equal("HugSprite", People[0].GetCurrentPlanId());

        Player.WaitUntil(() => People[0].GetCurrentPlanId() != "HugSprite");
        Assert.All(People, static person => Assert.DoesNotContain("Arguing", person.GetCurrentPlanId()));
    }

    [Fact]
    public void Children_who_are_brought_together_on_a_trip_run_about()
    {
        TravelAsThree(years: 8);
        People[1].InteractWithObject(People[2].Position, People[2], userInteraction: true);

        Player.Wait(4);
        Assert.All(People.Skip(1), static child => Assert.Equal("KidSpaz", child.GetCurrentPlanId()));
    }

    private static FamilyTripNode[] Attractions(string type) =>
        [.. World.FindAll<FamilyTripNode>().Where(node => node.ObjectType == type || node.Name == type)];

    private void TravelAsThree(string day = LakeDay, int years = 30)
    {
        Start(day);
        Player.Quit();
        Player.Launch();
        Residents.Add("Bo", VillagerGender.male, years);
        Residents.Add("Cy", VillagerGender.female, years);
        Player.EnterHouse();
        ReadGoals();
        Player.TakeTrip(funds: 200);
    }

    private void Send(Villager person, FamilyTripNode attraction, string plan)
    {
        Player.Drag(person, attraction);
        Player.WaitUntil(() => person.GetCurrentPlanId() == plan);
    }
}
