using Engine;
using Game.Tests.Plans;
using Screens;

namespace Game.Tests.Household;

public sealed class FirstMinutesTests
{
    [Theory]
    [InlineData(13)]
    [InlineData(2)]
    public void A_founder_goes_into_the_house_cooks_and_sits_down_to_eat(int hour)
    {
        using var house = new LivingHouse(1, new DateTime(2026, 6, 1, hour, 0, 0, DateTimeKind.Utc));
        house.LiveUntil(() => AdoptionScreen.MenuActive, 30);
        World.Find<AdoptionScreen>()!.BtnAdoptHandler();
        Villager founder = Assert.Single(LivingHouse.People);
        founder.status!.likes = founder.status.dislikes = [];

        house.LiveUntil(() => founder.GetBev() != "LookingAtHouse", 45);
        Assert.False(founder.CurrentNode!.IsOutdoor);
        Assert.Equal("PreparingAMeal", founder.GetBev());
        house.LiveUntil(() => founder.GetBev() == "HavingAMealDispatch", 180);
        Assert.False(DataStorage.GetIdlePlan("LookingAtHouse")!.requirements.enabled, "Somebody may arrive twice.");
        Assert.Empty(house.Complaints);
    }
}
