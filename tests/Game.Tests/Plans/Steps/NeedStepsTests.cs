namespace Game.Tests.Plans.Steps;

public sealed class NeedStepsTests(Couple house) : StepTest(house)
{
    [Theory]
    [InlineData("increase energy", 0, 95, 95)]
    [InlineData("increase energy", 10, 80, 90)]
    [InlineData("increase energy", 10, 81, 86)]
    [InlineData("decrease energy", 5, 10, 5)]
    [InlineData("decrease energy", 5, 8, 6)]
    [InlineData("increase health", 0, 60, 64)]
    [InlineData("increase health", 7, 95, 98)]
    [InlineData("decrease health", 6, 14, 11)]
    [InlineData("decrease hunger", 0, 57, 52)]
    [InlineData("increase hunger", 9, 81, 85)]
    [InlineData("decrease dirtiness", 0, 40, 40)]
    public void Needs_change_more_slowly_near_their_limits(string action, int amount, int before, int after)
    {
        Ann.Energy = before;
        Ann.Health = before;
        Ann.Hunger = before;
        Ann.Dirtiness = before;
        Do(Step(action, new() { miscInt = amount }));
        Assert.Equal(after, action.Split(' ')[1] switch
        {
            "energy" => Ann.Energy,
            "health" => Ann.Health,
            "hunger" => Ann.Hunger,
            _ => Ann.Dirtiness,
        });
    }

    [Theory]
    [InlineData(100, 96)]
    [InlineData(3, 0)]
    public void A_meal_costs_half_its_worth_or_what_is_left(int food, int left)
    {
        GameSave.SetCurrency("FD", food);
        Do(Step("decrease hunger", new() { miscInt = 9, miscBool = true }));
        Assert.Equal((left, 41), (GameSave.GetCurrency("FD"), Ann.Hunger));
    }
}
