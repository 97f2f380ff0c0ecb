/*
 * Offers a rewarded video from the HUD and hides the offer when none can play. Make builds the
 * button hidden, and CheckInitialButtonVisibility first shows it once the map is ready and the
 * reward is known. From then on the ad code switches it through SetAdAvailable, which reaches the
 * instance enabled last.
 */
using Engine;
using Engine.Interface;
using PluginIntegration.AdNetworks;

/// <summary>The HUD's button for a rewarded video. It is shown while one can be watched.</summary>
public sealed class VideoAd : Component
{
    private static readonly SceneInstance<VideoAd> s_instance = new();

    private HudToast _toast = null!;
    /// <summary>
    /// Until the label with the reward is set, SetAdAvailable is ignored, so the button can't
    /// appear without its amount.
    /// </summary>
    private bool firstCheck;

    public static VideoAd? Instance => s_instance.Value;

    public static RectTransform Make()
    {
        var ad = new VideoAd();
        ad._toast = HudToast.Create("video", Theme.Plum, "uiHudFilm", ad.OnClickAd).Named("VideoAd").Fill().Hidden();
        RectTransform holder = Kit.Group(ad._toast).PreferredSize(100, 80);
        holder.Owner.Add(ad);
        return holder;
    }

    public static bool Exists() => Instance != null;

    public static void Destroy() => Destroy(Instance?.Owner);

    public static void SetAdAvailable(bool canWatch)
    {
        if (Instance is { firstCheck: true } ad)
            ad._toast.Owner.SetActive(canWatch);
    }

    public void CheckInitialButtonVisibility()
    {
        if (GameSwrveBridge.AdControl() is not { } control || AdNetworkController.IsNull())
        {
            DebugTool.Log("ad control doesn't exist can't set text");
            return;
        }

        _toast.ShowLabel(Utils.Localize("AdRewards", [Utils.NumberFormat(control.rewardAmount)]));
        firstCheck = true;
        _toast.Owner.SetActive(AdNetworkController.Instance.CanShowRewardedVideo());
    }

    public void OnClickAd()
    {
        // Hidden before the request: if the ad fails inside that call, AdCleanup may show the
        // button again, and hiding it afterwards would undo that.
        _toast.Owner.SetActive(false);
        AdNetworkController.Instance.ShowRewardedVideo();
    }

    // Each place has its own HUD, which may appear before or after its map is ready.
    protected override void OnEnabled()
    {
        s_instance.Set(this);
        EventManager.Game.MapReady += CheckInitialButtonVisibility;
        // The map may have been ready before the subscription. A second check does no harm, as it
        // only works out the same state again.
        if (GameSystem.ActiveGameControl is PlaceController)
            CheckInitialButtonVisibility();
    }

    protected override void OnDisabled() => EventManager.Game.MapReady -= CheckInitialButtonVisibility;
}
