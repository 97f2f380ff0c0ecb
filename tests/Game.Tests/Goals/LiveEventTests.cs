using System.Globalization;
using static HvEventSystem;

namespace Game.Tests.Goals;

public sealed class LiveEventTests : IDisposable
{
    private const string Fair = """
        [{"id": "Fair", "startDate": "2030-01-01T10:10:00Z", "endDate": "2030-01-01T20:10:00Z",
          "eventInstanceIds": ["Morning", "Odd", "Unknown", "Sale"]},
         {"id": "Future", "minVersion": 999999}]
        """;

    private const string Stalls = """
        [{"id": "Morning", "kind": "toastableeventinstance", "percentageStart": -1, "percentageEnd": 0.5},
         {"id": "Odd", "kind": "Nonsense", "onForWholeEvent": true},
         {"id": "Sale", "kind": "SaleTriggerEventInstance", "salePackageId": "SalePantry", "percentageStart": 0.3, "percentageEnd": 1}]
        """;

    private readonly HeadlessGame _game = new(new GameSetup { Start = new DateTime(2026, 6, 20, 8, 0, 0, DateTimeKind.Utc) });

    public LiveEventTests() => _game.StartToMenu();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void The_calendar_switches_on_the_events_of_the_day()
    {
        Assert.Equal("Midsummer2026", Assert.Single(ActiveEvents).Id);
        Assert.Equal("FurnMidsummer", Assert.Single(GetActiveEventInstancesOf<TimeLimitedFurnitureStoreEventInstance>()).ShopId);
        Assert.All(AllEvents, known => Assert.Equal(known.EventInstanceIds!, known.AllEventInstances.Select(bound => bound.Id)));

        GameSave.MarkEventsOpened("h2_Furniture");
        Assert.True(GameSave.GetEventSave("ShopMidsummer")!.screenOpened);

        ForceTimeCheat = At("12:00");
        _game.Play(4);
        Assert.Null(GameSave.GetEventSave("ShopMidsummer"));
    }

    [Theory]
    [InlineData("10:05", "")] // the window is rounded down to 10:00, but the event hasn't begun
    [InlineData("10:11", "Morning")]
    [InlineData("14:59", "Morning Sale")]
    [InlineData("15:01", "Sale")]
    [InlineData("20:01", "")]
    public void An_instance_is_active_in_its_rounded_window(string time, string active)
    {
        HvEventSystem.Instance.Load(Fair, Stalls);
        ForceTimeCheat = At(time);

        Assert.Equal(active, string.Join(' ', GetActiveEventInstancesOf<ToastableEventInstance>().Select(bound => bound.Id)));
    }

    [Fact]
    public void A_check_reports_each_change_once_and_starts_the_sales()
    {
        HvEventSystem.Instance.Load(Fair, Stalls);
        List<string> reported = [];
        OnEventStatusChange += changed => reported.Add(changed.Id);

        ForceTimeCheat = At("11:00");
        _game.Play(10);
        Assert.Equal(["Fair"], reported);
        Assert.False(GameSave.IsSaleActive("SalePantry"));

        ForceTimeCheat = At("14:00");
        _game.Play(10);
        Assert.Equal(["Fair", "Fair"], reported);
        Assert.Equal(At("20:00"), GameSave.GetSaleProgressSave("SalePantry")!.endTime);
    }

    [Theory]
    [InlineData("[{", Stalls, "event data incorrect")]
    [InlineData(Fair, "{}", "event instance data incorrect")]
    [InlineData(Fair, """[{"id": "Sale", "kind": "InfoPopupInstance"}, {"id": "Sale", "kind": "InfoPopupInstance"}]""", "instance data")]
    public void A_broken_list_is_logged_and_counts_as_empty(string events, string instances, string complaint)
    {
        HvEventSystem.Instance.Load(events, instances);

        Assert.Empty(AllEvents.SelectMany(known => known.AllEventInstances));
        Assert.Contains(_game.Errors, error => error.Contains(complaint, StringComparison.Ordinal));
    }

    private static DateTime At(string time) => DateTime.Parse($"2030-01-01 {time}", CultureInfo.InvariantCulture);
}
