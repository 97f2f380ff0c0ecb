namespace Backend;

/// <summary>What a purchase or gift brings besides the item itself.</summary>
public sealed record CatalogBundle
{
    public Dictionary<string, int> Currencies { get; init; } = [];

    public List<string> Items { get; init; } = [];
}
