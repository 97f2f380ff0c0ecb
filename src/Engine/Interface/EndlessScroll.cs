using System.Numerics;

namespace Engine.Interface;

/// <summary>
/// Makes a scroll view wrap around: an item that leaves at one end re-enters at the other. The items form one line, in the order of their
/// initial layout.
/// </summary>
public sealed class EndlessScroll : Component
{
    private readonly List<RectTransform> _items = [];
    private ScrollView? _view;
    private float _turn;

    /// <summary>The distance from one item to the next.</summary>
    public float ItemSpacing { get; private set; }

    public int ItemCount => _items.Count;

    /// <summary>Wrapping needs more items than are visible at once.</summary>
    public bool ShouldBeEnabled
    {
        get
        {
            Measure();
            return _view is not null && _items.Count > 1 && ItemSpacing * (_items.Count - 1) >= Along(_view.View.Size);
        }
    }

    /// <summary>Called before an item wraps around; the flag is true when it becomes the first.</summary>
    public Action<RectTransform, bool>? Moving { get; set; }

    public bool IsRunning { get; private set; }

    public RectTransform Item(int index) => _items[index];

    /// <summary>Starts wrapping the content's current items.</summary>
    /// <param name="keepsPosition">Whether to keep the scroll position or reset it to the start.</param>
    public void Begin(bool keepsPosition)
    {
        Stop();
        Layouts.RebuildMarked();
        Measure();
        if (_view?.Content is not { } content)
            return;
        if (!keepsPosition)
            _view.NormalisedPosition = new Vector2(0, 1);
        if (!ShouldBeEnabled)
            return;
        if (content.Owner.Get<LayoutGroup>() is { } layout)
            layout.Enabled = false;
        _turn = ItemSpacing * _items.Count;
        _view.IsEndless = true;
        IsRunning = true;
    }

    /// <summary>Stops wrapping and returns the items to the layout.</summary>
    public void Stop()
    {
        if (!IsRunning || _view == null)
            return;
        IsRunning = false;
        _view.IsEndless = false;
        if (_view.Content?.Owner.Get<LayoutGroup>() is { } layout)
        {
            layout.Enabled = true;
            (layout.Transform as RectTransform)?.MarkLayout();
        }
    }

    protected internal override void OnLateFrame()
    {
        if (!IsRunning || _view == null)
            return;
        Rect seen = _view.View.WorldRect;
        float middle = Along(seen.Centre);
        foreach (RectTransform item in _items)
        {
            float away = Along(item.WorldRect.Centre) - middle;
            if (MathF.Abs(away) <= _turn / 2 + ItemSpacing / 2)
                continue;
            Moving?.Invoke(item, away > 0 == _view.IsHorizontal);
            item.AnchoredPosition -= Line(_turn * MathF.Round(away / _turn));
        }
    }

    private void Measure()
    {
        _view ??= Owner.Get<ScrollView>();
        _items.Clear();
        if (_view?.Content is not { } content)
            return;
        foreach (Transform child in content.Children)
            if (child is RectTransform { Owner.ActiveSelf: true } item)
                _items.Add(item);
        if (_items.Count > 1)
            ItemSpacing = MathF.Abs(Along(_items[1].WorldRect.Centre - _items[0].WorldRect.Centre));
    }

    private float Along(Vector2 v) => _view!.IsHorizontal ? v.X : v.Y;

    private Vector2 Line(float length) => _view!.IsHorizontal ? new Vector2(length, 0) : new Vector2(0, length);
}
