using TileMap;

/// <summary>One of the four kinds of trash.</summary>
/// <param name="Name">Its name in the tables; the identifiers of its pieces begin with it.</param>
/// <param name="ObjectType">Decides which plan disposes of it.</param>
/// <param name="Goals">Advanced when one of the family disposes of a piece.</param>
public sealed record TrashKind(string Name, string ObjectType, FMapMaterial Ground, string[] Goals)
{
    public static readonly TrashKind
        Sock = new("Sock", "Sock", FMapMaterial.Interior, []),
        Wrapper = new("CandyWrapper", "Garbage", FMapMaterial.Interior, ["WrapAttack", "Wrappers", "WrappersWrapUp"]),
        Smudge = new("DirtSmudge", "Smudge", FMapMaterial.Interior, ["SeeSpot", "SirSpot", "SpottyBehavior"]),
        Weed = new("Weed", "Weed", FMapMaterial.Grass, ["WeedDecimator", "WeedPicker", "WeedWacker"]);

    /// <summary>Drawings of each kind, numbered from 1.</summary>
    private const int Variants = 3;

    private static readonly TrashKind[] s_all = [Sock, Wrapper, Smudge, Weed];

    /// <returns>The kind with this name or of the piece with this identifier; null for anything else.</returns>
    public static TrashKind? Of(string identifier) => Array.Find(s_all, kind => identifier.StartsWith(kind.Name, StringComparison.Ordinal));

    public string RandomAsset() => Name + RandomController.GetInt(Variants + 1, 1);
}
