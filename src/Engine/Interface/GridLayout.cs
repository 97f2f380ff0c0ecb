using System.Numerics;

namespace Engine.Interface;

/// <summary>Children of one size in rows, from the upper left corner.</summary>
public sealed class GridLayout : LayoutGroup
{
    private Vector2 _cell = new(100, 100), _spacing;
    private int _columns, _rows;

    public Vector2 Cell
    {
        get => _cell;
        set => Set(ref _cell, value);
    }

    public Vector2 Spacing
    {
        get => _spacing;
        set => Set(ref _spacing, value);
    }

    /// <summary>Cells per row; 0 uses as many as fit.</summary>
    public int Columns
    {
        get => _columns;
        set => Set(ref _columns, value);
    }

    /// <summary>Cells per column, in which case columns are filled first; 0 for no limit.</summary>
    public int Rows
    {
        get => _rows;
        set => Set(ref _rows, value);
    }

    public override LayoutSize Measure()
    {
        int count = Items().Count;
        (int columns, int rows) = Shape(count, Rect.Width);
        Vector2 size = Extent(columns, rows) + Padding.Total;
        return new LayoutSize(size, size);
    }

    internal override void Arrange()
    {
        List<RectTransform> items = Items();
        (int columns, int rows) = Shape(items.Count, Rect.Width);
        Vector2 free = Rect.Size - Padding.Total - Extent(columns, rows);
        Vector2 start = new(Padding.Left + free.X * Align.X, Padding.Top + free.Y * (1 - Align.Y));
        for (int i = 0; i < items.Count; i++)
        {
            Vector2 place = _rows > 0 && _columns == 0 ? new Vector2(i / rows, i % rows) : new Vector2(i % columns, i / columns);
            Put(items[i], start + place * (_cell + _spacing), _cell);
        }
    }

    private (int Columns, int Rows) Shape(int count, float width)
    {
        if (_rows > 0 && _columns == 0)
            return (Math.Max(1, (count + _rows - 1) / _rows), _rows);
        int columns = _columns > 0
            ? _columns
            : Math.Max(1, (int)((width - Padding.Total.X + _spacing.X + 0.001f) / MathF.Max(1, _cell.X + _spacing.X)));
        return (columns, (count + columns - 1) / columns);
    }

    private Vector2 Extent(int columns, int rows) =>
        Vector2.Max(Vector2.Zero, new Vector2(columns, rows) * (_cell + _spacing) - _spacing);
}
