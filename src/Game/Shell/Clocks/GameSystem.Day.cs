using Engine;

/// <content>The hour of the day, with sunrise and sunset where the player lives.</content>
public sealed partial class GameSystem
{
    private const float UsualSunrise = 7;
    private const float UsualSunset = 19;

    private static float mSunrise = UsualSunrise;
    private static float mSunset = UsualSunset;
    private static PlayerLocation? _locationInfo;

    /// <returns>The device's hour of the day with its minutes as a fraction.</returns>
    public static float GetRealTimeOfDay() => Clock.LocalNow.Hour + Clock.LocalNow.Minute / 60f;

    /// <returns>The hour of the day in the game. On a family trip it is always noon.</returns>
    public static float GetTimeOfDay()
    {
        if (!GameController.IsOwnedHouse())
            return 12;
        float hour = GetRealTimeOfDay() + (GameSave.Settings?.reverseDayNight == true ? 12 : 0);
        return hour > 24 ? hour - 24 : hour;
    }

    public static bool AIIsDayTime() => IsBetween(mSunrise, mSunset + 2);

    public static bool AIIsMorning() => IsBetween(mSunrise, 10);

    public static bool AIIsMidday() => IsBetween(10, 16);

    public static bool AIIsEvening() => IsBetween(17, mSunset + 5);

    public static float SunRiseTime => mSunrise;

    public static float SunSetTime => mSunset;

    public static int GetDayOfYear() => Clock.LocalNow.DayOfYear;

    /// <returns>Empty if the player's location is unknown.</returns>
    public static string GetCountryCode() => _locationInfo?.CountryCode ?? "";

    private static bool IsBetween(float from, float to) => GetTimeOfDay() is var hour && hour > from && hour < to;

    private static void HandleGameClientInitiated()
    {
        _locationInfo = MachineSettings.Current.Location;
        ReCalcDaylightTimes();
    }

    private static void ReCalcDaylightTimes()
    {
        mSunrise = UsualSunrise;
        mSunset = UsualSunset;
        if (_locationInfo is not { Latitude: { } latitude, Longitude: { } longitude })
            return;

        DateTime today = Clock.LocalNow;
        Sunriset.SunriseSunset(today.Year, today.Month, today.Day, latitude, longitude, out double rise, out double set);
        double offset = Clock.Source.UtcOffset.TotalHours;
        // Beside the date line, the sun of this date may be that of the next one here.
        offset -= 24 * Math.Floor(((rise + set) / 2 + offset) / 24);
        mSunrise = (float)(rise + offset);
        mSunset = (float)(set + offset);
    }
}
