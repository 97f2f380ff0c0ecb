/// <summary>
/// All sprites for one side of an object. They align with each other, and each has the footprint's size as its logical size.
/// </summary>
public sealed record ObjectPictures
{
    /// <summary>The whole object, drawn while it is unoccupied.</summary>
    public required string Sprite { get; init; }

    /// <summary>Its shadow on the floor, drawn below all upright objects.</summary>
    public string Shadow { get; init; } = "";

    /// <summary>Parts to draw instead of the whole, back to front; empty if the object never covers a person.</summary>
    public IReadOnlyList<string> Layers { get; init; } = [];

    /// <summary>For each seat, the number of layers behind the person; the last entry applies to all further seats.</summary>
    public IReadOnlyList<int> LayersBehindSeats { get; init; } = [];

    /// <summary>The props that can be seen from this side, by id.</summary>
    public IReadOnlyDictionary<string, PropPictures> Props { get; init; } = new Dictionary<string, PropPictures>();
}

/// <param name="Frames">The sprites of the animation.</param>
/// <param name="LayersBehind">The number of layers drawn behind the prop.</param>
public sealed record PropPictures(IReadOnlyList<string> Frames, int LayersBehind);
