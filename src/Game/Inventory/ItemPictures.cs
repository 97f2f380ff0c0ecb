using System.Numerics;
using Engine;
using Engine.Drawing;
using Hearthvale.Character;

/// <summary>The picture and name of any catalogue item, as tiles and popups show them.</summary>
public static class ItemPictures
{
    /// <summary>An outfit's preview has no head, so its upper part is empty.</summary>
    private const float OutfitShare = 0.75f;

    public static Sprite? Of(string itemId) => DataStorage.GetClothingItem(itemId) is { } outfit
        ? Of(outfit)
        : Kit.FindPicture(DataStorage.FindStoreSpriteNameFromItemID(itemId));

    /// <summary>May render a figure, so don't call it inside <see cref="World.Compose(Action)"/>.</summary>
    public static Sprite? Of(ClothingStoreItemDefinition outfit)
    {
        Sprite? preview = StaticAvatarManager.GetOutfitTextureByClothingId(outfit.ClothingId)
            ?? StaticAvatarManager.CreateOutfitTexture(outfit.customData.BodySkinId, outfit.customData.Gender, outfit.ClothingId);
        return preview?.Part(new Rect(0, 0, preview.Full.Width, preview.Full.Height * OutfitShare), new Vector2(0.5f), 1);
    }

    public static string NameOf(string itemId) => DataStorage.GetClothingItem(itemId)?.NameText ?? Utils.Localize(itemId + "ShortDesc");
}
