/// <summary>Times of day that plans can require. They overlap.</summary>
[Flags]
public enum DayParts
{
    None = 0,
    Day = 1,
    Night = 2,
    Morning = 4,
    Midday = 8,
    Evening = 16,

    /// <summary>Dark, and past ten by the device's clock.</summary>
    Late = 32,
}

public static class DayTimes
{
    private const float LateHour = 22;

    /// <summary>The flags that apply right now.</summary>
    public static DayParts Now()
    {
        bool isDay = GameSystem.AIIsDayTime();
        return (isDay ? DayParts.Day : DayParts.Night)
            | If(GameSystem.AIIsMorning(), DayParts.Morning)
            | If(GameSystem.AIIsMidday(), DayParts.Midday)
            | If(GameSystem.AIIsEvening(), DayParts.Evening)
            | If(!isDay && GameSystem.GetRealTimeOfDay() >= LateHour, DayParts.Late);
    }

    /// <summary>The flags that a plan requires; all must apply.</summary>
    public static DayParts Of(BehaviorRequirements required) =>
        If(required.daytime, DayParts.Day) | If(required.nighttime, DayParts.Night) | If(required.morning, DayParts.Morning)
        | If(required.midday, DayParts.Midday) | If(required.evening, DayParts.Evening) | If(required.latenight, DayParts.Late);

    /// <returns>The name used by the plan's requirement fields.</returns>
    public static string NameOf(DayParts part) => part switch
    {
        DayParts.Day => "daytime",
        DayParts.Night => "nighttime",
        DayParts.Late => "latenight",
        _ => part.ToString().ToLowerInvariant(),
    };

    private static DayParts If(bool holds, DayParts part) => holds ? part : DayParts.None;
}
