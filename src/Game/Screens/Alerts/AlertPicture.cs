using Engine.Drawing;

/// <summary>The image shown in an alert.</summary>
/// <param name="Cost">Shown under the picture; empty for none.</param>
/// <param name="Name">The furniture's name; empty for other images.</param>
/// <param name="Benefit">Comfort in half stars.</param>
public sealed record AlertPicture(Sprite? Sprite, string Cost = "", string Name = "", int Benefit = 0)
{
    public bool IsFurniture => Name.Length > 0;
}
