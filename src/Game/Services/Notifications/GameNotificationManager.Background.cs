/*
 * Moves notifications between the list, the platform and the file as the game leaves the front and
 * returns. On leaving, the queued ones go to the platform and then those that IsKept picks are
 * saved; on returning, the list is rebuilt from the file alone. Mode decides whether the
 * platform's own schedule is cleared on return and whether the saved ones are scheduled again.
 */
using Engine;

namespace Tessel.MobileNotifications;

/// <content>Going to the background and back.</content>
public sealed partial class GameNotificationManager
{
    /// <summary>A queued notification that is due sooner than this when the game goes to the background is dropped.</summary>
    public static readonly TimeSpan MinimumNotificationTime = TimeSpan.FromSeconds(2);

    protected override void OnPaused(bool paused)
    {
        // Without a pause before it, the file is older than the list.
        if (!Initialized || paused != _inForeground)
            return;
        _inForeground = !paused;
        if (paused)
            LeaveForBackground();
        else
            ReturnToForeground();
    }

    private void LeaveForBackground()
    {
        Platform.OnBackground();
        // Must come before saving, because IsKept takes only notifications that the platform has
        // marked as scheduled.
        if (Mode.HasFlag(OperatingMode.Queue))
            ScheduleQueued();
        Serializer.Serialize(PendingNotifications.FindAll(IsKept));
    }

    /// <summary>
    /// Clearing without rescheduling keeps nothing, so a file with no entries is saved. Clearing
    /// with it keeps those marked Reschedule that have a time; without clearing, every scheduled
    /// one is kept.
    /// </summary>
    private bool IsKept(PendingNotification pending) => Mode.HasFlag(OperatingMode.ClearOnForegrounding)
        ? Mode.HasFlag(OperatingMode.RescheduleAfterClearing)
            && pending is { Reschedule: true, Notification: { Scheduled: true, DeliveryTime: not null } }
        : pending.Notification.Scheduled;

    private void ScheduleQueued()
    {
        DateTime earliest = Clock.LocalNow + MinimumNotificationTime;
        PendingNotifications.RemoveAll(pending => !pending.Notification.Scheduled && pending.Notification.DeliveryTime < earliest);
        List<IGameNotification> all = PendingNotifications.ConvertAll(static pending => pending.Notification);
        // A single badge number set by a caller turns the numbering off for all. Otherwise queued
        // times of 10:00, 10:05 and 9:00 get 2, 3 and 1.
        bool numbersBadges = AutoBadging && all.TrueForAll(static notification => notification.BadgeNumber is null);
        int badge = 0;
        foreach (IGameNotification queued in all.Where(static one => !one.Scheduled).OrderBy(static one => one.DeliveryTime))
        {
            if (numbersBadges)
                queued.BadgeNumber = ++badge;
            Platform.ScheduleNotification(queued);
            // Taken back so that the file holds no number; one read back from it would stop the
            // numbering next time.
            if (numbersBadges)
                queued.BadgeNumber = null;
        }
    }

    private void ReturnToForeground()
    {
        PendingNotifications.Clear();
        Platform.OnForeground();
        // What came due while the game was away is left out here.
        List<IGameNotification> toCome = Serializer.Deserialize(Platform).FindAll(static saved => saved.DeliveryTime > Clock.LocalNow);
        if (!Mode.HasFlag(OperatingMode.ClearOnForegrounding))
        {
            // The platform's schedule ends with the program, so it gets them again.
            toCome.ForEach(Platform.ScheduleNotification);
            PendingNotifications.AddRange(toCome.Select(static saved => new PendingNotification(saved)));
            return;
        }

        // Also removes the notifications that weren't marked Reschedule, which the file doesn't
        // hold.
        Platform.CancelAllScheduledNotifications();
        if (Mode.HasFlag(OperatingMode.RescheduleAfterClearing))
            toCome.ForEach(saved => ScheduleNotification(saved).Reschedule = true);
    }
}
