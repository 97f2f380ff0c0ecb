using Engine.Drawing;

namespace Engine.Interface;

/// <summary>A flat colour. A clear one is not drawn but still takes the pointer, and so keeps it from what lies behind.</summary>
public sealed class Block : Graphic
{
    protected internal override void Paint(CanvasPainter painter)
    {
        if (Colour.A > 0)
            painter.Rect(default, Rect.Rect, Colour, Shading.Fill);
    }
}
