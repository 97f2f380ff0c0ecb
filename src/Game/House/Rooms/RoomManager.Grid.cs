using Engine;
using Navigation;
using TileMap;

// Rooms change the walk grid. It is rebuilt once at the end of the frame, however many rooms were switched.
public partial class RoomManager
{
    /// <summary>Raised when the rooms are on the walk grid, for the furniture that stands in them.</summary>
    public static event Action? OnRoomsStamped;

    /// <summary>Raised after the walk grid has been rebuilt.</summary>
    public static event Action? OnRoomsUpdated;

    public bool GridNeedsUpdate { get; private set; } = true;

    public void UpdateRoomsFMap() => GridNeedsUpdate = true;

    /// <summary>Stamps the footprints of the active rooms and walls onto the base grid.</summary>
    public void StampRooms(HvGrid grid)
    {
        grid.ClearToCMap();
        foreach (FMapGridAdder adder in Adders().OrderByDescending(adder => adder.Depth))
            adder.AddToMap();
    }

    protected override void OnLateFrame()
    {
        if (!GridNeedsUpdate || World.Find<HvGrid>() is not { IsReady: true } grid)
            return;
        Dictionary<int, FMapMaterial> groundOfTrash = CollectiblesManager.GroundOfTrash();
        // If nothing was built since the player left, what is behind the walls stays there.
        FurnitureOnMapManager? furniture = Scenery.RoomChanges > 0 || HasNewRooms() ? FurnitureOnMapManager.Present : null;
        HashSet<PlaceableInteractiveObject> hidden = furniture?.FindHidden() ?? [];
        StampRooms(grid);
        RoomOccupants.StepOutOfWalls(grid);
        CollectiblesManager.UpdateTrashWithRoomChanges(groundOfTrash);
        GridNeedsUpdate = false;
        OnRoomsStamped?.Invoke();
        OnRoomsUpdated?.Invoke();
        // Career tools that the household doesn't own have only now gone.
        FurnitureOnMapManager.Present?.ClearGround();
        furniture?.PutInBoxes([.. furniture.FindHidden().Except(hidden)]);
    }

    /// <summary>Whether builders have finished a room since the player left.</summary>
    private bool HasNewRooms() => GameSave.UncelebratedRooms is var ordered
        && rooms.Exists(room => room.IsRoomActive() && ordered.Contains(room.roomID));

    private IEnumerable<FMapGridAdder> Adders()
    {
        Room[] standing = [.. rooms.Where(static room => room.IsRoomActive())];
        return standing.Where(static room => room.RequiresAdder).Select(static room => room.adder)
            .Concat(
                standing.SelectMany(room => room.Walls)
                    .Where(wall => wall.Owner.ActiveInHierarchy)
                    .Distinct()
                    .Select(wall => wall.Owner.Get<FMapGridAdder>()))
            .Where(adder => adder != null)!;
    }
}
