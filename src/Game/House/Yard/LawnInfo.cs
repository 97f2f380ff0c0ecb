namespace Hearthvale.GardenAndLawn;

/// <summary>The saved state of one lawn.</summary>
public partial class LawnInfo
{
    /// <summary>Rows and columns.</summary>
    public TileInfo[,] TilesInfo = new TileInfo[0, 0];
    public uint WaterReserve;
    public DateTime Timer;

    /// <summary>Game time of the last catch-up.</summary>
    public DateTime LastUpdateTime;
}
