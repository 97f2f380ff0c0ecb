/// <remarks>
/// Persons and the family tree are stored separately and linked only by unique ids, so they can get out of sync. Each load silently
/// reconciles them.
/// </remarks>
public sealed partial class GameSave
{
    public static void CheckAndFixFamilyTree() => Instance?.RepairFamilyTree();

    /// <summary>Whether a save and a record look like the same person.</summary>
    /// <param name="v">The person's save.</param>
    /// <param name="f">A record of the tree.</param>
    /// <param name="compareId">Whether the ids must be equal as well.</param>
    public static bool CompareSaveAndRecord(VillagerSave v, VillagerRecord f, bool compareId) =>
        v.gender == f.gender && v.headSkinId == f.headSkin
        && (HasSameName(v, f) || v.uniqueId == f.uniqueID)
        && (!compareId || v.uniqueId == f.uniqueID);

    /// <summary>Whether the record's person is dead or exists under its id.</summary>
    public static bool MatchRecordToSave(VillagerRecord f) =>
        f.isDead || Villagers.Concat(PendingKids).Any(person =>
            person.uniqueId == f.uniqueID && person.gender == f.gender && person.headSkinId == f.headSkin && HasSameName(person, f));

    /// <summary>The tree has the whole name of whoever was renamed, and the first name of all others.</summary>
    private static bool HasSameName(VillagerSave v, VillagerRecord f) =>
        f.mName.Trim() is var name && (name == v.FirstName.Trim() || name == v.name.Trim());

    /// <summary>The current family's records that have no person with their id. A renamed person may have another name there.</summary>
    private static List<VillagerRecord> UnmatchedRecords() => CurrentFamily().FindAll(record =>
        !record.isDead && !Villagers.Concat(PendingKids).Any(person => CompareSaveAndRecord(person, record, compareId: true)));

    /// <summary>Both parents, then the children.</summary>
    private static List<VillagerRecord> CurrentFamily()
    {
        FamilyRecord? family = FamilyTree.GetCurrentFamily();
        return [.. new[] { family?.parent1, family?.parent2 }.Concat(family?.children ?? []).OfType<VillagerRecord>()];
    }

    private void RepairFamilyTree()
    {
        familyRecords.SortListById();
        CleanUpTree();

        // Pets share the same id range.
        islandGenericSave.UpdateUniqueID(GenerateIdList().Concat(pets.Select(pet => pet.UniqueId)).DefaultIfEmpty(-1).Max());

        GiveMissingIds();
        HashSet<int> seen = [];
        foreach (int id in TakeRepeatedIds(seen))
            FixDuplicateVillagerID(id);
        foreach (int id in RenumberPendingKids(seen))
            FixDuplicatePendingVillagerID(id);

        MatchUnmatchedRecords();
        CheckPeepsExistOnTree();
        RemoveDupeChildrenFromTree();
        RenumberAdoptedChild(seen);
    }

    private void GiveMissingIds()
    {
        foreach (VillagerSave person in villagers.Where(person => person.id < 0))
            person.id = GetFreeVillagerID();
        foreach (PetSave pet in pets.Where(pet => pet.Id < 0))
            pet.Id = GetFreePetID();
        foreach (ISaveData one in villagers.Concat<ISaveData>(pets).Where(one => one.UniqueId < 0))
            one.UniqueId = GetFreeVillagerUniqueID();
    }

    private void CleanUpTree()
    {
        foreach (FamilyRecord family in familyRecords.GetObjects().ToArray())
        {
            if (family.parent1 is null && family.parent2 is null)
            {
                familyRecords.RemoveObject(family);
                continue;
            }

            family.children.RemoveAll(child => child is null);
            family.pets.RemoveAll(pet => pet is null);
        }
    }

    /// <summary>Every unique id in use, each once.</summary>
    private List<int> GenerateIdList()
    {
        IEnumerable<VillagerSave> persons = villagers.Concat(pendingKidIndex);
        if (islandGenericSave.adoptionPending && adoptionPendingQueue?.Save is { } adopted)
            persons = persons.Append(adopted);
        IEnumerable<VillagerRecord> records = familyRecords.SelectMany(family =>
            family.children.Append(family.parent1).Append(family.parent2)).OfType<VillagerRecord>();
        return [.. persons.Select(person => person.uniqueId).Concat(records.Select(record => record.uniqueID)).Distinct()];
    }

    /// <summary>The ids shared by several persons. Also gives persons who were never updated the household's time.</summary>
    private List<int> TakeRepeatedIds(HashSet<int> seen)
    {
        List<int> repeated = [];
        foreach (VillagerSave person in villagers)
        {
            if (!seen.Add(person.uniqueId) && !repeated.Contains(person.uniqueId))
                repeated.Add(person.uniqueId);
            if (person.lastProcessed == default)
                person.lastProcessed = lastSave;
        }

        return repeated;
    }

    /// <returns>The new ids of unborn children whose id was already taken.</returns>
    private List<int> RenumberPendingKids(HashSet<int> seen)
    {
        List<int> renumbered = [];
        foreach (VillagerSave child in pendingKidIndex.Where(child => !seen.Add(child.uniqueId)))
        {
            child.uniqueId = GetFreeVillagerUniqueID();
            seen.Add(child.uniqueId);
            renumbered.Add(child.uniqueId);
        }

        return renumbered;
    }

    private void MatchUnmatchedRecords()
    {
        foreach (VillagerRecord record in UnmatchedRecords())
        {
            if (villagers.Concat(pendingKidIndex)
                .FirstOrDefault(person => CompareSaveAndRecord(person, record, compareId: false)) is { } person)
                familyTreeSave.UpdatePeepRecord(record, person);
        }
    }

    private void CheckPeepsExistOnTree()
    {
        foreach (VillagerSave person in villagers)
        {
            if (!CurrentFamily().Exists(record => CompareSaveAndRecord(person, record, compareId: true)))
                familyTreeSave.AddOffspring(person);
        }
    }

    private void RemoveDupeChildrenFromTree()
    {
        foreach (FamilyRecord family in familyRecords)
        {
            HashSet<int> children = [];
            family.children.RemoveAll(child => !children.Add(child.uniqueID));
        }
    }

    private void RenumberAdoptedChild(HashSet<int> seen)
    {
        if (islandGenericSave.adoptionPending && adoptionPendingQueue?.Save is { } adopted && seen.Contains(adopted.uniqueId))
            adopted.uniqueId = GetFreeVillagerUniqueID();
    }
}
