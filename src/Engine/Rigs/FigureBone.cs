using System.Numerics;

namespace Engine.Rigs;

/// <summary>One bone of one figure, for scaling it or attaching objects to it.</summary>
public sealed class FigureBone
{
    internal FigureBone(Bone data) => Data = data;

    public Bone Data { get; }

    /// <summary>
    /// Scale along the bone's own axes, on top of what clips do. A root grows from the ground, so that feet stay on it; all others grow
    /// from their joint.
    /// </summary>
    public Vector2 Scale { get; set; } = Vector2.One;

    /// <summary>From the drawing's coordinates to those of the figure, in its present pose.</summary>
    public Matrix3x2 ToFigure { get; internal set; } = Matrix3x2.Identity;

    /// <summary>The joint's position, relative to the point between the feet.</summary>
    public Vector2 Position { get; internal set; }

    /// <summary>Degrees, counter-clockwise.</summary>
    public float Rotation => MathF.Atan2(ToFigure.M12, ToFigure.M11) * 180 / MathF.PI;
}
