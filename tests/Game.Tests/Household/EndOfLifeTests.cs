using Engine;
using Game.Tests.Plans;
using Screens;

namespace Game.Tests.Household;

public sealed class EndOfLifeTests
{
    [Fact]
    public void A_founder_may_come_after_the_last_one_has_died()
    {
        using var house = new LivingHouse(7, new DateTime(2026, 6, 1, 14, 0, 0, DateTimeKind.Utc), ("Ida Park", VillagerGender.female, 70));
        house.Live(60);
        LivingHouse.People[0].Health = 0;
        for (int minutes = 0; minutes < 10 && !AdoptionScreen.MenuActive; minutes++)
        {
            house.Live(60);
            World.FindAll<DeathScreenAnimated>().ForEach(news => news.Close());
        }

        Assert.True(AdoptionScreen.MenuActive);
        Assert.Empty(LivingHouse.People);
    }
}
