using System.Globalization;
using Engine;

public static partial class Utils
{
    /// <summary>Seconds since the program started; unaffected by changes to the system clock.</summary>
    public static float realtimeSinceStartup => (float)Clock.SinceStart;

    public static string SecondsToMinutesString(int seconds)
    {
        int left = Math.Max(seconds, 0);
        return Localize("Timer_Minutes", [TwoDigits(left % 60), TwoDigits(left / 60)]);
    }

    public static string SecondsToString(int seconds)
    {
        var left = TimeSpan.FromSeconds(Math.Max(seconds, 0));
        string secs = TwoDigits(left.Seconds), minutes = TwoDigits(left.Minutes), hours = TwoDigits(left.Hours);
        if (left.Days >= 1)
            return Localize("Timer_Days", [secs, minutes, hours, Plain(left.Days)]);
        return left.Hours >= 1
            ? Localize("Timer_Hours", [secs, minutes, Plain(left.Hours)])
            : Localize("Timer_Minutes", [secs, Plain(left.Minutes)]);
    }

    /// <summary>The two largest units, such as "02d05h". A month has 30 days; "m" is a month before "w" and a minute before "s".</summary>
    public static string GetShortenedTimeText(TimeSpan timeLeft) => string.Concat(Units(timeLeft).Take(2));

    /// <summary>The time left for the player to read: whole days from a week on, else as <see cref="GetShortenedTimeText"/>.</summary>
    public static string GetTimeLeftText(TimeSpan timeLeft) => timeLeft.Days >= 7
        ? Localize("Timer_WholeDays").Replace("[value]", Plain(timeLeft.Days), StringComparison.Ordinal)
        : GetShortenedTimeText(timeLeft);

    /// <summary>About how long, for a sentence: "4 hours".</summary>
    public static string GetTimeInWords(TimeSpan time)
    {
        (string unit, double amount) = time.TotalHours >= 48 ? ("Timer_WholeDays", time.TotalDays)
            : time.TotalMinutes >= 90 ? ("Timer_WholeHours", time.TotalHours)
            : ("Timer_WholeMinutes", Math.Max(2, time.TotalMinutes));
        return Localize(unit).Replace("[value]", Plain((int)Math.Round(amount)), StringComparison.Ordinal);
    }

    /// <summary>All units from the largest on, such as "02d05h07m42s".</summary>
    public static string GetFullTimeText(TimeSpan timeLeft) => string.Concat(Units(timeLeft));

    public static void TimeSpanConvert(TimeSpan timespan, out int days, out int hours, out int minutes, out float seconds)
    {
        days = timespan.Days;
        hours = timespan.Hours;
        minutes = timespan.Minutes;
        seconds = (float)(timespan.Ticks % TimeSpan.TicksPerMinute / (double)TimeSpan.TicksPerSecond);
    }

    private static IEnumerable<string> Units(TimeSpan span)
    {
        int days = span.Days;
        if (days >= 30)
            yield return TwoDigits(days / 30) + "m";
        if (days >= 7)
            yield return TwoDigits(days % 30 / 7) + "w";
        if (days >= 1)
            yield return TwoDigits(days % 30 % 7) + "d";
        if (days >= 1 || (days == 0 && span.Hours >= 1))
            yield return TwoDigits(span.Hours) + "h";
        yield return TwoDigits(span.Minutes) + "m";
        yield return TwoDigits(span.Seconds) + "s";
    }

    private static string TwoDigits(int number) => number.ToString("D2", CultureInfo.InvariantCulture);

    private static string Plain(int number) => number.ToString(CultureInfo.InvariantCulture);
}
