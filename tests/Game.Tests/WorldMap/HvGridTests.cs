using System.Numerics;
using Engine;
using Navigation;
using TileMap;

namespace Game.Tests.WorldMap;

public sealed class HvGridTests : IDisposable
{
    private readonly HvGrid _grid = TestGrid.Build([.. Enumerable.Repeat("5555555555", 40)]);

    public void Dispose()
    {
        World.Clear();
        Statics.Reset();
    }

    [Theory]
    [InlineData(12, 3, 1, 0, 1, 0)]
    [InlineData(-3, 5, 0, 0, 0, 0)]
    [InlineData(-9, 5, -1, 0, 0, 0)]
    [InlineData(200, 2000, 25, 250, 9, 39)]
    public void Points_have_a_cell(float x, float y, int column, int row, int clampedColumn, int clampedRow)
    {
        Assert.Equal(new GridIndex(column, row), _grid.GridIndexFromWorldPoint(new Vector3(x, y, 0), isClamped: false));
        Assert.Equal(new GridIndex(clampedColumn, clampedRow), _grid.GridIndexFromWorldPoint(new Vector3(x, y, 0)));
    }

    [Fact]
    public void Furniture_makes_a_cell_costly_but_not_closed()
    {
        HvNode node = _grid.GetNode(3, 3);
        node.OverrideWith(new FMapContent { MoveCost = 20 }, HvNode.TileType.Furniture);
        Assert.Equal(20, node.MovementPenalty);
        node.OverrideWith(new FMapContent { Blocking = FMapBlock.Blocked }, HvNode.TileType.Furniture);
        Assert.Equal((255, true, false), (node.MovementPenalty, node.IsWalkable, HvGrid.IsWalkablePredicate(node)));
        _grid.ClearToCMap();
        Assert.Equal(HvNode.TileType.Furniture, node.CurrentTileType);
        _grid.ResetFurnitureBlock(new GridIndex(3, 3), new GridIndex(1, 1));
        Assert.Equal(5, node.MovementPenalty);
    }

    [Fact]
    public void The_nearest_fitting_cell_is_found_ring_by_ring()
    {
        HvNode start = _grid.GetNode(5, 5);
        bool Fits(HvNode node) => node.Gridcoord == new GridIndex(5, 7) || node.Gridcoord == new GridIndex(7, 5);
        Assert.Equal(new GridIndex(5, 7), _grid.FindNearestNode(start, Fits)!.Gridcoord);
        Assert.Null(_grid.FindNearestNode(start, Fits, 1));
        Assert.Equal(start, _grid.FindNearestNode(start, _ => true));
    }

    [Fact]
    public void Nobody_stops_on_floor_on_which_a_low_wall_is_drawn()
    {
        HvNode inWall = _grid.GetNode(5, 5), beside = _grid.GetNode(8, 5);
        new SceneObject("wall").Add(new Standing { Corner = inWall.WorldPosition.AsVector2(), Size = new Vector2(1, 1), IsScenery = true });
        World.Tick(0.03f);
        _grid.MarkScenery();

        Assert.Equal((true, false), (inWall.IsWalkable, HvGrid.IsWalkablePredicate(inWall)));
        Assert.True(HvGrid.IsWalkablePredicate(beside));
    }

    [Theory]
    [InlineData(".fff#.", 0)]
    [InlineData(".#ff#.", 3)] // in a room that is full
    public void Whoever_leaves_a_seat_doesnt_go_through_the_wall_before_it(string floor, int column)
    {
        Statics.Reset();
        World.Clear();
        HvGrid grid = TestGrid.Build(floor);
        Assert.Equal(column, grid.FindFloorBeside(grid.GetNode(3, 0).WorldPosition)!.Gridcoord.x);
    }

    [Fact]
    public void Objects_spawn_only_in_the_middle_of_free_floor_above_the_landing()
    {
        for (int x = 0; x < 10; x++)
            for (int y = 0; y < 40; y++)
                _grid.SetNode(x, y, new FMapContent { Material = y == 34 ? FMapMaterial.Sand : FMapMaterial.Grass }, HvNode.TileType.Tile);
        for (int i = 0; i < 50; i++)
            Assert.Contains(_grid.GetRandomSpawnPoint(FMapMaterial.Grass)!.Gridcoord.y, new[] { 31, 32, 36, 37, 38, 39 });
        Assert.Null(_grid.GetRandomSpawnPoint(FMapMaterial.Sand));
    }
}
