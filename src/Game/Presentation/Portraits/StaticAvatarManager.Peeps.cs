using Engine;
using Engine.Drawing;

namespace Hearthvale.Character;

/// <content>Persons, babies and clothes.</content>
public sealed partial class StaticAvatarManager
{
    /// <summary>The share of a photo's height that is left below the feet.</summary>
    private const float BelowFeet = 0.04f;

    /// <returns>The sprite is filled within a few frames. Until then a new key's is blank.</returns>
    public static (string Guid, Sprite? Texture) CreatePeepTexture(
        Villager villager,
        string? newGuid = null,
        Action<string, Sprite>? onComplete = null) =>
        CreatePeepTexture(villager.status!, newGuid, onComplete);

    /// <inheritdoc cref="CreatePeepTexture(Villager, string, Action{string, Sprite})"/>
    public static (string Guid, Sprite? Texture) CreatePeepTexture(
        VillagerSave status,
        string? guid = null,
        Action<string, Sprite>? onComplete = null) =>
        CreatePeepTexture(status.bodySkinId, status.headSkinId, status.skinTone, status.age, status.gender, guid, onComplete);

    /// <inheritdoc cref="CreatePeepTexture(Villager, string, Action{string, Sprite})"/>
    public static (string Guid, Sprite? Texture) CreatePeepTexture(
        VillagerRecord record,
        string? guid = null,
        Action<string, Sprite>? onComplete = null) =>
        CreatePeepTexture(record.torsoSkin, record.headSkin, record.skinTint, record.age, record.gender, guid, onComplete);

    /// <param name="age">In age slices.</param>
    /// <inheritdoc cref="CreatePeepTexture(Villager, string, Action{string, Sprite})"/>
    public static (string Guid, Sprite? Texture) CreatePeepTexture(
        int bodySkinId,
        int headSkinId,
        float skinTone,
        int age,
        VillagerGender gender,
        string? guid,
        Action<string, Sprite>? onComplete = null)
    {
        string key = KeyOrNew(guid);
        if (Present is not { } manager)
            return (key, null);

        PortraitModel model = manager.CreatePreviewPeep(bodySkinId, headSkinId, skinTone, age, gender);
        string file = FileOf(PeepTexturesFolder, key);
        // The portrait before stays visible until the new one is taken.
        Sprite picture = manager._cachedTextures.TryGetValue(key, out Sprite? before)
            && (before.Info.Width, before.Info.Height) == model.Capture.TextureSize
            ? before : PortraitCapture.Empty("avatar_" + key, model.Capture.TextureSize);
        Keep(manager._cachedTextures, key, picture);
        manager.StartRoutine(manager.CaptureOnce(model, picture, file, () =>
        {
            onComplete?.Invoke(key, picture);
            OnTextureUpdated?.Invoke(key);
        }));
        return (key, picture);
    }

    /// <summary>Draws a person with another face than the usual one. The picture isn't kept in a file.</summary>
    /// <param name="mood">One of the moods that <see cref="Wellbeing"/> knows.</param>
    public static void DrawFace(VillagerSave person, string mood, Action<Sprite> whenDrawn)
    {
        if (Present is not { } manager)
            return;
        PortraitModel model = manager.CreatePreviewPeep(person.bodySkinId, person.headSkinId, person.skinTone, person.age, person.gender);
        model.ShowMood(mood);
        Sprite picture = PortraitCapture.Empty($"avatar_{person.textureGuid}_{mood}", model.Capture.TextureSize);
        manager.StartRoutine(manager.CaptureOnce(model, picture, file: null, () => whenDrawn(picture)));
    }

    /// <summary>Completes when the file is written.</summary>
    public static Task<(string Guid, Sprite? Texture)> CreatePeepTextureAsync(VillagerRecord record, string? guid)
    {
        var written = new TaskCompletionSource<(string, Sprite?)>();
        if (CreatePeepTexture(record, guid, (key, picture) => written.TrySetResult((key, picture))) is { Texture: null } none)
            written.SetResult(none);
        return written.Task;
    }

    public static Sprite? GetPeepTextureByGuid(string? guid) =>
        Present is { } manager ? Find(manager._cachedTextures, PeepTexturesFolder, guid) : null;

    /// <summary>Frees the portrait of somebody who has left the world. The next start deletes its file, if nobody uses it.</summary>
    public static void LetGo(VillagerSave person)
    {
        if (Present is not { } manager || person.textureGuid is not { } key || !manager._cachedTextures.Remove(key, out Sprite? picture))
            return;
        picture.Release();
    }

    /// <summary>Head and shoulders, which are at the top of the picture at every age.</summary>
    public static Sprite? GetPeepSpriteByGuidAndAge(string? guid) => HeadOf(GetPeepTextureByGuid(guid));

    /// <summary>The square at the top of a person's picture.</summary>
    public static Sprite? HeadOf(Sprite? picture) => picture?.Part(
        new Rect(0, picture.Full.Height - picture.Full.Width, picture.Full.Width, picture.Full.Width), new(0.5f, 0), 1);

    /// <summary>A person's picture with the feet at its lower edge. In the picture itself children hang from the top.</summary>
    public static Sprite? StandingOf(Sprite? picture) => picture?.Part(
        picture.Full with { Y = MathF.Max(0, picture.MeasureEmptyFoot() - BelowFeet) * picture.Full.Height }, default, 1);

    /// <param name="uniqueId">The child's, which decides on the blanket.</param>
    public static (string Guid, Sprite? Texture) CreateBabyTexture(float skinTone, string? guid, int uniqueId = 0)
    {
        string key = KeyOrNew(guid);
        if (Present is not { } manager)
            return (key, null);
        Sprite picture = manager._babyRTT.CreateTexture(FileOf(BabyTexturesFolder, key), skinTone, uniqueId);
        Keep(manager._cachedBabyTextures, key, picture);
        return (key, picture);
    }

    public static Sprite? GetBabyTextureByGuid(string? guid) =>
        Present is { } manager ? Find(manager._cachedBabyTextures, BabyTexturesFolder, guid) : null;

    public static Sprite? GetBabySpriteByGuid(string? guid) => Whole(GetBabyTextureByGuid(guid));

    /// <summary>Renders an outfit without a body.</summary>
    public static Sprite? CreateOutfitTexture(int bodySkinId, VillagerGender gender, string clothingId, Action<Sprite>? onComplete = null)
    {
        const int GrownUp = 600;
        if (Present is not { } manager || !SafeKey().IsMatch(clothingId))
            return null;
        PortraitModel model = manager.CreatePreviewPeep(bodySkinId, 0, 0, GrownUp, gender);
        model.ShowClothesOnly();
        Sprite picture = PortraitCapture.Empty("avatar_" + clothingId, model.Capture.TextureSize);
        manager._cachedTextures[clothingId] = picture;
        manager.StartRoutine(
            manager.CaptureOnce(model, picture, FileOf(OutfitTexturesFolder, clothingId), () => onComplete?.Invoke(picture)));
        return picture;
    }

    public static Sprite? GetOutfitTextureByClothingId(string? clothingId) =>
        Present is { } manager ? Find(manager._cachedTextures, OutfitTexturesFolder, clothingId) : null;

    private PortraitModel CreatePreviewPeep(int bodySkinId, int headSkinId, float skinTone, int age, VillagerGender gender)
    {
        var model = PortraitModel.OfPeep(_container, gender, _bodyDirection, _lookDirection);
        NextPlace(model.Owner.Transform);
        model.Dress(bodySkinId, headSkinId, skinTone, age, gender);
        return model;
    }
}
