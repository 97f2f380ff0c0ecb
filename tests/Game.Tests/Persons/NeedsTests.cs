using Game.Tests.Household;

namespace Game.Tests.Persons;

public sealed class NeedsTests(TestHouse house) : IClassFixture<TestHouse>
{
    private Villager MoveIn()
    {
        house.MoveIn(1, Someone.Aged(30));
        return house.Manager.villagers[0];
    }

    [Theory]
    [InlineData(nameof(AbstractVillager.Energy), 0, 1)]
    [InlineData(nameof(AbstractVillager.Hunger), 101, 100)]
    [InlineData(nameof(AbstractVillager.Poo), -5, 1)]
    [InlineData(nameof(AbstractVillager.HappinessTrend), -501, -500)]
    [InlineData(nameof(AbstractVillager.HappinessTrend), 600, 500)]
    [InlineData(nameof(AbstractVillager.Health), 120, 100)]
    public void Needs_stay_in_their_ranges(string need, int value, int stored)
    {
        Villager person = MoveIn();
        System.Reflection.PropertyInfo property = typeof(AbstractVillager).GetProperty(need)!;
        property.SetValue(person, value);
        Assert.Equal(stored, (int)property.GetValue(person)!);
    }

    [Fact]
    public void Nobody_dies_twice()
    {
        Villager person = MoveIn();
        person.Health = -3;
        DateTime day = person.status!.deathDay;
        Assert.Equal((0, GameSystem.GetGameDateTime(), false), (person.Health, day, person.IsAlive()));
        house.Wait(TimeSpan.FromHours(1));
        person.Health = -3;
        Assert.Equal(day, person.status.deathDay);
    }

    [Fact]
    public void A_pregnant_mother_survives_fatal_damage_but_loses_the_pregnancy()
    {
        Villager mother = MoveIn();
        GameSave.AddPendingKid(Someone.Aged(0));
        mother.status!.isPregnant = true;
        mother.status.twins = 2;
        mother.SetCarryingBaby(2, destroy: false);
        Assert.Equal(2, mother.GetCarryingBabies().Count);
        mother.Health = 0;
        Assert.Equal((1, true, 0), (mother.Health, mother.IsAlive(), mother.GetCarryingBabies().Count));
        GameSave.ClearPendingKids();
    }
}
