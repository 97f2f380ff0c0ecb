// The heads of the household.
public partial class VillagerManager
{
    public Villager? GetMatriarch() => FindHead(GameSave.FamilyTree.GetMatriarch(), VillagerGender.female);

    public Villager? GetPatriarch() => FindHead(GameSave.FamilyTree.GetPatriarch(), VillagerGender.male);

    public Villager[] GetParentVillagers()
    {
        Villager? first = GetMatriarch(), second = GetPatriarch();
        return [.. new[] { first, second == first ? null : second }.OfType<Villager>()];
    }

    public bool CoupleIsSameSex() =>
        GetMatriarch() is { } first && GetPatriarch() is { } second && first != second && first.Gender == second.Gender;

    /// <param name="named">The person that the family tree names.</param>
    private Villager? FindHead(Villager? named, VillagerGender gender)
    {
        if (named != null)
            return named;
        Villager[] earners = [.. villagers.Where(IsEarner).Take(2)];
        return earners switch
        {
            [] => null,
            [var only] => only,
            [var first, var second] when first.Gender != second.Gender => first.Gender == gender ? first : second,
            [var first, var second] => PartnerOfKnownParent(first, second),
            _ => null,
        };
    }

    private bool IsEarner(Villager person) =>
        person.Health > 0 && person.IsPresent() && person.CareerType != CareerType.none && person.DisplayAge() > ageData.ageCanBreed;

    // In a same-gender couple, the tree already lists one as a parent; this returns the other.
    private static Villager? PartnerOfKnownParent(Villager first, Villager second)
    {
        for (int i = 0; i < 2; i++)
        {
            Villager? parent = GameSave.FamilyTree.GetParent(i);
            if (parent == first)
                return second;
            if (parent == second)
                return first;
        }

        return null;
    }
}
