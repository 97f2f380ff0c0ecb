namespace Navigation;

/// <summary>Finds the cheapest path over a grid. Its buffers belong to the search thread and are reused for every search.</summary>
internal sealed class PathSearch
{
    private const int Straight = 10, Diagonal = 14;

    /// <summary>What a step costs where somebody stands or lies.</summary>
    private const short Crowded = 20;

    // Neighbours column by column from the lower left.
    private static readonly (int X, int Y, int Cost)[] s_steps =
    [
        (-1, -1, Diagonal), (-1, 0, Straight), (-1, 1, Diagonal), (0, -1, Straight),
        (0, 1, Straight), (1, -1, Diagonal), (1, 0, Straight), (1, 1, Diagonal),
    ];

    /// <summary>The cells to look at next. One whose cost dropped appears twice.</summary>
    private readonly PriorityQueue<int, ulong> _open = new();

    private int[] _cost = [], _from = [], _seen = [];
    private short[] _crowdedCells = [];
    private int _search;

    public static int Distance(int x, int y)
    {
        x = Math.Abs(x);
        y = Math.Abs(y);
        return Diagonal * Math.Min(x, y) + Straight * Math.Abs(x - y);
    }

    /// <param name="crowded">Cells where others are at rest, which are better walked round.</param>
    /// <returns>Cells from the start to the target, inclusive; null if there is no path.</returns>
    /// <exception cref="OperationCanceledException">The search was cancelled.</exception>
    public int[]? Find(PathCosts grid, int start, int target, int[] crowded, CancellationToken cancellation)
    {
        if (grid.Cells[start] == PathCosts.Closed || grid.Cells[target] == PathCosts.Closed)
            return null;
        Prepare(grid.Cells.Length);
        int width = grid.Width, height = grid.Height, targetX = target % width, targetY = target / width;
        short[] cells = crowded.Length == 0 ? grid.Cells : CellsWithCrowd(grid.Cells, crowded);
        int[] costs = _cost, seen = _seen, from = _from;
        int open = _search * 2, closed = open + 1;

        costs[start] = 0;
        seen[start] = open;
        _open.Enqueue(start, 0);
        while (_open.TryDequeue(out int current, out _))
        {
            if (seen[current] == closed)
                continue;
            cancellation.ThrowIfCancellationRequested();
            if (current == target)
                return Retrace(start, target);
            seen[current] = closed;

            int x = current % width, y = current / width, spent = costs[current];
            foreach ((int stepX, int stepY, int step) in s_steps)
            {
                int nextX = x + stepX, nextY = y + stepY;
                if ((uint)nextX >= (uint)width || (uint)nextY >= (uint)height)
                    continue;
                int next = nextY * width + nextX;
                short penalty = cells[next];
                if (penalty == PathCosts.Closed || seen[next] == closed)
                    continue;
                int cost = spent + step + penalty;
                if (seen[next] == open && cost >= costs[next])
                    continue;
                costs[next] = cost;
                seen[next] = open;
                from[next] = current;
                int ahead = Distance(nextX - targetX, nextY - targetY);
                _open.Enqueue(next, Priority(cost + ahead, ahead, next));
            }
        }

        return null;
    }

    private short[] CellsWithCrowd(short[] cells, int[] crowded)
    {
        if (_crowdedCells.Length != cells.Length)
            _crowdedCells = new short[cells.Length];
        cells.CopyTo(_crowdedCells, 0);
        foreach (int cell in crowded)
            if (cells[cell] is >= 0 and < Crowded)
                _crowdedCells[cell] = Crowded;
        return _crowdedCells;
    }

    private int[] Retrace(int start, int target)
    {
        int length = 1;
        for (int at = target; at != start; at = _from[at])
            length++;
        int[] path = new int[length];
        for (int at = target; length > 0; at = _from[at])
            path[--length] = at;
        return path;
    }

    private void Prepare(int cells)
    {
        if (_cost.Length < cells)
        {
            _cost = new int[cells];
            _from = new int[cells];
            _seen = new int[cells];
            _search = 0;
        }

        _search++;
        _open.Clear();
    }

    /// <summary>Cheapest first, then nearest to the target.</summary>
    private static ulong Priority(int total, int ahead, int cell) => (ulong)total << 40 | (ulong)(uint)ahead << 24 | (uint)cell;
}
