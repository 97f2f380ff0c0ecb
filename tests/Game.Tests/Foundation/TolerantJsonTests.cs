using Engine;

namespace Game.Tests.Foundation;

public sealed class TolerantJsonTests : IDisposable
{
    private readonly List<string> _log = [];

    public TolerantJsonTests() => Log.Written += Listen;

    public void Dispose() => Log.Written -= Listen;

    [Theory]
    // A field.
    [InlineData("""[{"id":"Nap","weights":"many","uniqueId":4},{"id":"Eat","weights":3}]""", "Nap -1 4, Eat 3 -1", ", \"Nap\".weights")]
    [InlineData("""[{"id":"Nap","weights":2}, 7, {"id":"Eat","weights":3}]""", "Nap 2 -1, Eat 3 -1", ", [1]")] // an element
    [InlineData("""[{"id":["Nap"],"weights":2}, {"id":"Eat","weights":3}]""", "Eat 3 -1", "[0].id")] // a record that nobody could find
    public void A_broken_value_costs_only_itself_and_the_log_names_it(string json, string left, string place)
    {
        List<VillagerPlan>? plans = TolerantJson.Read<List<VillagerPlan>>("genPlans", json);

        Assert.Equal(left, string.Join(", ", plans!.Select(plan => $"{plan.id} {plan.weights} {plan.uniqueId}")));
        string line = Assert.Single(_log);
        Assert.StartsWith("genPlans", line, StringComparison.Ordinal);
        Assert.Contains(place + " was left out", line);
    }

    [Fact]
    public void An_immutable_record_keeps_its_other_values()
    {
        LottoPool pool = TolerantJson.Read<LottoPool>(
            "RafflePool", """{"LottoItems":[{"RewardItemId":"Pool","AmountToGive":"one","AmountInPool":3,"Weight":5}]}""")!;

        Assert.Equal(new LottoItem("Pool", 0, 3, 5), Assert.Single(pool.LottoItems));
    }

    [Fact]
    public void A_broken_value_is_not_merged_and_lists_are_merged_once()
    {
        var item = new StoreItemDefinition.StoreItemCustomData { sort = 3, StoreTabs = ["Beds"] };

        TolerantJson.Apply("Cot", """{"StoreTabs":["Sale"],"sort":"first"}""", item);

        Assert.Equal(3, item.sort);
        Assert.Equal(["Beds", "Sale"], item.StoreTabs);
    }

    private void Listen(LogLine line) => _log.Add(line.Message);
}
