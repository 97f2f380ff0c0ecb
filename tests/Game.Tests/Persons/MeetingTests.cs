using System.Numerics;
using Engine;
using Game.Tests.Household;
using Game.Tests.Plans;
using Navigation;

namespace Game.Tests.Persons;

/// <summary>What comes of it when one person is dropped on another.</summary>
public sealed class MeetingTests : IDisposable
{
    private readonly LivingHouse _house = new(
        3,
        new DateTime(2026, 6, 1, 12, 0, 0, DateTimeKind.Utc),
        ("Mia", VillagerGender.female, 36),
        ("Ida", VillagerGender.female, 6),
        ("Ben", VillagerGender.male, 9));

    private static Villager Mia => LivingHouse.People[0];

    private static Villager Ida => LivingHouse.People[1];

    private static Villager Ben => LivingHouse.People[2];

    public void Dispose() => _house.Dispose();

    [Fact]
    public void All_children_hear_a_story_that_somebody_tells()
    {
        Mia.status!.likes = [VillagerLikes.stories];
        Mia.InteractWithObject(Mia.Position, Ida, userInteraction: true);
        _house.Live(10);
        Assert.Equal(["TellStory", "ListenStory", "ListenStory"], LivingHouse.People.Select(person => person.GetCurrentPlanId()));
    }

    [Fact]
    public void Nothing_happens_to_a_child_who_is_dropped_on_somebody_with_a_baby()
    {
        Mia.SetIdlePlan(Couple.Plan("Rest", Couple.Wait(9999)), forgetPlans: true, triggerAbort: true);
        Mia.SetCarryingBaby(1, destroy: false);

        Assert.True(Mia.InteractWithObject(Mia.Position, Ida, userInteraction: true));

        Assert.Equal("Rest", Mia.GetCurrentPlanId());
        Assert.DoesNotContain(Ida.GetCurrentPlanId(), (string[])["ListenStory", "BeingTickeled"]);
    }

    [Fact]
    public void A_child_who_is_dropped_on_somebody_before_a_wall_stays_on_their_side_of_it()
    {
        HvGrid grid = HvGrid.Instance;
        Mia.PlaceOn(grid.FindNearestNodeAt(Mia.Position, cell => HvGrid.IsWalkablePredicate(cell)
            && !grid.NodeFromWorldPoint(cell.WorldPosition + new Vector3(0, 16, 0)).IsWalkable
            && HvGrid.IsWalkablePredicate(grid.NodeFromWorldPoint(cell.WorldPosition + new Vector3(0, 40, 0))))!);
        Mia.SetIdlePlan(Couple.Plan("Rest", Couple.Wait(9999)), forgetPlans: true, triggerAbort: true);
        _house.Live(0.2);
        LivingHouse.Drop(Ida, on: Mia.MyCollider!.Area.Centre);

        Assert.Contains(Ida.GetCurrentPlanId(), (string[])["ListenStory", "BeingTickeled"]);
        Assert.All(grid.Line(Mia.Position, Ida.Position), static cell => Assert.True(cell.IsWalkable));
        Assert.InRange(Vector3.Distance(Mia.Position, Ida.Position), 30, 80);
    }

    [Fact]
    public void Nobody_waits_in_a_wall_for_an_embrace()
    {
        Mia.SetPosition(HvGrid.Instance.FindNearestNodeAt(Mia.Position, static cell => !cell.IsWalkable)!.WorldPosition);

        StandingRoom.MakeRoomBeside(Mia);

        Assert.True(HvGrid.Instance.NodeFromWorldPoint(Mia.Position).IsWalkable);
    }

    [Fact]
    public void A_child_who_is_dropped_on_somebodys_feet_stands_beside_them()
    {
        Mia.PlaceOn(HvGrid.Instance.NodeFromWorldPoint(new Vector3(1150, 1060, 0)));
        Mia.SetIdlePlan(Couple.Plan("Rest", Couple.Wait(9999)), forgetPlans: true, triggerAbort: true);

        LivingHouse.Drop(Ida, on: Mia.Position.AsVector2());

        Assert.Contains(Ida.GetCurrentPlanId(), (string[])["ListenStory", "BeingTickeled"]);
        Assert.InRange(Vector3.Distance(Mia.Position, Ida.Position), 30, 80);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(-5)] // the ring is at the feet of the child alone
    [InlineData(-30)] // the hand is over both, and the ring on the floor before them
    public void A_child_leaves_a_teenager_to_the_adult_behind_it(float ring)
    {
        Mia.PlaceOn(HvGrid.Instance.NodeFromWorldPoint(new Vector3(1150, 1060, 0)));
        Ida.SetPosition(Mia.Position - new Vector3(0, 5, 0));
        DepthOrder.Arrange();
        Ben.status!.age = 16 * VillagerInfo.GetAgeData().ageSlices;

        LivingHouse.Drop(Ben, on: Mia.Position.AsVector2() + new Vector2(0, ring));

        Assert.Contains(Ben.GetCurrentPlanId(), (string[])["ListenStory", "BeingTickeled"]);
    }

    [Fact]
    public void Whoever_is_dropped_where_somebody_is_only_going_stays_there()
    {
        var floor = new Vector2(1150, 1060);
        Mia.PlaceOn(HvGrid.Instance.NodeFromWorldPoint(new Vector3(2000, 1000, 0)));
        Mia.SetDestination(floor, forced: false);

        LivingHouse.Drop(Ida, on: floor);

        Assert.Equal(floor, Ida.Position.AsVector2());
    }

    [Fact]
    public void Children_play_only_what_the_house_has_room_for()
    {
        for (int seed = 0; seed < 8; seed++)
        {
            RandomSource.SeedAll(seed);
            Ida.InteractWithObject(Ida.Position, Ben, userInteraction: true);
            _house.Live(0.5);
            Assert.Equal(("KidSpaz", "KidSpaz"), (Ida.GetCurrentPlanId(), Ben.GetCurrentPlanId()));
            Ida.GiveUp();
            Ben.GiveUp();
        }
    }

    [Fact]
    public void No_child_gets_out_of_bed_because_two_others_play()
    {
        Villager sleeper = VillagerManager.Instance.CreateVillager(Someone.Aged(5), VillagerType.normal, dontSetId: false)!;
        sleeper.StartPlan("SleepKids");
        Ida.InteractWithObject(Ida.Position, Ben, userInteraction: true);
        Assert.Equal(("KidSpaz", "SleepKids"), (Ben.GetCurrentPlanId(), sleeper.GetCurrentPlanId()));
    }
}
