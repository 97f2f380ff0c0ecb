using CheatsMenu.Attributes;
using Engine;
using UI.Store;

/// <summary>The HUD's button for the bundle that a new player can buy once, on the second day.</summary>
public sealed class FirstTimeOffer : Component
{
    private const int OpensAfterHours = 24, ClosesAfterHours = 48;

    private static bool s_cheatEnabled;

    private HudToast _toast = null!;
    private FirstTimeOfferData? _offerData;
    private bool _hasOpened;

    static FirstTimeOffer() => Statics.OnReset(() => s_cheatEnabled = false);

    public static TimeSpan TimeLeft => GameSave.FirstTimeOfferValues.endTime - HvEventSystem.EventDateTime();

    /// <summary>Whether the offer can be taken now, also by the cheat.</summary>
    public static bool IsOpen => s_cheatEnabled || IsInWindow;

    private static bool IsInWindow => GameSave.FirstTimeOfferValues is { purchased: false } window
        && window.startTime <= HvEventSystem.EventDateTime() && TimeLeft >= TimeSpan.Zero;

    /// <param name="holder">Stays active while the toast is hidden.</param>
    public static HudToast Create(SceneObject holder)
    {
        FirstTimeOffer offer = holder.Add<FirstTimeOffer>();
        return offer._toast = HudToast.Create("gift", Theme.Plum, "uiOfferFirstTitle", offer.HandleTap).Hidden();
    }

    public static bool IsActive() => IsInWindow && ReadOfferData() is not null;

    [Cheat("Trigger First Time Offer", "Events")]
    public static void TriggerCheat() => s_cheatEnabled = !s_cheatEnabled;

    public static void MarkPurchased()
    {
        FirstTimeOfferValues window = GameSave.FirstTimeOfferValues;
        window.purchased = true;
        GameSave.FirstTimeOfferValues = window;
    }

    public void RefreshDisplay()
    {
        _offerData = GameController.IsMainHouse() ? ReadOfferData() : null;
        _toast.ShowIcon(_offerData?.hudIcon ?? "gift");
    }

    protected override void OnFrame()
    {
        if (_offerData is not null && GameSave.FirstTimeOfferValues.startTime == default && GameController.Ready)
            StartWindow();
        bool isShown = _offerData is not null && IsOpen;
        _toast.Owner.SetActive(isShown);
        if (!isShown)
            return;
        _toast.ShowTime(TimeLeft > TimeSpan.Zero ? TimeLeft : null);
        if (!_hasOpened && OfferPopup.IsGoodMoment)
            HandleTap();
    }

    private static FirstTimeOfferData? ReadOfferData() =>
        GameSave.TitleFlagObject<FirstTimeOfferData?>("FirstTimeOfferData", null) is { bundleId.Length: > 0 } data ? data : null;

    private static void StartWindow()
    {
        DateTime now = HvEventSystem.EventDateTime();
        GameSave.FirstTimeOfferValues = new() { startTime = now.AddHours(OpensAfterHours), endTime = now.AddHours(ClosesAfterHours) };
    }

    private void HandleTap()
    {
        _hasOpened = true;
        FirstTimeOfferPopup.Show(_offerData!);
        AnalyticSystem.ReportEvent("EVENT.ToastTapped", new() { ["EventInstanceCombinedID"] = "FirstTimeOffer" });
    }
}
