using Engine;

/// <content>Whether children can carry the family on.</content>
public partial class FamilyTreeSave
{
    private static bool Lives(VillagerRecord? record) => record is { isDead: false };

    public int CountSurivingChildren() => GetCurrentFamily()?.children.Count(Lives) ?? 0;

    /// <param name="checkTreeFull">Also true when nobody is alive and the family is full.</param>
    public bool CanStartNextGeneration(bool checkTreeFull) => canStartNewGeneration;

    /// <summary>Brings the records of the current generation up to date with its persons.</summary>
    /// <param name="prevGenLink">Unique id of a child that goes on as the next generation and is left as it was; -1 for none.</param>
    public void UpdateCurrentFamilyRecord(int prevGenLink)
    {
        if (GetCurrentFamily() is not { } family)
            return;
        Refresh(family.parent1);
        Refresh(family.parent2);
        foreach (VillagerRecord child in family.children.Where(child => child?.uniqueID != prevGenLink))
            Refresh(child);
        GameSave.UpdateFamilyTreeSave();
    }

    private void Refresh(VillagerRecord? record)
    {
        if (record is not null && VillagerManager.IsNotNull())
            UpdatePeepRecord(record, VillagerManager.Instance.GetVillagerByUniqueId(record.uniqueID).Ref()?.status);
    }
}
