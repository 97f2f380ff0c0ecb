using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace ContentBuilder.Tables;

/// <summary>One catalogue item, in the form in which the backend reads it.</summary>
[JsonObject(MemberSerialization.OptIn)]
internal sealed class Item(SheetRow row)
{
    public SheetRow Row { get; } = row;

    public JObject Data { get; } = [];

    public IReadOnlyList<string> Stores { get; set; } = [];

    [JsonProperty("itemId")]
    public string Id { get; } = row.Text("id");

    [JsonProperty("itemClass")]
    public string Class { get; set; } = "";

    [JsonProperty("displayName")]
    public string Name { get; set; } = "";

    [JsonProperty("description")]
    public string Description { get; set; } = "";

    [JsonProperty("customData")]
    public string DataText => Data.ToString(Formatting.None);

    /// <summary>Empty for items that can't be bought.</summary>
    [JsonProperty("prices")]
    public Dictionary<string, int> Prices { get; } = [];

    [JsonProperty("bundle", NullValueHandling = NullValueHandling.Ignore)]
    public Contents? Bundle { get; set; }

    [JsonProperty("consumable", NullValueHandling = NullValueHandling.Ignore)]
    public object? Consumable { get; set; }

    [JsonProperty("usageCount", NullValueHandling = NullValueHandling.Ignore)]
    public int? Uses { get; set; }

    public sealed record Contents
    {
        [JsonProperty("currencies")]
        public Dictionary<string, int> Currencies { get; } = [];

        [JsonProperty("items")]
        public List<string> Items { get; } = [];
    }
}
