using Game.Tests.Plans;

namespace Game.Tests.Household;

public sealed class CallingTests : IDisposable
{
    private readonly LivingHouse _house = new(
        1,
        new DateTime(2026, 6, 1, 12, 0, 0, DateTimeKind.Utc),
        ("Ann Park", VillagerGender.female, 35),
        ("Tom Park", VillagerGender.male, 35),
        ("Eva Park", VillagerGender.female, 8),
        ("Ben Park", VillagerGender.male, 10));

    private static Villager Ann => LivingHouse.People[0];

    public void Dispose() => _house.Dispose();

    [Fact]
    public void All_children_are_called_to_read()
    {
        LivingHouse.People[2..].ForEach(Rest);
        Ann.StartPlan("CallingChildrenToRead");

        _house.LiveUntil(static () => LivingHouse.People[2..].TrueForAll(static child => child.GetCurrentPlanId() == "ReadingBook"), 60);
    }

    [Fact]
    public void The_small_spa_gives_massages()
    {
        VillagerPlan massage = DataStorage.FindPlan("GettingMassage")!;
        Assert.False(SeatSearch.CanBegin(massage, Ann));
        RoomManager.BuildRoomCheat("Room3_SE_Inside_Mini_Spa");
        _house.Live(1);
        Assert.True(SeatSearch.CanBegin(massage, Ann));
        Rest(LivingHouse.People[1]);
        Ann.StartPlan(massage);

        _house.LiveUntil(static () => LivingHouse.People[1].AnimationController.CurrentAction == "Massage", 60);
    }

    /// <summary>Only those are called who have time.</summary>
    private static void Rest(Villager person) =>
        person.SetIdlePlan(Couple.Plan("Rest", Couple.Wait(9999)), forgetPlans: true, triggerAbort: true);
}
