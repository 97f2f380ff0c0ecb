namespace UI.Store.Pets;

/// <summary>Pets, and things for them.</summary>
public sealed partial class PetStore : TabbedStoreMenu
{
    private const string Tab = "Pets";

    public override string Id => "Pet";

    protected override StoreSaleMenu Sale { get; } = new PetStoreSaleMenu();

    public static IEnumerable<FurnStore> KnownPages() =>
        (GameSave.PetStores ?? []).Where(page => page.minVersion <= DataStorage.VersionBundle);

    /// <summary>Opens the store at an item, or at the sale if no page lists it.</summary>
    public static void OpenStoreAtItem(string itemId)
    {
        PetStore store = NewMenuController.OpenStore<PetStore>();
        foreach (StorePage page in store.Pages.Skip(SaleTabIndex + 1))
            if (page.Items.ToList().FindIndex(item => item.Id == itemId) is >= 0 and var position)
                store.ShowPage(page.Id, position);
    }

    public override void Open()
    {
        base.Open();
        ShowBowls(VillagerManager.Instance.FreePetBowls);
        GameSave.MarkEventsOpened(Tab);
    }

    public override void OnRefresh(IStoreItem item, StorePanel panel) => panel.UpdateFurnitureSetTag();

    public override void HandleItemsPurchased(IStoreItem item, StorePanel? panel, List<ServerInventoryItem> serverItems)
    {
        if (DataStorage.GetPetItem(item.Id) is null)
            return;
        VillagerManager.Instance.PurchasePet(item.Id);
        ShowBowls(VillagerManager.Instance.FreePetBowls);
    }

    protected override IEnumerable<StorePage> ListPages() =>
        KnownPages().Where(page => !page.isEventStore).Select(page => new StorePage(page.id, page.localizedString, ItemsOf(page.id)));

    /// <summary>Pets, then furniture, food and care items.</summary>
    private static List<IStoreItem> ItemsOf(string page) =>
    [
        .. Sorted(DataStorage.PetItems, page, pet => pet.TabOrder),
        .. Sorted(Furniture.FurnitureStore.AllItems(), page, piece => piece.FurnitureTabOrder),
        .. Sorted(DataStorage.StoreItems.OfType<StoreItemDefinition>().Where(IsSoldHere), page, item => item.TabOrder),
        .. Sorted(DataStorage.VillagerItems.Select(item => item.storeItem).Where(IsSoldHere), page, item => item.TabOrder),
    ];

    private static bool IsSoldHere(StoreItemDefinition item) => item.Tabs?.Contains(Tab) == true;

    /// <param name="places">An item's place on each page that lists it.</param>
    private static IEnumerable<IStoreItem> Sorted<T>(IEnumerable<T> items, string page, Func<T, Dictionary<string, int>> places)
        where T : class, IStoreItem =>
        items.Where(item => places(item).ContainsKey(page))
            .OrderBy(item => StoreLocks.NeedsGeneration(item))
            .ThenBy(item => places(item)[page]);
}
