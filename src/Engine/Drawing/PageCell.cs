namespace Engine.Drawing;

/// <summary>The room that a sprite takes on a texture page.</summary>
internal sealed record PageCell(int Page, int X, int Y, int Width, int Height);
