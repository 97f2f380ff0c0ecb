/*
 * Holds notifications in memory and shows them through Area once their time comes. The manager
 * calls DeliverDue on each frame, and between OnBackground and OnForeground a timer also posts it
 * to the main thread every second, so the timer's own thread doesn't touch the lists. Due
 * notifications leave the schedule and at most one of them is shown, but each raises
 * OnNotificationReceived. The ids on display are remembered so that they can be dismissed later.
 */
using Engine;

namespace Tessel.MobileNotifications;

/// <summary>The desktop keeps no schedule, so the game does: notifications appear only while it runs and the player isn't in it.</summary>
/// <param name="channels">The first is the default.</param>
public sealed class NotificationScheduler(IReadOnlyList<GameNotificationChannel> channels) : IGameNotificationsPlatform
{
    private static readonly TimeSpan s_checkInterval = TimeSpan.FromSeconds(1);

    private readonly List<GameNotification> _scheduled = [];
    private readonly HashSet<int> _shown = [];
    private Timer? _backgroundTimer;

    public event Action<IGameNotification>? OnNotificationReceived;

    /// <summary>Null shows nothing.</summary>
    public static INotificationArea? Area { get; set; }

    /// <summary>
    /// Without channels, Show finds no match and nothing appears, though the events are still
    /// raised.
    /// </summary>
    public string DefaultChannelId { get; } = channels is [var first, ..] ? first.Id : "";

    private bool IsPlayerAway => _backgroundTimer is not null || !Screen.HasFocus;

    public IGameNotification CreateNotification() => new GameNotification { Group = DefaultChannelId };

    public void ScheduleNotification(IGameNotification notification)
    {
        ArgumentNullException.ThrowIfNull(notification);
        if (notification is not GameNotification own)
            throw new InvalidOperationException("The notification was made by another platform.");
        own.Id ??= GameNotificationManager.FreeId(_scheduled);
        // Keeps ids unique in the schedule, and keeps a notification that is scheduled twice from
        // being listed twice.
        CancelNotification(own.Id.Value);
        // The manager reads this flag to tell queued notifications from those already handed over.
        own.Scheduled = true;
        _scheduled.Add(own);
    }

    public void CancelNotification(int id) => _scheduled.RemoveAll(notification => notification.Id == id);

    public void DismissNotification(int id)
    {
        if (_shown.Remove(id))
            Area?.Dismiss(id);
    }

    public void CancelAllScheduledNotifications() => _scheduled.Clear();

    public void DismissAllDisplayedNotifications()
    {
        foreach (int id in _shown)
            Area?.Dismiss(id);
        _shown.Clear();
    }

    public void DeliverDue()
    {
        // Covers a player who comes back by focus alone, without a call of OnForeground.
        if (!IsPlayerAway)
            DismissAllDisplayedNotifications();
        // The negated comparison also takes a null time as due, since null > now is false.
        List<GameNotification> due = _scheduled.FindAll(static notification => !(notification.DeliveryTime > Clock.LocalNow));
        // Removed before the events are raised, so that a subscriber can schedule the same
        // notification again without losing it.
        _scheduled.RemoveAll(due.Contains);
        // A machine that has slept missed several, and the last one is enough.
        if (IsPlayerAway && due.MaxBy(static notification => notification.DeliveryTime) is { } last)
            Show(last);
        // If 9:00, 9:05 and 9:10 are due at once, only the one of 9:10 is shown, but all three are
        // reported.
        due.ForEach(one => OnNotificationReceived?.Invoke(one));
    }

    // A minimised game has no frames, but it still runs what is posted to its thread.
    public void OnBackground() => _backgroundTimer ??= new Timer(_ => MainThread.Post(DeliverDue), null, s_checkInterval, s_checkInterval);

    public void OnForeground()
    {
        _backgroundTimer?.Dispose();
        _backgroundTimer = null;
        DismissAllDisplayedNotifications();
    }

    public void Dispose()
    {
        OnForeground();
        _scheduled.Clear();
    }

    private void Show(GameNotification notification)
    {
        GameNotificationChannel? channel = channels.FirstOrDefault(one => one.Id == notification.Group);
        if (notification.Id is not { } id || channel is null or { Style: GameNotificationChannel.NotificationStyle.None })
            return;
        // Takes down an earlier one with this id before the new one appears.
        DismissNotification(id);
        _shown.Add(id);
        Area?.Show(id, notification, channel);
    }
}
