using Game.Tests.Household;

namespace Game.Tests.Persons;

public sealed class WellbeingTests(TestHouse house) : IClassFixture<TestHouse>
{
    [Theory]
    [InlineData(70, 80, 10, "", "")]
    [InlineData(95, 80, 10, "", "happy")]
    [InlineData(20, 80, 10, "", "sad")]
    [InlineData(95, 10, 10, "", "weary")]
    [InlineData(95, 0, 10, "", "asleep")]
    [InlineData(40, 80, 90, "", "serious")] // Dirt doesn't show in a face.
    [InlineData(95, 80, 10, "MourningTheDead", "sad")]
    [InlineData(95, 80, 10, "FreakOutKitchenFire", "surprised")]
    public void Face_shows_how_somebody_is_unless_something_moves_them_more(int happiness, int health, int dirt, string plan, string face)
    {
        house.MoveIn(1, Someone.Aged(30));
        Villager person = house.Manager.villagers[0];
        (person.Happiness, person.Health, person.Dirtiness, person.Hunger, person.Energy) = (happiness, health, dirt, 10, 60);
        if (plan.Length > 0)
            person.StartPlan(plan);
        Assert.Equal(face, Wellbeing.FaceOf(person));
    }
}
