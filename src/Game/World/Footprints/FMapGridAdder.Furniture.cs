using System.Numerics;
using Engine;
using Navigation;
using TileMap;

// Furniture can be picked up again, and can only be placed where it fits.
public partial class FMapGridAdder
{
    /// <summary>Rings around the wanted spot that are searched for one that fits.</summary>
    public const int FurnitureSpotSearchDistance = 20;

    /// <summary>Rings in which a piece comes out from behind a wall. Whoever puts it farther back means it, if one sees it there.</summary>
    private const int SightSearchDistance = 10;

    /// <summary>The footprints on the grid, in placement order.</summary>
    private static readonly List<FMapGridAdder> s_laid = [];

    private GridIndex _laidAt;
    private ContentBlock? _laidBlock;

    static FMapGridAdder() => Statics.OnReset(static () =>
    {
        s_laid.Clear();
        OnFurnitureLaid = null;
    });

    /// <summary>Raised when a piece of furniture was laid on the grid or taken away.</summary>
    internal static event Action? OnFurnitureLaid;

    /// <summary>Whether the furniture stands on the grid.</summary>
    internal bool IsLaid => _laidBlock is not null;

    public void RemoveFromMap()
    {
        if (_laidBlock is not { } block)
            return;
        _laidBlock = null;
        _furniturePos = NoIndex;
        s_laid.Remove(this);
        HvGrid.Instance.ResetFurniture(_laidAt, block);
        LayNeighboursAgain(block);
        OnFurnitureLaid?.Invoke();
    }

    /// <summary>Whether the piece takes up the floor at this place.</summary>
    public bool Covers(Vector3 place)
    {
        GridIndex cell = HvGrid.Instance.NodeFromWorldPoint(place).Gridcoord - _laidAt;
        return _laidBlock is { } block && cell.x >= 0 && cell.y >= 0 && cell.x < block.Width && cell.y < block.Height
            && block.Content[cell.x, cell.y] is { Blocking: FMapBlock.Blocked };
    }

    /// <returns>Whether the piece fits where it is.</returns>
    /// <param name="newGridPos">If not: the nearest valid position, or null if there is none in range.</param>
    public bool CheckValidFurnitureSpots(out Vector3? newGridPos)
    {
        newGridPos = null;
        Init();
        if (!HasInitialized)
            return false;
        (GridIndex origin, ContentBlock block) = CurrentFootprint();
        if (_contentType != HvNode.TileType.Furniture)
            return true;

        _furniturePos = origin;
        if (Fits(origin, block, Transform.Position, SurroundingsOf(Transform.Position, distance: 0)))
            return true;
        Predicate<Vector3>? room = Owner.Get<Standing>() is { } standing ? InRoomOf(standing) : null;
        newGridPos = FindSpot(origin, block, FurnitureSpotSearchDistance, room: room);
        return false;
    }

    /// <summary>For a piece that fits, but whose front is hidden by a wall. If its middle is seen, it stays in the room.</summary>
    /// <returns>The nearest position where it can be seen; null if it can be already, or nowhere near.</returns>
    public Vector3? FindSpotInSight()
    {
        if (_placeableInteractive.Ref()?.Owner.Get<Standing>() is not { } standing || !DepthOrder.Hides(standing, standing.Ground))
            return null;
        (GridIndex origin, ContentBlock block) = CurrentFootprint();
        Predicate<Vector3>? isInRoom = IsHidden(GroundBox.From(standing.Ground.Centre, Vector2.Zero)) ? null : InRoomOf(standing);
        return FindSpot(
            origin, block, SightSearchDistance, spot => isInRoom?.Invoke(spot) != false && !IsHidden(GroundAt(spot, standing)));

        bool IsHidden(GroundBox ground) => DepthOrder.Hides(standing, ground);
    }

    /// <summary>For a piece that has no space where it is held, unless it belongs on a wall.</summary>
    /// <returns>
    /// The nearest position in the room over which its middle is seen. Over a wall that is the room before it, from the wall's foot. Null
    /// if there is no room, or no space in it.
    /// </returns>
    public Vector3? FindSpotInRoom()
    {
        if (_placeableInteractive.Ref() is not { _hasAutoOrientation: false } || Owner.Get<Standing>() is not { } standing
            || RoomManager.instance is not { } house)
            return null;
        (GridIndex origin, ContentBlock block) = CurrentFootprint();
        Vector2 foot = standing.Ground.Centre;
        int down = 0;
        bool isInWall = false, isPastWall = false;
        for (; !isPastWall && DepthOrder.Hides(standing, GroundBox.From(foot, Vector2.Zero)); down++)
        {
            foot.Y -= HvGrid.TileSize;
            bool wasInWall = isInWall;
            isInWall = HvGrid.Instance.NodeFromWorldPoint(new Vector3(foot, 0)).IsBlocking;
            // Between the walls of two rooms that meet in a corner is ground that nobody sees.
            isPastWall = wasInWall && !isInWall && house.RoomAt(foot) is not null;
        }

        if (down > origin.y || house.RoomAt(foot) is not { } room)
            return null;
        return FindSpotIn(room, standing, foot, origin with { y = origin.y - down }, block);
    }

