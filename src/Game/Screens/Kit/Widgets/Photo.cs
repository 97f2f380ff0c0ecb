using Engine.Interface;
using Engine;

/// <summary>An instant picture that is stuck on with tape.</summary>
public sealed class Photo : Component
{
    /// <summary>Where the picture is; what reaches out of it is cut off.</summary>
    public RectTransform View { get; internal set; } = null!;

    /// <summary>What is written below it.</summary>
    public Label Caption { get; internal set; } = null!;
}
