/*
 * Leafs through live events, a page for each. Pages selects the events, Show hands them to the
 * popup and turns to the first before opening it, and TurnTo fills the page for the event at
 * _index. OnFrame keeps the time left up to date and closes the popup when the shown event ends.
 */
using Engine;
using Engine.Interface;
using Screens;
using static HvEventSystem;

namespace UI.Store;

/// <summary>Pages through the bundles and news of the live events.</summary>
public sealed partial class ComboPopup : OfferPopup
{
    private ToastableEventInstance[] _eventInstances = [];
    private int _index;

    /// <summary>
    /// Needs at least one event and an index within the array; Show sees to that by returning early
    /// on an empty list.
    /// </summary>
    private ToastableEventInstance Shown => _eventInstances[_index];

    /// <summary>The running instances that have a page, highest priority first, and of equal ones the later.</summary>
    /// <remarks>A sale has none until the scheduler has started it.</remarks>
    public static ToastableEventInstance[] Pages() =>
    [
        .. GetActiveEventInstancesOf<ToastableEventInstance>()
            .Where(running => running is InfoPopupInstance || SaleOf(running) is not null)
            .OrderBy(running => running.Priority)
            .Reverse(),
    ];

    public static void Show() => Show(Pages());

    public static void ShowOne(ToastableEventInstance running) => Show([running]);

    public void DeeplinkBtnHandler()
    {
        CloseImmediately();
        if (Shown is InfoPopupInstance news)
            EventManager.Cloud.OnSwrveDeepLink(news.Deeplink);
    }

    protected override void OnFrame()
    {
        // Only the shown event is checked, so one that ends meanwhile is noticed when the player
        // turns to it. IsClosing keeps Close from being called again on each frame.
        if (Shown.IsActive())
            _timeLeft.Text = Utils.GetTimeLeftText(Shown.GetTimeRemaining());
        else if (!IsClosing)
            Close();
    }

    private static void Show(ToastableEventInstance[] pages)
    {
        if (pages.Length == 0)
            return;
        ComboPopup popup = ScreenManager.Instance.GetScreenInstance<ComboPopup>();
        popup._eventInstances = pages;
        popup.TurnTo(0);
        popup.Open();
    }

    /// <summary>
    /// Gives null for an event that is no sale and for a sale that isn't active. If several active
    /// sales share the id, the last one counts.
    /// </summary>
    private static SalesInfoDefinition? SaleOf(ToastableEventInstance running) => running is SaleTriggerEventInstance trigger
        ? DataStorage.GetActiveSaleInfo(checkToast: false).FindLast(sale => sale.id == trigger.SalePackageId)
        : null;

    private void TurnTo(int index)
    {
        // Has to come first, since Shown reads it below.
        _index = index;
        foreach (Button arrow in new[] { _left, _right })
            arrow.Owner.SetActive(_eventInstances.Length > 1);
        // Of three pages, the first has only the right arrow enabled and the last only the left.
        _left.Interactable = index > 0;
        _right.Interactable = index < _eventInstances.Length - 1;
        // Clears the bundle of the page before, so a news page has no item on offer.
        OfferItem = null;
        if (Shown is InfoPopupInstance news)
            SetEvent(news);
        else if (SaleOf(Shown) is { } sale)
            SetSale(sale);
        GameSave.MarkEventSeen(Shown.Id);
    }

    private void SetEvent(InfoPopupInstance news)
    {
        ShowPage(isSale: false, news.TitleLoc);
        _eventImage.Show(news.ImageUrl);
        _eventText.Text = Utils.Localize(news.ImageSubtitleLoc);
        _deeplink.Face().Text = Utils.Localize(news.ButtonLoc);
    }

    private void SetSale(SalesInfoDefinition sale)
    {
        OfferItem = DataStorage.GetStoreItem(sale.saleData.bundleId);
        if (OfferItem is not { } bundle)
        {
            Log.Error($"sale item not found {sale.id} {sale.saleData.bundleId}");
            return;
        }

        ShowPage(isSale: true, sale.saleData.headerLoc.Length > 0 ? sale.saleData.headerLoc : "SOfferHeader");
        ShowBundle(bundle, BundleContent.Of(bundle.GetStoreItem()));
        // Has to follow ShowBundle, which sets the picture of the first entry; the sale's own
        // image replaces it.
        if (sale.saleData.imageId.Length > 0)
            _mainImage.Show(sale.saleData.imageId);
    }
}
