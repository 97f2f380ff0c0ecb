using System.Numerics;

namespace Engine.Interface;

/// <summary>Space that a layout leaves at its edges.</summary>
public readonly record struct Padding(float Left, float Top, float Right, float Bottom)
{
    public Padding(float all) : this(all, all, all, all)
    {
    }

    public Vector2 Total => new(Left + Right, Top + Bottom);
}

/// <summary>Places the active children of its object.</summary>
public abstract class LayoutGroup : Component, ILayoutContent
{
    private Padding _padding;
    private Vector2 _align = new(0, 1);

    public Padding Padding
    {
        get => _padding;
        set => Set(ref _padding, value);
    }

    /// <summary>The children's alignment when space is left over: (0, 1) is the upper left corner.</summary>
    public Vector2 Align
    {
        get => _align;
        set => Set(ref _align, value);
    }

    protected RectTransform Rect => (RectTransform)Transform;

    public abstract LayoutSize Measure();

    internal abstract void Arrange();

    protected internal override void OnWake() => Rect.Group = this;

    protected internal override void OnEnabled() => Rect.MarkLayout();

    protected internal override void OnRemoved()
    {
        if (ReferenceEquals(Rect.Group, this))
            Rect.Group = null;
    }

    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        if (HasOwner)
            Rect.MarkLayout();
    }

    protected List<RectTransform> Items()
    {
        var items = new List<RectTransform>(Transform.ChildCount);
        foreach (Transform child in Transform.Children)
            if (child is RectTransform rect
                && rect.Owner.ActiveSelf
                && rect.Owner.Get<LayoutElement>() is not { IgnoresLayout: true, Enabled: true })
                items.Add(rect);
        return items;
    }

    /// <summary>Positions a child relative to the upper left corner, y downwards.</summary>
    protected static void Put(RectTransform child, Vector2 corner, Vector2 size)
    {
        child.AnchorMin = child.AnchorMax = new Vector2(0, 1);
        child.SizeDelta = size;
        Vector2 scaled = size * new Vector2(child.LocalScale.X, child.LocalScale.Y);
        child.AnchoredPosition = new Vector2(corner.X + scaled.X * child.Pivot.X, -corner.Y - scaled.Y * (1 - child.Pivot.Y));
    }
}
