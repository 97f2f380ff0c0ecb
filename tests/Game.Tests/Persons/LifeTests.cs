using Game.Tests.Household;
using Game.Tests.Plans;

namespace Game.Tests.Persons;

public sealed class LifeTests(TestHouse house) : IClassFixture<TestHouse>
{
    private Villager MoveIn(VillagerSave save)
    {
        house.MoveIn(1, save);
        return house.Manager.villagers[0];
    }

    [Fact]
    public void A_career_follows_the_table_at_each_start()
    {
        VillagerSave save = Someone.Aged(30);
        int[] salaries = save.career.careerObject.monthDaysReset!;
        save.career.careerLevel = salaries.Length + 1;
        save.career.salary = 1;
        Assert.Equal((salaries.Length - 1, 3 * salaries[^1]), ((int)MoveIn(save).CareerLevel, house.Manager.villagers[0].Salary));

        save.career.careerObject.id = "abolished";
        Villager jobless = MoveIn(save);
        Assert.Equal((CareerLevel.none, CareerType.none, 0), (jobless.CareerLevel, jobless.CareerType, jobless.Salary));
    }

    [Fact]
    public void Unfinished_state_is_resolved_on_load()
    {
        VillagerSave save = Someone.Aged(18);
        save.leavingHome = true;
        save.leftHomeReason = "College";
        save.isPregnant = true;
        save.impregnated = 0;
        Villager student = MoveIn(save);
        Assert.Equal((true, false, false), (student.LeftHomeFor("College"), student.LeavingHome(), student.IsPregnant()));
        Assert.False(student.Owner.ActiveSelf);
    }

    [Fact]
    public void The_buried_stay_out_of_the_save()
    {
        Villager person = MoveIn(Someone.Aged(80));
        person.Health = 0;
        person.SetIdlePlan(Couple.Plan("BeingDead", Couple.Step("record death")), forgetPlans: true, triggerAbort: true);
        house.Live(0.1);
        Assert.Empty(house.Manager.villagers);
        Assert.Empty(GameSave.Villagers);
    }

    [Fact]
    public void A_person_who_leaves_for_good_frees_their_seat()
    {
        Villager person = MoveIn(Someone.Aged(30));
        person.SetIdlePlan(Couple.Plan("Rest", Couple.Wait(9999)), forgetPlans: true, triggerAbort: true);
        var released = new List<string>();
        EventManager.Game.ReleaseSemaphore += released.Add;
        person.AbandonVillager();
        EventManager.Game.ReleaseSemaphore -= released.Add;
        Assert.Contains("Villager_000", released);
    }

    [Fact]
    public void A_display_copy_never_overwrites_the_save_record()
    {
        Villager person = MoveIn(Someone.Aged(30));
        VillagerSave copy = Someone.Aged(5);
        copy.id = person.ID;
        person.SetupLoad(copy, dummy: true);
        person.ForceSave();
        Assert.NotSame(copy, GameSave.Villagers.GetObject(person.ID));
    }

    [Theory]
    [InlineData(13, false, false, false)]
    [InlineData(14, true, false, false)]
    [InlineData(18, true, true, false)]
    [InlineData(19, true, true, true)]
    public void Stages_of_life_begin_on_birthdays(int years, bool isAdult, bool isBreedable, bool isCareGiver)
    {
        Villager person = MoveIn(Someone.Aged(30));
        person.Age = years * 12;
        Assert.Equal((isAdult, isBreedable, isCareGiver), (person.IsAdult(), person.IsBreedableAdult(), person.CareGiver));
    }
}
