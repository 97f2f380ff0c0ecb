using System.Numerics;
using Engine;

namespace Navigation;

/// <summary>Finds paths over the grid on the same object, on a background thread.</summary>
public sealed class Pathfinding : Singleton<Pathfinding>
{
    private readonly PathSearch _search = new();
    private TaskFactory<Node[]?>? _factory;

    static Pathfinding() => Statics.OnReset(() => AnswersInStep = false);

    /// <summary>
    /// Delivers results in the frame after the request instead of whenever the search finishes, so that runs are deterministic.
    /// </summary>
    public static bool AnswersInStep { get; set; }

    /// <summary>Whether paths are reduced to their corners.</summary>
    public bool _reduceWaypoints;

    public NavGrid Grid { get; private set; } = null!;

    protected override void OnWake()
    {
        BecomeInstance();
        Grid = Owner.Get<NavGrid>()!;
        _factory = new TaskFactory<Node[]?>(new PathfindingTaskScheduler());
    }

    protected override void OnRemoved() => (_factory?.Scheduler as PathfindingTaskScheduler)?.Dispose();

    /// <inheritdoc cref="FindPath(Vector3, Vector3, IEnumerable{Node}, CancellationToken)"/>
    public Task<Node[]?> FindPath(Vector3 seekerPosition, Vector3 targetPosition, CancellationToken cancellationToken = default) =>
        FindPath(seekerPosition, targetPosition, [], cancellationToken);

    /// <param name="crowd">Cells where others are at rest, which are better walked round.</param>
    /// <returns>
    /// Cells from the seeker's to the target's, inclusive; null if there is no path. If both are in one cell, it appears twice. Furniture
    /// can be crossed, but costs as much as a detour of 25 steps.
    /// </returns>
    public Task<Node[]?> FindPath(
        Vector3 seekerPosition, Vector3 targetPosition, IEnumerable<Node> crowd, CancellationToken cancellationToken = default)
    {
        // Snapshot the costs now, so that later building doesn't affect the running search.
        PathCosts costs = Grid.Costs;
        int[] crowded = [.. crowd.Select(node => CellOf(node, costs))];
        if (!AnswersInStep)
            return _factory!.StartNew(() => Search(costs, seekerPosition, targetPosition, crowded, cancellationToken), cancellationToken);

        var answer = new TaskCompletionSource<Node[]?>();
        MainThread.Post(() =>
        {
            if (cancellationToken.IsCancellationRequested)
                answer.SetCanceled(cancellationToken);
            else
                answer.SetResult(Search(costs, seekerPosition, targetPosition, crowded, cancellationToken));
        });
        return answer.Task;
    }

    /// <summary>Distance between two cells on open ground: 10 per straight step, 14 per diagonal step.</summary>
    public static int GetDistance(Node nodeA, Node nodeB)
    {
        GridIndex away = nodeA.Gridcoord - nodeB.Gridcoord;
        return PathSearch.Distance(away.x, away.y);
    }

    /// <summary>
    /// Keeps the start and, for each change of direction, the cell one step before the corner. The target itself is not in it.
    /// </summary>
    /// <param name="path">From the end to the start, like the result.</param>
    public static Node[] ReducePointsInPath(IReadOnlyList<Node> path)
    {
        var corners = new List<Node>(path.Count / 2);
        GridIndex before = default;
        for (int i = 1; i < path.Count; i++)
        {
            GridIndex direction = path[i - 1].Gridcoord - path[i].Gridcoord;
            if (direction != before)
                corners.Add(path[i]);
            before = direction;
        }

        corners.Add(path[^1]);
        return [.. corners];
    }

    private Node[]? Search(PathCosts costs, Vector3 seeker, Vector3 goal, int[] crowded, CancellationToken cancellation)
    {
        cancellation.ThrowIfCancellationRequested();
        Node start = Grid.NodeFromPoint(seeker), target = Grid.NodeFromPoint(goal);
        if (start == target)
            return [start, start];

        int[]? cells = _search.Find(costs, CellOf(start, costs), CellOf(target, costs), crowded, cancellation);
        if (cells is null)
            return null;
        Node[] path = Array.ConvertAll(cells, cell => Grid.Grid[cell % costs.Width, cell / costs.Width]);
        if (!_reduceWaypoints)
            return path;
        Array.Reverse(path);
        path = ReducePointsInPath(path);
        Array.Reverse(path);
        return path;
    }

    private static int CellOf(Node node, PathCosts costs) => node.Gridcoord.y * costs.Width + node.Gridcoord.x;
}
