namespace Navigation;

/// <summary>Column and row of a cell; row 0 is the lowest.</summary>
public readonly record struct GridIndex(int x, int y)
{
    public static GridIndex operator +(GridIndex a, GridIndex b) => new(a.x + b.x, a.y + b.y);

    public static GridIndex operator -(GridIndex a, GridIndex b) => new(a.x - b.x, a.y - b.y);
}
