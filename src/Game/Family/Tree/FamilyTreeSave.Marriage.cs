using Engine;

/// <content>A marriage adjusts the parents, records the spouse and adjusts the children, in this order.</content>
public partial class FamilyTreeSave
{
    public bool CanMarry() => GetCurrentFamily() is { parent1: not null, parent2: null } or { married: false };

    /// <summary>Drops a dead spouse, so that the survivor is the first parent and the second slot is free.</summary>
    public void MarriageAdjustParents()
    {
        if (GetCurrentFamily() is not { } family)
            return;

        if (family is { parent1.isDead: true, parent2.isDead: false })
        {
            family.parent1 = family.parent2;
            family.parent2 = null;
        }
        else if (family.parent2 is { isDead: true })
        {
            family.parent2 = null;
        }
    }

    /// <summary>Records whichever of the two is new to the family.</summary>
    /// <returns>False when there is no family.</returns>
    public bool UpdateParents(Villager parent1, Villager parent2)
    {
        if (GetCurrentFamily() is not { } family)
            return false;

        bool isFirstNew = FindPeepRecord(parent1) is null;
        if (isFirstNew)
            Log.Info($"update parents fail, couldn't match parent 1 {parent1.UniqueId}");
        VillagerRecord spouse = NewParentRecord((isFirstNew ? parent1 : parent2).status!);
        if (family.parent1 is null)
        {
            family.parent1 = spouse;
        }
        else
        {
            family.parent2 = spouse;
            family.married = true;
        }

        family.isValid = true;
        canStartNewGeneration = false;
        return true;
    }

    /// <summary>Frees the children's slots if all of them have died.</summary>
    public void MarriageAdjustChildren()
    {
        if (!HasLivingChildren())
            GetCurrentFamily()?.children.Clear();
    }

    /// <summary>A widowed parent without living children may marry again.</summary>
    public void UpdateDatingStatusAfterDeath()
    {
        if (GetCurrentFamily() is { parent1: not null } family && !HasLivingChildren() && GetParentCount() == 1)
            family.married = false;
    }
}
