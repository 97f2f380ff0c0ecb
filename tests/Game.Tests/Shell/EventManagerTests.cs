namespace Game.Tests.Shell;

public class EventManagerTests
{
    [Fact]
    public void An_event_calls_the_handlers_subscribed_when_it_was_raised()
    {
        List<string> calls = [];

        EventManager.VoidDelegate late = () => calls.Add("late");
        EventManager.VoidDelegate? once = null;
        once = () =>
        {
            calls.Add("once");
            EventManager.Load.GameLoaded -= once;
            EventManager.Load.GameLoaded += late;
        };
        EventManager.VoidDelegate steady = () => calls.Add("steady");

        EventManager.Load.GameLoaded += once;
        EventManager.Load.GameLoaded += steady;
        EventManager.Load.OnGameLoaded();
        EventManager.Load.OnGameLoaded();
        EventManager.Load.GameLoaded -= steady;
        EventManager.Load.GameLoaded -= late;
        EventManager.Load.OnGameLoaded();

        Assert.Equal(["once", "steady", "steady", "late"], calls);
    }

    [Theory]
    [InlineData(CareerType.none, "none")]
    [InlineData(CareerType.kitchen, "Kitchen")]
    [InlineData(CareerType.workshop, "Workshop")]
    [InlineData((CareerType)7, "none")]
    public void A_career_step_event_carries_the_career_name(CareerType type, string name)
    {
        List<(string, int)> told = [];
        EventManager.StringIntDelegate listener = (career, number) => told.Add((career, number));

        EventManager.Game.CareerUpdated += listener;
        EventManager.Game.OnCareerIncrease(type, 1);
        EventManager.Game.CareerUpdated -= listener;
        EventManager.Game.OnCareerIncrease(type, 1);

        Assert.Equal([(name, 1)], told);
    }
}
