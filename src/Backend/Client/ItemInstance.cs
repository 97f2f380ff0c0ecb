namespace Backend;

/// <summary>One item that a player owns.</summary>
public sealed record ItemInstance
{
    public required string ItemId { get; init; }

    public required string ItemInstanceId { get; init; }

    public string? ItemClass { get; init; }

    /// <summary>Null for a durable item.</summary>
    public int? RemainingUses { get; init; }

    public string? DisplayName { get; init; }

    public string? UnitCurrency { get; init; }

    public uint UnitPrice { get; init; }

    public Dictionary<string, string>? CustomData { get; init; }
}
