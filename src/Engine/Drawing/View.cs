namespace Engine.Drawing;

/// <summary>Maps a rectangle of the world to a rectangle of the render target.</summary>
/// <param name="World">The visible area, in the units of the quads.</param>
/// <param name="Pixels">The viewport, measured from the lower left corner.</param>
/// <param name="Target">Null for the window.</param>
public readonly record struct View(Rect World, Rect Pixels, RenderTarget? Target = null);
