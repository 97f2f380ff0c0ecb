using Engine;
using Engine.Rigs;
using Tessel.TextureTools;

namespace Hearthvale.Character;

/// <summary>Reads the breeds from the content.</summary>
internal static class PetBreeds
{
    private const string Prefab = "pet_";

    private static PetBreedsList? s_list;

    static PetBreeds() => Statics.OnReset(static () => s_list = null);

    /// <param name="Colours">Numbers of the colours that pets are born with.</param>
    private sealed record Entry(PetType Type, string Breed, List<int> Colours, PeepSoundContainer? Voice);

    /// <summary>Null until the figure bundles are loaded.</summary>
    public static PetBreedsList? Load() => s_list ??= Read();

    public static PetBreedDataObject? Find(PetType type, string? breed)
    {
        if (Load()?.Find(type, breed) is { } found)
            return found;
        Log.Error($"pet not found in breed map {PetBreedsList.KeyOf(type, breed)}");
        return null;
    }

    /// <summary>The breed whose pets are made from a template of this name.</summary>
    public static PetBreedDataObject? FindPrefab(string name) => name.StartsWith(Prefab, StringComparison.Ordinal)
        ? Load()?.PetBreedMap.Values.FirstOrDefault(breed => breed.PrefabName == name)
        : null;

    private static PetBreedsList? Read() =>
        AssetBundleManager.ReadJson<Entry[]>("PetBreeds") is { } entries ? new PetBreedsList([.. entries.Select(Make)]) : null;

    private static PetBreedsList.Pair Make(Entry entry)
    {
        string key = PetBreedsList.KeyOf(entry.Type, entry.Breed);
        return new PetBreedsList.Pair(key, new PetBreedDataObject
        {
            Type = entry.Type,
            BreedName = entry.Breed,
            PrefabName = Prefab + entry.Breed,
            SoundContainer = entry.Voice,
            CoatContainer = SheetsOf(FigureLibrary.GetSkins(key)),
            CoatColorSet = new GradientSet(FigureLibrary.GetColours(key)),
            AloudCoatIds = entry.Colours,
        });
    }

    private static PetCoatContainer SheetsOf(Skin[] coats)
    {
        Skin[][] sheets = [.. coats.Chunk(PetCoatContainer.ChannelCount)];
        return new PetCoatContainer(sheets, sheets.Length * PetCoatContainer.ChannelCount - coats.Length);
    }
}
