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
}
