using Engine;
using Game.Tests.Plans;
using Screens;

namespace Game.Tests.Household;

public sealed class FirstMinutesTests
{
    [Theory]
    [InlineData(13)]
    [InlineData(22)]
    public void A_founder_goes_into_the_house_and_soon_sits_down_to_a_meal(int hour)
    {
        using var house = new LivingHouse(1, new DateTime(2026, 6, 1, hour, 0, 0, DateTimeKind.Utc));
        Assert.True(house.LiveUntil(() => AdoptionScreen.MenuActive, 30));
        World.Find<AdoptionScreen>()!.BtnAdoptHandler();
        Villager founder = Assert.Single(LivingHouse.People);
        founder.status!.likes = founder.status.dislikes = [];

        Assert.True(house.LiveUntil(() => founder.GetBev() != "LookingAtHouse", 45));
        Assert.False(founder.CurrentNode!.IsOutdoor);
        Assert.True(house.LiveUntil(() => founder.GetBev() == "HavingAMealDispatch", 300));
        Assert.Empty(house.Complaints);
    }
}
