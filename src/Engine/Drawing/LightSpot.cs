using System.Numerics;

namespace Engine.Drawing;

/// <summary>An elliptical patch of light on the ground.</summary>
/// <param name="Radius">Half its width in world units.</param>
/// <param name="Hardness">0 fades from the middle on, 5 is bright up to the edge.</param>
/// <param name="Strength">How bright its middle is, 0 to 1.</param>
public readonly record struct LightSpot(Vector2 Position, float Radius, float Hardness = 0.5f, float Strength = 1);
