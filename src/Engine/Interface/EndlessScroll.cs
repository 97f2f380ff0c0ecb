using System.Numerics;

namespace Engine.Interface;

/// <summary>
/// Lets the things of a scroll view go round: who leaves it at one end comes back at the other. They stand in one line
/// and keep the order of the layout that placed them first.
/// </summary>
public sealed class EndlessScroll : Component
{
    private readonly List<RectTransform> _items = [];
    private ScrollView? _view;
    private float _turn;

    /// <summary>From one thing to the next.</summary>
    public float ItemSpacing { get; private set; }

    public int ItemCount => _items.Count;

    /// <summary>Going round needs more things than can be seen at once.</summary>
    public bool ShouldBeEnabled
    {
        get
        {
            Measure();
            return _view is not null && _items.Count > 1 && ItemSpacing * (_items.Count - 1) >= Along(_view.View.Size);
        }
    }

    /// <summary>Told before a thing goes from one end to the other: with true when it becomes the first.</summary>
    public Action<RectTransform, bool>? Moving { get; set; }

    public bool IsRunning { get; private set; }

    public RectTransform Item(int index) => _items[index];

    /// <summary>Takes over the things that the contents hold now.</summary>
    /// <param name="keepsPosition">Whether the contents stay where they were scrolled to, or begin at their start.</param>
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

    /// <summary>The layout places the things again, and the contents have ends.</summary>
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
