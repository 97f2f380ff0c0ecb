using CheatsMenu.Attributes;
using Engine;

namespace UI.Store.Pets;

public sealed class PetStoreSaleMenu : StoreSaleMenu
{
    protected override FurnitureSaleData? SaleData
    {
        get => GameSave.GetPetSaleData();
        set => GameSave.SavePetSaleData(value!);
    }

    [Cheat("Sale Items Refresh", "Pets")]
    public static void SaleItemsRefresh()
    {
        new PetStoreSaleMenu().CreateNewSale();
        World.Find<PetStore>()?.SetData();
    }

    protected override IEnumerable<IStoreItem> Candidates()
    {
        HashSet<string> pages = [.. PetStore.KnownPages().Where(page => page.allowedInSale).Select(page => page.id)];
        return DataStorage.PetItems.Where(pet => pages.Overlaps(pet.StoreTabs)
            && !StoreLocks.NeedsGeneration(pet) && !StoreLocks.NeedsGeneration(pet.storeItem));
    }
}
