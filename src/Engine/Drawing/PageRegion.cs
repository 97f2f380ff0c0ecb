namespace Engine.Drawing;

/// <summary>A sprite's texture coordinates, from 0 to 1; (U0, V0) is its upper left corner.</summary>
public readonly record struct PageRegion(byte Page, float U0, float V0, float U1, float V1)
{
    /// <summary>Nothing to draw: the sprite is missing or still loading.</summary>
    public bool IsEmpty => U0 == U1;

    /// <summary>A sub-region, given as fractions from the upper left corner.</summary>
    public PageRegion Part(float left, float top, float right, float bottom) =>
        new(Page, U0 + (U1 - U0) * left, V0 + (V1 - V0) * top, U0 + (U1 - U0) * right, V0 + (V1 - V0) * bottom);
}
