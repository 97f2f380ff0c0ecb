using Screens;

// Founding a household: the founder stays and everyone else is removed.
public partial class VillagerManager
{
    /// <param name="fromChildren">Whether the founder comes from the family, which keeps its money.</param>
    public void HandleAdoptNonChild(AdoptionScreen screen, bool fromChildren, int startingBalance, VillagerSave status)
    {
        Founding.BuryTheDead();
        // Somebody may have moved in since the card was opened.
        if (GameSave.Villagers.Any(other => other.id == status.id && other.uniqueId != status.uniqueId))
            status.id = -1;
        PersonRecords.GiveIds(status);
        GameSave.Villagers.SetObject(status);
        if (!fromChildren)
            GameSave.GainCoins(startingBalance, "startBalance");
        AdoptionReply.Withdraw();
        ScreenManager.Instance.CloseScreensOfType<IslandEventMenu>();
        // Over the open bar the view would not follow the founder.
        InventoryBar.SetOpen(false);
        GameSave.ClearSummaryStat();
        GameSave.DatingAttempts = 0;
        // A widowed parent who wanted none of the candidates may have hours to wait for the next ones.
        GameSave.DatingTimer = GameSystem.GetGameDateTime().AddMinutes(3);

        bool isFirstFamily = GameSave.FamilyTree.GetCurrentFamily() is null && !AbusingEviction();

        // First, so that the last generation's records keep the people as they were. Creating the founder redraws the portrait.
        GameSave.FamilyTree.StartFamilyTree(_newVillagerPreview!);
        SetupVillagers(saveNewVillage: !fromChildren, firstLoad: false);
        Founding.LeaveTo(status.uniqueId, fromChildren);
        GameSave.ClearPendingKids();
        if (!isFirstFamily)
            GameController.ResetForNextGeneration();

        CrashReporter.Log($"HandleAdoptNonChild: screen isNull: {screen == null}");
        status.name = screen!.GetNewName();
        GameSave.TriggerOnce("VillageCreated");
        GameController.ResetTimerCheck();
        Welcome(status);
    }

    private void Welcome(VillagerSave status)
    {
        if (GetVillagerByUniqueId(status.uniqueId) is not { } founder)
        {
            VillagerSelectionAndReportController.FindFirstVillager();
            return;
        }

        GameSave.FamilyTree.ChangeVillagerName(founder, status.name);
        Arrivals.PlaceBeforeHouse(founder);
        founder.StartPlan("LookingAtHouse");
        VillagerSelectionAndReportController.SelectedVillager = founder;
    }
}
