using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Backend;

/// <summary>The context of one script call, which runs in its own transaction.</summary>
internal sealed record ScriptCall(PlayerStore Store, string Player, JToken? Args, Economy Economy, DateTime Now, Random Random)
{
    public string? Text(string name) => (string?)(Args as JObject)?[name];

    public int Number(string name) => (int?)(Args as JObject)?[name] ?? 0;

    /// <summary>The common response of every script that moves items or currencies; balances are those after the script.</summary>
    public JObject Answer(IEnumerable<ItemInstance> items, string currency = "", int cost = 0) => new()
    {
        ["items"] = JArray.FromObject(items.Select(Granted)),
        ["inventory"] = new JArray(),
        ["currencies"] = JObject.FromObject(Store.Balances(Player)),
        ["bonuses"] = new JObject(),
        ["discount"] = 0,
        ["appliedcurrency"] = currency,
        ["appliedcost"] = cost,
        ["error"] = "",
    };

    public static JObject Refusal(string error) => new() { ["items"] = new JArray(), ["currencies"] = new JObject(), ["error"] = error };

    public static JObject Granted(ItemInstance item)
    {
        var granted = JObject.FromObject(
            item,
            JsonSerializer.Create(new JsonSerializerSettings { NullValueHandling = NullValueHandling.Ignore }));
        granted["Result"] = true;
        return granted;
    }
}
