/// <summary>Puts the saved furniture into the house.</summary>
public partial class FurnitureOnMapManager : Singleton<FurnitureOnMapManager>
{
    public void Load()
    {
    }
}
