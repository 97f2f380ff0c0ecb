using Tessel.MobileNotifications;

/// <summary>The reminder that the next sale has begun. All sales share it, so the last one drawn decides its time.</summary>
public static class SaleNotification
{
    private const int Id = 99;

    public static void Schedule(TimeSpan delay)
    {
        if (GameSave.GetNotificationSettings().StoreNotificationsOn)
            GameNotificationManager.Present?.Remind(
                Id,
                Utils.Localize("NewSaleContentTitle"),
                Utils.Localize("NewSaleContentBody"),
                Utils.Localize("NewSaleContentSubtitle"),
                delay);
    }

    public static void Cancel()
    {
        GameNotificationManager.Present?.CancelNotification(Id);
    }
}
