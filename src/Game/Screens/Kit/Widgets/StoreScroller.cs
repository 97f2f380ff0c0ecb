using System.Numerics;
using Engine;
using Engine.Interface;

namespace UI.Store;

/// <summary>
/// A list that is scrolled sideways by arrows, wheel or dragging, and comes to rest on whole columns. Beyond <see cref="PanelCap"/>
/// columns it is a ring of reused views, so its cost doesn't grow with the number of items.
/// </summary>
public sealed class StoreScroller : Component
{
    /// <summary>The most columns that have views.</summary>
    public const int PanelCap = 10;

    private const int _positionsPerClick = 3;
    private const float _autoScrollSpeed = 5, _heldScrollSpeed = 3, _minVelocity = 75;

    // More than half a column, so that one notch reaches the next.
    private const float ColumnsPerNotch = 0.6f;

    private readonly List<Component> _views = [];
    private readonly int?[] _shownColumns = new int?[PanelCap];
    private Action<Component, int> _fill = static (_, _) => { };
    private int _count, _columnCount, _position, _heldScrollDirection;
    private float _lastOffset;
    private bool _isDragging;

    public ScrollView ScrollRect { get; internal set; } = null!;

    internal ScrollButtonEvents LeftButton { get; set; } = null!;

    internal ScrollButtonEvents RightButton { get; set; } = null!;

    /// <summary>How many are seen at once; fewer than <see cref="PanelCap"/> - 1.</summary>
    internal int Columns { get; set; }

    internal int Rows { get; set; }

    internal Vector2 Cell { get; set; }

    internal float Spacing { get; set; }

    /// <summary>How far the view reaches beyond the cells.</summary>
    internal Vector2 Margin { get; set; }

    public bool IsInfinite => _columnCount > PanelCap;

    /// <summary>The first visible column. When set, the strip glides there.</summary>
    public int Position
    {
        get => _position;
        set
        {
            ScrollRect.Stop();
            _lastOffset = Offset;
            _position = Clamped(value);
        }
    }

    /// <summary>Whether it still glides towards columns that an arrow has called.</summary>
    internal bool IsGliding => MathF.Abs(_position - Offset) > 0.5f;

    /// <summary>The last position of a strip with ends; 0 if everything is in view.</summary>
    public int ChildCount => Math.Max(0, _columnCount - Columns);

    /// <summary>Several rows are read a screenful at a time, so they are also turned like that.</summary>
    private bool HasPages => Rows > 1;

    private float Pitch => Cell.X + Spacing;

    /// <summary>How far it is scrolled, in columns.</summary>
    private float Offset
    {
        get => -ScrollRect.Content!.AnchoredPosition.X / Pitch;
        set => ScrollRect.Content!.AnchoredPosition = new Vector2(-value * Pitch, 0);
    }

    /// <summary>Shows these items from the start. Several rows are filled a screenful at a time, in reading order.</summary>
    /// <param name="create">Makes an empty view. Views are kept for the next list, which must use the same kind.</param>
    public void Show<TItem, TView>(IReadOnlyList<TItem> items, Func<TView> create, Action<TView, TItem> fill) where TView : Component
    {
        _count = items.Count;
        _fill = (view, index) => fill((TView)view, items[index]);
        int screenful = Columns * Rows;
        _columnCount = HasPages && _count > screenful
            ? (_count + screenful - 1) / screenful * Columns
            : _count / screenful * Columns + Math.Min(_count % screenful, Columns);
        World.Compose(() =>
        {
            while (_views.Count < Math.Min(_columnCount, PanelCap) * Rows)
            {
                _views.Add(create());
                ScrollRect.Content!.With(_views[^1]);
            }
        });
        _views.ForEach(view => view.Owner.SetActive(false));
        Array.Clear(_shownColumns);
        ScrollRect.Content!.SizeDelta = new Vector2(_columnCount, Rows) * (Cell + new Vector2(Spacing)) - new Vector2(Spacing) + 2 * Margin;
        ScrollRect.IsEndless = IsInfinite;
        ScrollRect.WheelStep = Pitch * ColumnsPerNotch;
        SetArrows(ChildCount > 0);
        GoBackToStart();
    }

    public void SetArrows(bool areShown)
    {
        LeftButton.Owner.SetActive(areShown);
        RightButton.Owner.SetActive(areShown);
    }

