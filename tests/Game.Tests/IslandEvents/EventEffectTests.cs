using static EventEffects;
using static EventPersons;

namespace Game.Tests.IslandEvents;

/// <summary>The effects and persons that the events are made of.</summary>
public sealed class EventEffectTests(EventHouse house) : IClassFixture<EventHouse>
{
    /// <summary>The event is about Lina and Pim, and Tom has read it. Its amount is 30.</summary>
    private static readonly Dictionary<string, (EventEffect Effect, string Changes)> s_effects = new()
    {
        ["a price"] = (Spend(50), "CN-50"),
        ["a price beyond the balance"] = (Spend(5000), "CN-2000"),
        ["a price asked at the answer"] = (Spend(() => 7, Currency.Food), "FD-7"),
        ["the amount as a price"] = (SpendReward, "CN-30"),
        ["a gain"] = (Gain(50, Currency.PetFood), "PF+50"),
        ["the amount as a gain"] = (GainReward, "CN+30"),
        ["the amount in food"] = (GainRewardAsFood, "FD+30"),
        ["no amount"] = (NoReward + GainReward + SpendReward, ""),
        ["a present"] = (Grant("LawnMower"), "gift=LawnMower"),
        ["props"] = (Props("Dishes", "Meal0"), "prop=Dishes prop=Meal0"),
        ["smudges"] = (Smudges(3), "smudges+3"),
        ["everybody's plan"] = (
            Everyone("Celebrate", fromAge: 5, belowAge: 31),
            "Ann:plan=Celebrate Zoltan:plan=Celebrate Lina:plan=Celebrate"),
        ["everybody's trend"] = (EveryonesTrend(4), "Ann:trend+4 Tom:trend+4 Zoltan:trend+4 Lina:trend+4 Pim:trend+4"),
        ["everybody's happiness"] = (EveryonesHappiness(-9), "Ann:happy-9 Tom:happy-9 Zoltan:happy-9 Lina:happy-9 Pim:happy-9"),
        ["the person"] = (Person(Happiness(10), Trend(-5), Energy(3)), "Lina:happy+10 Lina:trend-5 Lina:energy+3"),
        ["the second person"] = (SecondPerson(Symptom(VillagerSymptom.skin)), "Pim:ill=skin"),
        ["the reader"] = (Reader(Plan("Jump")), "Tom:plan=Jump"),
    };

    private static readonly Dictionary<string, (EventTarget Choose, string Names)> s_targets = new()
    {
        ["anybody"] = (Target_Random, "Ann Lina Pim Tom Zoltan"),
        ["an adult"] = (Target_RandomAdult, "Ann Tom"),
        ["an adult or teen"] = (Target_RandomAdultOrTeen, "Ann Tom Zoltan"),
        ["a child"] = (Target_RandomChild, "Lina Pim"),
        ["a pupil"] = (Target_RandomSchoolAgeChild, "Lina Zoltan"),
        ["a teen"] = (Target_RandomTeen, "Zoltan"),
        ["a toddler"] = (Target_RandomToddler, "Pim"),
        ["a young child"] = (Target_RandomYoungChild, "Lina"),
    };

    public static TheoryData<string> Effects => [.. s_effects.Keys];

    public static TheoryData<string> Targets => [.. s_targets.Keys];

    [Theory]
    [MemberData(nameof(Effects))]
    public void An_effect_changes_what_it_names_and_nothing_else(string name)
    {
        IslandEventDefinition ev = MakeEvent();
        (EventEffect effect, string expected) = s_effects[name];
        Assert.Equal(expected.Split(' ', StringSplitOptions.RemoveEmptyEntries).Order(), HouseholdChanges.Of(() => effect(ev)).Order());
    }

    [Fact]
    public void An_answered_event_calls_also_those_who_work()
    {
        IslandEventDefinition ev = MakeEvent();
        EventHouse.People[0].StartPlan("OfficeCarreerWork");
        Everyone("Celebrate")(ev);
        Assert.Equal("Celebrate", EventHouse.People[0].GetCurrentPlanId());
    }

    [Fact]
    public void Adoption_day_wakes_nobody()
    {
        house.Reset();
        IslandEventDefinition ev = IslandEventsManager.GetIslandEvent("AdoptionDay")!;
        Assert.True(ev.canFire());
        EventHouse.People[3].StartPlan("SleepKids");
        Assert.False(ev.canFire());
    }

    [Theory]
    [MemberData(nameof(Targets))]
    public void An_event_is_about_anybody_of_the_right_age(string name)
    {
        IslandEventDefinition ev = MakeEvent();
        (EventTarget choose, string expected) = s_targets[name];
        Assert.Equal(expected.Split(' '), Enumerable.Range(0, 100).Select(_ => choose(ev)!.FirstName).Distinct().Order());
    }

    private IslandEventDefinition MakeEvent()
    {
        house.Reset();
        IslandEventDefinition ev = IslandEventsManager.GetIslandEvent("OhNo")!;
        (ev.villager, ev.villager2, ev.reader, ev.reward) = (EventHouse.People[3], EventHouse.People[4], EventHouse.People[1], 30);
        return ev;
    }
}
