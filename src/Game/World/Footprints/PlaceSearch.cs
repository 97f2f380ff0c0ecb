using System.Numerics;
using Engine;
using Navigation;
using TileMap;

/// <summary>
/// Finds where a piece of furniture comes down when the player lets go of it, and where it goes when it is turned. Each answer is the
/// nearest place for which all wishes of a line come true; the next line gives up one that matters less.
/// </summary>
internal sealed class PlaceSearch
{
    /// <summary>How far from where it is held a piece may come down and still seem to be put there.</summary>
    private const float StepAside = 48;

    /// <summary>How far to look under the sky, and in other rooms if its own is full.</summary>
    private const float FarthestOutside = 200;

    private readonly PlaceableInteractiveObject _piece;
    private readonly FMapGridAdder _footprint;
    private readonly Standing _standing;
    private readonly Vector3 _held;
    private readonly GridIndex _origin;
    private readonly ContentBlock _block;
    private readonly Rect _view = PlaceableInteractiveObject.View;

    /// <summary>Where the search begins: the middle of the piece's ground, and the footprint's lower left cell for it.</summary>
    private Vector2 _middle;
    private GridIndex _start;

    /// <summary>Where it belongs; null is under the sky.</summary>
    private Room? _room;

    /// <param name="piece">It must not move while the search is in use.</param>
    public PlaceSearch(PlaceableInteractiveObject piece, FMapGridAdder footprint)
    {
        (_piece, _footprint, _standing, _held) = (piece, footprint, piece.Owner.Get<Standing>()!, piece.Transform.Position);
        footprint.Init();
        (_origin, _block) = footprint.CurrentFootprint();
        (_middle, _start) = (MiddleAt(_held), _origin);
        _room = RoomManager.instance?.RoomAt(_middle);
        // Held high before its wall, a picture has its ground behind that wall.
        if (_standing.HangsOnWall)
            GoBeforeWall(_standing.Top / 2);
    }

    /// <summary>Whether there is space for it exactly where it is.</summary>
    public bool FitsHere => Fits(_held, _origin, SurroundingsOf(_origin, distance: 0));

    /// <summary>How far to look in its room: the only free space may be at the other end.</summary>
    private float FarthestCorner => _room?.Design?.Area.Max(corner => Vector2.Distance(corner, _middle)) ?? FarthestOutside;

    /// <returns>Where it is held or a step aside; null if it would come down elsewhere.</returns>
    public Vector3? FindHere() =>
        FindNearest(StepAside, IsStepAside, IsInView, IsInRoom, IsInSight)
        // Whoever puts it behind a low wall means it.
        ?? FindNearest(0, IsStepAside, IsInRoom, IsHalfInSight)
        // Over a corner of two rooms, a curtain finds the window on either side.
        ?? (_standing.HangsOnWall ? FindNearest(StepAside, IsStepAside, IsInView, IsInSight) : null);

    /// <returns>Where it comes down; null if it must go back into its box.</returns>
    /// <param name="isHere">Whether that is where it is held, or a step aside.</param>
    public Vector3? Find(out bool isHere)
    {
        Vector3? here = FindHere();
        isHere = here is not null;
        return here ?? FindElsewhere();
    }

    /// <returns>The best place for what was turned; null if there is none that the player sees.</returns>
    /// <param name="room">Where it was before; null is under the sky.</param>
    public Vector3? FindAfterTurn(Room? room)
    {
        _room = room;
        return FindNearest(0, IsInView, IsInRoom)
            ?? FindNearest(FarthestCorner, IsInView, IsInRoom, IsInSight)
            ?? FindNearest(FarthestCorner, IsInView, IsInRoom, IsHalfInSight);
    }

    /// <returns>The best place for what can't come down where it is held.</returns>
    private Vector3? FindElsewhere()
    {
        // Over a wall the player sees the room before it, not the ground behind.
        if (!_standing.HangsOnWall)
            GoBeforeWall(0);
        return FindNearest(FarthestCorner, IsInView, IsInRoom, IsInSight, IsOffDoorways)
            ?? FindNearest(FarthestCorner, IsInRoom, IsInSight, IsOffDoorways)
            ?? FindNearest(FarthestOutside, IsInView, IsInSight, IsOffDoorways)
            ?? FindNearest(FarthestOutside, IsInSight);
    }

