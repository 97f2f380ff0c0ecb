/*
 * Keeps the enabled root canvases, fits them to the screen and walks their hierarchies, to draw in
 * Paint and to find what the pointer hits in Collect. PaintAll calls Prepare first, so that it
 * draws with current scales and layouts; Hits takes them as they stand. Both walks share one
 * painter, whose opacity and clip region pass down to children and are put back on the way out.
 * One walk must therefore end before another begins.
 */
using System.Numerics;
using Engine.Drawing;

namespace Engine.Interface;

/// <summary>The root of a UI hierarchy. Its rectangle is the screen; canvases are drawn in the order of their layers.</summary>
public sealed class Canvas : Component
{
    /// <summary>
    /// Holds roots only, in the order in which they were enabled.
    /// </summary>
    private static readonly List<Canvas> s_all = [];
    private static readonly CanvasPainter s_painter = new();
    private int _layer = SortingLayers.Find("UI");

    /// <summary>The name of the drawing layer: see <see cref="SortingLayers"/>.</summary>
    public string SortingLayer
    {
        get => SortingLayers.NameOf(_layer);
        set => _layer = SortingLayers.Find(value);
    }

    /// <summary>Within a layer, higher values are drawn on top.</summary>
    public int SortingOrder { get; set; }

    public RectTransform Rect => (RectTransform)Transform;

    /// <summary>Pixels per unit.</summary>
    public float Scale { get; private set; } = 1;

    /// <summary>The outermost canvas above the object, itself included.</summary>
    public static Canvas? Root(Transform from)
    {
        // The loop goes on to the top, so a canvas found higher up replaces one found lower down.
        Canvas? root = null;
        for (Transform? at = from; at is not null; at = at.Parent)
            root = at.Owner.Get<Canvas>() ?? root;
        return root;
    }

    /// <summary>
    /// Canvas units count from the screen's middle: on a 1280 x 720 screen at scale 2, pixel (1280,
    /// 720) becomes (320, 180).
    /// </summary>
    public Vector2 ToCanvas(Vector2 screenPoint) => (screenPoint - Screen.Size / 2) / Scale;

    public Vector2 ToScreen(Vector2 canvasPoint) => canvasPoint * Scale + Screen.Size / 2;

    /// <summary>Draws all canvases, in pixels from the window's lower left corner.</summary>
    public static void PaintAll(DrawList list)
    {
        Prepare();
        foreach (Canvas canvas in Ordered())
        {
            s_painter.Begin(list);
            canvas.Paint(canvas.Rect, s_painter);
        }
    }

    /// <summary>Updates scales and layouts after the screen size or the contents changed.</summary>
    internal static void Prepare()
    {
        // Fitting comes first because it marks the layouts of resized canvases, which the rebuild
        // then handles.
        foreach (Canvas canvas in s_all)
            canvas.FitScreen();
        Layouts.RebuildMarked();
    }

    /// <summary>The graphics under a point, topmost first.</summary>
    internal static List<Graphic> Hits(Vector2 screenPoint)
    {
        var hits = new List<Graphic>();
        foreach (Canvas canvas in Ordered())
            if (canvas.Owner.Get<TouchTarget>() is { IsActiveAndEnabled: true })
            {
                // Collect uses only the painter's transform, opacity and clip region and draws
                // nothing, so it needs no list.
                s_painter.Begin(null!);
                canvas.Collect(canvas.Rect, s_painter, screenPoint, hits);
            }

        // Collect adds graphics in drawing order, parents before children and lower layers first.
        hits.Reverse();
        return hits;
    }

    protected internal override void OnEnabled()
    {
        // A canvas below another is drawn by the outer one's walk. Listed here as well, it would
        // be drawn twice and resized to the screen.
        if (Transform.Parent?.Owner.GetInParents<Canvas>() is not null)
            return;
        s_all.Add(this);
        FitScreen();
    }

    protected internal override void OnDisabled() => s_all.Remove(this);

    /// <summary>
    /// The sort is stable, so canvases with equal layer and order stay in the order they were
    /// enabled. The result is a copy, which changes to the list during a walk don't affect.
    /// </summary>
    private static List<Canvas> Ordered() =>
        [.. s_all.OrderBy(c => c._layer).ThenBy(c => c.SortingOrder)];

