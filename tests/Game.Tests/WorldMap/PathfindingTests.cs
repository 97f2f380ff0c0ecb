using System.Numerics;
using Engine;
using Navigation;
using TileMap;

namespace Game.Tests.WorldMap;

public sealed class PathfindingTests : IDisposable
{
    public void Dispose()
    {
        World.Clear();
        Statics.Reset();
    }

    private static async Task<string> Path(int fromX, int fromY, int toX, int toY)
    {
        Node[]? path = await Pathfinding.Instance.FindPath(Centre(fromX, fromY), Centre(toX, toY));
        return path is null ? "none" : string.Join(' ', path.Select(n => $"{n.Gridcoord.x},{n.Gridcoord.y}"));
    }

    private static Vector3 Centre(int x, int y) => new(x * 8 + 4, y * 8 + 4, 0);

    [Fact]
    public async Task The_cheapest_path_is_found()
    {
        TestGrid.Build(
            "..#..",
            "..#..",
            "..#..",
            ".....");
        Assert.Equal("0,2 1,1 2,0 3,1 4,2", await Path(0, 2, 4, 2));
        Assert.Equal("0,0 0,0", await Path(0, 0, 0, 0));
        Assert.Equal("none", await Path(0, 0, 2, 2));
    }

    [Fact]
    public async Task Nobody_crosses_a_closed_wall()
    {
        TestGrid.Build("..#..", "..#..");
        Assert.Equal("none", await Path(0, 0, 4, 0));
    }

    [Theory]
    [InlineData(9, false)]
    [InlineData(20, true)]
    public async Task Furniture_is_crossed_only_when_the_detour_is_very_long(int height, bool crosses)
    {
        string[] rows = [.. Enumerable.Repeat("..f..", height), "....."];
        TestGrid.Build(rows);
        string path = await Path(0, height, 4, height);
        Assert.Equal(crosses, !path.Contains("2,0", StringComparison.Ordinal));
    }

    [Fact]
    public async Task Walkers_pass_round_what_hides_them_and_those_who_stand_there()
    {
        HvGrid grid = TestGrid.Build([.. Enumerable.Repeat("..........", 12)]);
        Assert.Contains("4,5", await Path(0, 5, 8, 5), StringComparison.Ordinal);

        Node[]? around = await Pathfinding.Instance.FindPath(Centre(0, 5), Centre(8, 5), [grid.GetNode(4, 5)]);
        Assert.DoesNotContain(grid.GetNode(4, 5), around!);

        new SceneObject("chest").Add(new Standing { Corner = new Vector2(36, 36), Size = new Vector2(8, 8), Top = 30 });
        World.Tick(0.03f);
        grid.MarkScenery();
        Assert.DoesNotContain("4,5", await Path(0, 5, 8, 5), StringComparison.Ordinal);
    }

    [Fact]
    public async Task A_newly_built_room_changes_the_next_path()
    {
        HvGrid grid = TestGrid.Build("...", "...", "...");
        Assert.Equal("0,1 1,1 2,1", await Path(0, 1, 2, 1));
        int changes = 0;
        HvGrid.OnChange += () => changes++;
        var wall = new FMapContent { Blocking = FMapBlock.Blocked };
        grid.SetGridBlock(
            new GridIndex(1, 1),
            new ContentBlock(0, 0, 1, 5, new FMapContent?[,] { { wall, wall, wall, wall, wall } }),
            HvNode.TileType.Room);
        Assert.Equal(1, changes);
        Assert.Equal("0,1 1,0 2,1", await Path(0, 1, 2, 1));
        grid.ClearToCMap();
        Assert.Equal("0,1 1,1 2,1", await Path(0, 1, 2, 1));
    }

    [Fact]
    public async Task A_cancelled_search_ends_without_a_result()
    {
        TestGrid.Build("...");
        using var giveUp = new CancellationTokenSource();
        giveUp.Cancel();
        await Assert.ThrowsAnyAsync<OperationCanceledException>(() =>
            Pathfinding.Instance.FindPath(Centre(0, 0), Centre(2, 0), giveUp.Token));
    }

    [Fact]
    public void Synchronous_search_results_arrive_with_the_next_frame()
    {
        TestGrid.Build("...");
        Pathfinding.AnswersInStep = true;
        Task<Node[]?> answer = Pathfinding.Instance.FindPath(Centre(0, 0), Centre(2, 0));
        Assert.False(answer.IsCompleted);
        World.Tick(0.03f);
        Assert.True(answer.IsCompletedSuccessfully);
    }

    [Fact]
    public void A_simplified_path_keeps_its_corners()
    {
        HvGrid grid = TestGrid.Build("...", "...", "...");
        Node[] path = [grid.GetNode(2, 2), grid.GetNode(2, 1), grid.GetNode(2, 0), grid.GetNode(1, 0), grid.GetNode(0, 0)];
        Assert.Equal(
            [new GridIndex(2, 1), new GridIndex(1, 0), new GridIndex(0, 0)],
            Pathfinding.ReducePointsInPath(path).Select(n => n.Gridcoord));
    }
}
