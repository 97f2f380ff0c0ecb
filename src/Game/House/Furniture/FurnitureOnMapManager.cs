/// <summary>Puts the saved furniture into the house.</summary>
public partial class FurnitureOnMapManager : Singleton<FurnitureOnMapManager>
{
    public void Load()
    {
    }

    public bool HasFurniture(string id) => false;

    public int CountObjectType(string type) => 0;

    public int NumberOfItemsPlaced() => 0;
}
