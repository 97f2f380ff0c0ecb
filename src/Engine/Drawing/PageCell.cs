namespace Engine.Drawing;

/// <summary>The rectangle that a sprite occupies on a texture page.</summary>
internal sealed record PageCell(int Page, int X, int Y, int Width, int Height);
