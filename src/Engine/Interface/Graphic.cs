using System.Numerics;
using Engine.Drawing;

namespace Engine.Interface;

/// <summary>Base class of the visible UI components.</summary>
public abstract class Graphic : Component, IMaterialHolder
{
    public Material? Material { get; set; }

    public Colour Colour { get; set; } = Colour.White;

    /// <summary>Whether it receives and blocks pointer input. Labels and decorations don't.</summary>
    public bool TakesPointer { get; set; } = true;

    public RectTransform Rect => (RectTransform)Transform;

    protected internal abstract void Paint(CanvasPainter painter);

    /// <summary>Hit test for a point relative to the pivot.</summary>
    protected internal virtual bool Covers(Vector2 local) => Rect.Rect.Contains(local);
}
