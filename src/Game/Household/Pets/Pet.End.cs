public partial class Pet
{
    /// <summary>Buries the pet: updates the family tree and removes its save record.</summary>
    [PlanStep("record death")]
    public override void UpdateRecordDeath()
    {
        if (VillagerSelectionAndReportController.SelectedPet == this)
            VillagerSelectionAndReportController.SelectedPet = null;
        AnalyticSystem.ReportEvent("DEATH.PetDied",
            new() { ["Age"] = Age, ["Type"] = Type.Name(), ["Breed"] = Breed, ["Sick"] = IsSick() });
        GameSave.LifeEvents.QueueLifeEventPending(ELifeEventId.eLifeEvent_PetDeath, _status, null);
        GameSave.FamilyTree.ReportPetDeath(this);
        SaveRequested = false;
        GameSave.Pets.RemoveObjectByKey(_status.Id);
        SaveController.ForceSave();
        VillagerManager.Instance.RemovePet(this);
        Destroy(Owner);
    }
}
