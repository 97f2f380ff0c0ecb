using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Drawing;

/// <summary>One corner of a quad, as sent to the GPU.</summary>
/// <param name="Light">Colour that the texture is multiplied with: see <see cref="Colour.Packed"/>.</param>
/// <param name="Data">Four bytes for the shader: palette row, greyness, tint, texture page.</param>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public readonly record struct Vertex(Vector2 Position, Vector2 Uv, uint Light, uint Data)
{
    public const int Size = 24;

    public static uint PackData(byte paletteRow, byte greyness, byte tint, byte page) =>
        paletteRow | (uint)greyness << 8 | (uint)tint << 16 | (uint)page << 24;

    /// <summary>The data of <see cref="Shading.Effect"/>.</summary>
    /// <param name="greyness">1 is grey, -1 doubles the saturation.</param>
    /// <param name="lightness">Added to all channels, -1 to 1.</param>
    public static uint PackEffect(float greyness, float lightness) => PackData(Signed(greyness), Signed(lightness), 0, 0);

    private static byte Signed(float value) => (byte)MathF.Round((Math.Clamp(value, -1, 1) + 1) * 127);
}
