using Engine;

// Leaving the household for good.
public partial class Villager
{
    /// <summary>Buries the person: updates the family tree and removes the save record.</summary>
    [PlanStep("record death")]
    public override void UpdateRecordDeath()
    {
        AnalyticSystem.ReportEvent("DEATH.PeepDied", new()
        {
            ["CauseOfDeath"] = status!.causeOfDeath,
            ["PeepInformation"] = new PeepInformationPackage(status).ToJson(),
        });
        GameSave.LifeEvents.QueueLifeEventPending(ELifeEventId.eLifeEvent_Death, SaveData, null);
        GameSave.FamilyTree.ReportDeath(this);
        ghostReference.Ref()?.Kill();
        Leave();
        SaveController.ForceSave();
    }

    /// <summary>Does nothing for a person: a pet records its own death.</summary>
    [PlanStep("record pet death")]
    public void UpdateRecordPetDeath()
    {
        Log.Error($"The plan {GetBev()} of a person can't record a pet's death");
        StepFinished();
    }

    /// <summary>Leaves the person behind when a new household starts.</summary>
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
        if (IsPregnant())
            GameSave.ClearPendingKids();
        ForgetPlans(triggerAbort: true, ignoreCarrying: true, clearCurrentOject: true, hasNewPlan: true);
        GameSave.Villagers.RemoveObjectByKey(ID);
        GameSave.RemoveKeyFromSave($"VLikely{UniqueId}");
        // Unregister now, so that nothing finds the person later in this frame.
        VillagerManager.Instance.RemoveVillager(this);
        Owner.SetActive(false);
        Destroy(Owner);
    }
}
