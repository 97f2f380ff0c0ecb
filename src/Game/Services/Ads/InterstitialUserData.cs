using Newtonsoft.Json;

/// <summary>The advertisements between scenes that the player has seen.</summary>
public partial class InterstitialUserData
{
    public const string UserDataKey = "InterstitialData";

    public DateTime LastAdView { get; set; }

    public int AdsWatchedToday { get; set; }

    public int TotalAdsWatched { get; set; }

    [JsonIgnore]
    public int AdsWatchedThisSession { get; set; }

    public void Save()
    {
        GameSave.SendStringToSave(UserDataKey, JsonConvert.SerializeObject(this), isPublic: false, isRank: false);
        SaveController.SaveGame();
    }
}
