namespace Tessel.MobileNotifications;

/// <summary>A notification that isn't due yet.</summary>
public sealed class PendingNotification(IGameNotification notification)
{
    public IGameNotification Notification { get; } = notification;

    /// <summary>Whether it is scheduled again after the platform's notifications were cleared.</summary>
    public bool Reschedule { get; set; }
}
