using Engine.Drawing;

/// <summary>The thing that a message is about.</summary>
/// <param name="Cost">Shown under the picture; empty for none.</param>
/// <param name="Name">Of a piece of furniture; empty for other pictures.</param>
/// <param name="Benefit">Comfort in half stars.</param>
public sealed record AlertPicture(Sprite? Sprite, string Cost = "", string Name = "", int Benefit = 0)
{
    public bool IsFurniture => Name.Length > 0;
}
