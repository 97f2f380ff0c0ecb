/*
 * Keeps the pet records of the current generation in step with the pets: they are added, renamed,
 * marked dead or removed here. Single pets are looked up through RecordsOf, which sees the current
 * family only, whereas ClearDeadPets goes through the whole tree. RecordsOfLivingPets builds new
 * records for the generation that follows.
 */
using CheatsMenu.Attributes;

/// <content>The pets of the current generation.</content>
public partial class FamilyTreeSave
{
    /// <summary>
    /// A dead pet keeps its slot until ClearDeadPets takes its record out.
    /// </summary>
    public int EmptyPetSlots() => GameSettings.maxPets - (GetCurrentFamily()?.pets.Count ?? 0);

    public PetRecord? FindPetRecord(Pet pet) => RecordsOf(pet).FirstOrDefault();

    /// <returns>False when there is no family.</returns>
    public bool AddPet(PetSave pet)
    {
        if (GetCurrentFamily() is not { } family)
            return false;

        var record = new PetRecord(pet);
        // Fills in the age from the household. The result is ignored, so the record is added even
        // if the pet is not found there.
        UpdatePetRecord(record);
        family.pets.Add(record);
        return true;
    }

    /// <summary>Removes a pet that has been given away.</summary>
    public void RemovePet(Pet pet)
    {
        // A match can only come from the current family, so that family is not null in the next
        // line.
        if (FindPetRecord(pet) is { } record)
            GetCurrentFamily()!.pets.Remove(record);
    }

    public void ChangePetName(Pet pet, string newName) => FindPetRecord(pet)?.mName = newName;

    public void ReportPetDeath(Pet pet)
    {
        if (GetCurrentFamily() is null)
            return;

        foreach (PetRecord record in RecordsOf(pet))
            record.isDead = true;
        AchievementManager.UpdateAchievement("AllDogsGoToHeaven", 1);
    }

    public void ClearDeadPets()
    {
        foreach (FamilyRecord family in Records)
            family.pets.RemoveAll(pet => pet is { isDead: true });
    }

    [Cheat("Remove Dead Pets", "Family Tree")]
    public static void RemoveDeadPets() => GameSave.FamilyTree.ClearDeadPets();

    /// <summary>
    /// Evaluated anew at each enumeration. Empty entries never match, and without a family the
    /// result is empty rather than null.
    /// </summary>
    private IEnumerable<PetRecord> RecordsOf(Pet pet) => GetCurrentFamily()?.pets.Where(record => record?.uniqueID == pet.UniqueId) ?? [];

    /// <summary>Includes those at day care, which come back to whoever lives here then.</summary>
    private static List<PetRecord> RecordsOfLivingPets() =>
    [
        .. VillagerManager.Present?.Pets.Where(pet => pet.Exists(checkLeftHome: false) && !pet.IsDead())
            .Select(pet => new PetRecord(pet.GetStatus()))
            ?? [],
    ];
}
