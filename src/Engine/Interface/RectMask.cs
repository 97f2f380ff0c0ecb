namespace Engine.Interface;

/// <summary>Hides what its children draw outside its rectangle, or outside the oval inside that.</summary>
public sealed class RectMask : Component
{
    public bool IsOval { get; set; }

    /// <summary>The frame is narrower than the rectangle by this much.</summary>
    public float Inset { get; set; }
}
