namespace Tessel.MobileNotifications;

/// <summary>A message for the player, made by an <see cref="IGameNotificationsPlatform"/>.</summary>
public interface IGameNotification
{
    /// <summary>Null until it is scheduled, unless the caller chooses one. Scheduling replaces a notification with the same id.</summary>
    int? Id { get; set; }

    string Title { get; set; }

    string Body { get; set; }

    string Subtitle { get; set; }

    /// <summary>The id of its channel.</summary>
    string Group { get; set; }

    int? BadgeNumber { get; set; }

    /// <summary>Local time; null for at once.</summary>
    DateTime? DeliveryTime { get; set; }

    /// <summary>Whether the platform has it.</summary>
    bool Scheduled { get; }

    string SmallIcon { get; set; }

    string LargeIcon { get; set; }
}
