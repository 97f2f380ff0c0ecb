using System.Numerics;

namespace Engine.Drawing;

/// <summary>A solid outline around a sprite, such as furniture that is being placed.</summary>
public sealed class Outline
{
    private const int Copies = 12;

    public bool IsShown { get; set; } = true;

    public Colour Colour { get; set; } = Colour.White;

    /// <summary>Added to the line's width of 1.5 world units.</summary>
    public float Spread { get; set; }

    internal void Draw(DrawList list, Sprite sprite, in Matrix3x2 place)
    {
        for (int i = 0; i < Copies; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / Copies);
            Matrix3x2 moved = place;
            moved.Translation += new Vector2(cos, sin) * (1.5f + Spread);
            list.Sprite(sprite, moved, Colour.Packed, 0, Shading.Silhouette);
        }
    }
}
