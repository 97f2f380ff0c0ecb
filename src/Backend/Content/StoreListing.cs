namespace Backend;

public sealed record StoreListing
{
    public required string Id { get; init; }

    /// <summary>Also the name of the store's tab.</summary>
    public string? DisplayName { get; init; }

    public List<StoreEntry> Entries { get; init; } = [];
}
