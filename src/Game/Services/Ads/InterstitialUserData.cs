/*
 * Keeps the player's history of interstitials and judges it against the settings. CanWatchAd is
 * asked before an ad, and AdWatched then moves the counts and the time on which the next answer
 * depends. Both change only this object; Save writes it out.
 */
using Newtonsoft.Json;

/// <summary>The advertisements between scenes that the player has seen.</summary>
public partial class InterstitialUserData
{
    public const string UserDataKey = "InterstitialData";

    public DateTime LastAdView { get; set; }

    public int AdsWatchedToday { get; set; }

    public int TotalAdsWatched { get; set; }

    /// <summary>
    /// Left out of the JSON, so it starts from 0 whenever the history is read back.
    /// </summary>
    [JsonIgnore]
    public int AdsWatchedThisSession { get; set; }

    /// <param name="daysPlayed">Whole days since the first launch.</param>
    public bool CanWatchAd(int daysPlayed, DateTime currentTime, DateTime sessionStart, InterstitialSettings settings)
    {
        if (!settings.Enabled || daysPlayed < settings.DaysBeforePlay)
            return false;
        // The day is a calendar date, not 24 hours: a view at 23:50 no longer counts at 00:10.
        if (settings.MaxPerDay >= 0 && IsNewDay(currentTime))
            AdsWatchedToday = 0;
        // A cap of 0 allows none, since 0 < 0 is false. An unset LastAdView lies so far back that
        // the pause has passed.
        return (settings.MaxPerDay < 0 || AdsWatchedToday < settings.MaxPerDay)
            && (currentTime - sessionStart).TotalMinutes >= settings.SessionMinutesBeforeFirstAd
            && (settings.MaxPerSession < 0 || AdsWatchedThisSession < settings.MaxPerSession)
            && (currentTime - LastAdView).TotalSeconds >= settings.SecondsBetweenPlays;
    }

    public bool IsNewDay(DateTime currentTime) => currentTime.Date != LastAdView.Date;

    public void AdWatched(DateTime currentTime)
    {
        AdsWatchedToday++;
        TotalAdsWatched++;
        AdsWatchedThisSession++;
        LastAdView = currentTime;
    }

    public void Save()
    {
        GameSave.SendStringToSave(UserDataKey, JsonConvert.SerializeObject(this));
        SaveController.SaveGame();
    }
}
