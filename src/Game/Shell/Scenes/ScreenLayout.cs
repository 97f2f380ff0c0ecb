using System.Numerics;
using Engine;
using Engine.Interface;
using Engine.Text;

/// <summary>Places things on a screen as its drawing has them: on 1280 x 720, counted from the upper left corner.</summary>
internal static class ScreenLayout
{
    public static readonly Vector2 Reference = new(1280, 720);

    /// <summary>A canvas over the whole window.</summary>
    /// <param name="order">Higher ones lie over lower ones.</param>
    public static SceneObject Canvas(string name, Transform? parent, int order)
    {
        SceneObject canvas = SceneObject.With<RectTransform>(name, parent);
        canvas.Add<CanvasScaler>().SmallestScale = 0.9f;
        canvas.Add<TouchTarget>();
        canvas.Add<Canvas>().SortingOrder = order;
        return canvas;
    }

    public static SceneObject Box(this SceneObject parent, string name, float x, float y, float width, float height)
    {
        SceneObject box = SceneObject.With<RectTransform>(name, parent.Transform);
        var rect = (RectTransform)box.Transform;
        Vector2 origin = parent.Get<Canvas>() is null ? ((RectTransform)parent.Transform).Size : Reference;
        rect.AnchoredPosition = new Vector2(x + width / 2 - origin.X / 2, origin.Y / 2 - y - height / 2);
        rect.SizeDelta = new Vector2(width, height);
        return box;
    }

    /// <summary>Covers its parent, whatever the size of the window.</summary>
    public static SceneObject Cover(this SceneObject parent, string name, Colour colour)
    {
        SceneObject cover = SceneObject.With<RectTransform>(name, parent.Transform);
        var rect = (RectTransform)cover.Transform;
        (rect.AnchorMin, rect.AnchorMax, rect.SizeDelta) = (Vector2.Zero, Vector2.One, Vector2.Zero);
        cover.Add<Block>().Colour = colour;
        return cover;
    }

    public static Label Text(this SceneObject box, float size, Colour colour, bool isBold = true)
    {
        Label label = box.Add<Label>();
        label.Format = label.Format with { Align = TextAlign.Centre, Size = size };
        label.IsBold = isBold;
        label.Colour = colour;
        return label;
    }
}
