namespace PluginIntegration.AdNetworks;

public enum AdFormat { Rewarded, Interstitial }

/// <param name="Revenue">US dollars.</param>
public sealed record AdInfo(AdFormat Format, string NetworkName, string AdUnitId, double Revenue = 0);

/// <summary>What a service knows the game by.</summary>
public sealed record AdAccount(string Key = "", string RewardedUnit = "", string InterstitialUnit = "");

/// <summary>Where ads come from. It answers through the listener, on the main thread.</summary>
public interface IAdService
{
    string Name { get; }

    void Start(AdAccount account, string userId, IAdListener listener);

    /// <summary>The listener hears nothing after this.</summary>
    void Shutdown();

    void Load(AdFormat format);

    bool IsReady(AdFormat format);

    void Show(AdFormat format);
}

public interface IAdListener
{
    void HandleInitialized();

    void HandleLoaded(AdInfo ad);

    void HandleLoadFailed(AdFormat format);

    void HandleDisplayFailed(AdInfo ad, string errorCode);

    void HandleRevenuePaid(AdInfo ad);

    /// <summary>A rewarded video was watched to its end.</summary>
    void HandleRewardReceived();

    void HandleHidden(AdInfo ad);
}
