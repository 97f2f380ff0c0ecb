using System.Numerics;
using Engine;

namespace Navigation;

/// <summary>A grid of square cells in the world.</summary>
public class NavGrid : Component
{
    /// <summary>Makes the node of a cell.</summary>
    public delegate Node NodeBuilder(Vector3 worldPoint, GridIndex gridPosition, NavGrid grid);

    private Node[,] _grid = new Node[0, 0];
    private PathCosts? _costs;

    public Node[,] Grid => _grid;

    /// <summary>Length of a cell's side.</summary>
    public float NodeDiameter { get; private set; }

    public Vector2 WorldSize { get; private set; }

    public GridIndex GridSize { get; private set; }

    public int GridMaxCount => GridSize.x * GridSize.y;

    /// <summary>
    /// A snapshot of the movement costs, rebuilt after a change. Searches on another thread read it, so they never see a half-built room.
    /// </summary>
    internal PathCosts Costs => _costs ??= MeasureCosts();

    /// <param name="build">Called for several columns at once.</param>
    protected void BuildGridInternal(GridIndex size, NodeBuilder build, Vector2 worldSize, Vector2 tileSize)
    {
        GridSize = size;
        WorldSize = worldSize * tileSize.X;
        NodeDiameter = tileSize.X;
        _grid = new Node[GridSize.x, GridSize.y];
        Vector3 first = Transform.Position + new Vector3(NodeDiameter / 2, NodeDiameter / 2, 0);
        Parallel.For(0, size.x, x =>
        {
            for (int y = 0; y < size.y; y++)
                _grid[x, y] = build(first + new Vector3(x, y, 0) * NodeDiameter, new GridIndex(x, y), this);
        });
        CostsChanged();
    }

    protected virtual void CostsChanged() => _costs = null;

    private protected virtual PathCosts MeasureCosts() => new(this);

    /// <summary>The up to eight cells around one, column by column from the lower left.</summary>
    public List<Node> GetNeighbours(Node node)
    {
        var neighbours = new List<Node>(8);
        for (int x = node.Gridcoord.x - 1; x <= node.Gridcoord.x + 1; x++)
            for (int y = node.Gridcoord.y - 1; y <= node.Gridcoord.y + 1; y++)
                if (IsInside(x, y) && (x != node.Gridcoord.x || y != node.Gridcoord.y))
                    neighbours.Add(_grid[x, y]);
        return neighbours;
    }

    /// <param name="isClamped">Whether points outside the grid are clamped to its nearest cell.</param>
    public GridIndex GridIndexFromWorldPoint(Vector3 worldPoint, bool isClamped = true)
    {
        int size = (int)NodeDiameter;
        int x = (int)MathF.Floor(worldPoint.X) / size, y = (int)MathF.Floor(worldPoint.Y) / size;
        return isClamped ? new GridIndex(Math.Clamp(x, 0, GridSize.x - 1), Math.Clamp(y, 0, GridSize.y - 1)) : new GridIndex(x, y);
    }

    public Node NodeFromPoint(Vector3 worldPoint)
    {
        GridIndex index = GridIndexFromWorldPoint(worldPoint);
        return _grid[index.x, index.y];
    }

    protected bool IsInside(int x, int y) => x >= 0 && y >= 0 && x < GridSize.x && y < GridSize.y;
}
