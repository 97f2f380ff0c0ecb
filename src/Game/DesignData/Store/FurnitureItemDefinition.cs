using Backend;

public class FurnitureItemDefinition(CatalogItem item) : StoreItemKind<FurnitureItemDefinition.CustomData>(item)
{
    public const string ItemClassName = "furnitureItem";

    public List<string> Likes => customData.Likes;
    public List<string> Dislikes => customData.Dislikes;
    public List<UniqueBehaviours> GenericBehaviours => customData.GenericBehaviours;
    public List<UniqueBehaviours> UniqueBehaviours => customData.UniqueBehaviours;
    public List<string> FurnitureStoreTabs => customData.FurnitureStoreTabs;
    public Dictionary<string, int> FurnitureTabOrder => customData.FurnitureTabOrder;
    public bool AllowedInSale => customData.AllowedInSale;

    public class CustomData : StoreItemDefinition.StoreItemCustomData
    {
        /// <summary>What the household comes to like or dislike while the piece is placed in the house.</summary>
        public List<string> Likes = [];
        public List<string> Dislikes = [];
        public List<UniqueBehaviours> GenericBehaviours = [];
        public List<UniqueBehaviours> UniqueBehaviours = [];
        public List<string> FurnitureStoreTabs = [];
        public Dictionary<string, int> FurnitureTabOrder = [];
        public bool AllowedInSale = true;
    }
}
