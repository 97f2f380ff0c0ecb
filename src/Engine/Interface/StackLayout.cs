using System.Numerics;

namespace Engine.Interface;

/// <summary>Children in a row or in a column, one after the other.</summary>
public sealed class StackLayout : LayoutGroup
{
    private float _spacing;
    private bool _isVertical, _fillsWidth, _fillsHeight, _isReversed;

    public bool IsVertical
    {
        get => _isVertical;
        set => Set(ref _isVertical, value);
    }

    public float Spacing
    {
        get => _spacing;
        set => Set(ref _spacing, value);
    }

    /// <summary>The last child comes first.</summary>
    public bool IsReversed
    {
        get => _isReversed;
        set => Set(ref _isReversed, value);
    }

    /// <summary>Whether leftover space is also given to children that aren't flexible.</summary>
    public bool FillsWidth
    {
        get => _fillsWidth;
        set => Set(ref _fillsWidth, value);
    }

    public bool FillsHeight
    {
        get => _fillsHeight;
        set => Set(ref _fillsHeight, value);
    }

    public override LayoutSize Measure()
    {
        Vector2 min = Vector2.Zero, preferred = Vector2.Zero, flexible = Vector2.Zero;
        List<RectTransform> items = Items();
        foreach (RectTransform item in items)
        {
            var size = LayoutSize.Of(item);
            min = Add(min, size.Min);
            preferred = Add(preferred, size.Preferred);
            flexible = Add(flexible, size.Flexible);
        }

        Vector2 edges = Padding.Total + Along(Spacing * Math.Max(0, items.Count - 1), 0);
        return new LayoutSize(min + edges, preferred + edges, flexible);
    }

    internal override void Arrange()
    {
        List<RectTransform> items = Items();
        if (items.Count == 0)
            return;
        if (_isReversed)
            items.Reverse();
        Vector2 room = Rect.Size - Padding.Total;
        float along = Main(room) - Spacing * (items.Count - 1), across = Cross(room);
        float[] lengths = Share(items, along);

        float free = MathF.Max(0, along - lengths.Sum());
        float at = free * (_isVertical ? 1 - Align.Y : Align.X);
        for (int i = 0; i < items.Count; i++)
        {
            var wish = LayoutSize.Of(items[i]);
            bool fills = (_isVertical ? _fillsWidth : _fillsHeight) || Cross(wish.Flexible) > 0;
            float breadth = fills
                ? across
                : Math.Clamp(Cross(wish.Preferred), Cross(wish.Min), MathF.Max(Cross(wish.Min), across));
            float beside = (across - breadth) * (_isVertical ? Align.X : 1 - Align.Y);
            Put(items[i], new Vector2(Padding.Left, Padding.Top) + Along(at, beside), Along(lengths[i], breadth));
            at += lengths[i] + Spacing;
        }
    }

    // Each child gets its minimum, then its preferred size as far as space allows, then its share of the rest.
    private float[] Share(List<RectTransform> items, float room)
    {
        float[] lengths = new float[items.Count];
        LayoutSize[] wishes = items.Select(LayoutSize.Of).ToArray();
        float least = wishes.Sum(w => Main(w.Min)), liked = wishes.Sum(w => Main(w.Preferred)), eager = wishes.Sum(w => Main(w.Flexible));
        bool fills = _isVertical ? _fillsHeight : _fillsWidth;
        float part = liked > least ? Math.Clamp((room - least) / (liked - least), 0, 1) : 1;
        float rest = MathF.Max(0, room - liked);
        for (int i = 0; i < lengths.Length; i++)
        {
            lengths[i] = Main(wishes[i].Min) + (Main(wishes[i].Preferred) - Main(wishes[i].Min)) * part;
            if (eager > 0)
                lengths[i] += rest * Main(wishes[i].Flexible) / eager;
            else if (fills)
                lengths[i] += rest / lengths.Length;
        }

        return lengths;
    }

    private float Main(Vector2 v) => _isVertical ? v.Y : v.X;

    private float Cross(Vector2 v) => _isVertical ? v.X : v.Y;

    private Vector2 Along(float main, float cross) => _isVertical ? new Vector2(cross, main) : new Vector2(main, cross);

    private Vector2 Add(Vector2 sum, Vector2 next) => Along(Main(sum) + Main(next), MathF.Max(Cross(sum), Cross(next)));
}
