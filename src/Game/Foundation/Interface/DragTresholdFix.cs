/*
 * On waking, divides the screen's DPI by a reference taken from the CanvasScaler, which must be on
 * the same object, and sets the rounded result as PointerEvents' threshold.
 */
using Engine;
using Engine.Interface;

/// <summary>Raises the drag threshold on high-DPI screens.</summary>
public sealed class DragTresholdFix : Component
{
    public float m_referencePixelDrag = 8;

    public void UpdateTreshold(float screenDpi)
    {
        float reference = Owner.Get<CanvasScaler>()!.ReferencePixelsPerUnit * m_referencePixelDrag;
        PointerEvents.DragThreshold = MathF.Round(screenDpi / reference);
        DebugTool.Log($"Drag threshold: {PointerEvents.DragThreshold}");
    }

    protected override void OnWake() => UpdateTreshold(Screen.Dpi);
}
