public sealed partial class GameSave
{
    /// <summary>
    /// Repairs an id shared by several persons. The one on the family tree under that id keeps it; the others take over an unmatched record
    /// or join the family with a new id.
    /// </summary>
    private void FixDuplicateVillagerID(int id)
    {
        List<VillagerSave> duplicates = villagers.GetObjects().FindAll(person => person.uniqueId == id);
        List<VillagerRecord> unmatched = UnmatchedRecords();
        DropHoldersOnTree(duplicates, id);
        foreach (VillagerSave person in duplicates)
        {
            VillagerRecord? record = TakeMatch(unmatched, person);
            int newId = record?.uniqueID ?? GetFreeVillagerUniqueID();
            UpdateLifeEventsAndEmails(person.uniqueId, newId);
            person.uniqueId = newId;
            if (record is null)
                familyTreeSave.AddOffspring(person);
            else
                familyTreeSave.UpdatePeepRecord(record, person);
        }
    }

    /// <summary>Updates the matching family tree record to an unborn child's new id, or adds a record.</summary>
    private void FixDuplicatePendingVillagerID(int id)
    {
        List<VillagerSave> duplicates = pendingKidIndex.FindAll(child => child.uniqueId == id);
        List<VillagerRecord> unmatched = UnmatchedRecords();
        DropHoldersOnTree(duplicates, id);
        foreach (VillagerSave child in duplicates)
        {
            if (TakeMatch(unmatched, child) is { } record)
            {
                familyTreeSave.UpdatePeepRecord(record, child);
                continue;
            }

            child.uniqueId = GetFreeVillagerUniqueID();
            familyTreeSave.AddOffspring(child);
        }
    }

    /// <summary>Removes from the list those who keep the id because the tree has them under it: one parent, or else the children.</summary>
    private static void DropHoldersOnTree(List<VillagerSave> duplicates, int id)
    {
        FamilyRecord? family = FamilyTree.GetCurrentFamily();
        List<VillagerRecord> holders = family?.parent1?.uniqueID == id ? [family.parent1]
            : family?.parent2?.uniqueID == id ? [family.parent2]
            : family?.children.FindAll(child => child.uniqueID == id) ?? [];
        foreach (VillagerRecord holder in holders)
        {
            if (duplicates.Find(person => CompareSaveAndRecord(person, holder, compareId: false)) is { } keeper)
                duplicates.Remove(keeper);
        }
    }

    private static VillagerRecord? TakeMatch(List<VillagerRecord> unmatched, VillagerSave person)
    {
        VillagerRecord? match = unmatched.Find(record => CompareSaveAndRecord(person, record, compareId: false));
        if (match is not null)
            unmatched.Remove(match);
        return match;
    }
}
