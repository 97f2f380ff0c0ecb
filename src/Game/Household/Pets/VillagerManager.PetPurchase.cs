using Engine;

public partial class VillagerManager
{
    /// <summary>How many more pets the household can take. A pet at day care keeps its bowl.</summary>
    public int FreePetBowls => Math.Max(0, GameSave.TitleFlagPetData().maxPetBowls - Pets.Count);

    /// <summary>Puts a new pet into the save, the house and the family tree.</summary>
    public Pet? AddPet(PetSave status)
    {
        GameSave.Pets.SetObject(status);
        Pet? pet = CreatePet(status);
        GameSave.FamilyTree.AddPet(status);
        return pet;
    }

    /// <summary>Hands over a pet that was bought: somebody goes to fetch it.</summary>
    public void PurchasePet(string itemId)
    {
        if (DataStorage.GetPetItem(itemId) is not { } item)
        {
            Log.Error("No pet item found with id " + itemId);
            return;
        }

        PetStoreItemDefinition.CustomData look = item.customData;
        var status = new PetSave(look.Type, look.Breed ?? "", look.CoatPatternId, look.BaseGradientId, look.CoatGradientId);
        Pet? pet = AddPet(status);
        if (pet != null && GetRandomAdultVillagerBusyOrNot() is not null)
        {
            pet.StartPlan("Stall");
            pet.Owner.SetActive(false);
            QueueRetrievePet(pet);
            SendForPet();
        }

        AnalyticSystem.ReportEvent("PET.Bought", new() { ["id"] = itemId, ["type"] = status.Type.ToString() });
        foreach (string goal in new[] { "FirstPet", "PetEnthusiast", "PetFanatic" })
            AchievementManager.UpdateAchievement(goal, 1);
        if (status.Type != PetType.Axolotl)
            AchievementManager.UpdateAchievement(status.Type + "Collector", 1);
    }
}