    public void GoBackToStart() => JumpToItem(0);

    /// <summary>Puts the item's column or page first, as far as the list allows.</summary>
    public void JumpToItem(int index)
    {
        index = Math.Clamp(index, 0, Math.Max(0, _count - 1));
        Position = index / (Columns * Rows) * Columns + (HasPages ? 0 : index % Columns);
        _lastOffset = Offset = _position;
        PlaceViews();
    }

    /// <summary>The views that hold an item, seen or not.</summary>
    public IEnumerable<T> Views<T>() => _views.Where(view => view.Owner.ActiveSelf).OfType<T>();

    /// <summary>The views that are seen once the strip is at rest, in reading order.</summary>
    public IEnumerable<T> Visible<T>()
    {
        int first = (int)MathF.Round(Offset);
        int[] columns = [.. Enumerable.Range(first, Columns).Where(column => _shownColumns[Mod(column, PanelCap)] == column)];
        return Enumerable.Range(0, Rows)
            .SelectMany(row => columns.Select(column => _views[Mod(column, PanelCap) * Rows + row]))
            .Where(view => view.Owner.ActiveSelf)
            .OfType<T>();
    }

    public void toTheRight() => Position = !IsInfinite && _position >= ChildCount ? 0 : Next(1);

    public void toTheLeft() => Position = !IsInfinite && _position <= 0 ? ChildCount : Next(-1);

    protected override void OnWake()
    {
        LeftButton.OnClicked += toTheLeft;
        RightButton.OnClicked += toTheRight;
        LeftButton.OnDown += () => _heldScrollDirection = -1;
        RightButton.OnDown += () => _heldScrollDirection = 1;
        LeftButton.OnUp += () => _heldScrollDirection = 0;
        RightButton.OnUp += () => _heldScrollDirection = 0;
        ScrollRect.DragStarted = () => _isDragging = true;
        ScrollRect.DragStopped = () => _isDragging = false;
    }

    protected override void OnDisabled()
    {
        _isDragging = false;
        _heldScrollDirection = 0;
    }

    protected override void OnFrame()
    {
        if (_heldScrollDirection != 0)
            Offset = Clamped(Offset + _heldScrollDirection * _heldScrollSpeed * Clock.UnscaledDelta);
        if (MathF.Abs(Offset - _lastOffset) > 0.001f)
            _position = Clamped((int)MathF.Round(Offset));
        if (_heldScrollDirection == 0 && !_isDragging && ScrollRect.Velocity.Length() <= _minVelocity)
            Glide();
        _lastOffset = Offset;
        PlaceViews();
    }

    // A long press or the wheel may have left it between two pages.
    private int Next(int direction) => HasPages
        ? ((int)MathF.Round(_position / (float)Columns) + direction) * Columns
        : _position + direction * _positionsPerClick;

    private static int Mod(int value, int count) => (value % count + count) % count;

    private T Clamped<T>(T position) where T : INumber<T> =>
        IsInfinite ? position : T.Clamp(position, T.Zero, T.CreateChecked(ChildCount));

    private void Glide()
    {
        ScrollRect.Stop();
        float way = _position - Offset;
        if (way != 0)
            Offset = MathF.Abs(way) < 0.002f ? _position : Offset + way * MathF.Min(1, _autoScrollSpeed * Clock.UnscaledDelta);
    }

    private void PlaceViews()
    {
        int first = IsInfinite ? (int)MathF.Round(Offset) - (PanelCap - Columns) / 2 : 0;
        for (int column = first; column < first + Math.Min(_columnCount, PanelCap); column++)
        {
            if (_shownColumns[Mod(column, PanelCap)] != column)
                FillColumn(column);
        }
    }

    private void FillColumn(int column)
    {
        int slot = Mod(column, PanelCap), listed = Mod(column, _columnCount);
        _shownColumns[slot] = column;
        for (int row = 0; row < Rows; row++)
        {
            Component view = _views[slot * Rows + row];
            int index = (listed / Columns * Rows + row) * Columns + listed % Columns;
            view.At(Margin.X + column * Pitch, Margin.Y + row * (Cell.Y + Spacing), Cell.X, Cell.Y);
            if (index < _count)
                _fill(view, index);
            view.Owner.SetActive(index < _count);
        }
    }
}
