namespace Engine.Interface;

/// <summary>Clips its children to its rectangle, or to the ellipse inscribed in it.</summary>
public sealed class RectMask : Component
{
    public bool IsOval { get; set; }

    /// <summary>Shrinks the clip area by this much.</summary>
    public float Inset { get; set; }
}
