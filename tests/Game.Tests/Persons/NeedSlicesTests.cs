using Game.Tests.Household;

namespace Game.Tests.Persons;

public sealed class NeedSlicesTests(TestHouse house) : IClassFixture<TestHouse>
{
    private Villager MoveIn(int foodGroups)
    {
        VillagerSave save = Someone.Aged(30);
        save.likes = [];
        save.dislikes = [];
        house.MoveIn(1, save);
        save.nutrition = new VillagerNutrition();
        save.nutrition.Eat(Enum.GetValues<FoodGroups>()[..foodGroups], DateTime.MaxValue);
        return house.Manager.villagers[0];
    }

    [Theory]
    [InlineData(50, 89, 2, 0)]
    [InlineData(50, 90, 2, -2)]
    [InlineData(10, 90, 1, -4)]
    [InlineData(11, 50, 0, 0)]
    [InlineData(50, 50, 4, 1)]
    public void Mood_hunger_and_diet_move_health(int happiness, int hunger, int foodGroups, int change)
    {
        Villager person = MoveIn(foodGroups);
        person.Health = 50;
        person.Happiness = happiness;
        person.Hunger = hunger;
        person.UpdateHealthState();
        Assert.Equal(50 + change, person.Health);
    }

    // Living alone in a bare, tidy house on two food groups is worth 35: 50 for the order, -75 for being alone, 60 for
    // agreeing with oneself.
    [Theory]
    [InlineData(50, 0, 5000, 500, 0, 17)]
    [InlineData(50, 0, 50, 500, 0, -35)]
    [InlineData(50, 0, 120_000, 500, 1, 55)]
    [InlineData(50, 0, 5000, 50, -1, -82)]
    [InlineData(83, 400, 5000, 500, 2, 217)]
    [InlineData(50, 500, 5000, 5, -2, 167)]
    [InlineData(15, -400, 5000, 500, -1, -132)]
    public void Happiness_follows_its_trend_which_then_halves(int happiness, int trend, int coins, int food, int change, int trendAfter)
    {
        Villager person = MoveIn(foodGroups: 2);
        person.Happiness = happiness;
        person.HappinessTrend = trend;
        SaveController.SetCurrency("CN", coins);
        SaveController.SetCurrency("FD", food);
        person.UpdateHappinessState();
        Assert.Equal((happiness + change, trendAfter), (person.Happiness, person.HappinessTrend));
    }
}
