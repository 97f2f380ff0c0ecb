using Engine;

/// <summary>Moves the play counters into one record and the completed tutorials into a list.</summary>
internal sealed class Version6to7 : BaseUpgrade
{
    private static readonly string[] s_unused =
        ["lastDayPlayedLifetime", "daysActiveLifetime", "tutorialCompletedLifetime", "sessionsLifetime", "numAdsViewed"];

    public override int Version => 6;

    public override bool DoUpgrade(Dictionary<string, SaveValue> data)
    {
        Rewrite<IslandGenericSave>(data, ["islandGenericSave"], island =>
        {
            island.lastDayAdsWatched = Clock.UtcNow;
            island.adsWatchedToday = 0;
        });
        Write(data, "analyticInfo", ReadCounters(data));
        foreach (string key in s_unused.Where(data.ContainsKey))
            SaveController.RemoveKey(key);
        MoveTutorials(data);
        return true;
    }

    private static AnalyticInfoSave ReadCounters(Dictionary<string, SaveValue> data)
    {
        // An upgrade that was cut short has already written some of them.
        AnalyticInfoSave? begun = data.GetValueOrDefault("analyticInfo")?.GetRecord<AnalyticInfoSave>("analyticInfo");
        DateTime launch = Take("launchDate", value => value.GetDate(), begun?.launchDate ?? GameSystem.GetRealServerDateTime());
        return new AnalyticInfoSave
        {
            launchDate = launch,
            firstLaunchDate = Take("firstLaunchDate", value => value.GetDate(), begun?.firstLaunchDate ?? launch),
            daysActive = TakeCount("daysActive", begun?.daysActive),
            resetCount = TakeCount("resetCount", begun?.resetCount),
            lastDayPlayed = Take("lastDayPlayed", value => value.GetDate(), begun?.lastDayPlayed ?? default),
            sessions = TakeCount("sessions", begun?.sessions),
            sessionsToday = TakeCount("sessionsDay", begun?.sessionsToday),
            gameLaunch = TakeCount("gameLaunch", begun?.gameLaunch),
            pauseCount = TakeCount("pauseCount", begun?.pauseCount),
            numAdsViewedLifetime = TakeCount("numAdsViewedLifetime", begun?.numAdsViewedLifetime),
        };

        int TakeCount(string key, int? known) => Take(key, value => value.GetInt(), known ?? 0);

        T Take<T>(string key, Func<SaveValue, T> read, T missing)
        {
            if (!data.TryGetValue(key, out SaveValue? value))
                return missing;

            SaveController.RemoveKey(key);
            return read(value);
        }
    }

    private static void MoveTutorials(Dictionary<string, SaveValue> data)
    {
        if (!data.TryGetValue("TutorialProgress", out SaveValue? progress))
            return;

        List<Tutorial> tutorials = progress.GetRecord<TutorialList>("TutorialProgress")?.Tutorials ?? [];
        Write(
            data,
            "completedTutorials",
            tutorials.Where(tutorial => tutorial._isCompleted).Select(tutorial => tutorial._tutorialContentId));
        SaveController.RemoveKey("TutorialProgress");
    }

    private sealed record TutorialList(List<Tutorial>? Tutorials);

    private sealed record Tutorial(string _tutorialContentId, bool _isCompleted);
}
