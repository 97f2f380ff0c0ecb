using System.Numerics;

namespace Engine.Interface;

/// <summary>Something that an interface object shows.</summary>
public abstract class Graphic : Component
{
    public Colour Colour { get; set; } = Colour.White;

    /// <summary>Whether it stops the pointer. Labels and ornaments don't.</summary>
    public bool TakesPointer { get; set; } = true;

    public RectTransform Rect => (RectTransform)Transform;

    protected internal abstract void Paint(CanvasPainter painter);

    /// <summary>Whether a point, seen from the pivot, lies on it.</summary>
    protected internal virtual bool Covers(Vector2 local) => Rect.Rect.Contains(local);
}
