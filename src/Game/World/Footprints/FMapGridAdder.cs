using System.Numerics;
using Engine;
using Navigation;
using TileMap;

/// <summary>Applies an object's footprint to the walk grid at the object's position and facing.</summary>
public partial class FMapGridAdder : Component
{
    private static readonly GridIndex NoIndex = new(-1, -1);

    /// <summary>The footprint's type. Only furniture can be removed again.</summary>
    public HvNode.TileType _contentType = HvNode.TileType.Room;

    /// <summary>The footprint's map file.</summary>
    public byte[]? _fmapData;

    /// <summary>Added to the object's depth.</summary>
    public float _depthModifer;

    private ContentBlock[] _tileData = [];
    private int _blockIndex;
    private PlaceableInteractiveObject? _placeableInteractive;
    private GridIndex _furniturePos = NoIndex;

    public bool HasInitialized { get; protected set; }

    public HvNode.TileType ContentType => _contentType;

    /// <summary>Lower left cell of the furniture's last placement or attempt; (-1, -1) if there was none.</summary>
    public GridIndex FurniturePos => _contentType == HvNode.TileType.Furniture ? _furniturePos : NoIndex;

    /// <summary>Columns and rows of the side that was last in use.</summary>
    public GridIndex BlockSize =>
        _tileData.Length > _blockIndex ? new GridIndex(_tileData[_blockIndex].Width, _tileData[_blockIndex].Height) : default;

    /// <summary>Where rooms overlap, the one with the lower depth wins.</summary>
    public float Depth => Transform.Position.Z + _depthModifer;

    /// <summary>Reads the footprint.</summary>
    public virtual void Init()
    {
        if (HasInitialized)
            return;
        if (_fmapData is null)
            throw new InvalidOperationException($"Missing FMap Reference on: {Name}");
        _tileData = FMapFileType.Read(_fmapData, isCMap: false);
        HasInitialized = true;
    }

    public virtual void AddToMap()
    {
        Init();
        if (!HasInitialized)
            return;
        RemoveFromMap();
        (GridIndex origin, ContentBlock block) = CurrentFootprint();
        if (_contentType == HvNode.TileType.Furniture)
            Remember(origin, block);
        HvGrid.Instance.SetGridBlock(origin, block, _contentType);
    }

    public string GetFacingDirection() => _placeableInteractive.Ref()?.facingDirection ?? "SE";

    /// <summary>The footprint's lower left cell, as long as the object isn't turned.</summary>
    public GridIndex GetGridPosition()
    {
        Vector3 place = Transform.Position with { Z = 0 };
        GridIndex anchor = HvGrid.Instance.GridIndexFromWorldPoint(place, isClamped: false);
        return anchor with { y = anchor.y - BlockSize.y };
    }

    /// <summary>The object's position when its footprint's lower left cell is at the given point.</summary>
    public Vector3 GetTileBlockAdjustedPosition(Vector3 inPosition) =>
        inPosition + new Vector3(IsShifted(GetFacingDirection()) ? BlockSize.x : 0, BlockSize.y, 0) * HvGrid.TileSize;

    /// <summary>Centre of the cell one footprint height above the given cell.</summary>
    public Vector3 GridPointToWorldPosition(GridIndex gridPos) =>
        HvGrid.Instance.GetNode(gridPos with { y = gridPos.y + BlockSize.y }).WorldPosition;

    public IntRect GetGridRect()
    {
        if (!HasInitialized)
            return new IntRect(-1, -1, 0, 0);
        GridIndex at = GetGridPosition();
        return new IntRect(at.x, at.y, BlockSize.x, BlockSize.y);
    }

    public Rect GetWorldRect()
    {
        Vector2 at = GetWorldPoint();
        return new Rect(at.X, at.Y, BlockSize.x * HvGrid.TileSize, -BlockSize.y * HvGrid.TileSize);
    }

    public Vector2 GetWorldPoint()
    {
        IntRect rect = GetGridRect();
        Vector3 at = GridPointToWorldPosition(new GridIndex(rect.x, rect.y));
        return new Vector2(at.X, at.Y);
    }

    protected override void OnWake() => _placeableInteractive = Owner.Get<PlaceableInteractiveObject>();

    protected override void OnEnabled()
    {
        if (_contentType == HvNode.TileType.Furniture)
            EventManager.Game.AddFurnitureContent += HandleAddFurniture;
    }

    protected override void OnDisabled() => EventManager.Game.AddFurnitureContent -= HandleAddFurniture;

    /// <summary>Furniture is applied after the rooms under it, and before anybody is placed there.</summary>
    public void HandleAddFurniture()
    {
        if (RoomManager.instance is not { GridNeedsUpdate: true })
        {
            AddToMap();
            return;
        }

        RoomManager.OnRoomsStamped += AddOnce;

        void AddOnce()
        {
            RoomManager.OnRoomsStamped -= AddOnce;
            // It may be gone by then.
            if (this != null)
                AddToMap();
        }
    }

    /// <summary>Selects the block for the current facing, and the cell for its lower left corner.</summary>
    internal (GridIndex Origin, ContentBlock Block) CurrentFootprint()
    {
        string facing = GetFacingDirection();
        _blockIndex = facing[0] == 'S' ? 0 : 1;
        ContentBlock block = facing[1] == 'E' ? _tileData[_blockIndex] : _tileData[_blockIndex].FlipX();
        GridIndex origin = GetGridPosition();
        _furniturePos = IsShifted(facing) ? origin with { x = origin.x - block.Width } : origin;
        return (_furniturePos, block);
    }

    private static bool IsShifted(string facing) => facing is "SW" or "NE";
}
