using System.Globalization;
using Engine;

/// <summary>Detects requests that time out. After the first backend failure nothing more is saved until the game restarts.</summary>
public sealed class PlayFabWatchdog
{
    private double m_timeout = 300;
    private readonly List<Timer> m_timers = [];
    private bool m_failed;

    /// <summary>A pending request.</summary>
    private sealed class Timer(int id, int index, double time)
    {
        public int Id { get; } = id;

        /// <summary>Tells requests of one kind apart.</summary>
        public int Index { get; } = index;

        /// <summary>Start time, in seconds since the program started.</summary>
        public double Time { get; set; } = time;
    }

    public void StartTimer(int id, out int index, float extraTime)
    {
        index = m_timers.Count(timer => timer.Id == id);
        m_timers.Add(new Timer(id, index, Clock.SinceStart + extraTime));
    }

    public void StopTimer(int id, int index) => m_timers.RemoveAll(timer => timer.Id == id && timer.Index == index);

    public void SetTimeout(float seconds) => m_timeout = seconds;

    /// <summary>Extends the timeout of all requests when the backend has reported a delay.</summary>
    public void Extend(float seconds) => m_timers.ForEach(timer => timer.Time += seconds);

    public void Watch()
    {
        if (!m_failed && m_timers.Find(timer => Clock.SinceStart - timer.Time >= m_timeout) is { } late)
            TriggerTimeout(late.Id, late.Index);
    }

    public void TriggerTimeout(int id, int index) =>
        Fail(
            "NETWORK.WATCHDOG_TIMEOUT",
            $"{id}-{index}",
            id.ToString("D2", CultureInfo.InvariantCulture),
            index.ToString(CultureInfo.InvariantCulture));

    /// <param name="errorCode">Shown to the player.</param>
    /// <param name="message">Shown to the player.</param>
    public void TriggerTimeout(string errorCode, string message) => Fail("NETWORK.WATCHDOG_ERROR", errorCode, errorCode, message);

    private void Fail(string analyticsEvent, string analyticsCode, params string[] shown)
    {
        if (m_failed)
            return;

        SaveController.LockSave(SaveController.TimeoutLock);
        m_failed = true;
        BackendNotice.ReportFailure(analyticsEvent, analyticsCode, shown);
    }
}
