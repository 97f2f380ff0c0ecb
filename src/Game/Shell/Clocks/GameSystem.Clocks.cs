/// <content>The server's clock, and the game's own, which stands still while the player pauses the household.</content>
public sealed partial class GameSystem
{
    /// <summary>True while the server time is being requested after a pause; time-dependent code must wait.</summary>
    public static bool TimeRequested => Instance == null || Instance.m_timeRequested;

    /// <returns>UTC by the server's clock; the default value until its first response.</returns>
    public static DateTime GetRealServerDateTime() => Instance == null ? default : BaseClientPlugin.GetUTCTime();

    /// <returns>The time that all timers of the game run on.</returns>
    public static DateTime GetGameDateTime() => Before(GetRealServerDateTime(), GameSave.UserPauseTime);

    public static TimeSpan RealTimeSinceGameStart() => GetGameDateTime() - GameSave.LaunchDate;

    public static double GetYearsSinceVillageDateTime(DateTime time) =>
        GetRealSecondsSinceVillageDateTime(time) * GameSettings.realSecondsToGameYear;

    public static DateTime GetVillageDateTimeFromYears(double years) =>
        GetVillageDateTimeFromRealSeconds(GameSettings.gameYearToRealSeconds * years);

    public static double GetRealSecondsSinceVillageDateTime(DateTime time) => (GetGameDateTime() - time).TotalSeconds;

    /// <param name="seconds">Fractions of a second are truncated.</param>
    public static DateTime GetVillageDateTimeFromRealSeconds(double seconds) =>
        Before(GetGameDateTime(), TimeSpan.FromSeconds((int)seconds));

    /// <summary>Subtracts without underflow: the clock is near zero until the server has responded.</summary>
    internal static DateTime Before(DateTime time, TimeSpan span)
    {
        long ticks = Math.Clamp(time.Ticks - span.Ticks, 0, DateTime.MaxValue.Ticks);
        return new DateTime(ticks, time.Kind);
    }
}
