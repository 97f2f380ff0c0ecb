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

    public static string NameOf(string itemId) => DataStorage.GetClothingItem(itemId)?.NameText ?? Utils.Localize(itemId + "ShortDesc");
}
