/*
 * Counts rewarded videos against a daily cap. The player's own cap from the machine learning save
 * decides first, and the remote setting only when that is undecided. IsLeft doesn't look at the
 * date, so callers run ResetIfDayHasPassed before it; CountView records a finished video.
 */
using System.Globalization;

namespace PluginIntegration.AdNetworks;

/// <summary>How many rewarded videos the player may watch in 24 hours.</summary>
public static class VideoAllowance
{
    /// <summary>The verdict of the player's own cap.</summary>
    public enum Decision { MayPlay = 0, MayNotPlay = 1, Undecided = 2 }

    /// <summary>The player's own daily cap; -1 for none.</summary>
    private static int mlAdCaps => GameSave.MachineLearningSave.AdCaps;

    public static void ResetIfDayHasPassed()
    {
        // Not the device's clock, which players can set: a day would last for months, or for a moment.
        DateTime now = GameSystem.GetRealServerDateTime();
        // A stored time in the future would hold back the reset until it had passed, so the 24
        // hours start again from now.
        if (GameSave.LastDayAdsWatched > now)
            GameSave.LastDayAdsWatched = now;
        // Days counts whole 24-hour spans: after a reset at 10:00, the next can come at 10:00 the
        // following day, not at midnight.
        if ((now - GameSave.LastDayAdsWatched).Days < 1)
            return;
        AnalyticSystem.ReportEvent("ADS.dailyAdCountReset");
        GameSave.LastDayAdsWatched = now;
        GameSave.AdsWatchedToday = 0;
    }

    /// <summary>
    /// A remote cap below 0 means no limit, and missing remote settings mean no video.
    /// </summary>
    public static bool IsLeft() => MLCanPlay() switch
    {
        Decision.MayPlay => true,
        Decision.MayNotPlay => false,
        _ => GameSwrveBridge.AdControl()?.maxRewardedVideoDailyFrequency is { } cap && (cap < 0 || GameSave.AdsWatchedToday < cap),
    };

    public static void CountView()
    {
        GameSave.AdsWatchedToday++;
        GameSave.AdViewed();
        // Asked after the count was raised: with a cap of 5, the fifth view gives 5 < 5, which is
        // false, and is reported as reaching the cap.
        if (!IsLeft())
            AnalyticSystem.ReportEvent("ADS.maxDailyAdCap", "viewed", GameSave.AdsWatchedToday);
        AnalyticSystem.UpdateUserProperties(new()
        {
            ["adsViewedToday"] = GameSave.AdsWatchedToday.ToString(CultureInfo.InvariantCulture),
            ["adsViewedLifetime"] = GameSave.NumAdsViewedLifetime.ToString(CultureInfo.InvariantCulture),
        });
    }

    public static Decision MLCanPlay()
    {
        if (GameSwrveBridge.MachineLearning is not { UseMachineLearning: true })
            return Logged(Decision.Undecided, "ML::Not In MachineLearning Treatment");
        if (GameSave.MachineLearningSave.IsFakeControl)
            return Logged(Decision.Undecided, "ML::In Fake Control");
        // Must precede the comparison, where any count would be at least -1 and so refuse every
        // video.
        if (mlAdCaps == -1)
            return Logged(Decision.MayPlay, "ML::Play infinite ad views");
        return GameSave.AdsWatchedToday >= mlAdCaps
            ? Logged(Decision.MayNotPlay, "ML::NoPlay")
            : Logged(Decision.MayPlay, $"ML::Play under per day ad views, viewsToday: {GameSave.AdsWatchedToday}, cap: {mlAdCaps}");
    }

    private static Decision Logged(Decision decision, string reason)
    {
        DebugTool.Log(reason);
        return decision;
    }
}
