using System.Numerics;

namespace Engine.Interface;

/// <summary>An object's minimum size, preferred size and weight for leftover space.</summary>
public readonly record struct LayoutSize(Vector2 Min, Vector2 Preferred, Vector2 Flexible = default)
{
    /// <summary>An object's layout sizes. Its layout element takes precedence over its contents.</summary>
    public static LayoutSize Of(RectTransform rect)
    {
        Vector2 min = Vector2.Zero, preferred = Vector2.Zero, flexible = Vector2.Zero;
        LayoutElement? own = null;
        foreach (Component component in rect.Owner.Components)
        {
            if (!component.Enabled)
                continue;
            if (component is LayoutElement element)
                own = element;
            else if (component is ILayoutContent content)
            {
                LayoutSize size = content.Measure();
                min = Vector2.Max(min, size.Min);
                preferred = Vector2.Max(preferred, size.Preferred);
                flexible = Vector2.Max(flexible, size.Flexible);
            }
        }

        if (own is not null)
        {
            min = Choose(own.Min, min);
            preferred = Choose(own.Preferred, preferred);
            flexible = Choose(own.Flexible, flexible);
        }

        return new LayoutSize(min, Vector2.Max(min, preferred), flexible);
    }

    private static Vector2 Choose(Vector2 own, Vector2 other) => new(own.X >= 0 ? own.X : other.X, own.Y >= 0 ? own.Y : other.Y);
}

/// <summary>A component whose contents have a size of their own, such as a text.</summary>
public interface ILayoutContent
{
    LayoutSize Measure();
}

/// <summary>A component that sets the size of its own object.</summary>
public interface ILayoutFitter
{
    bool Enabled { get; }

    void Fit(RectTransform rect);
}
