/// <summary>
/// Groups collectible items under one id, with an initially empty list.
/// </summary>
public class CollectibleCollectionDefinition
{
    public string id = "";
    public string totem = "";
    public string totemSprite = "";
    public List<CollectibleItemDefinition> items = [];
}
