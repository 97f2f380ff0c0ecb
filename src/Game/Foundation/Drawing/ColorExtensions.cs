/*
 * Scales either the colour channels or the alpha by multiplication, and passes the products on
 * without clamping them here.
 */
using Engine;

namespace Tessel.Extensions;

public static class ColorExtensions
{
    /// <summary>Alpha stays.</summary>
    public static Colour MultiplyRGB(this Colour c, float m) => new(c.R * m, c.G * m, c.B * m, c.A);

    /// <inheritdoc cref="MultiplyRGB(Colour, float)"/>
    public static Colour MultiplyRGB(this Colour c, Colour m) => new(c.R * m.R, c.G * m.G, c.B * m.B, c.A);

    public static Colour MultiplyA(this Colour c, float m) => c.WithAlpha(c.A * m);
}
