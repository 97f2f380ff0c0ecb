namespace Hearthvale.GardenAndLawn;

/// <summary>The saved state of one tile of a lawn.</summary>
public sealed class TileInfo
{
    public const int NoWeed = -1;

    public TileState BaseState;

    /// <summary>What the tile grows or dries to.</summary>
    public TileState NextState = TileState.GreenShort;

    public short Phase = -1;

    public int WeedIndex = NoWeed;

    /// <summary>Percent.</summary>
    public int WeedProb = -1;

    internal bool HasWeed => WeedIndex != NoWeed;

    internal bool IsTall => BaseState is >= TileState.GreenMedium and <= TileState.GreenLong2;

    internal bool NeedsMowing => HasWeed || IsTall;

    internal bool IsDrying => NextState is TileState.Brown or TileState.Brown2;

    /// <summary>How far it has come, for keeping the lawn even.</summary>
    internal int Progress => 4 * (int)BaseState + (IsDrying || Phase == -1 ? 0 : Phase);
}
