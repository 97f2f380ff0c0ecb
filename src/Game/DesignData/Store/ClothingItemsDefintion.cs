public class ClothingItemsDefintion
{
    public List<string> items = [];
    public List<ClothingSetDefinition> clothingSets = [];
}
