/// <summary>Replaces appearances that no longer exist, in the household and on the family tree.</summary>
internal abstract class LooksUpgrade : BaseUpgrade
{
    public override bool DoUpgrade(Dictionary<string, SaveValue> data)
    {
        Rewrite<List<VillagerSave>>(data, KeysWith(data, "villagers_").Append("pendingKids"), persons => persons.ForEach(Fix));
        Rewrite<List<FamilyRecord>>(data, KeysWith(data, "families_"), families => families.ForEach(FixFamily));
        return true;
    }

    protected abstract void Fix(VillagerSave person);

    protected abstract void Fix(VillagerRecord record);

    private void FixFamily(FamilyRecord family)
    {
        foreach (VillagerRecord record in family.children.Append(family.parent1).Append(family.parent2).OfType<VillagerRecord>())
            Fix(record);
    }
}
