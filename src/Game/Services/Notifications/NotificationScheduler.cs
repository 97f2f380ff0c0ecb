using Engine;

namespace Tessel.MobileNotifications;

/// <summary>The desktop keeps no schedule, so the game does: notifications appear only while it runs and the player isn't in it.</summary>
public sealed class NotificationScheduler(string defaultChannelId) : IGameNotificationsPlatform
{
    private static readonly TimeSpan s_checkInterval = TimeSpan.FromSeconds(1);

    private readonly List<GameNotification> _scheduled = [];
    private Timer? _backgroundTimer;

    public event Action<GameNotification>? OnNotificationReceived;

    /// <summary>Puts a notification on the desktop; null shows nothing.</summary>
    public static Action<GameNotification>? Display { get; set; }

    public GameNotification CreateNotification() => new() { Group = defaultChannelId };

    public void ScheduleNotification(GameNotification notification)
    {
        notification.Id ??= GameNotificationManager.FreeId(_scheduled);
        CancelNotification(notification.Id.Value);
        notification.Scheduled = true;
        _scheduled.Add(notification);
    }

    public void CancelNotification(int id) => _scheduled.RemoveAll(notification => notification.Id == id);

    public void CancelAllScheduledNotifications() => _scheduled.Clear();

    public void DeliverDue()
    {
        while (_scheduled.Find(static notification => !(notification.DeliveryTime > Clock.LocalNow)) is { } due)
        {
            _scheduled.Remove(due);
            if (_backgroundTimer is not null || !Screen.HasFocus)
                Display?.Invoke(due);
            OnNotificationReceived?.Invoke(due);
        }
    }

    // A minimised game has no frames, but it still runs what is posted to its thread.
    public void OnBackground() => _backgroundTimer ??= new Timer(_ => MainThread.Post(DeliverDue), null, s_checkInterval, s_checkInterval);

    public void OnForeground()
    {
        _backgroundTimer?.Dispose();
        _backgroundTimer = null;
    }

    public void Dispose()
    {
        OnForeground();
        _scheduled.Clear();
    }
}
