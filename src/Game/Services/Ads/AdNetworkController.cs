/*
 * Stands between the game and its ad provider: the provider knows whether an ad is loaded, and the
 * controller adds the game's own limits. Before showing anything the provider asks back through
 * CanShowInterstitial or CanShowRewardedVideo, so both sides share one verdict. Nothing can play
 * until a plan is selected; Init then starts the provider, which loads the first ads. Showing an
 * ad mutes the game and locks restarting, and AdCleanup undoes both.
 */
using System.Collections;
using CheatsMenu.Attributes;
using Engine;
using Screens;

namespace PluginIntegration.AdNetworks;

/// <summary>Decides when a rewarded video or an interstitial may play.</summary>
public sealed partial class AdNetworkController : Singleton<AdNetworkController>
{
#pragma warning disable CA1859 // The controller must not depend on one provider.
    private readonly IAdNetworkProvider _activeProvider;
#pragma warning restore CA1859
    private DateTime _sessionStart;

    public AdNetworkController() : this(new LocalAdService())
    {
    }

    internal AdNetworkController(IAdService service) => _activeProvider = new ApplovinNetworkProvider(service, this);

    /// <summary>Called at natural breaks of the game.</summary>
    /// <returns>Whether an ad is shown.</returns>
    public static bool TryShowInterstitial() => Present is { } adverts && adverts.CanShowInterstitial() && adverts.ShowInterstitial();

    [Cheat("Show Interstitial", "Ads")]
    public static void ShowInterstitialCheat() => Instance.ShowInterstitial();

    [Cheat("Show ATT preroll", "Ads")]
    public static void CustomAttCheat()
    {
        ATTPromptMenu prompt = ScreenManager.Instance.GetScreenInstance<ATTPromptMenu>();
        prompt.SetData(isRewarded: false);
        prompt.Open();
    }

    [Cheat("Mediation Debugger", "Ads")]
    public static void MediationDebuggerCheat() =>
        AlertPop.ShowAlert("ads", "Ads", Instance._activeProvider.Describe());

    public static void Mute() => World.Find<SoundController>()?.Mute();

    public static void UnMute() => World.Find<SoundController>()?.UnMute();

    /// <summary>
    /// Provider readiness is tested before the history, so _sessionStart isn't read until Init has
    /// set it. Missing settings or a missing history mean no.
    /// </summary>
    public bool CanShowInterstitial() =>
        GameController.IsOwnedHouse()
        && _activeProvider.CanShowInterstitial()
        && GameSwrveBridge.InterstitialControl() is { } settings
        && GameSave.InterstitialData is { } history
        && history.CanWatchAd(GameSave.TimeSinceInstall.Days, GameSystem.GetRealServerDateTime(), _sessionStart, settings);

    /// <summary>
    /// The provider tests CanShowInterstitial again and reports even a refusal, so
    /// TryShowInterstitial asks first to keep refused breaks out of the reports. The view is
    /// counted once the ad starts, not when it ends.
    /// </summary>
    public bool ShowInterstitial()
    {
        if (!_activeProvider.ShowInterstitial())
            return false;
        GameSave.InterstitialData?.AdWatched(GameSystem.GetRealServerDateTime());
        return true;
    }

    public bool CanShowRewardedVideo()
    {
        if (!_activeProvider.CanShowRewardedVideo())
            return false;
        // Must come before IsLeft, which would otherwise judge by the previous day's count. So
        // merely asking can change the save.
        VideoAllowance.ResetIfDayHasPassed();
        return VideoAllowance.IsLeft();
    }

    /// <returns>Whether the video started.</returns>
    public bool ShowRewardedVideo() => _activeProvider.ShowRewardedVideo();

    public void DelayedCall(float delay, Action action)
    {
        StartRoutine(Call());

        IEnumerator Call()
        {
            yield return Wait.ForUnscaled(delay);
            action();
        }
    }

    /// <summary>Gives the game back to the player after an ad has closed or failed.</summary>
    public void AdCleanup()
    {
        // A refusal leaves the button as it is. A rewarded video can bring two cleanups, from
        // HandleRewardReceived and then HandleHidden, so these steps must bear repetition.
        if (CanShowRewardedVideo())
            VideoAd.SetAdAvailable(canWatch: true);
        UnMute();
        GameController.UnlockRestart();
    }

    protected override void OnWake()
    {
        World.Keep(Owner);
        EventManager.Load.PostPlanSelected += Init;
    }

    protected override void OnPaused(bool paused) => _activeProvider.HandleApplicationPaused(paused);

    protected override void OnRemoved()
    {
        EventManager.Load.PostPlanSelected -= Init;
        _activeProvider.Destroy();
    }

    private void Init()
    {
        // Keeps a later plan selection from starting the provider again.
        EventManager.Load.PostPlanSelected -= Init;
        FacebookController.SetAdvertiserTrackingEnabled();
        _sessionStart = GameSystem.GetRealServerDateTime();
        _activeProvider.Init();
    }
}
