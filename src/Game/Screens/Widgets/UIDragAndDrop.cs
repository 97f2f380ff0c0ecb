using Engine;
using Engine.Interface;

/// <summary>Lets the player drag a widget that is anchored to the middle of the screen.</summary>
public sealed class UIDragAndDrop : Component, IDrag
{
    private CanvasScaler? m_canvas;

    public void Dragged(PointerEvent pointer)
    {
        if (m_canvas.Ref() is { } scaler)
            this.Rect().AnchoredPosition = (pointer.Position - Screen.Size / 2) / scaler.ScaleFor(Screen.Size);
    }

    protected override void OnEnabled() => m_canvas = Utils.GetCanvasScalerForObject(Owner);
}
