namespace Engine.Drawing;

/// <summary>Which part of a plane fills which part of the picture.</summary>
/// <param name="World">What is seen, in the units of the quads.</param>
/// <param name="Pixels">Where it goes, counted from the lower left corner.</param>
/// <param name="Target">None: the window.</param>
public readonly record struct View(Rect World, Rect Pixels, RenderTarget? Target = null);
