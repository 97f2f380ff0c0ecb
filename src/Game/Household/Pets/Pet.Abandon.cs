public partial class Pet
{
    /// <summary>Gives the pet away for good.</summary>
    public void AbandonPet()
    {
        if (VillagerSelectionAndReportController.SelectedPet == this)
            VillagerSelectionAndReportController.SelectedPet = null;
        AnalyticSystem.ReportEvent("PET.ABANDON", new Dictionary<string, object> { ["id"] = Breed, ["type"] = Type.Name(), ["Age"] = Age });
        VillagerManager.Instance.RemovePet(this);
        GameSave.FamilyTree.RemovePet(this);
        GameSave.Pets.RemoveObjectByKey(_status.Id);
        GameSave.RemoveKeyFromSave($"VLikely{UniqueId}");
        Destroy(Owner);
    }
}
