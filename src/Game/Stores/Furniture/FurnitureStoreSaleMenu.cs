/*
 * Gives the sale its stored data and the furniture it may choose from. The data lives in GameSave,
 * not in the object, so the cheat can renew the sale through a fresh instance and then refill the
 * store if it is found.
 */
using CheatsMenu.Attributes;
using Engine;

namespace UI.Store.Furniture;

public sealed class FurnitureStoreSaleMenu : StoreSaleMenu
{
    protected override FurnitureSaleData? SaleData
    {
        get => GameSave.GetFurnitureSaleData();
        set => GameSave.SaveFurnitureSaleData(value!);
    }

    [Cheat("Sale Items Refresh", "Store")]
    public static void SaleItemsRefresh()
    {
        new FurnitureStoreSaleMenu().CreateNewSale();
        World.Find<FurnitureStore>()?.SetData();
    }

    protected override IEnumerable<IStoreItem> Candidates()
    {
        // An item on several pages qualifies as soon as one of them allows sales.
        HashSet<string> pages = [.. FurnitureStore.StandardPages().Where(page => page.allowedInSale).Select(page => page.id)];
        return FurnitureStore.AllItems().Where(item => item.AllowedInSale && pages.Overlaps(item.FurnitureStoreTabs)
            && !StoreLocks.NeedsGeneration(item) && !StoreLocks.NeedsGeneration(item.storeItem));
    }
}
