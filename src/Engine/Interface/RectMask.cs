namespace Engine.Interface;

/// <summary>Clips its children to its rectangle, or to the ellipse inscribed in it.</summary>
public sealed class RectMask : Component
{
    public bool IsOval { get; set; }

    /// <summary>Rounds the corners of the clip area.</summary>
    public float CornerRadius { get; set; }
}
