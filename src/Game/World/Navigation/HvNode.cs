using System.Numerics;
using TileMap;

namespace Navigation;

/// <summary>A cell of the scene: its floor, and the furniture that stands on it.</summary>
public sealed class HvNode(FMapContent tileData, Vector3 worldPosition, GridIndex gridCoord, NavGrid grid)
    : Node(worldPosition, gridCoord, grid)
{
    /// <summary>Marks a cell under furniture that nobody should walk through.</summary>
    public const int Furnished = 255;

    private TileType _currentTileType;
    private FMapContent _tileData = tileData;
    private FMapContent? _furnitureTileData;

    /// <summary>What was last applied to a cell.</summary>
    public enum TileType : byte { Tile, Room, Furniture }

    public TileType CurrentTileType => _furnitureTileData is null ? _currentTileType : TileType.Furniture;

    /// <summary>The furniture's footprint where there is one, else the floor.</summary>
    public FMapContent TileData => _furnitureTileData ?? _tileData;

    /// <summary>Only the floor decides: furniture makes a cell costly but never blocks it.</summary>
    public override bool IsWalkable => _tileData.Blocking == FMapBlock.Walkable;

    public bool IsBlocking => !IsWalkable;

    public bool IsOutdoor => _tileData.Material is FMapMaterial.Grass or FMapMaterial.Garden or FMapMaterial.Deck;

    internal bool IsUnderRoof => _tileData.Material is FMapMaterial.Interior or FMapMaterial.InteriorClear;

    public override int MovementPenalty => _furnitureTileData switch
    {
        null => _tileData.MoveCost,
        { Blocking: FMapBlock.Blocked } => Furnished,
        _ => _furnitureTileData.MoveCost,
    };

    internal FMapContent Floor => _tileData;

    /// <summary>Whether somebody here would stand in a wall, a tree or the like.</summary>
    internal bool IsInScenery { get; set; }

    internal bool IsFurnished => _furnitureTileData is not null;

    internal TileType FloorType => _currentTileType;

    /// <summary>Applies content to the cell; null leaves it unchanged.</summary>
    public void OverrideWith(FMapContent? other, TileType type)
    {
        if (other is null)
            return;
        if (type == TileType.Furniture)
        {
            _furnitureTileData = other;
            return;
        }

        _tileData = other;
        _currentTileType = type;
    }

    public void ResetFurniture() => _furnitureTileData = null;

    public override string ToString() => $"HvNode(x:{Gridcoord.x}, y:{Gridcoord.y}, Walkable: {IsWalkable})";
}
