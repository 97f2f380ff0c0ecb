/*
 * Maps each open or close request to a screen type and passes it to ScreenManager. Stores go
 * through OpenStore, which fills them first, plain windows through OpenScreen, and upgrade stores
 * through OpenUpgrades, which also sets whom the upgrades are for. The hubs depend on which house
 * is active. Several windows show a tutorial after opening, until it has been completed.
 */
using CheatsMenu.Attributes;
using Hearthvale.UI;
using PluginIntegration.AdNetworks;
using Screens;
using UI.Store;
using UI.Store.Furniture;
using UI.Store.Pets;

/// <content>The hubs, and how stores are opened.</content>
public partial class NewMenuController
{
    /// <summary>Fills a store and opens it.</summary>
    /// <param name="pan">The item to start at.</param>
    public static T OpenStore<T>(int pan = 0) where T : AbstractStoreMenu
    {
        T store = ScreenManager.Instance.GetScreenInstance<T>();
        // Filled before it opens, and scrolled only after that. A pan of 0 or less leaves the
        // scroller where it is.
        store.SetData();
        store.Open();
        if (pan > 0)
            store.Scroller.JumpToItem(pan);
        return store;
    }

    /// <summary>Opens a window that needs no data, and its tutorial the first time.</summary>
    public static void OpenScreen<T>(string tutorial = "") where T : AbstractScreen
    {
        T screen = ScreenManager.Instance.GetScreenInstance<T>();
        screen.Open();
        // The tutorial comes after Open because it is shown below this window. Without an id only
        // the window opens.
        if (tutorial.Length > 0)
            ShowTutorial(tutorial, explained: screen);
    }

    /// <summary>Shows a tutorial unless the player has seen it.</summary>
    /// <param name="explained">The window below which it is shown; null if it is about the house.</param>
    public static void ShowTutorial(string id, bool isResort = false, AbstractScreen? explained = null)
    {
        if (!TutorialWindowController.IsTutorialCompleted(id))
            TutorialWindowController.DisplayTutorialState(id, isResort, explained);
    }

    [Cheat("Open Pet Upgrades", "Store")]
    public static void OpenPetUpgradesCheat()
    {
        // The pet is selected first, because opening the upgrade store passes on a type but no
        // recipient. Without a controller neither call happens.
        instance?.SetSelectedVillager(VillagerSelectionAndReportController.SelectedPet);
        instance?.openPetProfileUpgradeMenu();
    }

    public void openMenuMenu()
    {
        // Anything but the second house gets the house menu, whereas openStoreMenu opens nothing
        // if the house is neither the main nor the second one.
        if (GameController.IsSecondHouse())
            OpenScreen<ResortMainMenu>();
        else
            OpenScreen<MenuMenu>();
    }

    public void openGoalsMenu() => OpenScreen<GoalsMenu>("tutorial_goals");

    public void closeGoalsMenu() => ScreenManager.Instance.CloseScreensOfType<GoalsMenu>();

    public void openSettingsMenu() => OpenScreen<SettingsMenu>("tutorial_settings");

    public void closeSettingsMenu() => ScreenManager.Instance.CloseScreensOfType<SettingsMenu>();

    public void openHelpMenu() => OpenScreen<HelpMenu>("tutorial_help");

    public void closeHelpMenu() => ScreenManager.Instance.CloseScreensOfType<HelpMenu>();

    public void openStoreMenu()
    {
        // Only the main house's store has a tutorial here.
        if (GameController.IsMainHouse())
            OpenScreen<StoreMenu>("tutorial_store");
        else if (GameController.IsSecondHouse())
            OpenScreen<ResortStoreMenu>();
    }

    public void closeStoreMenu() => ScreenManager.Instance.CloseScreensOfType<StoreMenu>();

    public void HandleCloseStoreButton()
    {
        // The advertisement is tried before the store closes; closeStoreMenu alone skips it.
        AdNetworkController.TryShowInterstitial();
        closeStoreMenu();
    }

    public void openBankMenu() => OpenScreen<BankMenu>();

    public void openFurnitureMenu() => openFurnitureMenuStore("", 0);

    /// <param name="storeID">The page; the store stays on its sale if it has no such page.</param>
    public void openFurnitureMenuStore(string storeID, int pan)
    {
        // No pan is passed here, because it counts within a page: ShowPage has to choose the page
        // first and then takes the pan itself.
        FurnitureStore store = OpenStore<FurnitureStore>();
        store.ShowPage(storeID, pan);
        ShowTutorial("tutorial_furniture", isResort: true, store);
    }

