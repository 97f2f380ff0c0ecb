/*
 * Keeps the list of pending notifications in step with the platform that shows them and with the
 * file that outlives a run. OnWake calls Initialize, which creates the platform and loads the
 * file; Platform throws before that. ScheduleNotification adds to the list and, unless Mode
 * queues, to the platform at once. On each frame the platform delivers what is due, and
 * HandleNotificationReceived takes it off the list; what is still overdue then leaves as expired.
 * OnRemoved saves the file as a pause would.
 */
using CheatsMenu.Attributes;
using Engine;

namespace Tessel.MobileNotifications;

/// <summary>Schedules notifications, and keeps those that are still to come from one run to the next.</summary>
public sealed partial class GameNotificationManager : Singleton<GameNotificationManager>
{
    public const string DefaultFileName = "notifications.bin";

    // Ids below it are left to callers.
    private const int FirstFreeId = 1000;

    private static readonly GameNotificationChannel s_channel = new("HVMainChannel", "Default Game Channel", "Generic notifications");

    private NotificationScheduler? _platform;
    private bool _inForeground = true;

    /// <summary>A notification came due while the game was in front.</summary>
    public event Action<PendingNotification>? OnLocalNotificationDelivered;

    /// <summary>A notification's time passed without its delivery.</summary>
    public event Action<PendingNotification>? OnLocalNotificationExpired;

    [Flags]
    public enum OperatingMode
    {
        /// <summary>
        /// Zero, so HasFlag(NoQueue) is true for every mode; test for Queue instead.
        /// </summary>
        NoQueue = 0,

        /// <summary>The platform gets the notifications only when the game goes to the background.</summary>
        Queue = 1,
        ClearOnForegrounding = 2,
        QueueAndClear = Queue | ClearOnForegrounding,
        /// <summary>
        /// Has an effect only together with ClearOnForegrounding.
        /// </summary>
        RescheduleAfterClearing = 4,
        QueueClearAndReschedule = QueueAndClear | RescheduleAfterClearing,
    }

    public OperatingMode Mode { get; init; } = OperatingMode.ClearOnForegrounding | OperatingMode.RescheduleAfterClearing;

    /// <summary>Whether queued notifications get badge numbers in the order of their times.</summary>
    public bool AutoBadging { get; init; } = true;

    public IGameNotificationsPlatform Platform => _platform ?? throw new InvalidOperationException("Must call Initialize first");

    public List<PendingNotification> PendingNotifications { get; } = [];

    public IPendingNotificationsSerializer Serializer { get; init; } =
        new DefaultSerializer(Path.Combine(DataFolders.Data, DefaultFileName));

    public bool Initialized => _platform is not null;

    [Cheat("Test Notification (2 Mins)", "GameNotificationManager")]
    public static void TestNotification() => Instance.Remind(null, "HVX", "HVX 5 Min Test Notification", "", TimeSpan.FromMinutes(2));

    [Cheat("Cancel All Pending Notifications", "GameNotificationManager")]
    public static void CancelAllPendingNotifications() => Instance.CancelAllNotifications();

    public void Initialize(params GameNotificationChannel[] channels)
    {
        if (Initialized)
            throw new InvalidOperationException("GameNotificationManager already initialized");
        _platform = new NotificationScheduler(channels);
        _platform.OnNotificationReceived += HandleNotificationReceived;
        // Loads what the last run saved. OnPaused(false) would do nothing here, since
        // _inForeground starts as true.
        ReturnToForeground();
    }

    public IGameNotification CreateNotification() => Platform.CreateNotification();

    /// <summary>Schedules a notification that survives a restart.</summary>
    public void Remind(int? id, string title, string body, string subtitle, TimeSpan delay)
    {
        IGameNotification notification = CreateNotification();
        notification.Id = id;
        notification.Title = title;
        notification.Body = body;
        notification.Subtitle = subtitle;
        notification.DeliveryTime = Clock.LocalNow + delay;
        // Without this mark, IsKept would leave the notification out of the file in the default
        // Mode.
        ScheduleNotification(notification).Reschedule = true;
    }

    public PendingNotification ScheduleNotification(IGameNotification notification)
    {
        notification.Id ??= FreeId(PendingNotifications.Select(static pending => pending.Notification));
        // Frees the id in both the platform and the list, so that an id stands for one pending
        // notification at most.
        CancelNotification(notification.Id.Value);
        // One without a time is meant for now, so Queue doesn't hold it back.
        if (!Mode.HasFlag(OperatingMode.Queue) || notification.DeliveryTime is null)
            Platform.ScheduleNotification(notification);
        var scheduled = new PendingNotification(notification);
        PendingNotifications.Add(scheduled);
        return scheduled;
    }

    public void CancelNotification(int id)
    {
        Platform.CancelNotification(id);
        PendingNotifications.RemoveAll(pending => pending.Notification.Id == id);
    }

    public void CancelAllNotifications()
    {
        Platform.CancelAllScheduledNotifications();
        PendingNotifications.Clear();
    }

    public void DismissNotification(int id) => Platform.DismissNotification(id);

    public void DismissAllNotifications() => Platform.DismissAllDisplayedNotifications();

    /// <summary>
    /// At most n of the n + 1 candidates can be among n taken ids, so First always finds one. With
    /// 5 and 1000 taken, the candidates are 1000 to 1002 and the result is 1001.
    /// </summary>
    internal static int FreeId(IEnumerable<IGameNotification> taken)
    {
        HashSet<int?> ids = [.. taken.Select(static notification => notification.Id)];
        return Enumerable.Range(FirstFreeId, ids.Count + 1).First(id => !ids.Contains(id));
    }

    protected override void OnWake()
    {
        World.Keep(Owner);
        Initialize(s_channel);
    }

    protected override void OnFrame()
    {
        // Delivery comes first; otherwise a notification that has just come due would be removed
        // as expired.
        Platform.DeliverDue();
        // A null time compares as false, so such a notification doesn't expire. The list is
        // searched anew after each removal, so a subscriber may change it.
        while (PendingNotifications.FindLast(static pending => pending.Notification.DeliveryTime < Clock.LocalNow) is { } expired)
        {
            PendingNotifications.Remove(expired);
            OnLocalNotificationExpired?.Invoke(expired);
        }
    }

    protected override void OnRemoved()
    {
        // A restart needs no pause, and the next manager knows only the file.
        OnPaused(paused: true);
        // The pause may just have started the platform's background timer; disposing stops it.
        _platform?.Dispose();
    }

    private void HandleNotificationReceived(IGameNotification notification)
    {
        // In the background the entry is left alone, as ReturnToForeground clears the list and
        // reloads only what is still to come. An id that isn't in the list is ignored.
        if (!_inForeground || PendingNotifications.Find(pending => pending.Notification.Id == notification.Id) is not { } delivered)
            return;
        PendingNotifications.Remove(delivered);
        OnLocalNotificationDelivered?.Invoke(delivered);
    }
}
