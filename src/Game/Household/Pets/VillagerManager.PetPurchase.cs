using Engine;

public partial class VillagerManager
{
    /// <summary>Hands over a pet that was bought: somebody goes to fetch it.</summary>
    public void PurchasePet(string itemId)
    {
        if (DataStorage.GetPetItem(itemId) is not { } item)
        {
            Log.Error("No pet item found with id " + itemId);
            return;
        }

        var status = new PetSave(item.customData.Type, item.customData.Breed ?? "");
        GameSave.Pets.SetObject(status);
        Pet? pet = CreatePet(status);
        GameSave.FamilyTree.AddPet(status);
        if (pet != null && GetRandomAdultVillagerBusyOrNot() is { } adult)
        {
            adult.StartPlan("RetrievePet");
            adult.PlanObject = pet;
            pet.StartPlan("Stall");
            pet.Owner.SetActive(false);
        }

        AnalyticSystem.ReportEvent("PET.Bought", new() { ["id"] = itemId, ["type"] = status.Type.ToString() });
        foreach (string goal in new[] { "FirstPet", "PetEnthusiast", "PetFanatic" })
            AchievementManager.UpdateAchievement(goal, 1);
        if (status.Type != PetType.Axolotl)
            AchievementManager.UpdateAchievement(status.Type + "Collector", 1);
        SaveController.ForceSave(saveEvenWhenLocked: false);
    }
}
