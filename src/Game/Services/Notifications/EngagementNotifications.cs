/// <summary>Reminders that the desktop shows while the game is closed.</summary>
public partial class EngagementNotifications : Singleton<EngagementNotifications>
{
    public static void RescheduleNotifications()
    {
    }
}
