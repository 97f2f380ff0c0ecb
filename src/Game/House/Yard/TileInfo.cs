namespace Hearthvale.GardenAndLawn;

public partial class TileInfo
{
    public TileState BaseState;

    /// <summary>What the tile grows or dries to.</summary>
    public TileState NextState = TileState.GreenShort;
    public short Phase = -1;

    /// <summary>The weed on the tile, or -1.</summary>
    public int WeedIndex = -1;

    /// <summary>Percent.</summary>
    public int WeedProb = -1;
}
