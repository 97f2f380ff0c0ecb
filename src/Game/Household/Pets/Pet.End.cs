public partial class Pet
{
    /// <summary>Buries the pet: updates the family tree and removes its save record.</summary>
    [PlanStep("record death")]
    public override void UpdateRecordDeath()
    {
        AnalyticSystem.ReportEvent("DEATH.PetDied",
            new() { ["Age"] = Age, ["Type"] = Type.Name(), ["Breed"] = Breed, ["Sick"] = IsSick() });
        GameSave.LifeEvents.QueueLifeEventPending(ELifeEventId.eLifeEvent_PetDeath, _status, null);
        GameSave.FamilyTree.ReportPetDeath(this);
        Leave();
        SaveController.ForceSave();
    }

    /// <summary>Gives the pet away for good.</summary>
    public void AbandonPet()
    {
        AnalyticSystem.ReportEvent("PET.ABANDON", new Dictionary<string, object> { ["id"] = Breed, ["type"] = Type.Name(), ["Age"] = Age });
        GameSave.FamilyTree.RemovePet(this);
        Leave();
    }

    private void Leave()
    {
        if (VillagerSelectionAndReportController.SelectedPet == this)
            VillagerSelectionAndReportController.SelectedPet = null;
        GameSave.Pets.RemoveObjectByKey(_status.Id);
        GameSave.RemoveKeyFromSave($"VLikely{UniqueId}");
        VillagerManager.Instance.RemovePet(this);
        Destroy(Owner);
    }
}
