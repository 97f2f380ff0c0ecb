using System.Numerics;
using Engine;
using TileMap;

namespace Navigation;

/// <summary>A scene's walk grid. It loads the floor at the start; rooms and furniture then apply their footprints.</summary>
public sealed partial class HvGrid : NavGrid
{
    public const int TileSize = 8;
    public const int TileRadius = 4;
    private const int DefaultSearchCutoff = 100;

    private static readonly SceneInstance<HvGrid> s_instance = new();

    /// <summary>The cells whose floor has changed since it was loaded.</summary>
    private readonly List<HvNode> _stamped = [];

    private bool _openChangeBlock;
    private List<HvNode>? _walkable;

    private List<HvNode> Walkable => _walkable ??= [.. FilterTiles(static node => node.IsWalkable)];

    static HvGrid() => Statics.OnReset(() => OnChange = null);

    /// <summary>Raised when cells changed: once for a whole footprint.</summary>
    public static event Action? OnChange;

    /// <summary>The scene's grid; logs and returns null if there isn't one.</summary>
    public static HvGrid Instance
    {
        get
        {
            if (s_instance.Value is { } grid)
                return grid;
            if (Engine.World.Find<HvGrid>() is { } found)
                s_instance.Set(found);
            else
                Log.Error($"An instance of {typeof(HvGrid).FullName} is needed in scene, but there is none.");
            return s_instance.Value!;
        }
    }

    /// <summary>The floor of the scene; set before the grid starts.</summary>
    public ContentBlock _baseCMapData;

    /// <summary>Whether the floor is loaded and all listeners have been notified.</summary>
    public bool IsReady { get; private set; }

    protected override void OnStart() => SetupGrid();

    /// <summary>Builds the cells, then notifies rooms, furniture and all other listeners, in that order.</summary>
    public void SetupGrid()
    {
        BuildGrid(_baseCMapData.Content, new Vector2(_baseCMapData.Width, _baseCMapData.Height), new Vector2(TileSize));
        EventManager.Game.OnMapReadyForRoom();
        EventManager.Game.OnAddFurnitureContent();
        EventManager.Game.OnMapReady();
        IsReady = true;
        MarkScenery();
        Changed();
    }

    public void BuildGrid(FMapContent?[,] tileContent, Vector2 worldSize, Vector2 tileSize)
    {
        var size = new GridIndex(tileContent.GetLength(0), tileContent.GetLength(1));
        BuildGridInternal(
            size,
            (point, index, grid) => new HvNode(tileContent[index.x, index.y] ?? new FMapContent(), point, index, grid),
            worldSize,
            tileSize);
    }

    /// <summary>Takes all rooms off the floor again. Furniture stays.</summary>
    public void ClearToCMap()
    {
        FMapContent?[,] floor = _baseCMapData.Content;
        foreach (HvNode cell in _stamped)
            cell.OverrideWith(floor[cell.Gridcoord.x, cell.Gridcoord.y], HvNode.TileType.Tile);
        _stamped.Clear();
        CostsChanged();
    }

    /// <summary>The cell at the index, clamped to the grid.</summary>
    public HvNode GetNode(int x, int y) => At(Math.Clamp(x, 0, GridSize.x - 1), Math.Clamp(y, 0, GridSize.y - 1));

    public HvNode GetNode(GridIndex index) => GetNode(index.x, index.y);

    public HvNode NodeFromWorldPoint(Vector3 worldPoint) => (HvNode)NodeFromPoint(worldPoint);

    public void SetNode(int x, int y, FMapContent? tileContent, HvNode.TileType type)
    {
        HvNode cell = GetNode(x, y);
        cell.OverrideWith(tileContent, type);
        if (tileContent is not null && type != HvNode.TileType.Furniture)
            _stamped.Add(cell);
        if (!_openChangeBlock)
            Changed();
    }

    public void SetNode(GridIndex index, FMapContent? tileContent, HvNode.TileType type) => SetNode(index.x, index.y, tileContent, type);

    /// <summary>Applies a footprint to the floor; cells outside the grid are skipped.</summary>
    /// <param name="startPos">Where its lower left cell goes.</param>
    public void SetGridBlock(GridIndex startPos, ContentBlock block, HvNode.TileType type)
    {
        _openChangeBlock = true;
        try
        {
            for (int x = 0; x < block.Width; x++)
                for (int y = 0; y < block.Height; y++)
                    if (IsInside(startPos.x + x, startPos.y + y))
                        SetNode(startPos.x + x, startPos.y + y, block.Content[x, y], type);
        }
        finally
        {
            _openChangeBlock = false;
            Changed();
        }
    }

    /// <summary>Removes a piece's own cells, leaving those of neighbouring pieces.</summary>
    public void ResetFurniture(GridIndex startPos, ContentBlock block)
    {
        for (int x = 0; x < block.Width; x++)
            for (int y = 0; y < block.Height; y++)
                if (block.Content[x, y] is not null && IsInside(startPos.x + x, startPos.y + y))
                    At(startPos.x + x, startPos.y + y).ResetFurniture();
        Changed();
    }

    public void ResetFurnitureBlock(GridIndex startPos, GridIndex blockSize)
    {
        for (int x = startPos.x; x < startPos.x + blockSize.x; x++)
            for (int y = startPos.y; y < startPos.y + blockSize.y; y++)
                if (IsInside(x, y))
                    At(x, y).ResetFurniture();
        Changed();
    }

    public override string ToString() => $"{base.ToString()} | GridSize: {GridSize}, IsReady: {IsReady}";

    protected override void CostsChanged()
    {
        base.CostsChanged();
        _walkable = null;
    }

    private HvNode At(int x, int y) => (HvNode)Grid[x, y];

    private void Changed()
    {
        CostsChanged();
        OnChange?.Invoke();
    }
}
