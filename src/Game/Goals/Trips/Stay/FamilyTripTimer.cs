/*
 * Counts a stay down in whole seconds. StartFamilyTripTimer stores the trip and must come before
 * AddExtraTime, which takes the length from it. Frame time is gathered and spent in ticks; a tick
 * ends the refund period when due, gives the warning and, at zero, opens the time-over screen.
 */
using CheatsMenu.Attributes;
using Engine;
using Screens;

/// <summary>The countdown of a stay. It lies on the trip's controller, so that it runs whatever happens to the HUD.</summary>
public sealed class FamilyTripTimer : Component
{
    /// <summary>A longer stay is paid back if the game is closed within this time.</summary>
    private const int TrialSeconds = 120;

    private TripEventDefinition _trip = new();
    private int _secondsLeft;
    private float _sinceTick;
    private bool _isRunning;

    public static FamilyTripTimer? Instance => FamilyTripController.Instance?.Owner.Get<FamilyTripTimer>();

    public static bool TimerActive => Instance is { _isRunning: true };

    public static TimeSpan TimeLeft => TimeSpan.FromSeconds(Instance?._secondsLeft ?? 0);

    /// <summary>
    /// Changes only the time left; a stopped countdown stays stopped.
    /// </summary>
    [Cheat("Set Trip Timer (Minutes)", "Family Trip")]
    public static void SetTimer(int mins) => Instance?._secondsLeft = Math.Max(0, mins) * 60;

    public static void EndTimer() => Instance?._isRunning = false;

    public void StartFamilyTripTimer(TripEventDefinition trip)
    {
        _trip = trip;
        AddExtraTime();
    }

    /// <summary>Starts a full stay, whatever was left.</summary>
    public void AddExtraTime()
    {
        _secondsLeft = _trip.tripTimer * 60;
        _sinceTick = 0;
        _isRunning = true;
        WarnIfDue();
    }

    protected override void OnDisabled() => _isRunning = false;

    protected override void OnFrame()
    {
        // A frame of 2.5 seconds makes two ticks and carries 0.5 over. The loop also stops when a
        // tick ends the stay.
        for (_sinceTick += Clock.Delta; _isRunning && _sinceTick >= 1; _sinceTick--)
            Tick();
    }

    private void Tick()
    {
        if (!AchievementManager.IsAchievementComplete("TimeFlies"))
            AchievementManager.UpdateAchievement("TimeFlies", 1);
        _secondsLeft = Math.Max(0, _secondsLeft - 1);
        // For 30 minutes the limit is 1800 - 120 = 1680, so the refund lapses at 1679.
        if (_secondsLeft < (_trip.tripTimer * 60) - TrialSeconds)
            GameSave.FamilyTripUnusedExtension = 0;
        WarnIfDue();
        if (_secondsLeft > 0)
            return;
        _isRunning = false;
        ScreenManager.Instance.GetScreenInstance<FamilyTripTimerOverScreen>().Open();
    }

    private void WarnIfDue()
    {
        int minutes = _trip.tripTimerWarning;
        // The exact match warns once per countdown, and at once if the stay is as long as its
        // warning time.
        if (minutes > 0 && _secondsLeft == minutes * 60)
            TripTexts.Say(TripTexts.Fill(minutes == 1 ? "FT_TimeWarningSingular" : "FT_TimeWarningPlural", "[value]", minutes));
    }
}
