using System.Numerics;
using Engine;
using Engine.Interface;

/// <summary>Extension methods that position widgets. Each returns the widget for chaining.</summary>
public static class Placing
{
    private static readonly Vector2 s_upperLeft = new(0, 1);

    /// <summary>Counted from the parent's upper left corner, y downwards.</summary>
    public static T At<T>(this T part, float x, float y, float width, float height) where T : Component =>
        Place(part, s_upperLeft, s_upperLeft, s_upperLeft, new Vector2(x, -y), new Vector2(width, height));

    /// <summary>Anchors to a point of the parent, given as fractions of its size: (0, 0) is bottom left, (1, 1) top right.</summary>
    /// <param name="x">Offset from that anchor to the same point of the widget, y upwards.</param>
    public static T Pin<T>(this T part, float shareX, float shareY, float x, float y, float width, float height) where T : Component
    {
        var point = new Vector2(shareX, shareY);
        return Place(part, point, point, point, new Vector2(x, y), new Vector2(width, height));
    }

    /// <summary>Centred in the parent.</summary>
    public static T Middle<T>(this T part, float width, float height) where T : Component => part.Pin(0.5f, 0.5f, 0, 0, width, height);

    /// <summary>Fills the parent, minus the margins.</summary>
    public static T Fill<T>(this T part, float left = 0, float top = 0, float right = 0, float bottom = 0) where T : Component
    {
        Place(part, Vector2.Zero, Vector2.One, new Vector2(0.5f), Vector2.Zero, Vector2.Zero);
        Rect(part).OffsetMin = new Vector2(left, bottom);
        Rect(part).OffsetMax = new Vector2(-right, -top);
        return part;
    }

    /// <summary>Along the parent's upper edge.</summary>
    public static T Top<T>(this T part, float height, float top = 0, float left = 0, float right = 0) where T : Component
    {
        Place(part, s_upperLeft, Vector2.One, new Vector2(0.5f, 1), Vector2.Zero, Vector2.Zero);
        Rect(part).OffsetMin = new Vector2(left, -top - height);
        Rect(part).OffsetMax = new Vector2(-right, -top);
        return part;
    }

    /// <summary>Along the parent's lower edge.</summary>
    public static T Bottom<T>(this T part, float height, float bottom = 0, float left = 0, float right = 0) where T : Component
    {
        Place(part, Vector2.Zero, new Vector2(1, 0), new Vector2(0.5f, 0), Vector2.Zero, Vector2.Zero);
        Rect(part).OffsetMin = new Vector2(left, bottom);
        Rect(part).OffsetMax = new Vector2(-right, bottom + height);
        return part;
    }

    /// <summary>Along the parent's left edge.</summary>
    public static T Left<T>(this T part, float width, float left = 0, float top = 0, float bottom = 0) where T : Component
    {
        Place(part, Vector2.Zero, s_upperLeft, new Vector2(0, 0.5f), Vector2.Zero, Vector2.Zero);
        Rect(part).OffsetMin = new Vector2(left, bottom);
        Rect(part).OffsetMax = new Vector2(left + width, -top);
        return part;
    }

    /// <summary>Along the parent's right edge.</summary>
    public static T Right<T>(this T part, float width, float right = 0, float top = 0, float bottom = 0) where T : Component
    {
        Place(part, new Vector2(1, 0), Vector2.One, new Vector2(1, 0.5f), Vector2.Zero, Vector2.Zero);
        Rect(part).OffsetMin = new Vector2(-right - width, bottom);
        Rect(part).OffsetMax = new Vector2(-right, -top);
        return part;
    }

    /// <summary>Its preferred size in a row or column.</summary>
    public static T PreferredSize<T>(this T part, float width, float height) where T : Component
    {
        part.Owner.GetOrAdd<LayoutElement>().Preferred = new Vector2(width, height);
        return part;
    }

    /// <summary>Keeps it this wide when its row is too short for everything.</summary>
    public static T LeastWidth<T>(this T part, float width) where T : Component
    {
        part.Owner.GetOrAdd<LayoutElement>().Min = new Vector2(width, -1);
        return part;
    }

    /// <summary>Its share of the remaining space in a row or column.</summary>
    public static T Grows<T>(this T part, float width = 1, float height = -1) where T : Component
    {
        part.Owner.GetOrAdd<LayoutElement>().Flexible = new Vector2(width, height);
        return part;
    }

    /// <summary>Keeps its own position instead of being placed by the row or column.</summary>
    public static T IgnoreLayout<T>(this T part) where T : Component
    {
        part.Owner.GetOrAdd<LayoutElement>().IgnoresLayout = true;
        return part;
    }

    /// <summary>Becomes as large as its contents.</summary>
    public static T FitToContent<T>(this T part, bool width = false, bool height = true) where T : Component
    {
        SizeFitter fitter = part.Owner.GetOrAdd<SizeFitter>();
        fitter.FitsWidth = width;
        fitter.FitsHeight = height;
        return part;
    }

    /// <summary>Degrees, counter-clockwise.</summary>
    public static T Rotated<T>(this T part, float angle) where T : Component
    {
        part.Transform.LocalAngles = new Vector3(0, 0, angle);
        return part;
    }

    public static T Scaled<T>(this T part, float scale) where T : Component
    {
        part.Transform.LocalScale = new Vector3(scale, scale, 1);
        return part;
    }

    public static T Hidden<T>(this T part) where T : Component
    {
        part.Owner.SetActive(false);
        return part;
    }

    public static T Named<T>(this T part, string name) where T : Component
    {
        part.Name = name;
        return part;
    }

    /// <summary>Adds children, the first at the back.</summary>
    public static T With<T>(this T part, params ReadOnlySpan<Component?> children) where T : Component
    {
        foreach (Component? child in children)
            child?.Transform.SetParent(part.Transform, keepWorldPlace: false);
        return part;
    }

    public static RectTransform Rect(this Component part) => (RectTransform)part.Transform;

    private static T Place<T>(T part, Vector2 anchorMin, Vector2 anchorMax, Vector2 pivot, Vector2 position, Vector2 size)
        where T : Component
    {
        RectTransform rect = Rect(part);
        rect.AnchorMin = anchorMin;
        rect.AnchorMax = anchorMax;
        rect.Pivot = pivot;
        rect.AnchoredPosition = position;
        rect.SizeDelta = size;
        return part;
    }
}
