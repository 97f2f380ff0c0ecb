using Engine.Interface;
using Engine;

/// <summary>An instant photo held by tape.</summary>
public sealed class Photo : Component
{
    /// <summary>The image area; overflow is clipped.</summary>
    public RectTransform View { get; internal set; } = null!;

    /// <summary>The caption below the image.</summary>
    public Label Caption { get; internal set; } = null!;
}
