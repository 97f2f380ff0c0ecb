extern alias Game;

using SoundDefinition = Game::SoundDefinition;

namespace ContentBuilder.Importing;

/// <param name="Sprite">Null if the project has no picture for it.</param>
/// <param name="IsPickup">Whether it lies about with a collider and can be moved, rather than being held.</param>
internal sealed record ImportedThing(string Id, string? Sprite, bool IsPickup);

/// <summary>Reads the carried things and the sound effects of an authoring project.</summary>
internal sealed class CarryObjCreate(string project)
{
    private const string Prefix = "eCarrying_";
    private const int FirstLine = 90;

    public List<SoundDefinition> GenerateSoundJson() =>
    [
        .. from pattern in (string[])["*.ogg", "*.wav"]
           from name in Importer.NamesIn(Path.Combine(project, "Assets/AssetBundle/ResourcesDisable/Audio/Effects"), pattern)
           select new SoundDefinition { name = name, id = name, EffectCollection = name, FilePath = "Audio/Effects/" + name },
    ];

    public List<ImportedThing> LoadCarryObjects() => Load(isPickup: false);

    public List<ImportedThing> LoadPickupObjects() => Load(isPickup: true);

    private List<ImportedThing> Load(bool isPickup)
    {
        List<string> sprites = Importer.NamesIn(Path.Combine(project, "Assets/Resources/Carrying"), "*");
        return
        [
            .. from line in Importer.LinesOf(Path.Combine(project, "Assets/Importer/carryEnum.txt")).Skip(FirstLine - 1).Index()
               where line.Item.Length > Prefix.Length
               let sprite = $"collectables_small2_{line.Index + 1:00}"
               select new ImportedThing(line.Item[Prefix.Length..], sprites.Contains(sprite) ? sprite : null, isPickup),
        ];
    }
}
