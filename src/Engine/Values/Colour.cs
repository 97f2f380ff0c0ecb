using System.Globalization;
using System.Numerics;

namespace Engine;

/// <summary>A colour with straight (not premultiplied) alpha; each channel runs from 0 to 1.</summary>
public struct Colour(float r, float g, float b, float a = 1) : IEquatable<Colour>
{
    public float R = r, G = g, B = b, A = a;

    public static readonly Colour White = new(1, 1, 1);
    public static readonly Colour Black = new(0, 0, 0);
    public static readonly Colour Clear = new(0, 0, 0, 0);

    /// <summary>Reads "#rgb", "#rrggbb" or "#rrggbbaa", with or without the "#".</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Colour colour)
    {
        colour = White;
        if (text.StartsWith("#"))
            text = text[1..];
        if (text.Length == 3)
            text = string.Concat([text[0], text[0], text[1], text[1], text[2], text[2]]);
        if (text.Length is not (6 or 8) || !uint.TryParse(text, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out uint bits))
            return false;
        if (text.Length == 6)
            bits = (bits << 8) | 0xFF;
        colour = new Colour((bits >> 24) / 255f, (bits >> 16 & 0xFF) / 255f, (bits >> 8 & 0xFF) / 255f, (bits & 0xFF) / 255f);
        return true;
    }

    public static Colour Parse(string text) =>
        TryParse(text, out Colour colour) ? colour : throw new FormatException($"\"{text}\" is no colour; write #rrggbb or #rrggbbaa.");

    public static Colour Lerp(Colour from, Colour to, float t) => Vector4.Lerp(from, to, Math.Clamp(t, 0, 1));

    public readonly Colour WithAlpha(float alpha) => new(R, G, B, alpha);

    /// <summary>Four bytes in the order red, green, blue, alpha, as vertices carry them.</summary>
    public readonly uint Packed => Byte(R) | Byte(G) << 8 | Byte(B) << 16 | Byte(A) << 24;

    private static uint Byte(float channel) => (uint)(Math.Clamp(channel, 0, 1) * 255 + 0.5f);

    public static implicit operator Vector4(Colour c) => new(c.R, c.G, c.B, c.A);
    public static implicit operator Colour(Vector4 v) => new(v.X, v.Y, v.Z, v.W);

    public static Colour operator *(Colour a, Colour b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);
    public static Colour operator *(Colour a, float m) => new(a.R * m, a.G * m, a.B * m, a.A * m);
    public static bool operator ==(Colour a, Colour b) => a.Equals(b);
    public static bool operator !=(Colour a, Colour b) => !a.Equals(b);

    public readonly bool Equals(Colour other) => R == other.R && G == other.G && B == other.B && A == other.A;
    public override readonly bool Equals(object? obj) => obj is Colour other && Equals(other);
    public override readonly int GetHashCode() => HashCode.Combine(R, G, B, A);
    public override readonly string ToString() => $"#{Byte(R):X2}{Byte(G):X2}{Byte(B):X2}{Byte(A):X2}";
}
