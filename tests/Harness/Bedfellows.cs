/*
 * Reports pairs whose plans put them in one bed although they are neither a couple, nor both
 * guests, nor both minors. Strangers gathers the users of a bed and pairs them up, and AreClose
 * judges the pair.
 */
namespace Harness;

/// <summary>Finds people who share a bed with somebody whom they shouldn't.</summary>
public static class Bedfellows
{
    private const int GrownUp = 18;

    /// <returns>A line for each pair.</returns>
    public static IEnumerable<string> Strangers()
    {
        // The people are gathered at the call, but their plans are read only when the caller walks
        // through the result.
        Villager[] people = [.. VillagerManager.Instance.Everybody.Where(static person => person.IsHere())];
        return from bed in FurnitureOnMapManager.Instance.GetAllFurniture()
               where bed.ObjectType is "AdultBedFurn" or "KidsBedFurn"
               let users = people.Where(person => person.planObject == bed && person.planSeat >= 0).ToArray()
               from one in users
               from other in users
               where one.ID < other.ID && !AreClose(one, other)
               select $"{one.FirstName} ({one.DisplayAge()}) and {other.FirstName} ({other.DisplayAge()}) share {bed.Name}";
    }

    private static bool AreClose(Villager one, Villager other)
    {
        // A guest and a resident are turned down before age counts, so two children of 8 are
        // reported if just one is visiting.
        if (one.IsGuest() != other.IsGuest())
            return false;
        bool areCouple = VillagerManager.Instance.GetParentVillagers() is [var first, var second] && (one, other) is var pair
            && (pair == (first, second) || pair == (second, first));
        return one.IsGuest() || areCouple || one.DisplayAge() < GrownUp && other.DisplayAge() < GrownUp;
    }
}
