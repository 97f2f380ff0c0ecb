using System.Globalization;
using Engine;
using Engine.Interface;
using PluginIntegration.AdNetworks;

/// <summary>The HUD's button for a rewarded video. It is shown while one can be watched.</summary>
public sealed class VideoAd : Component
{
    private static readonly SceneInstance<VideoAd> s_instance = new();

    private Button _button = null!;
    private bool firstCheck;

    public static VideoAd? Instance => s_instance.Value;

    public static RectTransform Make()
    {
        var ad = new VideoAd();
        ad._button = Kit.Button("AdRewards", Theme.Plum, ad.OnClickAd, "video", 16).Named("VideoAd").Fill().Hidden();
        RectTransform holder = Kit.Group(ad._button);
        holder.Owner.Add(ad);
        return holder;
    }

    public static bool Exists() => Instance != null;

    public static void Destroy() => Destroy(Instance?.Owner);

    public static void SetAdAvailable(bool canWatch)
    {
        if (Instance is { firstCheck: true } ad)
            ad._button.Owner.SetActive(canWatch);
    }

    public void CheckInitialButtonVisibility()
    {
        if (GameSwrveBridge.AdControl() is not { } control || AdNetworkController.IsNull())
        {
            DebugTool.Log("ad control doesn't exist can't set text");
            return;
        }

        string amount = control.rewardAmount.ToString(CultureInfo.InvariantCulture);
        _button.Face().Text = Utils.Localize("AdRewards").Replace("[0]", amount, StringComparison.Ordinal);
        firstCheck = true;
        _button.Owner.SetActive(AdNetworkController.Instance.CanShowRewardedVideo());
    }

    public void OnClickAd()
    {
        _button.Owner.SetActive(false);
        AdNetworkController.Instance.ShowRewardedVideo();
    }

    // Each place has its own HUD, which may appear before or after its map is ready.
    protected override void OnEnabled()
    {
        s_instance.Set(this);
        EventManager.Game.MapReady += CheckInitialButtonVisibility;
        if (GameSystem.ActiveGameControl is PlaceController)
            CheckInitialButtonVisibility();
    }

    protected override void OnDisabled() => EventManager.Game.MapReady -= CheckInitialButtonVisibility;
}
