using Engine;

/// <content>Entering the house.</content>
public partial class GameController
{
    protected override void Arrive(GameScenes oldScene)
    {
        if (oldScene is not (GameScenes.LOADING or GameScenes.MENU))
            ReportArrival();
        Journey.ReturnFunds();
        if (HUD == null)
            return;
        if (Island.instance?.FirstInView.Ref() is { } person)
            VillagerSelectionAndReportController.SelectedVillager = person;
        ShowTripState(oldScene);
    }

    private static void ReportArrival() => AnalyticSystem.ReportEvent("MAINHOUSE.ACCESSED", new Dictionary<string, object>
    {
        ["foodBalance"] = GameSave.GetCurrency(Currency.Food),
        ["popularity"] = GameSave.ResortPopularity,
        ["approval"] = (int)GameSave.ResortApproval,
        ["garbageCount"] = GameSave.GetMainHouseTrashCount(),
    });

    private void ShowTripState(GameScenes oldScene)
    {
        HUD!.SetScoldAndPraiseInteractable(true);
        if (oldScene == GameScenes.FAMILYTRIP || FamilyTripController.ActiveCooldownApplied())
            FamilyTripController.ComeHome();
        if (!FamilyTripController.ActiveCooldownApplied())
            FamilyTripController.UpdateCooldownTimer();
    }
}
