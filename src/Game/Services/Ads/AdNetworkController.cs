using Engine;

namespace PluginIntegration.AdNetworks;

/// <summary>Advertising. There is no ad network on this platform, so no ad is ever ready.</summary>
public partial class AdNetworkController : Singleton<AdNetworkController>
{
    /// <returns>Whether an ad is shown.</returns>
    public static bool TryShowInterstitial() => false;

    protected override void OnWake() => World.Keep(Owner);
}
