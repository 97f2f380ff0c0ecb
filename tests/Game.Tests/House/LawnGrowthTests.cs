using Hearthvale.GardenAndLawn;

namespace Game.Tests.House;

public sealed class LawnGrowthTests
{
    [Fact]
    public void A_dry_tile_turns_brown_in_three_steps_and_water_brings_it_back()
    {
        LawnInfo lawn = Row(new TileInfo { BaseState = TileState.GreenShort });
        var tuning = new LawnSettings { BrownProb = 100, GrowProb = 100 };
        TileState Step()
        {
            LawnGrowth.Step(lawn, tuning, (_, _) => 0);
            return lawn.TilesInfo[0, 0].BaseState;
        }

        Assert.Equal([TileState.GreenShort, TileState.Brown, TileState.Brown2], [Step(), Step(), Step()]);
        lawn.WaterReserve = 1;
        Assert.InRange(Step(), TileState.GreenShort, TileState.GreenShort2);
    }

    [Fact]
    public void A_tile_that_is_far_behind_grows_whatever_its_luck()
    {
        LawnInfo lawn = Row(new TileInfo(), new TileInfo { BaseState = TileState.GreenShort });
        lawn.WaterReserve = 1;

        LawnGrowth.Step(lawn, new LawnSettings(), (_, _) => 0);

        Assert.Equal([0, -1], lawn.IterateTiles().Select(entry => (int)entry.Tile.Phase));
    }

    [Fact]
    public void Weeds_spread_to_their_neighbours_one_tile_a_step()
    {
        LawnInfo lawn = Row(new TileInfo { WeedIndex = 7 }, new TileInfo(), new TileInfo());

        LawnGrowth.Step(lawn, new LawnSettings { WeedHighProb = 100 }, (_, column) => column);

        Assert.Equal([7, 1, -1], lawn.IterateTiles().Select(entry => entry.Tile.WeedIndex));
    }

    private static LawnInfo Row(params TileInfo[] tiles)
    {
        var lawn = new LawnInfo { TilesInfo = new TileInfo[1, tiles.Length] };
        for (int i = 0; i < tiles.Length; i++)
            lawn.TilesInfo[0, i] = tiles[i];
        return lawn;
    }
}
