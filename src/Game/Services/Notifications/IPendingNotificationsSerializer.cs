namespace Tessel.MobileNotifications;

/// <summary>Keeps the notifications that are still to come from one run to the next.</summary>
public interface IPendingNotificationsSerializer
{
    void Serialize(IReadOnlyList<PendingNotification> notifications);

    List<IGameNotification> Deserialize(IGameNotificationsPlatform platform);
}
