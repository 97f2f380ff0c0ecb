namespace ContentBuilder.Figures;

/// <summary>The contents of "persons/index.json": outfits, heads, their colours and their bones.</summary>
internal sealed record PersonIndex
{
    public required int SkinCount { get; init; }

    public required IReadOnlyList<BoneEntry> Bones { get; init; }

    public required IReadOnlyList<SpriteEntry> Sprites { get; init; }

    public required IReadOnlyDictionary<string, ShapeEntry> Shapes { get; init; }

    public required IReadOnlyList<string> HiddenUntilAdult { get; init; }

    public required IReadOnlyList<string> ShownWhenElderly { get; init; }

    /// <summary>Skin tones from light to dark, each with the colours of the five greys that skin is drawn in.</summary>
    public required IReadOnlyList<string[]> SkinTones { get; init; }

    /// <summary>Colours by name, each with its tones.</summary>
    public required IReadOnlyDictionary<string, Dictionary<string, string>> Colours { get; init; }

    public required IReadOnlyList<Dictionary<string, object>> Moods { get; init; }

    /// <summary>The bare body of each gender, by view.</summary>
    public required IReadOnlyDictionary<string, Dictionary<string, string>> BodySkin { get; init; }

    public required IReadOnlyDictionary<string, Outfit[]> Bodies { get; init; }

    public required IReadOnlyDictionary<string, Head[]> Heads { get; init; }
}

internal sealed record BoneEntry(string Name, string Parent, float[] Pivot);

/// <param name="Colouring">"skin", "hair" or "none".</param>
internal sealed record SpriteEntry(string Name, string Slot, string Bone, string Colouring, bool Shell);

internal sealed record ShapeEntry(string Suffix, Dictionary<string, float[]> MoveBones, Dictionary<string, float> TurnBones);

/// <param name="Paint">Colour names by the paints that the drawing asks for.</param>
/// <param name="OwnSkinColours">Five colours that replace the greys of the skin, darkest first.</param>
internal sealed record Outfit(
    int Id, float LegSwing, string Pattern, Dictionary<string, string> Paint, string Front, string Back, string[]? OwnSkinColours)
{
    public string FileOn(string view) => view == "front" ? Front : Back;
}

internal sealed record Head(
    int Id,
    string BrowWeight,
    Dictionary<string, string> Paint,
    Dictionary<string, string[]> Front,
    Dictionary<string, string[]> Back,
    YoungHead? UntilAdult)
{
    public Dictionary<string, string[]> On(string view) => view == "front" ? Front : Back;
}

/// <summary>The version of a head for children, who may inherit any head.</summary>
internal sealed record YoungHead(Dictionary<string, string>? Paint, Dictionary<string, string[]>? Front, Dictionary<string, string[]>? Back)
{
    public Dictionary<string, string[]>? On(string view) => view == "front" ? Front : Back;
}
