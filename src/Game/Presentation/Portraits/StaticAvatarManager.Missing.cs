using System.Collections;
using Engine;
using Engine.Drawing;
using Tessel.Extensions;

namespace Hearthvale.Character;

/// <content>Renders the family history portraits that are missing on this machine.</content>
public sealed partial class StaticAvatarManager
{
    /// <summary>A baby is on the tree before it is a person with a portrait of its own.</summary>
    public static void CreateMissingBabyTextures()
    {
        GiveKeys();
        foreach (VillagerRecord person in GameSave.FamilyRecords.SelectMany(family => family.Persons()))
            if (person.IsBaby && GetBabyTextureByGuid(person.textureGuid) is null)
                CreateBabyTexture(person.skinTint, person.textureGuid, person.uniqueID);
    }

    private IEnumerator CreateMissingTextures()
    {
        CreateMissingBabyTextures();
        // The tree opens at the family of today.
        FamilyRecord[] families = [.. GameSave.FamilyRecords.GetObjects().AsEnumerable().Reverse()];
        yield return CreateMissing(
            [.. families.SelectMany(family => family.Persons()).Where(person => GetPeepTextureByGuid(person.textureGuid) is null)]);
        PetRecord[] pets = [.. families.SelectMany(family => family.pets).Where(pet => GetPetTextureByGuid(pet.textureGuid) is null)];
        foreach (IGrouping<(PetType type, string? breed), PetRecord> breed in pets.GroupBy(pet => (pet.type, pet.breed)))
            yield return CreateMissing([.. breed]);
    }

    /// <summary>One figure is reused for all persons of a gender.</summary>
    private IEnumerator CreateMissing(VillagerRecord[] persons)
    {
        Dictionary<VillagerGender, PortraitModel> models = [];
        foreach (VillagerRecord person in persons)
        {
            VillagerGender gender = person.gender;
            if (!models.TryGetValue(gender, out PortraitModel? model))
                models[gender] = model = CreatePreviewPeep(1, 1, 0.5f, 600, gender);
            int count = CharacterFigures.SkinsOf(gender).Count;
            int body = Known(person.torsoSkin, count, () => VillagerManager.GetNonReservedBodySkinIds(gender));
            int head = Known(person.headSkin, count, () => VillagerManager.GetNonReservedHeadSkinIds(gender));
            model.Dress(body, head, person.skinTint, person.age, gender);
            yield return Capture(model, FileOf(PeepTexturesFolder, person.textureGuid!));
            OnTextureUpdated?.Invoke(person.textureGuid!);
        }

        foreach (PortraitModel model in models.Values)
            World.Destroy(model.Owner);
    }

    private IEnumerator CreateMissing(PetRecord[] pets)
    {
        PetRecord first = pets[0];
        if (CreatePreviewPet(first.type, first.breed, first.bodyColor, first.coatColor, first.coatID) is not { } model)
            yield break;
        foreach (PetRecord pet in pets)
        {
            model.Dress(pet.coatID, pet.bodyColor, pet.coatColor);
            yield return Capture(model, FileOf(PetTexturesFolder, pet.textureGuid!));
            OnTextureUpdated?.Invoke(pet.textureGuid!);
        }

        World.Destroy(model.Owner);
    }

    /// <summary>Writes the portrait to the file only; it is loaded from there when shown.</summary>
    private IEnumerator Capture(PortraitModel model, string file)
    {
        Sprite picture = PortraitCapture.Empty("avatar_" + Path.GetFileNameWithoutExtension(file), model.Capture.TextureSize);
        yield return Capture(model, picture, file);
        picture.Release();
    }

    /// <summary>Assigns missing keys; a record without one would be rendered again at every start.</summary>
    private static void GiveKeys()
    {
        foreach (FamilyRecord family in GameSave.FamilyRecords.GetObjects().ToArray())
        {
            bool isNew = false;
            foreach (VillagerRecord person in family.Persons())
                isNew |= person.textureGuid != (person.textureGuid = KeyOrNew(person.textureGuid));
            foreach (PetRecord pet in family.pets)
                isNew |= pet.textureGuid != (pet.textureGuid = KeyOrNew(pet.textureGuid));
            if (isNew)
                GameSave.FamilyRecords.SetObject(family);
        }
    }

    private static int Known(int id, int count, Func<IEnumerable<int>> others) => id >= 0 && id < count ? id : others().Random();
}
