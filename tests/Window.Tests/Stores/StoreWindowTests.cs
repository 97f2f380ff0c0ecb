using Screens;
using UI.Store;
using UI.Store.Furniture;

namespace Window.Tests.Stores;

public sealed class StoreWindowTests : PlayedWindow
{
    [Fact]
    public void The_hubs_lead_to_the_stores()
    {
        Player.StartNewGame();
        Player.Click("uiHudMenu");
        Photograph("house-menu");
        Player.CloseWindow();

        Player.Click("uiHudStore");
        Photograph("store-hub");
        Player.Click("uiStoreSpecial");
        Photograph("store-special");
        Player.Click(Player.FindInStore("TimeWarp").BuyButton);
        Photograph("buy-too-dear");
        Player.CloseWindow();
        Player.CloseWindow();

        Player.Click("uiStoreFurniture");
        Photograph("store-sale");
        Player.Click("Bedroom");
        Player.Click(Player.FindInStore("BedPineDouble").BuyButton);
        Photograph("buy");
        Player.CloseWindow();
        Player.Buy("BedCampStd");
        string locked = FurnitureStore.AllItems()
            .Last(item => item.FurnitureStoreTabs.Contains("FurnBedroom") && item.GenerationLock > 1).Id;
        Player.FindInStore(locked);
        Player.Wait(1);
        Photograph("store-furniture");
        Player.Click(Player.FindInStore(locked).BuyButton);
        Photograph("locked");
    }

    [Fact]
    public void The_bank_and_the_services_show_the_household()
    {
        Villager founder = Player.StartNewGame();
        GameSave.GetMoney().BumpInterestRate();
        Player.Click("uiHudBank");
        Photograph("bank");
        Assert.True(Player.SeesPartOf(founder.Name + "'"));
        Player.Click("uiBankThanks");

        PhotographServices(founder, "treat-person");
        var cat = new PetSave(PetType.Cat, "Tabby");
        GameSave.Pets.SetObject(cat);
        PhotographServices(VillagerManager.Instance.CreatePet(cat)!, "treat-pet");

        CantBuyPopup notice = ScreenManager.Instance.GetScreenInstance<CantBuyPopup>();
        notice.SetData(DataStorage.GetStoreItem("TimeWarp")!);
        notice.Open();
        Player.Wait(1);
        Photograph("cant-buy");
        Player.Click("eOK");
        NewMenuController.OpenScreen<MoreBowlsPopup>();
        Player.Wait(1);
        Photograph("more-bowls");
    }

    private void PhotographServices(AbstractVillager one, string name)
    {
        VillagerSelectionAndReportController.SelectedAbstractVillager = one;
        Player.Click("PortraitButton");
        Player.Click("uiProfileUpgrade");
        Photograph(name);
        Player.CloseWindow();
        Player.CloseWindow();
    }
}
