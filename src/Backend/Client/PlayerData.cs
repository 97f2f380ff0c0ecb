namespace Backend;

/// <summary>The parts that were asked for; the others stay empty.</summary>
public sealed class PlayerData
{
    public Dictionary<string, string> UserData { get; init; } = [];

    /// <summary>Oldest first.</summary>
    public List<ItemInstance> Inventory { get; init; } = [];

    public Dictionary<string, int> Currencies { get; init; } = [];
}
