/// <summary>The adults with a career. They lead a household whose family tree names nobody.</summary>
internal static class Earners
{
    public static Villager? FindHead(IEnumerable<Villager> household, VillagerGender gender)
    {
        Villager[] earners = [.. household.Where(IsEarner).Take(2)];
        return earners switch
        {
            [] => null,
            [var only] => only,
            [var first, var second] when first.Gender != second.Gender => first.Gender == gender ? first : second,
            [var first, var second] => PartnerOfKnownParent(first, second),
            _ => null,
        };
    }

    // A grown child on the way to college has a career, but is nobody's partner here.
    private static bool IsEarner(Villager person) =>
        person.Health > 0 && person.IsPresent() && person.CareerType != CareerType.none
        && !GameSave.FamilyTree.IsChildOfCurrentGen(person.UniqueId)
        && person.DisplayAge() > VillagerInfo.GetAgeData().ageCanBreed;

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
