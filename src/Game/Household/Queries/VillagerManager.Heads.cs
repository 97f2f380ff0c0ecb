// The heads of the household.
public partial class VillagerManager
{
    public Villager? GetMatriarch() =>
        GameSave.FamilyTree.GetMatriarch() ?? Earners.FindHead(villagers, VillagerGender.female);

    public Villager? GetPatriarch() =>
        GameSave.FamilyTree.GetPatriarch() ?? Earners.FindHead(villagers, VillagerGender.male);

    public Villager[] GetParentVillagers()
    {
        Villager? first = GetMatriarch(), second = GetPatriarch();
        return [.. new[] { first, second == first ? null : second }.OfType<Villager>()];
    }

    public bool CoupleIsSameSex() =>
        GetMatriarch() is { } first && GetPatriarch() is { } second && first != second && first.Gender == second.Gender;
}
