using Engine;

namespace PluginIntegration.AdNetworks;

/// <summary>Advertising. There is no network for it here, so no film is ever ready.</summary>
public partial class AdNetworkController : Singleton<AdNetworkController>
{
    /// <returns>Whether a film is shown.</returns>
    public static bool TryShowInterstitial() => false;

    protected override void OnWake() => World.Keep(Owner);
}
