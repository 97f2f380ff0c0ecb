/*
 * Turns requests to show an ad into calls to the ad service, and the service's answers into loads,
 * reports and rewards. Init hands this object to the service as its listener; HandleInitialized
 * then loads both formats, and each ad that closes is followed by the next load. Each format has a
 * Slot with its last loaded ad, its run of failures and its report texts. Whether an ad may play
 * is decided by the service's readiness and the controller's limits, not by the Slot.
 */
using Screens;

namespace PluginIntegration.AdNetworks;

/// <summary>Keeps one ad of each format loaded, shows it, reports on it and pays its reward.</summary>
public sealed class ApplovinNetworkProvider(IAdService service, AdNetworkController controller) : IAdNetworkProvider, IAdListener
{
    /// <summary>
    /// Caps the retry delay at 1 &lt;&lt; 6 = 64.
    /// </summary>
    private const int MostDoublings = 6;

    private readonly Slot _rewarded = new("ADS.AD_VIEW_REQUESTED", "RV", "rv show from : ", "rv fail show from : ");

    private readonly Slot _interstitial =
        new("ADS.INTERSTITIAL_AD_VIEW_REQUESTED", "INTERSTITIAL", "interstital show from : ", "interstital fail from : ");

    private bool _isInitialized;

    public string Name => nameof(ApplovinNetworkProvider);

    public void Init() => service.Start(MachineSettings.Current.AdAccount, GameSave.UUID ?? "", this);

    public void Destroy()
    {
        _isInitialized = false;
        service.Shutdown();
    }

    public bool CanShowRewardedVideo() => _isInitialized && service.IsReady(AdFormat.Rewarded);

    public bool CanShowInterstitial() => _isInitialized && service.IsReady(AdFormat.Interstitial);

    public bool ShowRewardedVideo() => Show(AdFormat.Rewarded, controller.CanShowRewardedVideo());

    public bool ShowInterstitial() => Show(AdFormat.Interstitial, controller.CanShowInterstitial());

    public void HandleApplicationPaused(bool paused)
    {
        // A film stands still by itself while the game has no frames.
    }

    public string Describe() =>
        $"{service.Name}\nVideo ready: {CanShowRewardedVideo()}, failed loads: {_rewarded.FailedLoads}\n"
        + $"Interstitial ready: {CanShowInterstitial()}, failed loads: {_interstitial.FailedLoads}";

    public void HandleInitialized()
    {
        // Must be set before the loads: a service may answer inside Load, and HandleLoaded then
        // asks the controller, which gets a refusal while this is false.
        _isInitialized = true;
        service.Load(AdFormat.Rewarded);
        service.Load(AdFormat.Interstitial);
    }

    public void HandleLoaded(AdInfo ad)
    {
        Slot slot = SlotOf(ad.Format);
        slot.Loaded = ad;
        // Ends the run of failures, so the next failed load is retried after the shortest delay
        // again.
        slot.FailedLoads = 0;
        // Asking may start a new day in the save, which can wait until there is a button.
        if (ad.Format == AdFormat.Rewarded && VideoAd.Instance is { IsActiveAndEnabled: true })
            VideoAd.SetAdAvailable(controller.CanShowRewardedVideo());
    }

    public void HandleLoadFailed(AdFormat format)
    {
        Slot slot = SlotOf(format);
        slot.Loaded = null;
        slot.FailedLoads++;
        // The delay doubles with each failure in a row: 2, 4, 8 and so on, staying at 64 from the
        // sixth. The count is raised first, so the first retry waits 2, not 1.
        controller.DelayedCall(1 << Math.Min(MostDoublings, slot.FailedLoads), () => service.Load(format));
        if (format == AdFormat.Rewarded)
            VideoAd.SetAdAvailable(canWatch: false);
    }

    public void HandleDisplayFailed(AdInfo ad, string errorCode)
    {
        if (ad.Format == AdFormat.Rewarded)
            service.Load(ad.Format);
        AnalyticSystem.ReportEvent(
            "ADS.AD_FAILED_" + SlotOf(ad.Format).EventSuffix, new() { ["error"] = errorCode, ["network"] = ad.NetworkName });
        // Show has already muted the sound and locked restarting, so a failed display needs the
        // same cleanup as a closed ad.
        controller.AdCleanup();
    }

    public void HandleRevenuePaid(AdInfo ad)
    {
        Dictionary<string, object> impression = new()
        {
            ["ad_platform"] = service.Name,
            ["ad_source"] = ad.NetworkName,
            ["ad_unit_name"] = ad.AdUnitId,
            ["ad_format"] = ad.Format.ToString(),
            ["value"] = ad.Revenue,
            ["currency"] = "USD",
        };
        // Goes first, because ReportEvent adds the common parameters to this same dictionary.
        // LogFirebaseEvent copies the entries, so removing the format afterwards doesn't change
        // what was sent.
        AnalyticSystem.LogFirebaseEvent("ad_impression", impression);
        impression.Remove("ad_format");
        AnalyticSystem.ReportEvent("ADS.AD_COMPLETE_" + SlotOf(ad.Format).EventSuffix, impression);
    }

    public void HandleRewardReceived()
    {
        // Without the remote settings there is no amount to pay, so no view is counted either.
        // HandleHidden still does the cleanup.
        if (GameSwrveBridge.AdControl() is not { } control)
            return;
        GameSave.GainCurrency(control.rewardCurrency, control.rewardAmount, "RVAdView", service.Name);
        RewardMenu menu = ScreenManager.Instance.GetScreenInstance<RewardMenu>();
        menu.SetData(control.rewardCurrency, control.rewardAmount);
        menu.Open();
        // Counted before the cleanup, so that the button is judged by the new number of views.
        VideoAllowance.CountView();
        controller.AdCleanup();
    }

    public void HandleHidden(AdInfo ad)
    {
        // Loading comes before the cleanup: if the service answers at once, AdCleanup already
        // finds the next video ready and can bring the button back.
        service.Load(ad.Format);
        controller.AdCleanup();
    }

    private Slot SlotOf(AdFormat format) => format == AdFormat.Rewarded ? _rewarded : _interstitial;

    /// <summary>
    /// Refused requests are reported too, with the network left empty if no ad is held.
    /// </summary>
    private bool Show(AdFormat format, bool isAvailable)
    {
        Slot slot = SlotOf(format);
        string network = slot.Loaded?.NetworkName ?? "";
        AnalyticSystem.ReportEvent(slot.RequestEvent, new() { ["available"] = isAvailable, ["network"] = network });
        AnalyticSystem.CrashylticsDebug((isAvailable ? slot.ShownLog : slot.RefusedLog) + network);
        if (!isAvailable)
            return false;
        // Mute and lock come before the service's Show, since a failure reported from inside that
        // call runs AdCleanup, and later steps would then undo the cleanup.
        AdNetworkController.Mute();
        GameController.LockRestart();
        service.Show(format);
        return true;
    }

    /// <summary>The state of one format, and the words in which it is reported.</summary>
    private sealed record Slot(string RequestEvent, string EventSuffix, string ShownLog, string RefusedLog)
    {
        public AdInfo? Loaded { get; set; }

        /// <summary>In a row.</summary>
        public int FailedLoads { get; set; }
    }
}
