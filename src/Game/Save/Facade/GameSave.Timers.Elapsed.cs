/*
 * Tells how far the clock has moved past each timer of the household, and sets two of those
 * timers. Since reads the stored moment through Island and subtracts it from the time it is given.
 * Both must come from the same clock: the flickering lights are compared with play time, the
 * others with game time. CheckInitDatingTimer and ResetEmailTimer write through the timer
 * properties, after which the matching elapsed time follows by itself.
 */
using Metadata;
using CheatsMenu.Attributes;

/// <remarks>The time since a timer was due: negative before then, and zero if it is unset.</remarks>
public sealed partial class GameSave
{
    public static TimeSpan CurrentIslandEventTime => Since(island => island.islandEventTimer, GameSystem.GetGameDateTime());

    public static TimeSpan CurrentDatingEventTime => Since(island => island.datingTimer, GameSystem.GetGameDateTime());

    public static TimeSpan CurrentWeatherEventTime => Since(island => island.weatherTimer, GameSystem.GetGameDateTime());

    public static TimeSpan CurrentMalfunctionTime => Since(island => island.malfunctionTimer, GameSystem.GetGameDateTime());

    public static TimeSpan CurrentCollegeKidEmailTime => Since(island => island.collegeKidEmailTimer, GameSystem.GetGameDateTime());

    public static TimeSpan CurrentBabyTimer => Since(island => island.babyTimer, GameSystem.GetGameDateTime());

    public static TimeSpan CurrentEmailToPlayerTime => Since(island => island.writeEmailToPlayerTimer, GameSystem.GetGameDateTime());

    public static TimeSpan CurrentGGPlayingTimerInDaysTime => Since(island => island.ggPlayingTimerInDays, GameSystem.GetGameDateTime());

    public static TimeSpan CurrentCropTime => Since(island => island.islandCropTimer, GameSystem.GetGameDateTime());

    public static TimeSpan CurrentIslandRainTime => Since(island => island.islandRainStartTimer, GameSystem.GetGameDateTime());

    public static TimeSpan CurrentGGFlickeringLightsTimerTime => Since(island => island.ggFlickeringLightsTimer, ActualTimePlayed);

    /// <summary>
    /// The save holds when the last event happened, so the due time is worked out here. If
    /// normalCrisisHours were 48, an event 50 hours ago would give 2 hours. An unset date must stay
    /// unset, or the sum would look like a real due time centuries ago.
    /// </summary>
    public static TimeSpan CurrentForcedEventTime => Since(
        island => island.islandEventLast == default ? default : island.islandEventLast.AddHours(GameSettings.normalCrisisHours),
        GameSystem.GetGameDateTime());

    /// <summary>Starts the wait for a first date, when the household has one adult who may marry.</summary>
    public static void CheckInitDatingTimer()
    {
        // Exists comes first, so the managers are asked only when there is a save. A wait already
        // running isn't restarted, and none begins while a dating email is queued.
        if (Exists() && DatingTimer == default
            && VillagerManager.Instance.GetWorkingAdultPopulation() == 1
            && !DataStorage.EmailMessageQueued(EmailMessage.Dating)
            && FamilyTree.GetCurrentFamily() is not null
            && FamilyTree.CanMarry())
            DatingTimer = GameSystem.GetGameDateTime().AddMinutes(1);
    }

    /// <summary>Makes the next email to the player due immediately.</summary>
    [Cheat("Reset email timer", "Life Event")]
    public static void ResetEmailTimer() => EmailToPlayerTimer = Earlier(GameSystem.GetGameDateTime(), TimeSpan.FromHours(1));

    private static TimeSpan Since(Func<IslandGenericSave, DateTime> timer, DateTime now)
    {
        DateTime due = Island(timer);
        // Due at 10:00, this gives 5 minutes at 10:05 and minus 5 at 9:55. Zero is also the result
        // at the exact due moment, so it doesn't prove that the timer is unset.
        return due == default ? TimeSpan.Zero : now - due;
    }

    // Before the server time is known, subtracting would underflow.
    private static DateTime Earlier(DateTime time, TimeSpan span) => time.Ticks > span.Ticks ? time - span : default;
}
