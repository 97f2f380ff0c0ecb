namespace Hearthvale.GardenAndLawn;

/// <summary>The saved state of one lawn.</summary>
public sealed class LawnInfo
{
    /// <summary>Rows and columns.</summary>
    public TileInfo[,] TilesInfo = new TileInfo[0, 0];

    public uint WaterReserve;

    /// <summary>Game time of the sowing.</summary>
    public DateTime Timer;

    /// <summary>Game time of the last catch-up.</summary>
    public DateTime LastUpdateTime;

    /// <summary>Saved, so that the grass also grows for a player who comes often and briefly.</summary>
    public int SecondsSinceLastTileCheck;

    internal int Rows => TilesInfo.GetLength(0);

    internal int Columns => TilesInfo.GetLength(1);

    public static LawnInfo Sow(int rows, int columns)
    {
        var lawn = new LawnInfo { TilesInfo = new TileInfo[rows, columns], Timer = GameSystem.GetGameDateTime() };
        foreach ((_, int row, int column) in lawn.IterateTiles())
            lawn.TilesInfo[row, column] = new TileInfo { BaseState = RandomController.Chance(50) ? TileState.Seeded : TileState.Seeded2 };
        return lawn;
    }

    /// <summary>Row by row.</summary>
    public IEnumerable<(TileInfo Tile, int Row, int Column)> IterateTiles() =>
        from row in Enumerable.Range(0, Rows) from column in Enumerable.Range(0, Columns) select (TilesInfo[row, column], row, column);

    /// <summary>The up to eight tiles around one.</summary>
    public IEnumerable<TileInfo> GetNeighbours(int row, int column) => IterateTiles()
        .Where(other => Math.Max(Math.Abs(other.Row - row), Math.Abs(other.Column - column)) == 1)
        .Select(other => other.Tile);
}
