using System.Numerics;
using Engine;
using Game.Tests.House;
using Game.Tests.Life;
using Hearthvale;
using Metadata;
using Screens;

namespace Game.Tests.IslandEvents;

public sealed class EventWalkTests : IDisposable
{
    private static readonly int[] s_ages = [30, 32, 7];

    private readonly Parent _parent = new(seed: 4, meetsEvents: true);
    private readonly List<string> _met = [];

    public EventWalkTests()
    {
        _parent.MoveIn();
        Player.WaitUntil(() => GameSave.IslandEventTimer != default);
        // The next start finds a place on the family tree for the child.
        Player.Allow("familyRecords");
    }

    private Player Player => _parent.Player;

    private static Villager? GhostGirl => VillagerManager.Instance.tempWorkers.Find(one => one.villagerType == VillagerType.ghost);

    public void Dispose() => _parent.Dispose();

    [Fact]
    public void In_ten_days_of_visits_the_household_meets_popups_mails_and_calls()
    {
        for (int day = 0; day < 10; day++)
            Visit(afterHours: 24);

        Assert.Equal("TheNeighborWelcome", _met[0]);
        Assert.Equal(["", "EMAIL", "PHONE"], _met.Select(id => IslandEventsManager.GetIslandEvent(id)!.eventType).Distinct().Order());
        Assert.Contains(_met, id => !GhostStory.Contains(id));
    }

    [Fact]
    public void The_ghost_story_runs_from_the_first_flicker_to_the_girl_at_play()
    {
        WatchHaunting();
        WatchHaunting();
        foreach (int toy in Enumerable.Range(0, 12).Except([3]))
            CollectiblesManager.UnlockCollectable("Toys", toy);
        // Growing old and handing over the house have walks of their own.
        foreach (int chapters in new[] { 5, 10, 3, 4 })
        {
            if (_met.Count > 0)
                _parent.HeadNewGeneration();
            for (int i = 0; i < chapters; i++)
                VisitUntilChapter();
        }

        Assert.Equal(16, _met.Distinct().Count(GhostStory.Contains));
        _parent.Await(() => GameSave.GetWorldState(WorldState.ggLostToyFound) > 0, seconds: 180);
        Assert.True(CollectiblesManager.IsCollectionComplete("Toys"));

        GameSave.GGPlayingTimerInDays = GameSystem.GetGameDateTime();
        _parent.Await(() => GhostGirl != null, seconds: 10);
        Assert.Equal("GhostGirlPlaying", GhostGirl!.GetCurrentPlanId());
    }

    [Fact]
    public void The_lights_flicker_in_every_visit_of_ten_minutes()
    {
        for (int flickers = 1; flickers <= 3; flickers++)
        {
            GameSave.ActualTimePlayed += TimeSpan.FromMinutes(9);
            _parent.Await(() => GameSave.GGFlickeringLightsCount == flickers, seconds: 60);
            Player.ComeBackAfter(TimeSpan.FromHours(12));
        }
    }

    [Theory]
    [InlineData("Bedroom")]
    [InlineData(InventoryTabData.FoodAndMedicine)]
    public void The_lights_flicker_and_the_ghost_girl_comes_only_when_the_bar_is_closed(string tab)
    {
        GameSave.GGFlickeringLightsCount = 100;
        GameSave.ActualTimePlayed += TimeSpan.FromMinutes(9);
        InventoryBar.Instance.ChangeTab(tab);
        Player.Wait(9);
        Assert.Equal((100, null), (GameSave.GGFlickeringLightsCount, GhostGirl));

        InventoryBar.SetOpen(false);
        Player.WaitUntil(() => GhostGirl != null, 9);
    }

    [Fact]
    public void An_open_mail_and_a_waiting_call_outlast_a_restart()
    {
        SendMailAboutTreadmill();
        IslandEventsManager.TriggerIslandEvent("TheCharityCall");
        DataStorage.ShowEmailMessage(_parent.Founder!);
        string letter = Assert.IsType<DailyEmailScreen>(ScreenManager.Instance.TopScreen).Content;

        Player.ComeBackAfter(TimeSpan.FromMinutes(1));

        Assert.Equal(["TheFitnessChallenge", "TheCharityCall"], GameSave.IslandEventPending);
        Assert.NotNull(World.Find<EmailNotificationProp>());
        Assert.Contains(World.FindAll<Tooltip>(), icon => icon.Text == "uiHudPhone");
        DataStorage.ShowEmailMessage(_parent.Founder!);
        Assert.Equal(letter, Assert.IsType<DailyEmailScreen>(ScreenManager.Instance.TopScreen).Content);
    }

    [Fact]
    public void Mail_that_needs_the_furniture_at_home_outlasts_a_journey_to_the_resort()
    {
        Player.InheritResort();
        SendMailAboutTreadmill();
        Player.TravelToResort();
        Assert.False(World.FindAll<EmailNotificationProp>(includeInactive: true).Single().Owner.ActiveSelf);
        Player.TravelHome();
        Assert.Equal(["TheFitnessChallenge"], GameSave.IslandEventPending);
        Assert.NotNull(World.Find<EmailNotificationProp>());
    }

    private static void SendMailAboutTreadmill()
    {
        FurnishedHouse.Drop(FurnishedHouse.Take("TreadmillStd"), Island.instance!.GetTargetWayPoint("YardGeneral2")!.Loc());
        IslandEventsManager.TriggerIslandEvent("TheFitnessChallenge");
    }

    /// <summary>The lights flicker every few minutes of play, until the girl comes, does something and leaves.</summary>
    private void WatchHaunting()
    {
        _parent.Repeat(() => GameSave.ActualTimePlayed += TimeSpan.FromMinutes(30), () => GhostGirl != null, seconds: 8.5);
        Villager girl = GhostGirl!;
        Vector3 arrival = Island.instance!.GetTargetWayPointV3("DefaultGhostPos");
        Player.WaitUntil(() => System.Numerics.Vector3.Distance(girl.Position, arrival) > 20);
        _parent.Await(() => GhostGirl == null, seconds: 60);
    }

    // One draw in about twenty-five goes to an ordinary event.
    private void VisitUntilChapter()
    {
        int before = _met.Count;
        for (int i = 0; i < 4 && !_met.Skip(before).Any(GhostStory.Contains); i++)
            Visit(afterHours: 8.2);
    }

    /// <summary>Comes back, waits for what happens and answers it. Nobody ages or starves meanwhile.</summary>
    private void Visit(double afterHours)
    {
        foreach ((Villager person, int years) in Parent.People.Zip(s_ages))
        {
            EventHouse.SetAge(person, years - (years > 20 ? 5 : 4));
            person.Health = person.Happiness = 100;
            person.status!.disease = new VillagerDisease();
            person.Save();
        }

        GameSave.SetCurrency(Currency.Food, 5000);
        GameSave.SetCurrency(Currency.Coins, 1000);
        GameSave.MalfunctionTimer = GameSystem.GetGameDateTime().AddDays(2);
        Island.ClearAllMalfunctions();
        Player.ComeBackAfter(TimeSpan.FromHours(afterHours));

        int before = _met.Count;
        EventManager.Game.IslandEventTriggered += _met.Add;
        _parent.Await(() => _met.Count > before || GameSave.IslandEventPending.Count > 0, seconds: 180);
        _met.AddRange(GameSave.IslandEventPending);
        _parent.Repeat(_parent.TakeCall, () => !DataStorage.IsPhoneRinging, seconds: 30);
        _parent.Repeat(_parent.ReadMail, () => !DataStorage.EmailMessageQueued(EmailMessage.IslandEvent), seconds: 30);
    }
}
