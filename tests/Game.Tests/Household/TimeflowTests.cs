namespace Game.Tests.Household;

public sealed class TimeflowTests(TestHouse house) : IClassFixture<TestHouse>
{
    private Villager MoveIn(int years)
    {
        house.MoveIn(1, Someone.Aged(years));
        return house.Manager.villagers[0];
    }

    [Theory]
    [InlineData(1, 0, 6)]
    [InlineData(9, 0, 27)]
    [InlineData(23.9, 0, 27)]
    [InlineData(23.9, 590, 27)]
    [InlineData(24.1, 0, 144)]
    [InlineData(24.1, 590, 144)]
    [InlineData(-5, 0, 0)]
    public void Ageing_during_an_absence_is_capped_at_the_daily_limit(double hours, float secondsBefore, int slices)
    {
        Villager person = MoveIn(30);
        int before = person.Age;
        person.SetLastTimeChecked(GameSystem.GetGameDateTime().AddHours(-hours));
        person.SetSecondsAccumulated(secondsBefore);
        house.Manager.AllVillagersTimeflowUpkeep(timeWarpOverride: false, onlyUpdateTime: false);
        Assert.Equal(slices, person.Age - before);
        Assert.Equal(GameSystem.GetGameDateTime(), person.LastTimeChecked());
        Assert.InRange(person.SecondsAccumulated(), 0, 599);
    }

    [Fact]
    public void Help_tells_the_tuned_length_of_absences() =>
        Assert.StartsWith(
            "A year lasts 2 hours. While you're away, about 2 years go by at most; after 24 hours, it's 12.",
            Utils.Localize("uiHelpTime", LifeClock.Describe()));

    [Fact]
    public void Nobody_ages_away_from_home()
    {
        Villager person = MoveIn(30);
        int before = person.Age;
        house.Wait(TimeSpan.FromHours(5));
        house.Manager.AllVillagersTimeflowUpkeep(timeWarpOverride: false, onlyUpdateTime: true);
        Assert.Equal((before, 0f), (person.Age, person.SecondsAccumulated()));
    }

    [Fact]
    public void A_child_that_grows_up_goes_to_college()
    {
        Villager child = MoveIn(17);
        child.status!.career.SetNoCareer();
        house.Wait(TimeSpan.FromHours(8));
        house.Manager.AllVillagersTimeflowUpkeep(timeWarpOverride: true, onlyUpdateTime: false);
        Assert.True(child.LeftHomeFor("College"));
        Assert.False(child.Owner.ActiveSelf);
    }

    [Theory]
    [InlineData(10, false)]
    [InlineData(17, true)]
    public void Boarding_school_ends_at_home_or_in_college(int years, bool isGrownUp)
    {
        Villager child = MoveIn(years);
        child.status!.career.SetNoCareer();
        child.status.leftHomeReason = "ShortTermBoardingSchool";
        child.status.disease.SetSymptom(VillagerSymptom.head);
        child.LeftHouse();
        GameSave.LifeEvents.ResetLifeEventQueue();
        child.IncrementAge(house.Manager.boardingSchoolAge.ShortStay * 12);
        house.Manager.AllVillagersTimeflowUpkeep(timeWarpOverride: false, onlyUpdateTime: false);
        Assert.Equal(isGrownUp, child.LeftHomeFor("College"));
        Assert.Equal(isGrownUp, GameSave.LifeEvents.IsLifeEventPending(ELifeEventId.eLifeEvent_College));
        Assert.Equal(!isGrownUp, child.Exists(checkLeftHome: true));
        Assert.Equal(isGrownUp, child.IsSick());
        if (!isGrownUp)
            Assert.Equal((child.Age, new System.Numerics.Vector2(324)), (child.AgesChecked(), new(child.Position.X, child.Position.Y)));
    }

    [Fact]
    public void A_baby_is_four_at_most_after_an_absence()
    {
        Villager baby = MoveIn(2);
        house.Wait(TimeSpan.FromDays(7));
        house.Manager.AllVillagersTimeflowUpkeep(timeWarpOverride: false, onlyUpdateTime: false);
        Assert.Equal((4, 0f, false), (baby.DisplayAge(), baby.SecondsAccumulated(), baby.babyLoad));
    }

    [Fact]
    public void A_baby_ages_like_everybody_in_a_time_warp()
    {
        Villager baby = MoveIn(3);
        house.Wait(TimeSpan.FromHours(4));
        house.Manager.AllVillagersTimeflowUpkeep(timeWarpOverride: true, onlyUpdateTime: false);
        Assert.Equal(5, baby.DisplayAge());
    }
}
