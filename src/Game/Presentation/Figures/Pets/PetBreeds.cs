using Engine.Rigs;
using Newtonsoft.Json;
using Tessel.TextureTools;

namespace Hearthvale.Character;

/// <summary>Reads the breeds from the content.</summary>
internal static class PetBreeds
{
    /// <param name="Colours">Numbers of the colours that pets are born with.</param>
    private sealed record Entry(PetType Type, string Breed, List<int> Colours, PeepSoundContainer? Voice);

    public static PetBreedsList? Load() =>
        AssetBundleManager.GetAsset("PetBreeds", typeof(string)) is string text && JsonConvert.DeserializeObject<Entry[]>(text) is { } entries
            ? new PetBreedsList([.. entries.Select(entry => new PetBreedsList.Pair($"{entry.Type}:{entry.Breed}", Make(entry)))])
            : null;

    private static PetBreedDataObject Make(Entry entry)
    {
        string key = $"{entry.Type}:{entry.Breed}";
        return new PetBreedDataObject
        {
            Type = entry.Type,
            BreedName = entry.Breed,
            PrefabName = "pet_" + entry.Breed,
            SoundContainer = entry.Voice,
            CoatContainer = SheetsOf(FigureLibrary.GetSkins(key)),
            CoatColorSet = new GradientSet(FigureLibrary.GetColours(key)),
            AloudCoatIds = entry.Colours,
        };
    }

    private static PetCoatContainer SheetsOf(Skin[] coats)
    {
        Skin[][] sheets = [.. coats.Chunk(PetCoatContainer.ChannelCount)];
        return new PetCoatContainer(sheets, sheets.Length * PetCoatContainer.ChannelCount - coats.Length);
    }
}
