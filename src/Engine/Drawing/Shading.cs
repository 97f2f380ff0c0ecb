namespace Engine.Drawing;

/// <summary>Which shader draws a range of quads.</summary>
public enum Shading : byte
{
    /// <summary>Texture times colour: rooms, furniture, interface, text.</summary>
    Plain,

    /// <summary>Neutral greys take the colours of the figure's palette row, and the whole turns grey with age.</summary>
    Figure,

    /// <summary>A flat colour without a texture.</summary>
    Fill,

    /// <summary>Adjusts saturation and lightness: see <see cref="Vertex.PackEffect"/>.</summary>
    Effect,

    /// <summary>The sprite's shape in one flat colour.</summary>
    Silhouette,

    /// <summary>Additive blending: light, sparks.</summary>
    Glow,
}
