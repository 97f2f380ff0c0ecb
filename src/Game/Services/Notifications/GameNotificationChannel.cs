namespace Tessel.MobileNotifications;

/// <summary>A kind of notifications, and how they draw attention. The desktop heeds the style and the priority.</summary>
public sealed record GameNotificationChannel(
    string Id,
    string Name,
    string Description,
    bool ShowsBadge = true,
    bool ShowLights = false,
    bool Vibrates = true,
    bool HighPriority = false,
    GameNotificationChannel.NotificationStyle Style = GameNotificationChannel.NotificationStyle.Popup,
    GameNotificationChannel.PrivacyMode Privacy = GameNotificationChannel.PrivacyMode.Public,
    IReadOnlyList<long>? VibrationPattern = null)
{
    public enum NotificationStyle { None = 0, NoSound = 2, Default = 3, Popup = 4 }

    /// <summary>How much a locked screen shows.</summary>
    public enum PrivacyMode { Secret = -1, Private = 0, Public = 1 }
}