    private void FitScreen()
    {
        Scale = Owner.Get<CanvasScaler>()?.ScaleFor(Screen.Size) ?? 1;
        Rect.AnchorMin = Rect.AnchorMax = Rect.Pivot = new Vector2(0.5f, 0.5f);
        Rect.AnchoredPosition = Vector2.Zero;
        Vector2 size = Screen.Size / Scale;
        // Spares an unchanged canvas a new layout in each Prepare. At scale 1.5, a 1920 x 1080
        // screen gives 1280 x 720 units.
        if (Rect.SizeDelta == size)
            return;
        Rect.SizeDelta = size;
        Rect.MarkLayout();
    }

    private void Paint(RectTransform at, CanvasPainter painter)
    {
        float alpha = painter.Alpha;
        ClipRegion? clip = painter.Clip;
        // When it returns false, Enter has changed the opacity but not the clip region, so only
        // the opacity is put back.
        if (!Enter(at, painter, out RectMask? mask))
        {
            painter.Alpha = alpha;
            return;
        }

        foreach (Component component in at.Owner.Components)
            if (component is Graphic { IsActiveAndEnabled: true } graphic)
                painter.Paint(graphic);
        // A mask clips the children but not the object's own graphics, so it is applied after they
        // are painted. It must also precede the children, who overwrite ToPixels.
        if (mask is not null)
            painter.Clip = ClipRegion.From(at.Rect, mask, painter.ToPixels, painter.Clip);
        foreach (Transform child in at.Children)
            if (child is RectTransform rect && rect.Owner.ActiveSelf)
                Paint(rect, painter);
        painter.Alpha = alpha;
        painter.Clip = clip;
    }

    private void Collect(RectTransform at, CanvasPainter painter, Vector2 pixel, List<Graphic> hits)
    {
        float alpha = painter.Alpha;
        ClipRegion? clip = painter.Clip;
        // A group that lets the pointer through takes its whole subtree out of the search,
        // whatever groups lie below.
        if (!Enter(at, painter, out RectMask? mask) || !LetsPointerIn(at))
        {
            painter.Alpha = alpha;
            painter.Clip = clip;
            return;
        }

        // An object scaled to zero on an axis has no inverse transform and can't be hit. Without a
        // clip region, the test below counts each point as inside.
        bool isFlat = !Matrix3x2.Invert(painter.ToPixels, out Matrix3x2 toLocal);
        if (!isFlat && painter.Clip?.Contains(pixel) != false)
            foreach (Component component in at.Owner.Components)
                if (component is Graphic { IsActiveAndEnabled: true, TakesPointer: true } graphic
                    && graphic.Covers(Vector2.Transform(pixel, toLocal)))
                    hits.Add(graphic);
        if (mask is not null)
            painter.Clip = ClipRegion.From(at.Rect, mask, painter.ToPixels, painter.Clip);
        foreach (Transform child in at.Children)
            if (child is RectTransform rect && rect.Owner.ActiveSelf)
                Collect(rect, painter, pixel, hits);
        painter.Alpha = alpha;
        painter.Clip = clip;
    }

    // False when the whole subtree is invisible.
    private bool Enter(RectTransform at, CanvasPainter painter, out RectMask? mask)
    {
        mask = null;
        foreach (Component component in at.Owner.Components)
        {
            if (!component.Enabled)
                continue;
            // Opacities multiply: 0.5 within 0.5 gives 0.25. A group that ignores its parents
            // starts afresh, but is not reached if an ancestor's opacity already ended the walk.
            if (component is CanvasGroup group)
                painter.Alpha = group.IgnoresParents ? group.Alpha : painter.Alpha * group.Alpha;
            else if (component is RectMask found)
                mask = found;
        }

        if (painter.Alpha <= 0.002f)
            return false;
        // The place comes from the object's own world matrix and not from its parent's place, so
        // the walks needn't restore it.
        painter.SetPlace(at.ToWorld, Scale, Screen.Size / 2);
        return true;
    }

    private static bool LetsPointerIn(RectTransform at) => at.Owner.Get<CanvasGroup>() is not { Enabled: true, BlocksPointer: false };
}
