namespace Engine.Drawing;

/// <summary>Which shader draws a range of quads.</summary>
public enum Shading : byte
{
    /// <summary>Picture times colour: rooms, furniture, interface, text.</summary>
    Plain,

    /// <summary>Neutral greys take the colours of the figure's palette row, and the whole turns grey with age.</summary>
    Figure,

    /// <summary>A flat colour without a picture.</summary>
    Fill,

    /// <summary>Paler or stronger, darker or lighter colours: see <see cref="Vertex.PackEffect"/>.</summary>
    Effect,

    /// <summary>The shape of the picture in one flat colour.</summary>
    Silhouette,

    /// <summary>The picture is added to what is behind it: light, sparks.</summary>
    Glow,
}
