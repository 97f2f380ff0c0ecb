namespace Window.Tests.Stores;

public sealed class EverydayStoreShots : PlayedWindow
{
    [Fact]
    public void Food_clothes_flea_market_and_careers()
    {
        Player.StartNewGame();
        Player.Click("uiHudStore");
        foreach (string store in (string[])["Food", "Clothing", "FleaMarket", "Career"])
        {
            Player.Click("uiStore" + store);
            Photograph($"store-{store.ToLowerInvariant()}");
            Player.CloseWindow();
        }
    }
}
