using System.Numerics;
using Engine;

namespace Hearthvale.GardenAndLawn;

// The mower goes up one column and down the next.
public sealed partial class Lawn
{
    /// <summary>How many tiles of the serpentine lie behind the mower.</summary>
    private int _mowingCursor;

    /// <summary>Who mowed here last.</summary>
    public Villager? Mower { get; set; }

    /// <summary>It doesn't grow meanwhile.</summary>
    public bool IsBeingMowed => Mower.Ref() is { IsMowing: true };

    private LawnTile TileUnderCursor
    {
        get
        {
            (int column, int step) = Math.DivRem(_mowingCursor, _lawnInfo.Rows);
            return _lawnTiles[column % 2 == 0 ? step : _lawnInfo.Rows - 1 - step, column];
        }
    }

    public bool LawnNeedsMowing() => Tiles.Any(tile => tile.TileData.NeedsMowing);

    public void StartMowing() => _mowingCursor = 0;

    public bool CanStillMow() => _mowingCursor < _lawnTiles.Length;

    /// <summary>Moves on to the next tile that needs mowing.</summary>
    /// <returns>Its position, or zero at the end of the lawn.</returns>
    public Vector3 NextMowTile()
    {
        while (CanStillMow() && !TileUnderCursor.TileData.NeedsMowing)
            _mowingCursor++;
        return CanStillMow() ? TileUnderCursor.Transform.Position : Vector3.Zero;
    }

    public void MowTile()
    {
        if (!CanStillMow())
            return;
        TileUnderCursor.Mow();
        _mowingCursor++;
    }

    public void MowWholeLawn()
    {
        foreach (LawnTile tile in Tiles)
            tile.Mow();
    }
}
