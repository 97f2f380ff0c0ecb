using Screens;

/// <content>Visits and salaries of the maid and the gardener.</content>
public partial class GameController
{
    private static void HandleMaidTimer()
    {
        if (!GameSave.MaidPurchased)
            return;
        DateTime now = GameSystem.GetGameDateTime();
        if (ServiceVisits.CallMaidIfDue(now))
            TodoManager.MaidTracking();
        AskForSalary(GameSave.MaidPaidTimer, now);
    }

    private static void HandleGardenerTimer()
    {
        if (!GameSave.GardenerPurchased)
            return;
        DateTime now = GameSystem.GetGameDateTime();
        AskForSalary(GameSave.GardenerPaidTimer, now);
        if (ServiceVisits.CallGardenerIfDue(now))
            TodoManager.GardenerTracking();
    }

    private static void AskForSalary(DateTime due, DateTime now)
    {
        if (now > due && due > DateTime.MinValue && SalariesPopup.MayAsk && !ScreenManager.IsBusy)
            ScreenManager.Instance.GetScreenInstance<SalariesPopup>().Open();
    }
}
