namespace Game.Tests.Household;

public sealed class HouseholdTests(TestHouse house) : IClassFixture<TestHouse>
{
    [Fact]
    public void A_household_lives()
    {
        house.MoveIn(1, new VillagerSave("Ann Park", VillagerGender.female, 30), new VillagerSave("Tom Park", VillagerGender.male, 40));
        house.Live(10);
        Assert.Equal(2, house.Manager.villagers.Count);
        Assert.Equal("", string.Join("\n", house.Complaints));
    }
}
