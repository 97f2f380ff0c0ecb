using System.Numerics;
using Engine;
using Navigation;
using TileMap;

namespace Measures;

internal static class MapMeasures
{
    private const int Width = 360, Height = 312;

    public static IEnumerable<(string Name, double Ratio, double Limit)> Run()
    {
        // Rows of walls with one gap each, left and right in turn, and furniture strewn between them.
        var content = new FMapContent?[Width, Height];
        var furniture = new FMapContent { Blocking = FMapBlock.Blocked };
        for (int x = 0; x < Width; x++)
            for (int y = 0; y < Height; y++)
                content[x, y] = new FMapContent { Blocking = IsWall(x, y) ? FMapBlock.Blocked : FMapBlock.Walkable };

        var thing = new SceneObject("grid");
        HvGrid grid = thing.Add<HvGrid>();
        grid._baseCMapData = new ContentBlock(0, 0, Width, Height, content);
        Pathfinding pathfinding = thing.Add<Pathfinding>();
        World.Tick(0.03f);
        for (int x = 5; x < Width; x += 9)
            for (int y = 5; y < Height; y += 7)
                grid.SetNode(x, y, furniture, HvNode.TileType.Furniture);

        Vector3 from = new(84, 84, 0), to = new(Width * 8 - 84, Height * 8 - 84, 0);
        var plain = new PlainSearch(grid);
        if (pathfinding.FindPath(from, to).Result!.Length != plain.Find(10, 10, Width - 11, Height - 11))
            throw new InvalidOperationException("The two searches disagree, so their times say nothing.");
        yield return ("a path across the furnished island / a plain search over arrays",
            Yardstick.Ratio(() => pathfinding.FindPath(from, to).Wait(), () => plain.Find(10, 10, Width - 11, Height - 11)), 1);
        // As large as the house with all its rooms.
        var rooms = new ContentBlock(0, 0, 120, 120, content);
        Yardstick.WarmUp(Stamp);
        yield return ("stamping the grid anew / sorting 20,000 numbers", Yardstick.Ratio(Stamp, Yardstick.SortNumbers), 1.2);
        World.Clear();

        void Stamp()
        {
            grid.ClearToCMap();
            grid.SetGridBlock(new GridIndex(100, 100), rooms, HvNode.TileType.Room);
            // The next search reads them. Waiting for one would measure how soon its thread wakes up.
            _ = grid.Costs;
        }
    }

    private static bool IsWall(int x, int y) => y % 60 == 30 && (y / 60 % 2 == 0 ? x < 300 : x > 60);

    /// <summary>The textbook search: arrays for costs and parents, the library's queue for what is open.</summary>
    private sealed class PlainSearch(HvGrid grid)
    {
        private readonly int[] _costs = new int[Width * Height], _from = new int[Width * Height];
        private readonly bool[] _isClosed = new bool[Width * Height];
        private readonly int[] _penalties = [.. from y in Enumerable.Range(0, Height)
                                                from x in Enumerable.Range(0, Width)
                                                let node = grid.GetNode(x, y)
                                                select node.IsWalkable ? node.MovementPenalty : -1];

        /// <returns>Cells on the way.</returns>
        public int Find(int fromX, int fromY, int toX, int toY)
        {
            Array.Fill(_costs, int.MaxValue);
            Array.Clear(_isClosed);
            int start = fromY * Width + fromX, target = toY * Width + toX;
            var open = new PriorityQueue<int, (int, int)>();
            _costs[start] = 0;
            open.Enqueue(start, default);
            while (open.TryDequeue(out int current, out _))
            {
                if (_isClosed[current])
                    continue;
                _isClosed[current] = true;
                if (current == target)
                    break;
                for (int dx = -1; dx <= 1; dx++)
                    for (int dy = -1; dy <= 1; dy++)
                    {
                        int x = current % Width + dx, y = current / Width + dy, next = y * Width + x;
                        if (x < 0 || y < 0 || x >= Width || y >= Height || _penalties[next] < 0 || _isClosed[next])
                            continue;
                        int cost = _costs[current] + (dx != 0 && dy != 0 ? 14 : 10) + _penalties[next];
                        if (cost >= _costs[next])
                            continue;
                        _costs[next] = cost;
                        _from[next] = current;
                        int ahead = Distance(x - toX, y - toY);
                        open.Enqueue(next, (cost + ahead, ahead));
                    }
            }

            int length = 1;
            for (int at = target; at != start; at = _from[at])
                length++;
            return length;
        }

        private static int Distance(int x, int y)
        {
            x = Math.Abs(x);
            y = Math.Abs(y);
            return 14 * Math.Min(x, y) + 10 * Math.Abs(x - y);
        }
    }
}
