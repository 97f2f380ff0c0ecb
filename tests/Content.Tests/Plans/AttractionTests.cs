/*
 * Compares the room files of each trip with the built plans: the first behaviour of a fixture
 * names a plan, and the steps of that plan must mention the fixture. It reads the built bundle, so
 * the content has to be built first.
 */
using Engine.Assets;
using Newtonsoft.Json.Linq;

namespace Content.Tests.Plans;

public sealed class AttractionTests
{
    [Theory]
    [InlineData("TripFair")]
    [InlineData("TripLake")]
    [InlineData("TripSnow")]
    public void Whoever_is_dropped_on_an_attraction_goes_there(string trip)
    {
        string content = Path.Combine(Repository.Root, "content"), built = Path.Combine(Repository.Root, "built", "content");
        using var bundle = Bundle.Open("plans", Path.Combine(built, "plans"));
        var plans = JArray.Parse(bundle.ReadText(trip + "plans")!).ToDictionary(plan => (string)plan["id"]!);

        // The type or id is searched for with its quotes, so a longer name that contains it
        // doesn't count. A behaviour without a plan of that id fails the test with an exception
        // from the dictionary.
        IEnumerable<string> lost = from file in Directory.GetFiles(Path.Combine(content, "scenes", trip, "rooms"))
                                   from thing in JObject.Parse(File.ReadAllText(file))["fixtures"] ?? new JArray()
                                   let plan = (string?)thing["node"]?["behaviours"]?.FirstOrDefault()
                                   where plan is not null
                                   let steps = plans[plan]["steps"]!.ToString()
                                   where !steps.Contains($"\"{thing["type"] ?? thing["id"]}\"") && !steps.Contains($"\"{thing["id"]}\"")
                                   select $"{plan} doesn't lead to {thing["id"]}";

        Assert.Empty(lost);
    }
}
