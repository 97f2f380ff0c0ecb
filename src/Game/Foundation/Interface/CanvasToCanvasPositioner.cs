using System.Numerics;
using Engine;
using Engine.Interface;

/// <summary>Keeps a rectangle over one of another canvas, whose units may be of another size.</summary>
public sealed class CanvasToCanvasPositioner : Component
{
    private static readonly Vector2 s_middle = new(0.5f, 0.5f);

    private RectTransform? m_follow;
    private CanvasScaler? m_scaler;
    private CanvasScaler? m_followScale;
    private Vector2 m_offset;

    /// <param name="follow">Null keeps the current target.</param>
    /// <param name="offset">In units of the followed canvas.</param>
    public void Setup(RectTransform? follow, Vector2 offset)
    {
        if (Canvas.Root(Transform) is not { } canvas)
        {
            DebugTool.LogError($"Couldn't find a canvas for us! we're not in right parent? {Transform.Parent?.Name}");
            return;
        }

        m_scaler = canvas.Owner.Get<CanvasScaler>();
        if (follow == null)
            return;
        m_follow = follow;
        m_offset = offset;
        m_followScale = follow!.Owner.GetInParents<CanvasScaler>();
        var rect = (RectTransform)Transform;
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = s_middle;
    }

    protected override void OnLateFrame()
    {
        if (m_follow == null || m_scaler is null || m_followScale is null)
            return;
        var rect = (RectTransform)Transform;
        Rect place = m_follow!.WorldRect;
        var scale = new Vector2(m_follow.Scale.X, m_follow.Scale.Y);
        float convert = Utils.GetOutputScale(m_scaler) / Utils.GetOutputScale(m_followScale);
        rect.SizeDelta = place.Size * convert / scale;
        rect.AnchoredPosition = (place.Min + place.Max + m_offset) * 0.5f * convert;
        rect.LocalScale = new Vector3(scale, 1);
    }
}
