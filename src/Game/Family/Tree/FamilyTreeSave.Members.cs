// Who belongs to the current generation.
public partial class FamilyTreeSave
{
    private IEnumerable<VillagerRecord> Parents =>
        new[] { GetCurrentFamily()?.parent1, GetCurrentFamily()?.parent2 }.OfType<VillagerRecord>();

    public int GetParent1UniqueID() => GetCurrentFamily()?.parent1?.uniqueID ?? -1;

    public int GetParent2UniqueID() => GetCurrentFamily()?.parent2?.uniqueID ?? -1;

    /// <summary>How many parents are alive.</summary>
    public int GetParentCount() => Parents.Count(parent => !parent.isDead);

    /// <summary>A living parent in the house.</summary>
    /// <param name="which">0 or 1; any other number picks one.</param>
    public Villager? GetParent(int which)
    {
        List<Villager> living = [.. Parents.Where(parent => !parent.isDead).Select(Find).OfType<Villager>()];
        return which is 0 or 1 ? living.ElementAtOrDefault(which) : living.GetRandom();
    }

    /// <summary>The woman at the head of the family; of two women or men the second.</summary>
    public Villager? GetMatriarch() => FindHead(VillagerGender.female, GetCurrentFamily()?.parent2);

    /// <summary>The man at the head of the family; of two women or men the first.</summary>
    public Villager? GetPatriarch() => FindHead(VillagerGender.male, GetCurrentFamily()?.parent1);

    /// <summary>The living children.</summary>
    public List<VillagerRecord> GetChildren() => GetCurrentFamily()?.children.FindAll(child => child is { isDead: false }) ?? [];

    public int GetChildrenCount() => GetChildren().Count;

    public bool IsChildOfCurrentGen(int uniqueId) => GetChildren().Exists(child => child.uniqueID == uniqueId);

    public int EmptyOffspringSlots() => GameSettings.maxChildren - (GetCurrentFamily()?.children.Count ?? 0);

    /// <summary>The record of a person among parents and children.</summary>
    public VillagerRecord? FindPeepRecord(Villager villager) =>
        Parents.Concat(GetCurrentFamily()?.children ?? [])
            .FirstOrDefault(record => record.uniqueID == villager.UniqueId && record.gender == villager.Gender);

    private static Villager? Find(VillagerRecord record) => VillagerManager.Instance.GetVillagerByUniqueId(record.uniqueID);

    private Villager? FindHead(VillagerGender gender, VillagerRecord? ofTwoAlike)
    {
        if (GetCurrentFamily() is not { } family)
            return null;
        bool isSameSex = family.parent1 is { } first && family.parent2 is { } second && first.gender == second.gender;
        VillagerRecord? head = isSameSex ? ofTwoAlike : Parents.FirstOrDefault(parent => parent.gender == gender && !parent.isDead);
        return head is null ? null : Find(head);
    }
}
