using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Interface;

/// <summary>
/// The widgets that all screens are built from. A layout is one expression of widgets, positioned with <see cref="Placing"/>; sizes are
/// pixels at 1280 x 720.
/// </summary>
public static partial class Kit
{
    /// <summary>A UI root that receives pointer input, drawn above canvases of lower layers.</summary>
    public static Canvas Canvas(string name, string layer = "UI", int order = 0)
    {
        var root = SceneObject.With<RectTransform>(name);
        root.Add(new CanvasScaler { SmallestScale = 0.9f, LeastRoom = new Vector2(1137, 666) });
        root.Add<TouchTarget>();
        Canvas canvas = root.Add<Canvas>();
        canvas.SortingLayer = layer;
        canvas.SortingOrder = order;
        return canvas;
    }

    /// <summary>An invisible container.</summary>
    public static RectTransform Group(params ReadOnlySpan<Component?> children) =>
        ((RectTransform)SceneObject.With<RectTransform>("Group").Transform).With(children);

    /// <summary>A centred container of the reference screen size, for positions measured from its top left corner.</summary>
    public static RectTransform Sheet(params ReadOnlySpan<Component?> children) => Group(children).Named("Sheet").Middle(1280, 720);

    public static StackLayout Row(float spacing, params ReadOnlySpan<Component?> children) =>
        Stack(isVertical: false, spacing, new Vector2(0, 0.5f), children);

    /// <summary>A row with centred children.</summary>
    public static StackLayout MiddleRow(float spacing, params ReadOnlySpan<Component?> children) =>
        Stack(isVertical: false, spacing, new Vector2(0.5f, 0.5f), children);

    public static StackLayout Column(float spacing, params ReadOnlySpan<Component?> children) =>
        Stack(isVertical: true, spacing, new Vector2(0, 1), children);

    public static GridLayout Grid(int columns, float width, float height, float spacing, params ReadOnlySpan<Component?> children)
    {
        GridLayout grid = Make<GridLayout>("Grid");
        grid.Columns = columns;
        grid.Cell = new Vector2(width, height);
        grid.Spacing = new Vector2(spacing);
        return grid.With(children);
    }

    /// <summary>A horizontal or vertical scroll view; a vertical one has a scroll bar within its right edge.</summary>
    public static ScrollView Scroll(bool isHorizontal, LayoutGroup content)
    {
        ScrollView view = Make<ScrollView>("Scroll");
        view.IsHorizontal = isHorizontal;
        view.IsVertical = !isHorizontal;
        view.Owner.Add<RectMask>();
        view.Owner.Add<Block>().Colour = Colour.Clear;
        view.With(content);
        content.Fill().FitToContent(width: isHorizontal, height: !isHorizontal);
        var rect = (RectTransform)content.Transform;
        rect.Pivot = new Vector2(0, 1);
        (rect.AnchorMin, rect.AnchorMax) = isHorizontal ? (Vector2.Zero, new Vector2(0, 1)) : (new Vector2(0, 1), Vector2.One);
        rect.SizeDelta = rect.AnchoredPosition = Vector2.Zero;
        view.Content = rect;
        return isHorizontal ? view : view.With(ScrollBar.Create(view));
    }

    public static Image Picture(string name, bool keepsAspect = true) => Picture((Sprite?)null, keepsAspect).Show(name);

    public static Image Picture(Sprite? sprite = null, bool keepsAspect = true)
    {
        Image image = Make<Image>("Picture");
        image.Sprite = sprite;
        image.KeepsAspect = keepsAspect;
        image.TakesPointer = false;
        return image;
    }

    public static Panel Surface(Surface surface, params ReadOnlySpan<Component?> children)
    {
        Panel panel = Make<Panel>("Panel");
        panel.Surface = surface;
        return panel.With(children);
    }

    /// <summary>Dims everything below and blocks pointer input to it.</summary>
    public static Block Dim(float strength = 0.52f)
    {
        Block dim = Make<Block>("Dim").Fill();
        dim.Colour = Theme.Dim.WithAlpha(strength);
        return dim;
    }

    public static ShapeImage Shape(Shape shape)
    {
        ShapeImage image = Make<ShapeImage>("Shape");
        image.Shape = shape;
        return image;
    }

    /// <summary>Replaces the children of a row, column or grid with one widget per item.</summary>
    public static void Refill<T>(this LayoutGroup list, IEnumerable<T> items, Func<T, Component?> make)
    {
        foreach (Transform old in list.Transform.Children.ToArray())
            EngineObject.DestroyNow(old.Owner);
        World.Compose(() =>
        {
            foreach (T item in items)
                list.With(make(item));
        });
    }

    internal static T Make<T>(string name) where T : Component, new() => SceneObject.With<RectTransform>(name).Add<T>();

    private static StackLayout Stack(bool isVertical, float spacing, Vector2 align, ReadOnlySpan<Component?> children)
    {
        StackLayout stack = Make<StackLayout>(isVertical ? "Column" : "Row");
        stack.IsVertical = isVertical;
        stack.Spacing = spacing;
        stack.Align = align;
        stack.FillsWidth = isVertical;
        return stack.With(children);
    }
}
