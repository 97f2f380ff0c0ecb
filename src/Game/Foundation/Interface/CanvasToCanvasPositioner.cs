/*
 * Copies place, size and scale of a rectangle on one canvas to this object's rectangle on another.
 * Setup must run first: it finds this object's canvas and scaler once, then stores the target and
 * the target's scaler. From then on OnLateFrame measures the target's corners and converts them by
 * the ratio of the two scale factors; it does nothing while a target or scaler is missing.
 */
using System.Numerics;
using Engine;
using Engine.Interface;

/// <summary>Keeps a rectangle over one of another canvas, whose units may be of another size.</summary>
public sealed class CanvasToCanvasPositioner : Component
{
    private static readonly Vector2 s_middle = new(0.5f, 0.5f);

    private readonly Vector3[] m_corners = new Vector3[4];
    private RectTransform? m_rect, m_canvas, m_follow;
    private CanvasScaler? m_scaler, m_followScale;
    private Vector2 m_offset, m_min, m_max, m_size, m_scale = Vector2.One;
    private float m_scaleConvert = 1;

    /// <param name="follow">Null keeps the current target.</param>
    /// <param name="offset">In units of the followed canvas.</param>
    public void Setup(RectTransform? follow, Vector2 offset)
    {
        m_rect ??= (RectTransform)Transform;
        if (m_canvas == null && !FindCanvas())
            return;
        if (follow == null)
            return;
        m_follow = follow;
        m_offset = offset;
        m_followScale = follow.Owner.GetInParents<CanvasScaler>();
        // With the anchors at a single point, SizeDelta is the full size, and AnchoredPosition
        // places the rectangle's middle relative to the parent's middle.
        m_rect.AnchorMin = m_rect.AnchorMax = m_rect.Pivot = s_middle;
    }

    protected override void OnLateFrame()
    {
        if (m_rect is null || m_follow == null || m_scaler is null || m_followScale is null)
            return;
        m_scale = new Vector2(m_follow!.Scale.X, m_follow.Scale.Y);
        Measure(m_follow);
        m_scaleConvert = m_scaler.ScaleFor(Screen.Size) / m_followScale.ScaleFor(Screen.Size);
        // The corners already include the target's scale, and LocalScale applies it again below,
        // so it is divided out here. Corners 200 apart, a ratio of 0.5 and a scale of 2 give 50,
        // which is shown as 100.
        m_size = (m_max - m_min) * m_scaleConvert / m_scale;
        m_rect.SizeDelta = m_size;
        m_rect.AnchoredPosition = (m_max + m_min + m_offset) * 0.5f * m_scaleConvert;
        m_rect.LocalScale = new Vector3(m_scale, 1);
    }

    private bool FindCanvas()
    {
        if (Canvas.Root(Transform) is not { } canvas)
        {
            DebugTool.LogError($"Couldn't find a canvas for us! we're not in right parent? {Transform.Parent?.Name}");
            return false;
        }

        m_canvas = canvas.Rect;
        m_scaler = canvas.Owner.Get<CanvasScaler>();
        return true;
    }

    private void Measure(RectTransform rect)
    {
        // Taking the least and greatest of all four corners makes their order irrelevant; a
        // rotated target yields its upright bounding box.
        rect.GetWorldCorners(m_corners);
        m_min = new Vector2(m_corners.Min(static corner => corner.X), m_corners.Min(static corner => corner.Y));
        m_max = new Vector2(m_corners.Max(static corner => corner.X), m_corners.Max(static corner => corner.Y));
    }
}
