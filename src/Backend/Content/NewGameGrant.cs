namespace Backend;

/// <summary>What a new household starts with.</summary>
public sealed record NewGameGrant
{
    public Dictionary<string, int> Currencies { get; init; } = [];

    public List<string> Items { get; init; } = [];
}
