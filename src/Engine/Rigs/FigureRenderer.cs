using System.Numerics;
using Engine.Drawing;

namespace Engine.Rigs;

/// <summary>Shows a figure in the world.</summary>
public sealed class FigureRenderer : Component
{
    /// <summary>Set before the component wakes.</summary>
    public required Figure Figure { get; init; }
}
