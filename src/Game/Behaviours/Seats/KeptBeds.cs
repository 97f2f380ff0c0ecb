/// <summary>What people leave to others who are still up.</summary>
internal static class KeptBeds
{
    /// <summary>
    /// Guests leave the last empty bed of its kind to the family. Teenagers leave the last double bed to their parents, and a place in the
    /// children's beds to each child.
    /// </summary>
    public static bool IsKeptFrom(Villager person, PlaceableInteractiveObject piece) => piece switch
    {
        _ when person.IsGuest() => IsLastEmpty(piece) && CountUp(VillagerManager.Instance.villagers) > 0,
        AdultBedIntObject when BedCompany.IsTeenager(person) =>
            IsLastEmpty(piece) && CountUp(VillagerManager.Instance.GetParentVillagers()) > 0,
        KidBedIntObject when BedCompany.IsTeenager(person) =>
            CountUp(VillagerManager.Instance.villagers.Where(static one => one.IsNotAdult())) is > 0 and var children
            && SameKindAs(piece).Sum(bed => CountFree(bed, person)) <= children,
        _ => false,
    };

    private static int CountUp(IEnumerable<Villager> people) => people.Count(static one => one.IsPresent() && !one.KeepsToBed());

    private static bool IsLastEmpty(PlaceableInteractiveObject piece) => IsEmpty(piece) && SameKindAs(piece).Count(IsEmpty) == 1;

    private static bool IsEmpty(PlaceableInteractiveObject piece) =>
        !VillagerManager.Instance.Everybody.Any(one => piece.DoesSemaphoreContain(one.Identifier));

    private static int CountFree(PlaceableInteractiveObject bed, Villager person) =>
        Enumerable.Range(0, bed.SitPointCount).Count(seat => FurnitureOnMapManager.IsFree(bed, seat, person));

    private static List<PlaceableInteractiveObject> SameKindAs(PlaceableInteractiveObject piece) =>
        FurnitureOnMapManager.Instance.GetAllFurnitureOfType(piece.ObjectType);
}
