extern alias Game;

using SoundDefinition = Game::SoundDefinition;

namespace ContentBuilder.Importing;

/// <param name="Sprite">Null if the project has no picture for it.</param>
/// <param name="IsPickup">Whether it lies about with a collider and can be moved, rather than being held.</param>
internal sealed record ImportedThing(string Id, string? Sprite, bool IsPickup);

/// <summary>Reads the carried things and the sound effects of an authoring project.</summary>
internal sealed class CarryObjCreate(string project, TextWriter log)
{
    private const string Prefix = "eCarrying_";
    private const int FirstLine = 90;

    private readonly List<string> _sprites = Importer.NamesIn(Path.Combine(project, "Assets/Resources/Carrying"), "*");

    public List<SoundDefinition> GenerateSoundJson()
    {
        List<SoundDefinition> sounds =
        [
            .. from pattern in (string[])["*.ogg", "*.wav"]
               from name in Importer.NamesIn(Path.Combine(project, "Assets/AssetBundle/ResourcesDisable/Audio/Effects"), pattern)
               select new SoundDefinition { name = name, id = name, EffectCollection = name, FilePath = "Audio/Effects/" + name },
        ];
        log.WriteLine($"sound count {sounds.Count}");
        return sounds;
    }

    public List<ImportedThing> LoadCarryObjects() => Load(CreateCarry);

    public List<ImportedThing> LoadPickupObjects() => Load(CreatePickup);

    /// <param name="count">Its line in the list, from 1. The early lines give nothing.</param>
    public ImportedThing? CreateCarry(string id, int count)
    {
        if (count < FirstLine)
            return null;
        string sprite = $"collectables_small2_{count - FirstLine + 1:00}";
        log.WriteLine($"setting sprite for id {id} {sprite}");
        if (!_sprites.Contains(sprite))
            return new ImportedThing(id, null, IsPickup: false);
        log.WriteLine($"found matching sprite in list {sprite}");
        return new ImportedThing(id, sprite, IsPickup: false);
    }

    /// <inheritdoc cref="CreateCarry"/>
    public ImportedThing? CreatePickup(string id, int count) => CreateCarry(id, count) is { } made ? made with { IsPickup = true } : null;

    private List<ImportedThing> Load(Func<string, int, ImportedThing?> create) =>
    [
        .. Importer.LinesOf(Path.Combine(project, "Assets/Importer/carryEnum.txt"))
            .Select((line, index) => line.Length > Prefix.Length ? create(line[Prefix.Length..], index + 1) : null)
            .OfType<ImportedThing>(),
    ];
}
