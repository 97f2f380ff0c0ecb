/*
 * Keeps the lawn of one room: its water reserve, its tiles and their weeds. OnWake takes the
 * stored LawnInfo of the room, or sows a new one, and builds a LawnTile for each of its tiles.
 * LogicUpdate then catches up on the time passed and advances the tiles in whole steps, drawing
 * them after each.
 */
using System.Numerics;

namespace Hearthvale.GardenAndLawn;

/// <summary>A lawn of tiles that grow, turn brown and get weeds.</summary>
public sealed partial class Lawn : YardPlot
{
    /// <summary>Game seconds between two steps of the tiles.</summary>
    public int LawnTimerInterval = 25000;

    private static readonly Vector2 s_weedSpread = new(50, 32);

    private LawnInfo _lawnInfo = new();
    private LawnTile[,] _lawnTiles = new LawnTile[0, 0];

    public override uint WaterLevel
    {
        get => _lawnInfo.WaterReserve;
        set => _lawnInfo.WaterReserve = value;
    }

    /// <summary>Row by row.</summary>
    public IEnumerable<LawnTile> Tiles => _lawnTiles.Cast<LawnTile>();

    /// <summary>Whether no grass has come up yet.</summary>
    public bool IsBare => Tiles.All(static tile => tile.TileData.BaseState is TileState.Seeded or TileState.Seeded2 or TileState.Empty);

    private static LawnSettings Tuning => Manager.LawnAndGarden.Lawn;

    public override void LogicUpdate()
    {
        // Nobody could pay the gardener since the last update if it lies before an absence.
        bool isTended = HiredHelp.Gardener.IsPaidAt(_lawnInfo.LastUpdateTime);
        // This moves LastUpdateTime on, so the gardener has to be checked before it.
        _lawnInfo.SecondsSinceLastTileCheck += CatchUp(ref _lawnInfo.LastUpdateTime, Tuning);
        int interval = Math.Max(1, LawnTimerInterval);
        // The remainder is carried over: 60000 seconds at an interval of 25000 make two steps and
        // leave 10000. The lower limit of 1 keeps an interval of zero from looping forever.
        for (; _lawnInfo.SecondsSinceLastTileCheck > interval; _lawnInfo.SecondsSinceLastTileCheck -= interval)
            StepTiles(isTended);
    }

    public void SetLawnAsLong()
    {
        foreach (LawnTile tile in Tiles)
        {
            tile.TileData.BaseState = TileState.GreenLong;
            tile.TileData.NextState = TileState.GreenLong2;
            tile.Draw();
        }
    }

    // Unlike a flower bed, a lawn goes on losing water in the rain.
    protected override uint NextReserve(uint reserve, bool isRaining)
    {
        // Whole-number division: an increment of 10 gives 2 in rain, and one below 4 gives
        // nothing.
        uint gain = IsBeingWatered ? Tuning.WateringIncrement : isRaining ? Tuning.WateringIncrement / 4 : 0;
        reserve = Math.Min(reserve + gain, Tuning.WaterReserveMax);
        return IsBeingWatered ? reserve : Drain(reserve, Tuning);
    }

    protected override void OnWake()
    {
        base.OnWake();
        LawnDesign design = Room.Design!.Lawn!;
        // An existing lawn is kept, so the array below takes its size from the stored info and not
        // from the design.
        Manager.Lawns.TryAdd(Room.roomID, LawnInfo.Sow(design.Rows, design.Columns));
        _lawnInfo = Manager.Lawns[Room.roomID];

        _lawnTiles = new LawnTile[_lawnInfo.Rows, _lawnInfo.Columns];
        foreach ((TileInfo tile, int row, int column) in _lawnInfo.IterateTiles())
            _lawnTiles[row, column] = LawnTile.Create(tile, Transform, design.PlaceOf(row, column));
    }

    private void StepTiles(bool isTended)
    {
        // Indices that no longer stand for a weed are cleared first, so that the growth step
        // doesn't count them.
        foreach (TileInfo tile in _lawnInfo.TilesInfo)
            if (tile.HasWeed && !CollectiblesManager.IsWeed(tile.WeedIndex))
                tile.WeedIndex = TileInfo.NoWeed;
        LawnGrowth.Step(
            _lawnInfo, Tuning, (row, column) => isTended || CollectiblesManager.IsGardenFull ? TileInfo.NoWeed : SowWeed(row, column));
        foreach (LawnTile tile in Tiles)
            tile.Draw();
    }

    private int SowWeed(int row, int column)
    {
        (float sin, float cos) = MathF.SinCos(RandomController.GetFloat(MathF.Tau, 0));
        // The square root spreads weeds evenly over an ellipse instead of crowding its centre: a
        // draw of 0.25 lands at half the radius, at most 25 units sideways and 16 up or down.
        Vector2 offset = new Vector2(cos, sin) * MathF.Sqrt(RandomController.GetFloat(1, 0)) * s_weedSpread;
        return CollectiblesManager.SpawnWeedAt(_lawnTiles[row, column].Transform.Position + new Vector3(offset, 0));
    }
}
