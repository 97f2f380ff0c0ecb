using System.Numerics;

/// <summary>Who may lie beside whom: couples, children among themselves, and guests among themselves.</summary>
internal static class BedCompany
{
    /// <summary>World units from a bed to a couch that stands in the same room.</summary>
    private const float SameRoom = 250;

    /// <summary>Whether somebody may lie down in a bed, considering who has a place in it.</summary>
    /// <param name="newcomer">The person's identifier. Pets are welcome everywhere.</param>
    public static bool IsWelcome(InteractiveObject bed, string newcomer)
    {
        if (!VillagerManager.IsNotNull() || bed.semaphoreOccupants.TrueForAll(one => one.Length == 0 || one == newcomer))
            return true;
        List<Villager> people = [.. VillagerManager.Instance.Everybody.Where(static person => person.IsPresent())];
        return people.Find(person => person.Identifier == newcomer) is not { } who || who.IsDead()
            || !people.Exists(other => other != who && bed.DoesSemaphoreContain(other.Identifier) && !MayShare(who, other));
    }

    /// <summary>Whether somebody's partner has a place in the bed, or another child beside whom a child leaves a bed to others.</summary>
    public static bool HoldsCompanion(InteractiveObject bed, AbstractVillager who) =>
        bed is BedIntObject && CompanionsOf(who).Any(one => one != who && bed.DoesSemaphoreContain(one.Identifier));

    /// <summary>Whether somebody has a seat on it who isn't of the person's family. Guests have none with them.</summary>
    public static bool HoldsStranger(InteractiveObject piece, Villager who) => VillagerManager.Instance.Everybody.Any(other =>
        other != who && (other.IsGuest() || who.IsGuest()) && piece.DoesSemaphoreContain(other.Identifier));

    /// <summary>Whether it stands beside a bed in which a guest sleeps and the person is of the family, or the other way round.</summary>
    public static bool IsBesideSleepingStranger(InteractiveObject piece, AbstractVillager who) =>
        who is Villager && VillagerManager.Instance.Everybody.Any(other =>
            other.IsGuest() != who.IsGuest() && other.KeepsToBed()
            && other.planObject is BedIntObject bed && bed != piece
            && Vector2.Distance(bed.Middle, piece.Middle) < SameRoom);

    /// <summary>Whether somebody sleeps in a bed in this room, or is on the way to it. Outdoors nobody does.</summary>
    public static bool HasSleeper(Room room) => BedsOfSleepers().Any(bed => RoomManager.instance?.RoomAt(bed.Middle) == room);

    /// <summary>Whether somebody sleeps in this bed, or is on the way to it.</summary>
    public static bool HasSleeper(InteractiveObject bed) => BedsOfSleepers().Contains(bed);

    /// <summary>Whether it is a bed beside a bathroom that somebody else uses now.</summary>
    public static bool IsBesideBather(InteractiveObject piece, AbstractVillager who) =>
        piece is BedIntObject && VillagerManager.Instance.Everybody.Any(other =>
            other != who && BathroomDecisions.BathroomOf(other)?.Contains(piece.Middle) == true);

    /// <summary>Whether they are too young to move out.</summary>
    public static bool IsMinor(Villager person) => person.DisplayAge() < person._ageData.ageUntilLeaveHome;

    /// <summary>Whether they sleep as adults do, though they are too young to move out.</summary>
    public static bool IsTeenager(Villager person) => person.IsAdult() && IsMinor(person);

    private static IEnumerable<BedIntObject> BedsOfSleepers() => VillagerManager.Instance.Everybody
        .Where(static person => person.KeepsToBed()).Select(static person => person.planObject).OfType<BedIntObject>();

    private static IEnumerable<Villager> CompanionsOf(AbstractVillager who) =>
        who is Villager person && person.IsNotAdult() ? VillagerManager.Instance.villagers.Where(static one => one.IsNotAdult())
        : VillagerManager.Instance.GetParentVillagers() is var couple && couple.Contains(who) ? couple
        : [];

    private static bool MayShare(Villager one, Villager other)
    {
        if (one.IsGuest() || other.IsGuest())
            return one.IsGuest() && other.IsGuest();
        if (IsMinor(one) || IsMinor(other))
            return IsMinor(one) && IsMinor(other);
        return VillagerManager.Instance.GetParentVillagers() is var couple && couple.Contains(one) && couple.Contains(other);
    }
}
