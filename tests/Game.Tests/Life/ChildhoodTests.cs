using Game.Tests.Plans;

namespace Game.Tests.Life;

public sealed class ChildhoodTests
{
    [Fact]
    public void Twins_grow_up_and_leave_for_college_without_a_fault()
    {
        using var house = new MarriedCouple();
        var watch = new HouseholdWatch(house, frame: 0.15);
        Pregnancy.Impregnate(house.Ann, house.Tom, twins: true, triplets: false);
        watch.Live(TimeSpan.FromMinutes(12));

        foreach (double hours in (double[])[2.2, 4, 8, 8, 4, 25])
        {
            house.Provide();
            watch.Skip(TimeSpan.FromHours(hours));
            watch.Live(TimeSpan.FromMinutes(8));
        }

        watch.AssertNoFault();
        Assert.All(LivingHouse.People.Skip(2), twin => Assert.True(twin.LeftHomeFor("College")));
    }

    [Fact]
    public void A_child_runs_to_a_wall_and_draws_on_it()
    {
        using var house = new MarriedCouple();
        Villager child = VillagerManager.Instance.CreateVillager("Kim", VillagerGender.female, 5);
        child.SetPosition(house.Ann.Position);
        child.UpdateCurrentNode();

        child.StartPlan("DrawingOnWall");

        house.Await(() => child.CurrentStep?.data.miscStr.StartsWith("Paint", StringComparison.Ordinal) == true, seconds: 60);
        Assert.Equal("DrawingOnWall", child.GetBev());
    }
}
