using Backend;

public class ClothingStoreItemDefinition : StoreItemKind<ClothingStoreItemDefinition.CustomData>
{
    public ClothingStoreItemDefinition()
    {
    }

    public ClothingStoreItemDefinition(CatalogItem item) : base(item)
    {
    }

    /// <summary>The id that the wardrobe, rewards and a person's appearance use for the outfit.</summary>
    public string ClothingId => $"{storeItem.Id}_{customData.Gender}_{customData.BodySkinId}";

    internal string NameKey => TextKey + "ShortDesc";

    public override string NameText => Utils.Localize(NameKey);

    public override string DescriptionText => Utils.Localize(TextKey + "LongDesc");

    /// <summary>Outfits of the store share one text for each rarity; rewards have their own.</summary>
    private string TextKey
    {
        get
        {
            if (customData.Rarity == "Reward")
                return itemId;

            int number = customData.Rarity switch { "Uncommon" => 2, "Rare" => 3, _ => 1 };
            return $"{(customData.Gender == VillagerGender.male ? "Boys" : "Girls")}Outfit{number}";
        }
    }

    public class CustomData : StoreItemDefinition.StoreItemCustomData
    {
        public int BodySkinId;
        public VillagerGender Gender = VillagerGender.male;

        /// <summary>"Common", "Uncommon", "Rare" or "Reward".</summary>
        public string? Rarity;
        public string ClothingType = "Store";
    }
}
