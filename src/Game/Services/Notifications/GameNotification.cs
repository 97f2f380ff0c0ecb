namespace Tessel.MobileNotifications;

/// <summary>The desktop's kind of notification. Subtitle, badge and icons are kept, but not shown.</summary>
public sealed class GameNotification : IGameNotification
{
    public int? Id { get; set; }

    public string Title { get; set; } = "";

    public string Body { get; set; } = "";

    public string Subtitle { get; set; } = "";

    public string Group { get; set; } = "";

    public int? BadgeNumber { get; set; }

    public DateTime? DeliveryTime { get; set; }

    public bool Scheduled { get; internal set; }

    public string SmallIcon { get; set; } = "noti_small";

    public string LargeIcon { get; set; } = "noti_large";
}
