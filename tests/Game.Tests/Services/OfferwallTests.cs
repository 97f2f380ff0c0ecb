using UI.Store;

namespace Game.Tests.Services;

public sealed class OfferwallTests
{
    [Fact]
    public void The_wall_is_hidden_until_switched_on_and_pays_each_transaction_once()
    {
        using var player = new Player();
        player.StartNewGame();
        var service = new TestOffers();
        OfferwallController controller = OfferwallController.Instance;
        controller.Service = service;
        StoreBuyPopup.Show(StoreListing.Items("Special").MaxBy(item => item.Cost)!, null, null, null);
        player.WaitFor("YouCantAffordThis");
        Assert.False(player.Sees("uiOfferwall"));

        MachineSettings.Current = MachineSettings.Current with { OfferwallAppId = "123456", OfferwallSecurityToken = "test" };
        controller.LoadSwrveResource(new Dictionary<string, string> { ["Enabled"] = "true" });
        int coins = GameSave.GetCurrency(Currency.Coins);
        player.Click("uiOfferwall");
        NewMenuController.instance!.CloseAllMenus();
        NewMenuController.instance.CloseAllMenus();

        Assert.Equal((coins + 12, 2), (GameSave.GetCurrency(Currency.Coins), service.CurrencyRequests));
    }

    private sealed class TestOffers : IOfferwallService
    {
        private OfferwallController _listener = null!;

        public int CurrencyRequests { get; private set; }

        public bool HasConsent { get; private set; }

        public void GrantConsent() => HasConsent = true;

        public void Start(string appId, string userId, string securityToken, OfferwallController listener) => _listener = listener;

        public void RequestOffers() => _listener.HandleAvailability(OfferFormat.Offerwall, isAvailable: HasConsent);

        public void ShowOffers()
        {
            _listener.HandleStarted(OfferFormat.Offerwall);
            _listener.HandleFinished(OfferFormat.Other, "closed");
            _listener.HandleFinished(OfferFormat.Offerwall, "closed");
        }

        public void RequestCurrency()
        {
            CurrencyRequests++;
            OfferwallController.HandleCurrencyEarned(12.7, "coins", "T1");
        }
    }
}
