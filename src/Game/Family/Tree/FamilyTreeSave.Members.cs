/// <content>Parents and children of the current generation.</content>
public partial class FamilyTreeSave
{
    private IEnumerable<VillagerRecord> LivingParents => GetCurrentFamily()?.Parents().Where(Lives) ?? [];

    public int GetParent1UniqueID() => GetCurrentFamily()?.parent1?.uniqueID ?? -1;

    public int GetParent2UniqueID() => GetCurrentFamily()?.parent2?.uniqueID ?? -1;

    /// <summary>How many parents are alive.</summary>
    public int GetParentCount() => LivingParents.Count();

    /// <param name="which">0 or 1, among the living parents; -1 or more than 1 picks one at random.</param>
    public Villager? GetParent(int which)
    {
        List<VillagerRecord> living = [.. LivingParents];
        if (which is -1 or > 1 && living.Count > 0)
            which = RandomController.GetInt(living.Count, 0);
        return PersonOf(living.ElementAtOrDefault(which));
    }

    /// <summary>The woman at the head of the family; of two women or men the second.</summary>
    public Villager? GetMatriarch() => FindHead(VillagerGender.female, GetCurrentFamily()?.parent2);

    /// <summary>The man at the head of the family; of two women or men the first.</summary>
    public Villager? GetPatriarch() => FindHead(VillagerGender.male, GetCurrentFamily()?.parent1);

    /// <summary>The living children, those away and unborn included.</summary>
    public List<VillagerRecord> GetChildren() => GetCurrentFamily()?.children.FindAll(Lives) ?? [];

    public int GetChildrenCount() => GetChildren().Count;

    public bool HasLivingChildren() => GetChildrenCount() > 0;

    public bool IsChildOfCurrentGen(int id) => GetChildren().Exists(child => child.uniqueID == id);

    /// <summary>The children who could take over, those away and unborn included.</summary>
    public List<VillagerRecord> GetHeirs() =>
        GetCurrentFamily()?.children.FindAll(static child => child is not null && IsAlive(child)) ?? [];

    /// <summary>Asks the household rather than the record, which learns of a death only at the farewell.</summary>
    public static bool IsAlive(VillagerRecord person) =>
        VillagerManager.Present?.VillagerExists(person.uniqueID, excludeLeftHome: false, mustBeAlive: true) == true;

    public int CountSurivingChildren() => GetHeirs().Count;

    /// <summary>Dead children keep their slots.</summary>
    public int EmptyOffspringSlots() => GameSettings.maxChildren - (GetCurrentFamily()?.children.Count ?? 0);

    public VillagerRecord? FindPeepRecord(Villager villager) =>
        FindPeepRecord(villager.UniqueId) is { } record && record.gender == villager.Gender ? record : null;

    /// <returns>False when there is no family, or no slot for another child.</returns>
    public bool AddOffspring(VillagerSave offspring)
    {
        if (GetCurrentFamily() is not { } family || EmptyOffspringSlots() <= 0)
            return false;

        var child = new VillagerRecord();
        child.Init(offspring);
        family.children.Add(child);
        return true;
    }

    /// <summary>An heir is also renamed as a child of the previous generation.</summary>
    public void ChangeVillagerName(Villager villager, string newName)
    {
        if (FindPeepRecord(villager) is not { } record)
            return;

        record.mName = newName;
        GetPreviousFamily()?.FindChild(villager.UniqueId)?.mName = newName;
    }

    private VillagerRecord? FindPeepRecord(int uniqueId) => GetCurrentFamily()?.Persons().FirstOrDefault(one => one.uniqueID == uniqueId);

    private Villager? FindHead(VillagerGender gender, VillagerRecord? ofTwoAlike)
    {
        bool isSameSex = GetCurrentFamily() is { parent1: { } first, parent2: { } second } && first.gender == second.gender;
        return PersonOf(isSameSex ? ofTwoAlike : LivingParents.FirstOrDefault(parent => parent.gender == gender));
    }
}
