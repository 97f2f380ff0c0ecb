using Newtonsoft.Json.Linq;

namespace Backend;

public sealed record StoreEntry
{
    /// <summary>A catalogue item's id; for pets its description.</summary>
    public required string ItemId { get; init; }

    public Dictionary<string, int>? Prices { get; init; }

    public JObject? CustomData { get; init; }
}
