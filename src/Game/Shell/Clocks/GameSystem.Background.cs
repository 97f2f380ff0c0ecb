using Engine;

/// <content>Going to the background and back. The server clock is used to check whether the device clock can be trusted.</content>
public sealed partial class GameSystem
{
    private const string FetchTimeLock = "fetch_time";

    /// <summary>Seconds by which the two clocks may differ after a pause.</summary>
    private const double AcceptedDifference = 15;

    private bool m_timeRequested;
    private DateTime m_localPausedAt;
    private DateTime m_serverPausedAt;

    protected override void OnPaused(bool paused)
    {
        if (!BaseClientPlugin.LoggedIn)
            return;
        if (paused)
            LeaveForBackground();
        else if (m_timeRequested)
            ReturnFromBackground();
    }

    private void LeaveForBackground()
    {
        m_timeRequested = true;
        m_localPausedAt = Clock.UtcNow;
        m_serverPausedAt = GetRealServerDateTime();
        EventManager.Cloud.GetTimeResponse -= HandleGetTimeForApplicationPause;
        EventManager.System.UnityPaused(pause: true);
        SaveController.LockSave(FetchTimeLock);
    }

    private void ReturnFromBackground()
    {
        InputLock();
        AdPop.Show("AP_FetchingTime");
        EventManager.Cloud.GetTimeResponse += HandleGetTimeForApplicationPause;
        EventManager.Cloud.OnGetTimeRequest();
    }

    private void HandleGetTimeForApplicationPause(DateTime time)
    {
        EventManager.Cloud.GetTimeResponse -= HandleGetTimeForApplicationPause;
        AdPop.Hide();
        double device = (Clock.UtcNow - m_localPausedAt).TotalSeconds;
        double server = (GetRealServerDateTime() - m_serverPausedAt).TotalSeconds;
        bool isClockWrong = server > 0 && (device < 0 || Math.Abs(device - server) >= AcceptedDifference);
        // A trip stands still, whatever the clocks say.
        if (isClockWrong && ActiveGameControl is not FamilyTripController)
        {
            GameControlAccess.ResetGame();
            return;
        }

        FullInputUnlock();
        SaveController.UnlockSave(FetchTimeLock);
        EventManager.System.UnityPaused(pause: false);
        m_timeRequested = false;
    }
}
