using System.Numerics;
using Navigation;

/// <summary>Looks after the persons and pets in a room that changes, or gets new furniture.</summary>
internal static class RoomOccupants
{
    private static AbstractVillager[] Everybody => VillagerManager.IsReady
        ? [.. VillagerManager.Instance.Everybody.Concat<AbstractVillager>(VillagerManager.Instance.Pets).Where(one => one.IsPresent())]
        : [];

    /// <summary>Whoever uses one of the things, or has a plan for the room, gets up and does something else. Builders carry on.</summary>
    public static void StopUsing(IReadOnlyCollection<InteractiveObject> things, Room? room)
    {
        foreach (AbstractVillager one in Everybody.Where(one => one is not Villager { villagerType: VillagerType.constructionWorker }))
            if (things.Any(thing => Uses(one, thing)) || (room is not null && one.planRoom == room))
                one.LosePlace();
    }

    /// <summary>Whoever uses a piece that is about to turn gets up. Hired people beside it carry on, or they would go home.</summary>
    public static void GetUpFrom(PlaceableInteractiveObject piece)
    {
        foreach (AbstractVillager one in Everybody.Where(one => Uses(one, piece)))
            if (!GoesHomeIfFree(one) || IsOn(one, piece))
                one.LosePlace();
    }

    /// <summary>Moves everybody who now stands in a wall or a fixture to the nearest free cell.</summary>
    public static void StepOutOfWalls(HvGrid grid)
    {
        foreach (AbstractVillager one in Everybody)
        {
            if (one.Dragging || grid.NodeFromWorldPoint(one.Position).IsWalkable || IsAtItsPlace(one)
                || grid.FindNearestNodeAt(one.Position, HvGrid.IsWalkablePredicate) is not { } free)
                continue;
            one.SetPosition(free.WorldPosition);
            one.UpdateCurrentNode();
        }
    }

    /// <summary>Whoever stands where a piece has been put down steps aside. Those who are walking get out by themselves.</summary>
    public static void MakeWay(PlaceableInteractiveObject piece, FMapGridAdder footprint)
    {
        foreach (AbstractVillager one in Everybody)
        {
            Vector2 place = one.Position.AsVector2();
            bool isInIt = ObjectLook.FindSeat(place) is var (seat, _) ? seat.Owner == piece.Owner : footprint.Covers(one.Position);
            if (one.Dragging || one.ClaimedSpot != place || !isInIt)
                continue;
            if (one.planObject is not (null or AbstractVillager) && one.planObject != piece && !GoesHomeIfFree(one))
                one.LosePlace();
            Vector2 free = StandingRoom.Find(one, place, target: null);
            if (HvGrid.Instance.FindFloorBeside(new Vector3(free, 0)) is { } floor)
                one.PlaceOn(floor);
        }
    }

    /// <summary>Guests are registered as workers, too, but find something else to do.</summary>
    private static bool GoesHomeIfFree(AbstractVillager one) => one is Villager { IsTempWorker: true } && !one.IsGuest();

    private static bool Uses(AbstractVillager one, InteractiveObject thing) =>
        one.planObject == thing || one.currentObject == thing || IsOn(one, thing)
        || (thing as PlaceableInteractiveObject)?.IsViewer(one) == true;

    /// <summary>Whether somebody sits on it, perhaps still after the plan that led there.</summary>
    private static bool IsOn(AbstractVillager one, InteractiveObject thing) =>
        !one.Dragging && ObjectLook.FindSeat(one.Position.AsVector2()) is var (seat, _) && seat.Owner == thing.Owner;

    // Seats, beds and showers lie on blocked cells. Whoever is busy with somebody else may stand anywhere.
    private static bool IsAtItsPlace(AbstractVillager one) => ObjectLook.FindSeat(one.Position.AsVector2()) is not null
        || (one.planObject ?? one.currentObject) is not (null or AbstractVillager) && one.CurrentStep?.action != "go";
}
