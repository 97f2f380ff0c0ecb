/// <content>Deaths, and what they mean for the next generation.</content>
public partial class FamilyTreeSave
{
    private const int MinutesUntilDating = 5;

    public void ReportDeath(Villager? villager)
    {
        DataStorage.ClearEmailPhoneEvents();
        if (villager is null)
        {
            CrashReporter.Log("ReportDeath: Villager is null");
            return;
        }

        if (GetCurrentFamily() is not { } family)
            return;

        HeritageDataManager.Instance.CheckFameOnGenerationChange(villager);
        GameSave.DatingTimer = GameSystem.GetGameDateTime().AddMinutes(MinutesUntilDating);
        // This has to come before the settling below, which reads isDead from the records to see
        // who is left.
        bool wasParent = MarkDead(family, villager.UniqueId);
        // Dead children still count here, so a parent whose children have all died takes the other
        // branch.
        if (wasParent && family.children.Count == 0)
            SettleWithoutChildren(family);
        else
            SettleSuccession(wasParent);
        UpdateDatingStatusAfterDeath();
    }

    /// <returns>Whether it was a parent.</returns>
    private bool MarkDead(FamilyRecord family, int uniqueId)
    {
        VillagerRecord? parent = family.Parents().FirstOrDefault(one => one.uniqueID == uniqueId);
        IEnumerable<VillagerRecord> dead = parent is null ? family.Persons().Where(one => one.uniqueID == uniqueId) : [parent];
        foreach (VillagerRecord record in dead)
        {
            // The record shows the age and career of the last day.
            UpdatePeepRecord(record, childRecord: parent is null);
            record.isDead = true;
        }

        return parent is not null;
    }

    private void SettleWithoutChildren(FamilyRecord family)
    {
        // Moves the surviving parent into the first slot. A missing second parent does not match
        // the pattern, so a lone dead parent stays where it is.
        if (family is { parent1.isDead: true, parent2.isDead: false })
            (family.parent1, family.parent2) = (family.parent2, family.parent1);
        canStartNewGeneration = false;
        needNewGenerationNotify = IsFullAndDeserted(adultNeeded: true);
    }

    private void SettleSuccession(bool wasParent)
    {
        if (CountSurivingChildren() == 0)
        {
            canStartNewGeneration = false;
            needNewGenerationNotify = IsFullAndDeserted(adultNeeded: false);
        }
        else if (wasParent)
        {
            // Notifies only when the flag below is about to turn true. If one parent's death has
            // set it and the notice has been reset, the other parent's death does not raise the
            // notice again.
            needNewGenerationNotify |= !canStartNewGeneration;
            canStartNewGeneration = true;
        }
    }

    /// <summary>
    /// Without a household the null-conditional call gives null, which counts as deserted, so a
    /// full tree alone then decides.
    /// </summary>
    private bool IsFullAndDeserted(bool adultNeeded) =>
        TreeIsFull() && VillagerManager.Present?.SelectRandomLivingVillager(adultNeeded, VillagerGender.none) == null;
}
