namespace Backend;

/// <summary>One entry of the catalogue, as authored in catalogue.json.</summary>
public sealed record CatalogItem
{
    public required string ItemId { get; init; }

    public required string ItemClass { get; init; }

    public string DisplayName { get; init; } = "";

    public string Description { get; init; } = "";

    /// <summary>A JSON text with the game's own properties of the item.</summary>
    public string? CustomData { get; init; }

    /// <summary>Currency code to price; the first entry counts.</summary>
    public Dictionary<string, int> Prices { get; init; } = [];

    public CatalogBundle? Bundle { get; init; }

    public CatalogConsumable? Consumable { get; init; }

    /// <summary>Uses per purchase. Such items stack; null means durable.</summary>
    public int? UsageCount { get; init; }
}