    /// <returns>For what hangs on a wall: the nearest free position in the whole room for its facing, or null.</returns>
    public Vector3? FindSpotOnWallOf(Room room, Predicate<Vector3>? suits)
    {
        if (Owner.Get<Standing>() is not { HangsOnWall: true } standing)
            return null;
        (GridIndex origin, ContentBlock block) = CurrentFootprint();
        return FindSpotIn(room, standing, standing.Ground.Centre, origin, block, suits);
    }

    /// <summary>
    /// Whether the floor meets every footprint cell's requirement. The grid's last column and row stay free. What stands on the floor is
    /// compared by the ground that it covers, because a footprint tests other cells than it marks.
    /// </summary>
    public static bool IsGridBlockValid(GridIndex startPos, ContentBlock tileContent, string direction)
    {
        GridIndex size = HvGrid.Instance.GridSize;
        if (startPos.x < 0 || startPos.y < 0 || startPos.x + tileContent.Width >= size.x || startPos.y + tileContent.Height >= size.y)
            return false;
        for (int x = 0; x < tileContent.Width; x++)
            for (int y = 0; y < tileContent.Height; y++)
                if (tileContent.Content[x, y] is { } wanted
                    && !Suits(wanted, HvGrid.Instance.GetNode(startPos.x + x, startPos.y + y).Floor, direction))
                    return false;
        return true;
    }

    /// <summary>Whether no wall would be at any of the piece's stand points, nor between them and the piece.</summary>
    public bool IsSitStandPointsValid(Vector3 worldPos) =>
        _placeableInteractive.Ref()?.GetBlockingActionPoints().All(point => IsWithinReach(worldPos, worldPos + point)) ?? true;

    private GroundBox GroundAt(Vector3 spot, Standing standing) => standing.Ground.Moved((spot - Transform.Position).AsVector2());

    /// <returns>Whether a piece would still be in the room where it is now, or under the sky.</returns>
    private Predicate<Vector3> InRoomOf(Standing standing)
    {
        Vector2 foot = standing.BeforeWall(standing.Ground).Centre;
        // Held high before its wall, a picture has its ground behind that wall.
        if (standing.HangsOnWall)
            for (float height = standing.Top / 2; DepthOrder.IsBehindWall(foot, height); height += HvGrid.TileSize)
                foot.Y -= HvGrid.TileSize;
        Room? room = RoomManager.instance?.RoomAt(foot);
        return spot => standing.BeforeWall(GroundAt(spot, standing)).Centre is var middle && room?.Contains(middle) != false
            && RoomManager.instance?.RoomAt(middle) == room;
    }

    /// <returns>The position in the whole room that is nearest to the origin, and where no wall hides the piece.</returns>
    /// <param name="from">Where the origin is on the ground.</param>
    private Vector3? FindSpotIn(
        Room room, Standing standing, Vector2 from, GridIndex origin, ContentBlock block, Predicate<Vector3>? suits = null)
    {
        if (room.Design is not { } design)
            return null;
        // All free space may be at the other end of the room.
        float farthestCorner = design.Area.Max(corner => Vector2.Distance(corner, from));
        return FindSpot(
            origin, block, (int)(farthestCorner / HvGrid.TileSize),
            spot => GroundAt(spot, standing) is var ground && !DepthOrder.Hides(standing, ground)
                && RoomManager.instance?.RoomAt(standing.BeforeWall(ground).Centre) == room && suits?.Invoke(spot) != false);
    }

    /// <param name="room">Tells the spots of the room to which the piece belongs. Others come second.</param>
    /// <returns>The nearest spot that the player sees, or else the nearest.</returns>
    private Vector3? FindSpot(
        GridIndex origin, ContentBlock block, int distance, Predicate<Vector3>? suits = null, Predicate<Vector3>? room = null)
    {
        const int InRoom = 1, InView = 2;
        Surroundings? surroundings = SurroundingsOf(SpotAt(HvGrid.Instance.GetNode(origin)), distance);
        Predicate<Vector3>? staysInView = _placeableInteractive.Ref()?.StaysInView();
        HvNode? secondBest = null;
        int merits = -1;
        return (HvGrid.Instance.FindNearestNode(origin, IsBest, distance) ?? secondBest) is { } nearest ? SpotAt(nearest) : null;

        Vector3 SpotAt(HvNode node) => GetTileBlockAdjustedPosition(node.WorldPosition);

        bool IsBest(HvNode node)
        {
            Vector3 spot = SpotAt(node);
            int found = (staysInView?.Invoke(spot) != false ? InView : 0) + (room?.Invoke(spot) != false ? InRoom : 0);
            if (found <= merits || !Fits(node.Gridcoord, block, spot, surroundings) || suits?.Invoke(spot) == false)
                return false;
            // From behind a wall it would come out in the next room.
            if (room is not null && Owner.Get<Standing>() is { } standing && DepthOrder.Hides(standing, GroundAt(spot, standing)))
                found &= ~InRoom;
            if (found == InView + InRoom)
                return true;
            if (found > merits)
                (secondBest, merits) = (node, found);
            return false;
        }
    }

