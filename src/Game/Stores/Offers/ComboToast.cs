using Engine;
using UI.Store;
using static HvEventSystem;

/// <summary>The HUD's button for the live events' bundles and news. It opens each of them once by itself.</summary>
public sealed class ComboToast : Component
{
    /// <summary>Played time before which a new family isn't interrupted by them.</summary>
    private static readonly TimeSpan s_settlingIn = TimeSpan.FromMinutes(30);

    private HudToast _toast = null!;
    private ToastableEventInstance[] _running = [];
    private ToastableEventInstance? _unseen;

    /// <param name="holder">Stays active while the toast is hidden.</param>
    public static HudToast Create(SceneObject holder)
    {
        ComboToast combo = holder.Add<ComboToast>();
        return combo._toast = HudToast.Create("sale", Theme.Coral, "uiHudOffers", combo.HandleTap, badge: Theme.Teal).Hidden();
    }

    public void RefreshDisplay()
    {
        _running = GameController.IsMainHouse() ? ComboPopup.Pages() : [];
        _unseen = Array.Find(_running, one => GameSave.GetEventSave(one.Id) is not { seen: true });
        _toast.Owner.SetActive(_running.Length > 0);
        if (_running is not [var first, ..])
            return;
        _toast.Badge.Count = _running.Length - 1;
        // It counts the other pages, read or not. In coral, or without the sign, it would be taken for news.
        _toast.Badge.Label.Text = $"+{_running.Length - 1}";
        _toast.ShowIcon(first switch
        {
            { ToastIcon.Length: > 0 } => first.ToastIcon,
            SaleTriggerEventInstance => "sale",
            FamilyTripInstance => "travel",
            _ => "info",
        });
    }

    protected override void OnEnabled() => OnEventStatusChange += HandleEventStatusChange;

    protected override void OnDisabled() => OnEventStatusChange -= HandleEventStatusChange;

    protected override void OnFrame()
    {
        if (_running is not [var first, ..])
            return;
        _toast.ShowTime(first.GetTimeRemaining());
        if (!first.IsActive())
        {
            if (first is SaleTriggerEventInstance sale)
                GameSave.CompleteSaleById(sale.SalePackageId);
            RefreshDisplay();
        }
        else if (_unseen is { } news && GameSave.ActualTimePlayed - default(DateTime) >= s_settlingIn
            && OfferPopup.IsGoodMoment && !FirstTimeOffer.IsActive())
        {
            _unseen = null;
            if (news.IsActive() && GameSave.GetEventSave(news.Id) is not { seen: true })
                ComboPopup.ShowOne(news);
        }
    }

    private void HandleEventStatusChange(EventData changed) => RefreshDisplay();

    private void HandleTap()
    {
        ComboPopup.Show();
        if (_running is [var first, ..])
            AnalyticSystem.ReportEvent("EVENT.ToastTapped", new() { ["EventInstanceCombinedID"] = first.CombinedId });
    }
}
