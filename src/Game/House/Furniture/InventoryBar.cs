/// <summary>The bar from which furniture is taken while the player decorates.</summary>
public partial class InventoryBar : Singleton<InventoryBar>
{
    public static void SetOpen(bool value)
    {
    }
}
