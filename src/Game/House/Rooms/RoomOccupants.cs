using Navigation;

/// <summary>Looks after the persons and pets in a room that changes.</summary>
internal static class RoomOccupants
{
    private static AbstractVillager[] Everybody => VillagerManager.IsReady
        ? [.. VillagerManager.Instance.Everybody.Concat<AbstractVillager>(VillagerManager.Instance.Pets).Where(one => one.IsPresent())]
        : [];

    /// <summary>Whoever uses one of the things, or has a plan for the room, does something else. Builders carry on.</summary>
    public static void StopUsing(IReadOnlyCollection<InteractiveObject> things, Room? room)
    {
        foreach (AbstractVillager one in Everybody.Where(one => one is not Villager { villagerType: VillagerType.constructionWorker }))
            if (things.Contains(one.planObject) || things.Contains(one.currentObject) || (room is not null && one.planRoom == room))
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

    // Seats, beds and showers lie on blocked cells.
    private static bool IsAtItsPlace(AbstractVillager one) =>
        (one.planObject ?? one.currentObject) is not null && one.CurrentStep?.action != "go";
}
