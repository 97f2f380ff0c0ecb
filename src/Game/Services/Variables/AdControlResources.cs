/// <summary>How many ads a player may watch, and the reward for each. -1 means unlimited.</summary>
public sealed class AdControlResources : RemoteRecord
{
    /// <summary>
    /// Holds 0 until it is filled, which differs from the -1 for unlimited.
    /// GameSwrveBridge.AdControl therefore returns null until this record is initialised.
    /// </summary>
    public int maxRewardedVideoSessionFrequency;
    public int maxRewardedVideoDailyFrequency;
    public int maxStaticInterstitialsSessionFrequency;
    public int maxStaticInterstitialsDailyFrequency;
    public int rewardAmount;
    public string rewardCurrency = "";

    /// <summary>
    /// Pairs each variable's key and default with the field that receives its value. A new limit
    /// needs a field and a Fill call here.
    /// </summary>
    public override void Define(RemoteVariables variables)
    {
        Fill(variables.Define("AdControl_maxRewardedVideoSessionFrequency", -1), value => maxRewardedVideoSessionFrequency = value);
        // With the defaults a player gets 20 rewarded videos a day, with no separate limit for the
        // session.
        Fill(variables.Define("AdControl_maxRewardedVideoDailyFrequency", 20), value => maxRewardedVideoDailyFrequency = value);
        Fill(variables.Define(
            "AdControl_maxStaticInterstitialsSessionFrequency",
            -1), value => maxStaticInterstitialsSessionFrequency = value);
        Fill(variables.Define("AdControl_maxStaticInterstitialsDailyFrequency", -1), value => maxStaticInterstitialsDailyFrequency = value);
        Fill(variables.Define("AdControl_rewardAmount", 100), value => rewardAmount = value);
        Fill(variables.Define("AdControl_rewardCurrency", Currency.Coins), value => rewardCurrency = value);
    }
}
