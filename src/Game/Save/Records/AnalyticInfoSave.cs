using Engine;

/// <summary>When and how often the game was played.</summary>
public partial class AnalyticInfoSave
{
    internal const string Key = "analyticInfo";

    public DateTime launchDate = Clock.UtcNow;
    public DateTime firstLaunchDate = Clock.UtcNow;
    public int daysActive;
    public int resetCount;
    public DateTime lastDayPlayed;
    public DateTime lastTimePlayed;
    public int sessions;
    public int sessionsToday;
    public int gameLaunch;
    public int pauseCount;
    public int numAdsViewedLifetime;

    public void Load(Dictionary<string, SaveValue> data)
    {
        SaveSection.Load(data, Key, this);
        if (data.ContainsKey(Key) && lastTimePlayed == default)
            lastTimePlayed = GameSystem.GetRealServerDateTime();
    }

    /// <summary>Doesn't request an upload; the record goes out with the next one.</summary>
    public void SendToSave() => SaveSection.Send(Key, this);
}
