namespace Tessel.MobileNotifications;

/// <summary>Where the player sees notifications.</summary>
public interface INotificationArea
{
    void Show(int id, IGameNotification notification, GameNotificationChannel channel);

    void Dismiss(int id);
}
