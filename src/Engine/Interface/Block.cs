using Engine.Drawing;

namespace Engine.Interface;

/// <summary>A flat colour. A transparent one is not drawn but still blocks pointer input.</summary>
public sealed class Block : Graphic
{
    protected internal override void Paint(CanvasPainter painter)
    {
        if (Colour.A > 0)
            painter.Rect(default, Rect.Rect, Colour, Shading.Fill);
    }
}
