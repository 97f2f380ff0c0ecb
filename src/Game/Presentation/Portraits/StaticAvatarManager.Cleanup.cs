using CheatsMenu.Attributes;
using Engine;

namespace Hearthvale.Character;

/// <content>Deletes unused portrait files.</content>
public sealed partial class StaticAvatarManager
{
    [Cheat("Remove All Generated Textures", "Avatars")]
    public static void CheatRemoveAllGeneratedTextures()
    {
        foreach (string folder in Folders)
            CleanupTexturesBy(folder, static _ => false);
    }

    private static void OrphanTextureCleanup()
    {
        if (Preferences.GetInt(LocalTextureVersionKey, -1) != LocalTextureVersion)
        {
            // Portraits from older versions don't match the current art.
            foreach (string folder in (string[])[PeepTexturesFolder, BabyTexturesFolder, OutfitTexturesFolder])
                CleanupTexturesBy(folder, static _ => false);
            Preferences.Set(LocalTextureVersionKey, LocalTextureVersion);
            Preferences.Save();
            return;
        }

        HashSet<string?> used = [.. UsedKeys()];
        foreach (string folder in (string[])[PeepTexturesFolder, BabyTexturesFolder, PetTexturesFolder])
            CleanupTexturesBy(folder, used.Contains);
        HashSet<string> clothes =
            [.. DataStorage.ClothingItems.Where(item => item.storeItem?.tabs is not null).Select(item => item.ClothingId)];
        CleanupTexturesBy(OutfitTexturesFolder, clothes.Contains);
    }

    private static IEnumerable<string?> UsedKeys()
    {
        foreach (VillagerSave person in GameSave.Villagers.GetObjects())
            yield return person.textureGuid;
        foreach (PetSave pet in GameSave.Pets.GetObjects())
            yield return pet.TextureGuid;
        foreach (FamilyRecord family in GameSave.FamilyRecords.GetObjects())
            foreach (IDisplayableRecord? one in (IEnumerable<IDisplayableRecord?>)
            [
                family.parent1,
                family.parent2,
                .. family.children,
                .. family.pets,
            ])
                yield return one?.ImageGuid;
        foreach (PetStoreItemDefinition item in DataStorage.PetItems)
            if (item.customData is { } pet)
                yield return GetPetStoreTextureId(pet.Type, pet.Breed, pet.CoatPatternId, pet.BaseGradientId, pet.CoatGradientId);
    }

    private static void CleanupTexturesBy(string folder, Func<string, bool> isKept)
    {
        if (!Directory.Exists(FolderOf(folder)))
            return;
        try
        {
            foreach (string file in Directory.EnumerateFiles(FolderOf(folder), "*.png"))
                if (!isKept(Path.GetFileNameWithoutExtension(file)))
                    File.Delete(file);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Unused portraits stay where they are: {error.Message}");
        }
    }
}
