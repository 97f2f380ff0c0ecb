namespace Hearthvale.GardenAndLawn;

/// <summary>The rules by which grass grows and dries. Every state has two looks, whose numbers follow each other.</summary>
public static class LawnGrowth
{
    /// <summary>When the tiles' progress differs by this much, the lawn evens itself out.</summary>
    private const int MaxProgressSpread = 6;

    /// <summary>Tiles that are further than this never count as left behind.</summary>
    private const int MostProgressBehind = 20;

    private const int PhasesPerState = 3;

    /// <param name="sowWeed">Puts a weed on a row and column, and answers with its index.</param>
    public static void Step(LawnInfo lawn, LawnSettings tuning, Func<int, int, int> sowWeed)
    {
        int[] progress = [.. lawn.IterateTiles().Select(entry => entry.Tile.Progress)];
        int least = progress.Append(MostProgressBehind).Min(), most = progress.Append(0).Max();
        foreach ((TileInfo tile, int row, int column) in lawn.IterateTiles().Where(entry => !entry.Tile.HasWeed))
            tile.WeedProb = lawn.GetNeighbours(row, column).Any(other => other.HasWeed) ? tuning.WeedHighProb : tuning.WeedLowProb;

        foreach ((TileInfo tile, int row, int column) in lawn.IterateTiles())
        {
            if (!tile.HasWeed && RandomController.Chance(tile.WeedProb))
                tile.WeedIndex = sowWeed(row, column);
            if (lawn.WaterReserve > 0)
                MaybeGrow(tile, tuning, least, most);
            else if (RandomController.Chance(tuning.BrownProb))
                Dry(tile);
        }
    }

    private static void MaybeGrow(TileInfo tile, LawnSettings tuning, int least, int most)
    {
        bool grows = RandomController.Chance(tuning.GrowProb);
        if (most - least >= MaxProgressSpread && tile.Progress == least)
            grows = true;
        else if (most - least >= MaxProgressSpread && tile.Progress == most)
            grows &= tile.BaseState is TileState.Brown or TileState.Brown2;

        byte look = RandomController.GetByte(2, 0), nextLook = RandomController.GetByte(2, 0);
        if (grows && tile.IsDrying)
            Recover(tile, look, nextLook);
        else if (grows)
            Grow(tile, look, nextLook);
    }

    private static void Dry(TileInfo tile)
    {
        if (tile.IsDrying)
        {
            tile.BaseState = tile.NextState;
            tile.NextState = TileState.Brown2;
            return;
        }

        tile.NextState = TileState.Brown;
        if (tile.BaseState >= TileState.GreenShort)
            tile.Phase = 0;
    }

    private static void Recover(TileInfo tile, byte look, byte nextLook)
    {
        if (tile.BaseState < TileState.GreenShort)
        {
            tile.NextState = TileState.GreenShort + look;
            if (tile.Phase >= PhasesPerState)
                tile.Phase = 1;
        }
        else if (--tile.Phase < 0)
        {
            tile.BaseState = TileState.GreenShort + look;
            tile.NextState = TileState.GreenMedium + nextLook;
        }
    }

    private static void Grow(TileInfo tile, byte look, byte nextLook)
    {
        if (++tile.Phase < PhasesPerState)
            return;
        if (tile.BaseState >= TileState.GreenLong)
        {
            tile.Phase--;
            return;
        }

        (tile.BaseState, tile.NextState) = tile.BaseState switch
        {
            < TileState.GreenShort => (TileState.GreenShort, TileState.GreenMedium),
            < TileState.GreenMedium => (TileState.GreenMedium, TileState.GreenLong),
            _ => (TileState.GreenLong, TileState.Empty),
        };
        if (look == 0)
            return;

        // A tile of the first look keeps its phase, and so grows on at its next chance.
        tile.BaseState++;
        tile.Phase = -1;
        if (tile.NextState != TileState.Empty)
            tile.NextState += nextLook;
    }
}
