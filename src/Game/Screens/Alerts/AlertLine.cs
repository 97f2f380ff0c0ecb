using Engine;

/// <summary>Alerts that take turns in one window. A priority alert interrupts the current one, which returns afterwards.</summary>
/// <param name="mostButtons">How many buttons the window has.</param>
/// <param name="display">Shows an alert in the window, or with null hides the window.</param>
/// <param name="dimsWaiting">Whether an alert that had to wait dims what is behind it, even if it didn't ask for that.</param>
internal sealed class AlertLine(int mostButtons, Action<AlertQueue?> display, bool dimsWaiting)
{
    private const double Grace = 1;

    private readonly List<AlertQueue> m_alertQueue = [];
    private double m_closedAt = -1;

    /// <summary>The alert on screen, or null.</summary>
    public AlertQueue? Current { get; private set; }

    /// <summary>Also true for a second after the last alert has closed, so that the same press doesn't act twice.</summary>
    public bool IsShowing => Current is not null || m_closedAt > 0 && Clock.SinceStart - m_closedAt < Grace;

    /// <summary>Only texts that begin with "AP_" are keys.</summary>
    public static string Localise(string text) => text.StartsWith("AP_", StringComparison.Ordinal) ? Utils.Localize(text) : text;

    public void Show(AlertQueue alert, bool priority)
    {
        if (alert.buttons.Length > mostButtons)
        {
            Log.Error($"Alert \"{alert.id}\" has {alert.buttons.Length} buttons, "
                + $"but the window was laid out with {mostButtons}; it isn't shown.");
        }
        else if (Current is not null && priority)
        {
            m_alertQueue.Insert(0, Current);
            Display(alert);
        }
        else if (Current is not null || m_alertQueue.Count > 0)
        {
            m_alertQueue.Add(alert);
            ProcessQueue();
        }
        else
        {
            Display(alert);
        }
    }

    /// <summary>Closes the alert with this id and removes queued alerts with the same id.</summary>
    public void Hide(string id)
    {
        // Closing shows the next alert, so remove those with the same id first, or one would stay forever.
        m_alertQueue.RemoveAll(alert => alert.id == id);
        if (Current?.id == id)
            Hide();
    }

    public void Hide()
    {
        if (Current is null)
            return;
        Display(null);
        ProcessQueue();
    }

    /// <summary>Takes the alert away until <see cref="ProcessQueue"/>.</summary>
    public void Pause()
    {
        if (Current is null)
            return;
        m_alertQueue.Insert(0, Current);
        Display(null);
    }

    public void ProcessQueue()
    {
        if (Current is not null || m_alertQueue is not [var next, ..])
            return;
        m_alertQueue.RemoveAt(0);
        Display(next with { showBG = next.showBG || dimsWaiting });
    }

    /// <returns>False if no alert was showing.</returns>
    public bool Answer(string id, int button)
    {
        if (Current is not { } answered)
            return false;
        Hide();
        m_alertQueue.RemoveAll(alert => alert.id == id);
        answered.onClose?.Invoke(id, button);
        return true;
    }

    private void Display(AlertQueue? alert)
    {
        Current = alert;
        m_closedAt = alert is null ? Clock.SinceStart : -1;
        display(alert);
    }
}
