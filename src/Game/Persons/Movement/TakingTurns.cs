using System.Numerics;
using static PersonalSpace;

/// <summary>Sinks, telephones, doors and the like, which people use one after the other.</summary>
internal static class TakingTurns
{
    /// <summary>
    /// Whether somebody else uses a thing for one, such as a sink or a telephone, or will be there first. Whoever is still on the way and
    /// farther off than the walker doesn't count.
    /// </summary>
    public static bool IsInUse(InteractiveObject? thing, AbstractVillager walker) =>
        thing is not null && IsForOne(thing, walker) && IsOccupied(PlaceAt(thing, walker), walker);

    /// <summary>There is room around a broken sink for those who only panic, and nobody does that in the shower.</summary>
    public static InteractiveObject? TargetUnlessPanicking(InteractiveObject? target, AbstractVillager walker) =>
        walker is Villager person && person.IsAMalfunction() ? null : target;

    /// <summary>Whoever has a thing to themselves stands exactly at it.</summary>
    public static bool HasToItself(InteractiveObject? target, AbstractVillager walker) => target switch
    {
        not null when IsForOne(target, walker) => !IsInUse(target, walker),
        { semaphores.Count: 1 } => target.DoesSemaphoreContain(walker.Identifier),
        _ => false,
    };

    public static bool IsOccupied(Vector2 place, AbstractVillager walker)
    {
        float own = Vector2.Distance(walker.Position.AsVector2(), place);
        return OthersAt(place, walker).Any(other =>
            !IsOnlooker(other, walker)
            && (other.CurrentStep?.action != "go" || Vector2.Distance(other.Position.AsVector2(), place) <= own));
    }

    /// <summary>Where one stands to use it.</summary>
    public static Vector2 PlaceAt(InteractiveObject thing, AbstractVillager walker) =>
        thing.Transform.Position.AsVector2() + thing.GetStandPoint(walker);

    /// <summary>Whoever only panics in front of a broken thing makes room for others, who may be about to repair it.</summary>
    public static void SendOnlookersAway(InteractiveObject thing, AbstractVillager walker)
    {
        if (thing.IsForOne)
            foreach (Villager onlooker in OthersAt(PlaceAt(thing, walker), walker).Where(other => IsOnlooker(other, walker)).ToList())
                onlooker.GiveUp();
    }

    /// <summary>People go in at a door one after the other. Whoever is inside leaves it free.</summary>
    private static bool IsForOne(InteractiveObject thing, AbstractVillager walker) => thing.IsForOne || walker.GoesInside;

    private static bool IsOnlooker(Villager other, AbstractVillager walker) =>
        other.IsAMalfunction() && walker is Villager person && !person.IsAMalfunction();
}
