using Engine;

namespace Game.Tests.Services;

public sealed class AnalyticSystemTests : GameTest
{
    private readonly List<TelemetryLine> _lines = [];

    public AnalyticSystemTests()
    {
        new SceneObject("AnalyticSystem").Add<AnalyticSystem>();
        Telemetry.Written += _lines.Add;
    }

    public override void Dispose()
    {
        Telemetry.Written -= _lines.Add;
        base.Dispose();
    }

    [Theory]
    [InlineData("STORE.BuyItem", "Engagement")]
    [InlineData("ADS.AD_COMPLETE_RV", "Engagement Attribution")]
    [InlineData("HOUSE.RenovateRoom", "Engagement Attribution App")]
    public void An_event_is_sent_to_the_matching_services(string name, string services)
    {
        AnalyticSystem.ReportEvent(name);
        Assert.Equal(services, string.Join(' ', _lines.Select(line => line.Service)));
        Assert.Equal(["coinbalance", "daysActive", "scene", "sessions"], _lines[0].Parameters.Keys.Order());
    }

    [Fact]
    public void Attribution_events_omit_the_game_state()
    {
        AppsFlyerTrackerCallbacks.HandleConversionData("""{"af_status":"Non-Organic","campaign":"spring","unknown":1}""");
        Assert.Equal(["conversion_data_basic", "conversion_data_nonorganic"], _lines.Select(line => line.Name));
        Assert.Equal(["agency", "campaign", "media_source"], _lines[1].Parameters.Keys.Order());
        AppsFlyerTrackerCallbacks.HandleConversionData("{");
        Assert.Equal(2, _lines.Count);
    }

    [Fact]
    public void Money_is_reported_but_food_is_not()
    {
        EventManager.Load.OnUserLoaded();
        _lines.Clear();
        EventManager.System.OnCurrencyPreSpent("FD", 5, "Cook", "soup");
        EventManager.System.OnCurrencyPreSpent("CN", 20, "BuyItem", "chair");
        TelemetryLine spent = Assert.Single(_lines);
        Assert.Equal(("CURRENCY.SPENT", "20", "BuyItem"), (spent.Name, spent.Parameters["amount"], spent.Parameters["source"]));
    }
}
