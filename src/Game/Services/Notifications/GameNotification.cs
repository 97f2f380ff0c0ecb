namespace Tessel.MobileNotifications;

public sealed class GameNotification
{
    /// <summary>Null until it is scheduled, unless the caller chooses one. Scheduling replaces a notification with the same id.</summary>
    public int? Id { get; set; }

    public string Title { get; set; } = "";

    public string Body { get; set; } = "";

    public string Subtitle { get; set; } = "";

    /// <summary>The id of its channel.</summary>
    public string Group { get; set; } = "";

    public int? BadgeNumber { get; set; }

    /// <summary>Local time; null for at once.</summary>
    public DateTime? DeliveryTime { get; set; }

    /// <summary>Whether the platform has it.</summary>
    public bool Scheduled { get; set; }
}

/// <summary>A notification that isn't due yet.</summary>
public sealed class PendingNotification(GameNotification notification)
{
    public GameNotification Notification { get; } = notification;

    /// <summary>Whether it is scheduled again after the platform's notifications were cleared.</summary>
    public bool Reschedule { get; set; }
}

/// <summary>A kind of notifications.</summary>
public sealed record GameNotificationChannel(string Id, string Name, string Description);
