public sealed partial class GameSave
{
    /// <summary>
    /// Several persons have this id. Whoever is on the tree with it keeps it; the others take over the record of somebody
    /// who is missing, or join the family with an id of their own.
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
            villagers.SetObject(person);
            if (record is null)
                familyTreeSave.AddOffspring(person);
            else
                familyTreeSave.UpdatePeepRecord(record, person);
        }
    }

    /// <summary>An unborn child got this id. A record of the tree that looks like it follows, or the child gets one.</summary>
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

        SendPendingKids();
    }

    /// <summary>Who is on the tree with the id keeps it: one parent, or else the children.</summary>
    private static void DropHoldersOnTree(List<VillagerSave> duplicates, int id)
    {
        FamilyRecord? family = FamilyTree.GetCurrentFamily();
        List<VillagerRecord> holders = family?.parent1?.uniqueID == id ? [family.parent1]
            : family?.parent2?.uniqueID == id ? [family.parent2]
            : family?.children.FindAll(child => child.uniqueID == id) ?? [];
        foreach (VillagerRecord holder in holders)
        {
            if (duplicates.Find(person => CompareSaveAndRecord(person, holder, false)) is { } keeper)
                duplicates.Remove(keeper);
        }
    }

    private static VillagerRecord? TakeMatch(List<VillagerRecord> unmatched, VillagerSave person)
    {
        VillagerRecord? match = unmatched.Find(record => CompareSaveAndRecord(person, record, false));
        if (match is not null)
            unmatched.Remove(match);
        return match;
    }
}
