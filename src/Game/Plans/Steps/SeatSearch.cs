using System.Numerics;

/// <summary>For plans that look for a kind of thing to sit on, such as a canoe, and for whoever is sent to one.</summary>
internal static class SeatSearch
{
    /// <summary>How far from a thing's ground somebody may stand who uses it.</summary>
    private const float Reach = 40;

    /// <summary>Whether the plan leads to no seat, or somebody can still have one.</summary>
    public static bool CanBegin(VillagerPlan plan, AbstractVillager who)
    {
        int search = plan.steps.FindIndex(static step => step.action == "find a furniture type");
        return !LeadsToSeat(plan, search) || FindFree([.. plan.steps[search].data.miscStr.Split(',')], who) is not null;
    }

    /// <param name="search">The index of the step that looks for the thing, or -1.</param>
    public static bool LeadsToSeat(VillagerPlan plan, int search) =>
        search >= 0 && plan.steps.ElementAtOrDefault(search + 1) is { action: "occupy semaphore", data.miscStr: "planObject" };

    /// <summary>What the person was dropped on, or else the nearest of these names or kinds, if it has a free seat.</summary>
    public static InteractiveObject? FindFree(List<string> types, AbstractVillager who)
    {
        return Find(thing => thing == who.currentObject && HasSeat(thing))
            ?? Find(thing => HasSeat(thing) && !Shelter.IsExposed(thing))
            ?? Find(HasSeat);

        InteractiveObject? Find(Predicate<InteractiveObject> suits) =>
            Island.instance?.GetNearestObjectFromList(types, who.Position, suits);

        bool HasSeat(InteractiveObject thing) => FurnitureOnMapManager.HasSeat(thing, who);
    }

    /// <summary>An empty place is free for whoever the player sends, even if somebody else has set out for it.</summary>
    public static void MakeRoom(InteractiveObject thing, Villager who)
    {
        if (!HasPlace(thing, who))
            VillagerManager.Present?.Everybody.FirstOrDefault(other => other != who && IsOnlyComing(other, thing))?.GiveUp();
    }

    private static bool HasPlace(InteractiveObject thing, Villager who) => thing.semaphores.Contains("Seat0")
        ? FurnitureOnMapManager.HasSeat(thing, who)
        : thing.semaphoreOccupants.Count == 0 || thing.semaphoreOccupants.Exists(user => user.Length == 0 || user == who.Identifier);

    /// <remarks>
    /// On trips, people take their place on arrival and may then ride away with it. A machine that is left running breaks.
    /// </remarks>
    private static bool IsOnlyComing(Villager other, InteractiveObject thing) =>
        thing.DoesSemaphoreContain(other.Identifier)
        && other is { IsDoingAsTold: false, DoingLaundry: false, IsAtPieceOfWork: false } && (!other.IsTempWorker || other.IsGuest())
        && (GameController.IsOwnedHouse() ? !IsAt(other, thing) : other.GetCurrentSemaphoreId().Length == 0);

    private static bool IsAt(Villager person, InteractiveObject thing)
    {
        Vector2 place = person.Position.AsVector2();
        return thing.Owner.Get<Standing>()?.Ground is not { } ground || Vector2.Distance(ground.Nearest(place), place) < Reach;
    }
}