    /// <returns>What is there within so many cells; null if this isn't a piece of furniture.</returns>
    private Surroundings? SurroundingsOf(Vector3 spot, int distance) => Owner.Get<Standing>() is { } standing
        ? Surroundings.Of(standing, GroundAt(spot, standing).Area.Grow(distance * HvGrid.TileSize))
        : null;

    private bool Fits(GridIndex origin, ContentBlock block, Vector3 spot, Surroundings? surroundings)
    {
        GroundBox ground = Owner.Get<Standing>() is { } standing ? GroundAt(spot, standing) : default;
        return surroundings?.Suit(ground) != false
            && (surroundings is WallSurroundings || IsGridBlockValid(origin, block, GetFacingDirection()))
            // Nobody can stand before a desk or tub that is built in below a window.
            && ((surroundings as WallSurroundings)?.HaveWindowFor(ground) == true || IsSitStandPointsValid(spot))
            && !IsOnTwin(spot) && !IsOnBuildingSite(spot);
    }

    /// <summary>The finished room would put it back into its box.</summary>
    private bool IsOnBuildingSite(Vector3 spot)
    {
        return _placeableInteractive.Ref() is { } piece && RoomManager.instance?.BuildingSites().Any(IsTaken) == true;

        bool IsTaken(PolygonCollider site) =>
            piece.GetBlockingActionPoints().Prepend(Vector3.Zero).Any(point => site.Contains((spot + point).AsVector2()))
            // Nobody has to reach a crib or a pet's bowl, so these go as soon as they touch the room.
            || !piece.AnyStandPoints && piece.Collider.Ref() is { } shape
                && Colliders.WouldOverlap(site, shape, (spot - Transform.Position).AsVector2());
    }

    /// <summary>
    /// Copies of an item are told apart by their position, which two have in common when they stand corner to corner and face two ways.
    /// </summary>
    private bool IsOnTwin(Vector3 spot) =>
        _placeableInteractive.Ref() is { } piece && FurnitureOnMapManager.Present?.HasTwinAt(piece, spot) == true;

    private bool IsWithinReach(Vector3 worldPos, Vector3 point)
    {
        if (HvGrid.Instance.NodeFromWorldPoint(point).IsBlocking)
            return false;
        Vector3 moved = worldPos - Transform.Position;
        Vector3 edge = _placeableInteractive!.Owner.Get<Standing>()?.Ground is { } ground
            ? new Vector3(ground.Nearest((point - moved).AsVector2()), 0) + moved
            : point;
        // A picture hangs on the wall, but beyond a wall there is floor again.
        return HvGrid.Instance.Line(point, edge).SkipWhile(static cell => !cell.IsBlocking).All(static cell => cell.IsBlocking);
    }

    private static bool Suits(FMapContent wanted, FMapContent under, string direction) =>
        under.Material != FMapMaterial.DeepWater && wanted.Redirector switch
        {
            FMapRedirector.eMatching_Blocking => under.Blocking == wanted.Blocking,
            FMapRedirector.eMatching_Material => under.Material == Wall(wanted.Material, direction),
            FMapRedirector.eMatching_Blk_Mat => under.Blocking == wanted.Blocking && under.Material == wanted.Material,
            _ => true,
        };

    // Wall-mounted items turn with the wall.
    private static FMapMaterial Wall(FMapMaterial material, string direction) => (material, direction) switch
    {
        (FMapMaterial.WallSE or FMapMaterial.WallSW, "SE") => FMapMaterial.WallSE,
        (FMapMaterial.WallSE or FMapMaterial.WallSW, "SW") => FMapMaterial.WallSW,
        _ => material,
    };

    private void Remember(GridIndex origin, ContentBlock block)
    {
        _furniturePos = _laidAt = origin;
        _laidBlock = block;
        s_laid.Add(this);
        OnFurnitureLaid?.Invoke();
    }

    // Pieces of a scene that is gone must not be laid on the grid of the next.
    protected override void OnRemoved() => s_laid.Remove(this);

    // A table on a rug covers some of the rug's cells, which come back when the table goes.
    private void LayNeighboursAgain(ContentBlock gone)
    {
        foreach (FMapGridAdder other in s_laid)
            if (other._laidBlock is { } block
                && _laidAt.x < other._laidAt.x + block.Width && other._laidAt.x < _laidAt.x + gone.Width
                && _laidAt.y < other._laidAt.y + block.Height && other._laidAt.y < _laidAt.y + gone.Height)
                HvGrid.Instance.SetGridBlock(other._laidAt, block, HvNode.TileType.Furniture);
    }
}
