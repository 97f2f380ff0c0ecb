namespace Backend;

public sealed record CatalogConsumable
{
    /// <summary>Seconds until the item expires; null if it lasts until it is used up.</summary>
    public int? UsagePeriod { get; init; }
}
