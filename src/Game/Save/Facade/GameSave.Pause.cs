public sealed partial class GameSave
{
    private TimeSpan simulationPausedTime;
    private TimeSpan userPausedTime;
    private DateTime userPausedAt;

    public static TimeSpan SimulationPauseTime
    {
        get => Instance?.simulationPausedTime ?? TimeSpan.Zero;
        set
        {
            if (Instance is not { } save || save.simulationPausedTime == value)
                return;

            save.simulationPausedTime = value;
            SendTimeSpanToSave("pausedTime", value);
            SaveController.SaveGame();
        }
    }

    /// <summary>
    /// How long the household has stood still in all: napping, or on a trip in the background. The game clock is server time less
    /// this span.
    /// </summary>
    public static TimeSpan UserPauseTime
    {
        get => Instance?.userPausedTime ?? TimeSpan.Zero;
        set
        {
            if (Instance is not { } save || save.userPausedTime == value)
                return;

            save.userPausedTime = value;
            SendTimeSpanToSave("userPause", value);
            SaveController.SaveGame();
        }
    }

    /// <summary>Server time at which the player paused; the default value while not paused.</summary>
    public static DateTime UserPausedAt
    {
        get => Instance?.userPausedAt ?? default;
        set
        {
            if (Instance is not { } save || save.userPausedAt == value)
                return;

            save.userPausedAt = value;
            SendDateToSave("userPausedAt", value);
            SaveController.SaveGame();
        }
    }

    public static bool HasPaused() => UserPausedAt != default;

    public static TimeSpan HasPausedFor()
    {
        TimeSpan span = GameSystem.GetRealServerDateTime() - UserPausedAt;
        return HasPaused() && span > TimeSpan.Zero ? span : TimeSpan.Zero;
    }
}
