using System.Numerics;
using Metadata;

/// <summary>Shape and size of a board.</summary>
public sealed class GridSettingsSave
{
    public GridSettingsSave()
    {
    }

    public GridSettingsSave(GridSettingsSave other)
        : this(other.Type, other.TileSize, other.GridSize)
    {
    }

    public GridSettingsSave(GridType type, Vector2 tileSize, Vector2 gridSize)
    {
        Type = type;
        TileSize = tileSize;
        GridSize = gridSize;
    }

    public GridType Type { get; set; }

    public Vector2 TileSize { get; set; }

    /// <summary>Columns and rows.</summary>
    public Vector2 GridSize { get; set; }
}
