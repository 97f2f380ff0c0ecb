using Engine;

/// <content>Entering the house.</content>
public partial class GameController
{
    protected override void Arrive(GameScenes oldScene)
    {
        if (oldScene is not (GameScenes.LOADING or GameScenes.MENU))
            ResortReport.Send("MAINHOUSE.ACCESSED", ("garbageCount", GameSave.GetMainHouseTrashCount()));
        Journey.PayBack();
        if (HUD == null)
            return;
        if (Island.instance?.FirstInView.Ref() is { } person)
            VillagerSelectionAndReportController.SelectedVillager = person;
        ShowTripState(oldScene);
    }

    private void ShowTripState(GameScenes oldScene)
    {
        HUD!.SetScoldAndPraiseInteractable(true);
        if (oldScene == GameScenes.FAMILYTRIP || FamilyTripController.ActiveCooldownApplied())
            FamilyTripController.ComeHome();
        if (!FamilyTripController.ActiveCooldownApplied())
            FamilyTripController.UpdateCooldownTimer();
    }
}
