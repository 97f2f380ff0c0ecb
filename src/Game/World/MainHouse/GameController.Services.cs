using Screens;

/// <content>The maid and the gardener come by themselves once hired.</content>
public partial class GameController
{
    private static void HandleMaidTimer()
    {
        if (!GameSave.MaidPurchased)
            return;
        DateTime now = GameSystem.GetGameDateTime();
        if (now > GameSave.MaidTimer)
        {
            GameSave.MaidTimer = NextMaidVisit(now);
            if (!Household.CheckForMaidOnMap())
            {
                Household.GetWorkerTypeAndCount("MaidService", setFocus: false, null);
                TodoManager.MaidTracking();
            }

            // The gardener follows soon after.
            if (GameSave.GardenerPurchased && now > GameSave.GardenerTimer)
                GameSave.GardenerTimer = now.AddMinutes(RandomController.GetInt(1, 3));
        }

        AskForSalary(GameSave.MaidPaidTimer, now);
    }

    private static void HandleGardenerTimer()
    {
        if (!GameSave.GardenerPurchased)
            return;
        DateTime now = GameSystem.GetGameDateTime();
        AskForSalary(GameSave.GardenerPaidTimer, now);
        if (now <= GameSave.GardenerTimer)
            return;
        GameSave.GardenerTimer = NextGardenerVisit(now);
        if (Household.CheckForGardenerOnMap())
            return;
        Household.GetWorkerTypeAndCount("GardeningService", setFocus: false, null);
        TodoManager.GardenerTracking();
    }

    private static DateTime NextMaidVisit(DateTime now) => now.AddMinutes(RandomController.GetInt(3, 14));

    private static DateTime NextGardenerVisit(DateTime now) => now.AddMinutes(RandomController.GetInt(5, 16));

    private static void AskForSalary(DateTime due, DateTime now)
    {
        // Opening it in every frame would never let it fade in.
        if (now > due && due > DateTime.MinValue && !IsOpen<SalariesPopup>())
            ScreenManager.Instance.GetScreenInstance<SalariesPopup>().Open();
    }
}
