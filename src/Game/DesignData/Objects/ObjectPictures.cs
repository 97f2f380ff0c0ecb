/// <summary>All sprites of one side of a thing. They fit onto each other, and each is as large as the footprint for the game.</summary>
public sealed record ObjectPictures
{
    /// <summary>The whole thing, as long as nobody is inside.</summary>
    public required string Sprite { get; init; }

    /// <summary>What it throws on the floor; drawn below everything that stands.</summary>
    public string Shadow { get; init; } = "";

    /// <summary>Parts to draw instead of the whole, from far to near; empty when nothing of it ever covers a person.</summary>
    public IReadOnlyList<string> Layers { get; init; } = [];

    /// <summary>For each seat how many layers lie behind the person; the last number holds for all further ones.</summary>
    public IReadOnlyList<int> LayersBehindSeats { get; init; } = [];

    /// <summary>The states that can be seen from this side, by id.</summary>
    public IReadOnlyDictionary<string, PropPictures> Props { get; init; } = new Dictionary<string, PropPictures>();
}

/// <param name="Frames">Sprites, shown in turn.</param>
/// <param name="LayersBehind">How many layers the state lies on.</param>
public sealed record PropPictures(IReadOnlyList<string> Frames, int LayersBehind);
