namespace Tessel.MobileNotifications;

/// <summary>Shows notifications when they are due.</summary>
public interface IGameNotificationsPlatform : IDisposable
{
    event Action<IGameNotification>? OnNotificationReceived;

    IGameNotification CreateNotification();

    void ScheduleNotification(IGameNotification notification);

    void CancelNotification(int id);

    /// <summary>Removes a notification that is shown.</summary>
    void DismissNotification(int id);

    void CancelAllScheduledNotifications();

    void DismissAllDisplayedNotifications();

    /// <summary>Shows the notifications whose time has come.</summary>
    void DeliverDue();

    void OnForeground();

    void OnBackground();
}
