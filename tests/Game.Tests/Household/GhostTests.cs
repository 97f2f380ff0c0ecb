using Game.Tests.Plans;

namespace Game.Tests.Household;

public sealed class GhostTests
{
    [Fact]
    public void The_ghost_of_a_dead_man_looks_like_him_waves_and_leaves_without_being_saved()
    {
        var noon = new DateTime(2026, 6, 1, 12, 0, 0, DateTimeKind.Utc);
        using var house = new LivingHouse(7, noon, ("Tom Park", VillagerGender.male, 70));
        house.Live(5);
        Villager dead = LivingHouse.People[0];
        List<Villager> visitors = VillagerManager.Instance.tempWorkers;
        dead.Health = 0;
        house.LiveUntil(() => visitors.Count > 0, 200);

        Villager ghost = Assert.Single(visitors);
        Assert.Equal("Villager_TempGhost_23_Male", ghost.Owner.Name);
        Assert.Equal("WaveGoodbye", ghost.GetCurrentPlanId());
        Assert.Equal((dead.Name, dead.status!.bodySkinId), (ghost.Name, ghost.status!.bodySkinId));
        Assert.NotEqual(dead.ID, ghost.ID);
        Assert.NotEqual(dead.UniqueId, ghost.UniqueId);

        // A newcomer may get the ghost's id.
        Villager next = VillagerManager.Instance.CreateVillager("Ann Park", VillagerGender.female, 30);
        Assert.Equal(ghost.ID, next.ID);
        for (int second = 0; second < 30; second++)
        {
            house.Live(1);
            Assert.Same(next.status, GameSave.Villagers.GetObject(next.ID));
        }

        Assert.Empty(visitors);
    }
}
