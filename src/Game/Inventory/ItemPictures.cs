using Engine;
using Engine.Drawing;
using Hearthvale.Character;

/// <summary>The picture and name of any catalogue item, as tiles and popups show them.</summary>
public static class ItemPictures
{
    public static Sprite? Of(string itemId) => DataStorage.GetClothingItem(itemId) is { } outfit
        ? Of(outfit)
        : DataStorage.GetPetItem(itemId)?.GetPetSprite() ?? Kit.FindPicture(DataStorage.FindStoreSpriteNameFromItemID(itemId));

    /// <summary>May render a figure.</summary>
    public static Sprite? Of(ClothingStoreItemDefinition outfit) =>
        StaticAvatarManager.GetOutfitTextureByClothingId(outfit.ClothingId)
            ?? World.BuildApart(() =>
                StaticAvatarManager.CreateOutfitTexture(outfit.customData.BodySkinId, outfit.customData.Gender, outfit.ClothingId));

    /// <summary>Rendered once and then kept.</summary>
    public static Sprite? GetPetSprite(this PetStoreItemDefinition item)
    {
        PetStoreItemDefinition.CustomData look = item.customData;
        string id = StaticAvatarManager.GetPetStoreTextureId(
            look.Type, look.Breed, look.CoatPatternId, look.BaseGradientId, look.CoatGradientId);
        return StaticAvatarManager.GetPetSpriteByGuid(id) ?? StaticAvatarManager.CreatePetSpriteFromSave(new PetSave
        {
            Type = look.Type,
            Breed = look.Breed ?? "",
            CoatPatternId = look.CoatPatternId,
            BodyGradientId = look.BaseGradientId,
            CoatGradientId = look.CoatGradientId,
        }, id);
    }

    public static string NameOf(string itemId) => Utils.Localize(NameKeyOf(itemId));

    /// <summary>For new labels, which look up their text: some names, such as "Sandbox", are also the key of another text.</summary>
    public static string NameKeyOf(string itemId) => DataStorage.GetClothingItem(itemId)?.NameKey ?? itemId + "ShortDesc";
}
