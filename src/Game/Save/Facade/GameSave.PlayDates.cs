/*
 * Keeps the household's clock and the player's launch, session and day counters, and exposes them
 * as static properties over the current save. Two clocks are in use: the village's age is measured
 * in game time, while launch dates and time since install use the real server time. Without a
 * save, getters return a neutral value and setters do nothing. The village start and last save are
 * also sent to the store under their own keys when set, whereas the other setters change just the
 * object in memory.
 */
using Engine;

public sealed partial class GameSave
{
    private readonly AnalyticInfoSave analyticInfoSave = new();
    private DateTime villageStarted;
    /// <summary>
    /// Also used by the family tree repair, which gives it to persons whose lastProcessed was never
    /// set.
    /// </summary>
    private DateTime lastSave;
    private double secondsSinceLastPlayed;

    /// <summary>Game time at which the household began.</summary>
    public static DateTime VillageStartedDate
    {
        get => Instance?.villageStarted ?? default;
        set
        {
            // With no household the value is dropped, so neither the field nor the stored date
            // changes; otherwise both are set together.
            if (Instance is not { } save)
                return;

            save.villageStarted = value;
            SendDateToSave("villageStarted", value);
        }
    }

    /// <summary>
    /// Both ends are game time. Mixing in the real server time would give a meaningless span.
    /// </summary>
    public static TimeSpan VillageAge => Exists() ? GameSystem.GetGameDateTime() - VillageStartedDate : TimeSpan.Zero;

    /// <summary>Game time up to which the household was simulated.</summary>
    public static DateTime VillagerLastSave => Instance?.lastSave ?? default;

    public static double SecondsSinceLastPlayed
    {
        get => Instance?.secondsSinceLastPlayed ?? 0;
        set
        {
            if (Instance is { } save)
                save.secondsSinceLastPlayed = value;
        }
    }

    public static DateTime LaunchDate
    {
        // Falls back to the current server time instead of the default date, so an age computed
        // from it comes out near zero and not as some two thousand years.
        get => Instance?.analyticInfoSave.launchDate ?? GameSystem.GetRealServerDateTime();
        // The assignment is skipped when there is no save, so setting before one exists has no
        // effect.
        set => Instance?.analyticInfoSave.launchDate = value;
    }

    public static DateTime FirstLaunchDate
    {
        get => Instance?.analyticInfoSave.firstLaunchDate ?? GameSystem.GetRealServerDateTime();
        set => Instance?.analyticInfoSave.firstLaunchDate = value;
    }

    /// <summary>
    /// Uses the real server clock, unlike VillageAge, so the two spans can't be compared directly.
    /// </summary>
    public static TimeSpan TimeSinceInstall => Exists() ? GameSystem.GetRealServerDateTime() - FirstLaunchDate : TimeSpan.Zero;

    public static DateTime LastDayPlayed
    {
        // Returns the default date if there is no save; callers that subtract it from now get a
        // huge span.
        get => Instance?.analyticInfoSave.lastDayPlayed ?? default;
        set => Instance?.analyticInfoSave.lastDayPlayed = value;
    }

    public static DateTime LastTimePlayed
    {
        get => Instance?.analyticInfoSave.lastTimePlayed ?? default;
        set => Instance?.analyticInfoSave.lastTimePlayed = value;
    }

    public static int DaysActive
    {
        get => Instance?.analyticInfoSave.daysActive ?? 0;
        set => Instance?.analyticInfoSave.daysActive = value;
    }

    public static int ResetCount
    {
        get => Instance?.analyticInfoSave.resetCount ?? 0;
        set => Instance?.analyticInfoSave.resetCount = value;
    }

    /// <summary>
    /// Has no setter: the count grows through IncreaseSession, while SessionsToday can also be set
    /// directly.
    /// </summary>
    public static int Sessions => Instance?.analyticInfoSave.sessions ?? 0;

    public static int SessionsToday
    {
        get => Instance?.analyticInfoSave.sessionsToday ?? 0;
        set => Instance?.analyticInfoSave.sessionsToday = value;
    }

    public static int GameLaunch
    {
        get => Instance?.analyticInfoSave.gameLaunch ?? 0;
        set => Instance?.analyticInfoSave.gameLaunch = value;
    }

    public static int PauseCount
    {
        get => Instance?.analyticInfoSave.pauseCount ?? 0;
        set => Instance?.analyticInfoSave.pauseCount = value;
    }

    /// <param name="time">Game time up to which the household has been simulated.</param>
    /// <param name="isCheat">Sets the time even if the catch-up hasn't run.</param>
    public static void SetVillageLastSave(DateTime time, bool isCheat)
    {
        if (Instance is not { } save)
            return;

        // Until the catch-up has run, the stored time marks where simulation must resume. Moving
        // it forward earlier would lose the time in between, so the call is logged and refused,
        // unless it is a cheat, which goes on to the assignment below.
        if (!SimCompleted)
        {
            Log.Error("Trying to update village save time before doing sim");
            if (!isCheat)
                return;

            Log.Error("but its ok, we're cheating");
        }

        // The field and the stored date change together, so VillagerLastSave matches what was last
        // sent.
        save.lastSave = time;
        SendDateToSave("villagerLastSave", time);
    }

    public static void IncreaseSession()
    {
        if (Instance?.analyticInfoSave is not { } info)
            return;

        // Both counters rise together.
        info.sessions++;
        info.sessionsToday++;
    }
}
