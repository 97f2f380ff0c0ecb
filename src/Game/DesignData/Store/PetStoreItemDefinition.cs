using Backend;
using Engine;
using Engine.Drawing;
using Hearthvale.Character;

public partial class PetStoreItemDefinition : StoreItemKind<PetStoreItemDefinition.CustomData>
{
    public PetStoreItemDefinition()
    {
    }

    public PetStoreItemDefinition(CatalogItem item) : base(item)
    {
        if (string.IsNullOrEmpty(item.CustomData))
            Log.Error("ITEM HAS NO CUSTOM DATA " + item.ItemId);
    }

    public override string NameText => Utils.Localize(Description + "ShortDesc");

    public override string DescriptionText => Utils.Localize(Description + "LongDesc");

    /// <summary>The pet's store sprite; rendered once and cached.</summary>
    public Sprite? GetPetSprite()
    {
        CustomData look = customData;
        string id = StaticAvatarManager.GetPetStoreTextureId(
            look.Type,
            look.Breed,
            look.CoatPatternId,
            look.BaseGradientId,
            look.CoatGradientId);
        if (StaticAvatarManager.GetPetSpriteByGuid(id) is { } known)
            return known;

        var model = new PetSave
        {
            Type = look.Type,
            Breed = look.Breed ?? "",
            CoatPatternId = look.CoatPatternId,
            BodyGradientId = look.BaseGradientId,
            CoatGradientId = look.CoatGradientId,
        };
        return StaticAvatarManager.CreatePetSpriteFromSave(model, id);
    }

    public class CustomData : StoreItemDefinition.StoreItemCustomData
    {
        public PetType Type = PetType.Cat;
        public string? Breed;
        public int CoatPatternId;
        public int BaseGradientId;
        public int CoatGradientId;
    }
}