    public void closeFurnitureMenu() => ScreenManager.Instance.CloseScreensOfType<FurnitureStore>();

    public void openFoodMenu() => openFoodMenuAt(0);

    /// <summary>
    /// The variant without a position passes 0, which OpenStore treats as no jump. The other stores
    /// with an At method work the same way.
    /// </summary>
    public void openFoodMenuAt(int pan) => OpenStore<FoodMenu>(pan);

    public void closeFoodMenu() => ScreenManager.Instance.CloseScreensOfType<FoodMenu>();

    public void openFleaMarketMenu() => openFleaMarketMenuAt(0);

    public void openFleaMarketMenuAt(int pan) => OpenStore<FleaMarket>(pan);

    public void openClothingMenu() => openClothingMenuAt(0);

    public void openClothingMenuAt(int pan) => OpenStore<ClothingStoreMenu>(pan);

    public void closeClothingMenu() => ScreenManager.Instance.CloseScreensOfType<ClothingStoreMenu>();

    public void openCareerMenu() => openCareerMenuAt(0);

    public void openCareerMenuAt(int pan) => OpenStore<CareerUpgradeStore>(pan);

    public void closeCareerMenu() => ScreenManager.Instance.CloseScreensOfType<CareerUpgradeStore>();

    public void openPetMenu() => openPetMenuAt(0);

    public void openPetMenuAt(int pan) => OpenStore<PetStore>(pan);

    public void closePetMenu() => ScreenManager.Instance.CloseScreensOfType<PetStore>();

    /// <summary>
    /// Has no variant with a position, so OpenStore never scrolls it.
    /// </summary>
    public void openHomeMenu() => OpenStore<HomeImprovement>();

    public void closeHomeMenu() => ScreenManager.Instance.CloseScreensOfType<HomeImprovement>();

    public void openSpecialUpgradeMenu() => openSpecialUpgradeMenuAt(0);

    public void openSpecialUpgradeMenuAt(int pan) => OpenStore<SpecialUpgradesStore>(pan);

    public void closeSpecialUpgradeMenu(bool storeMenuOpen)
    {
        // When asked to return to the store menu, that is opened before the upgrades close.
        // openStoreMenu picks the one for the current house.
        if (storeMenuOpen)
            openStoreMenu();
        ScreenManager.Instance.CloseScreensOfType<SpecialUpgradesStore>();
    }

    /// <summary>
    /// Adults and kids share one store class and differ only in the type passed, so
    /// closeProfileUpgradeMenu closes the store for either.
    /// </summary>
    public void openProfileUpgradeMenu() => OpenUpgrades<PeepUpgradeStoreMenu, Villager>(PeepUpgradeType.Adult);

    public void openKidsProfileUpgradeMenu() => OpenUpgrades<PeepUpgradeStoreMenu, Villager>(PeepUpgradeType.Kid);

    public void closeProfileUpgradeMenu()
    {
        ScreenManager.Instance.CloseScreensOfType<PeepUpgradeStoreMenu>();
        // Clears the shared selection, so GetSelectedVillager and GetSelectedPet both give null
        // until somebody is selected again.
        SetSelectedVillager(null);
    }

    public void openPetProfileUpgradeMenu() => OpenUpgrades<PetUpgradeStoreMenu, Pet>(PeepUpgradeType.Pet);

    public void closePetProfileUpgradeMenu() => ScreenManager.Instance.CloseScreensOfType<PetUpgradeStoreMenu>();

    public void CloseAllMenus()
    {
        // The profiles are plain scene objects switched by SetActive, not screens opened through
        // ScreenManager, so they are closed separately from CloseAll.
        closePetProfileMenu();
        closeProfileMenu();
        ScreenManager.Instance.CloseAll();
        AdNetworkController.TryShowInterstitial();
        OfferwallController.Present?.TryAwardOfferwallCurrency();
    }

    /// <summary>
    /// The constraints tie a store to its kind of recipient: a store for villagers can't be opened
    /// with Pet as the recipient.
    /// </summary>
    private static void OpenUpgrades<TStore, TRecipient>(PeepUpgradeType type)
        where TStore : UpgradeStoreMenu<TRecipient>
        where TRecipient : AbstractVillager
    {
        TStore store = ScreenManager.Instance.GetScreenInstance<TStore>();
        // Set before SetData, so that the type is already in place when the store is filled.
        store.UpgradeType = type;
        store.SetData();
        store.Open();
    }
}