    /// <summary>Begins at the foot of the wall over which the player sees the piece.</summary>
    /// <param name="height">How far above its ground one looks at it.</param>
    private void GoBeforeWall(float height)
    {
        for (; IsInWall(); height += HvGrid.TileSize)
            (_middle.Y, _start) = (_middle.Y - HvGrid.TileSize, _start with { y = _start.y - 1 });
        _room = RoomManager.instance?.RoomAt(_middle);

        // Where two rooms meet in a corner, there is ground between their walls that nobody sees.
        bool IsInWall() => DepthOrder.IsBehindWall(_middle, height)
            || DepthOrder.IsBehindWall(_middle, 0) && (RoomManager.instance?.RoomAt(_middle) is null || IsBlocking());

        bool IsBlocking() => HvGrid.Instance.NodeFromWorldPoint(new Vector3(_middle, 0)).IsBlocking;
    }

    private bool IsStepAside(Vector3 spot) => Vector2.Distance(spot.AsVector2(), _held.AsVector2()) < StepAside;

    /// <summary>Whether it would stay within the window and above the inventory bar.</summary>
    private bool IsInView(Vector3 spot) => _piece.MiddleInView is var middle
        && (!_view.Contains(middle) || _view.Contains(middle + (spot - _held).AsVector2()));

    private bool IsInRoom(Vector3 spot) => RoomManager.instance?.RoomAt(MiddleAt(spot)) == _room;

    /// <summary>Whether none of it would stand in the next room.</summary>
    private bool IsOffDoorways(Vector3 spot)
    {
        Room? room = RoomManager.instance?.RoomAt(MiddleAt(spot));
        return _standing.HangsOnWall || Array.TrueForAll(
            GroundAt(spot).FrontCorners,
            corner => RoomManager.instance?.RoomAt(corner) is not { } other || other == room);
    }

    /// <summary>Whether neither a wall nor a fridge would hide it.</summary>
    private bool IsInSight(Vector3 spot) => !DepthOrder.Hides(_standing, GroundAt(spot));

    private bool IsHalfInSight(Vector3 spot) => !DepthOrder.IsBehindWall(MiddleAt(spot), _standing.Top / 2);

    /// <returns>The nearest place where the piece fits and all wishes come true.</returns>
    /// <param name="distance">How far to look; 0 is only where the search begins.</param>
    private Vector3? FindNearest(float distance, params Predicate<Vector3>[] wishes)
    {
        int rings = (int)(distance / HvGrid.TileSize);
        Surroundings surroundings = SurroundingsOf(_start, rings);
        return HvGrid.Instance.FindNearestNode(_start, Suits, rings) is { } cell ? SpotAt(cell) : null;

        bool Suits(HvNode cell) => SpotAt(cell) is var spot
            && Fits(spot, cell.Gridcoord, surroundings) && Array.TrueForAll(wishes, wish => wish(spot));
    }

    private Vector3 SpotAt(HvNode cell) => _footprint.GetTileBlockAdjustedPosition(cell.WorldPosition);

    private GroundBox GroundAt(Vector3 spot) => _standing.Ground.Moved((spot - _held).AsVector2());

    private Vector2 MiddleAt(Vector3 spot) => _standing.BeforeWall(GroundAt(spot)).Centre;

    private Surroundings SurroundingsOf(GridIndex cell, int distance) =>
        Surroundings.Of(_standing, GroundAt(SpotAt(HvGrid.Instance.GetNode(cell))).Area.Grow(distance * HvGrid.TileSize));

    private bool Fits(Vector3 spot, GridIndex origin, Surroundings surroundings)
    {
        GroundBox ground = GroundAt(spot);
        return surroundings.Suit(ground)
            && (surroundings is WallSurroundings || FMapGridAdder.IsGridBlockValid(origin, _block, _piece.facingDirection))
            // Nobody can stand before a desk or tub that is built in below a window.
            && ((surroundings as WallSurroundings)?.HaveWindowFor(ground) == true || _footprint.IsSitStandPointsValid(spot))
            && !IsOnTwin(spot) && !IsOnBuildingSite(spot);
    }

    /// <summary>
    /// Copies of an item are told apart by their position, which two have in common when they stand corner to corner and face two ways.
    /// </summary>
    private bool IsOnTwin(Vector3 spot) => FurnitureOnMapManager.Present?.HasTwinAt(_piece, spot) == true;

    /// <summary>The finished room would put it back into its box.</summary>
    private bool IsOnBuildingSite(Vector3 spot)
    {
        return RoomManager.instance?.BuildingSites().Any(IsTaken) == true;

        bool IsTaken(PolygonCollider site) =>
            _piece.GetBlockingActionPoints().Prepend(Vector3.Zero).Any(point => site.Contains((spot + point).AsVector2()))
            // Nobody has to reach a crib or a pet's bowl, so these go as soon as they touch the room.
            || !_piece.AnyStandPoints && _piece.Collider.Ref() is { } shape
                && Colliders.WouldOverlap(site, shape, (spot - _held).AsVector2());
    }
}
