using Engine;

// Leaving the household for good.
public partial class Villager
{
    /// <summary>Buries the person: the family tree remembers, the record goes.</summary>
    [PlanStep("record death")]
    public override void UpdateRecordDeath()
    {
        GameSave.LifeEvents.QueueLifeEventPending(ELifeEventId.eLifeEvent_Death, SaveData, null);
        GameSave.FamilyTree.ReportDeath(this);
        Leave();
        SaveController.ForceSave(false);
    }

    /// <summary>The person stays behind when others begin anew.</summary>
    public void AbandonVillager()
    {
        Log.Info($"{FirstName} leaves the household");
        Leave();
    }

    /// <summary>The person loses its home.</summary>
    public void Evict() => Leave();

    private void Leave()
    {
        if (VillagerSelectionAndReportController.SelectedVillager == this)
            VillagerSelectionAndReportController.SelectedVillager = null;
        ForgetPlans(triggerAbort: true, ignoreCarrying: true, clearCurrentOject: true, hasNewPlan: true);
        // A change of this frame would write the record back.
        SaveRequested = false;
        GameSave.Villagers.RemoveObjectByKey(ID);
        GameSave.RemoveKeyFromSave($"VLikely{UniqueId}");
        // Nothing may meet the person any more, not even in this frame.
        VillagerManager.Instance.RemoveVillager(this);
        Owner.SetActive(false);
        Destroy(Owner);
    }
}
