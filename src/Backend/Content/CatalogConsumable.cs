namespace Backend;

public sealed record CatalogConsumable
{
    /// <summary>Seconds after which the item is gone by itself; none for as long as it has uses.</summary>
    public int? UsagePeriod { get; init; }
}
