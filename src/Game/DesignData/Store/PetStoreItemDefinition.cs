using Backend;
using Engine;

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

    public class CustomData : StoreItemDefinition.StoreItemCustomData
    {
        public PetType Type = PetType.Cat;
        public string? Breed;
        public int CoatPatternId;
        public int BaseGradientId;
        public int CoatGradientId;
    }
}
