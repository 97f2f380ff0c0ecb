using System.Globalization;
using Engine.Drawing;

namespace Hearthvale.Character;

/// <content>Pets.</content>
public sealed partial class StaticAvatarManager
{
    /// <param name="onComplete">Receives the file and the sprite.</param>
    /// <returns>The sprite is blank at first and is filled within a few frames; null for an unknown breed.</returns>
    public static (string Guid, Sprite? Texture) CreatePetTexture(PetType type, string? breed,
        int coatPatternId, int bodyGradientId, int coatGradientId, string? guid, Action<string, Sprite>? onComplete = null)
    {
        string key = KeyOrNew(guid);
        if (Present is not { } manager
            || manager.CreatePreviewPet(type, breed, bodyGradientId, coatGradientId, coatPatternId) is not { } model)
            return (key, null);

        string file = FileOf(PetTexturesFolder, key);
        Sprite picture = PortraitCapture.Empty("avatar_pet_" + key, model.Capture.TextureSize);
        Keep(manager._cachedPetTextures, key, picture);
        manager.StartRoutine(manager.CaptureOnce(model, picture, file, () => onComplete?.Invoke(file, picture)));
        return (key, picture);
    }

    public static (string Guid, Sprite? Texture) CreatePetTextureFromSave(
        PetSave status,
        string? guid,
        Action<string, Sprite>? onComplete = null) =>
        CreatePetTexture(
            status.Type, status.Breed, status.CoatPatternId,
            status.BodyGradientId, status.CoatGradientId, guid, onComplete);

    public static (string Guid, Sprite? Texture) CreatePetTextureFromRecord(
        PetRecord record,
        string? guid,
        Action<string, Sprite>? onComplete = null) =>
        CreatePetTexture(
            record.type, record.breed, record.coatID, record.bodyColor, record.coatColor, guid, onComplete);

    public static Sprite? CreatePetSpriteFromSave(PetSave status, string? guid) =>
        Whole(CreatePetTextureFromSave(status, guid).Texture, 100);

    public static Sprite? CreatePetSpriteFromRecord(PetRecord record, string? guid) =>
        Whole(CreatePetTextureFromRecord(record, guid).Texture, 100);

    public static Sprite? GetPetTextureByGuid(string? guid) =>
        Present is { } manager ? Find(manager._cachedPetTextures, PetTexturesFolder, guid) : null;

    public static Sprite? GetPetSpriteByGuid(string? guid) => Whole(GetPetTextureByGuid(guid));

    /// <summary>The key of a pet that a store offers.</summary>
    public static string GetPetStoreTextureId(PetType type, string? breed, int patternId, int baseGradient, int coatGradient) =>
        string.Format(CultureInfo.InvariantCulture, "store-{0}-{1}-{2}-{3}-{4}", type, breed, patternId, baseGradient, coatGradient);

    private PortraitModel? CreatePreviewPet(PetType type, string? breed, int bodyGradientId, int coatGradientId, int coatPatternId)
    {
        if (PortraitModel.OfPet(_container, type, breed, _bodyDirection) is not { } model)
            return null;
        NextPlace(model.Owner.Transform);
        model.Dress(coatPatternId, bodyGradientId, coatGradientId);
        return model;
    }
}
