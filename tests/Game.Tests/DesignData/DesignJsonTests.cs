using Engine;

namespace Game.Tests.DesignData;

public sealed class DesignJsonTests : IDisposable
{
    private readonly List<string> _log = [];

    public DesignJsonTests() => Log.Written += Listen;

    public void Dispose() => Log.Written -= Listen;

    [Fact]
    public void An_invalid_value_affects_one_field_and_is_logged_with_table_record_and_field()
    {
        List<VillagerPlan>? plans = DesignJson.Read<List<VillagerPlan>>(
            "genPlans",
            """[{"id":"Nap","weights":"many","uniqueId":4},{"id":"Eat","weights":3}]""");
        Assert.Equal([("Nap", -1, 4), ("Eat", 3, -1)], plans!.Select(plan => (plan.id, plan.weights, plan.uniqueId)));
        Assert.StartsWith("genPlans, \"Nap\".weights was left out", Assert.Single(_log), StringComparison.Ordinal);
    }

    private void Listen(LogLine line) => _log.Add(line.Message);
}
