using Screens;
using UI.Store;

namespace Raffles;

/// <summary>Shows a raffle's prizes with their chances, and sells its ticket.</summary>
public sealed partial class RafflePopup : StorePopup
{
    private StoreItemDefinition _item = null!;

    /// <summary>The ticket that the special store sells, or null.</summary>
    public static StoreItemDefinition? TicketForSale =>
        DataStorage.StoresMapping.GetValueOrDefault("Special", []).FirstOrDefault(item => RaffleSystem.IsTicket(item.Id))?.GetStoreItem();

    /// <summary>Opens the popup, unless the ticket is for no raffle: it would cost coins and win nothing.</summary>
    /// <param name="previousScreen">For analytics.</param>
    public static void Show(StoreItemDefinition? ticket, string previousScreen)
    {
        if (RaffleSystem.Instance.RaffleOf(ticket) is not { } raffle)
            return;
        RaffleSystem.Instance.PreviousScreen = previousScreen;
        RafflePopup popup = ScreenManager.Instance.GetScreenInstance<RafflePopup>();
        popup.SetData(ticket!, raffle);
        popup.Open();
        AnalyticSystem.ReportEvent("RAFFLE.DETAILS");
    }

    protected override void OnEnabled() => EventManager.System.CurrencyUpdated += HandleCurrencyUpdated;

    protected override void OnDisabled() => EventManager.System.CurrencyUpdated -= HandleCurrencyUpdated;

    private void SetData(StoreItemDefinition ticket, Raffle raffle)
    {
        _item = ticket;
        _container.Refill(raffle.RaffleItems, prize => RaffleItemPanel(prize.Item, prize.Chance));
        SetCost();
    }

    private void HandleCurrencyUpdated(string currency, int amount) => SetCost();

    private void SetCost()
    {
        bool canPay = Purchase.Shortfall(_item) == 0;
        _buyableButton.Owner.SetActive(canPay);
        _needMoreCoinsButton.Owner.SetActive(!canPay);
        _buyableButton.Face().Text = Utils.Localize("Raffle_BuyText")
            .Replace("[amount]", Utils.NumberFormat(_item.Cost), StringComparison.Ordinal);
    }

    private void BuyButtonHandler()
    {
        if (Purchase.Start(_item))
            CloseImmediately();
    }
}
