namespace Tessel.MobileNotifications;

/// <summary>Shows notifications when they are due.</summary>
public interface IGameNotificationsPlatform : IDisposable
{
    event Action<GameNotification>? OnNotificationReceived;

    GameNotification CreateNotification();

    void ScheduleNotification(GameNotification notification);

    void CancelNotification(int id);

    void CancelAllScheduledNotifications();

    /// <summary>Shows the notifications whose time has come.</summary>
    void DeliverDue();

    void OnForeground();

    void OnBackground();
}
