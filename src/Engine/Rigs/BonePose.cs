using System.Numerics;

namespace Engine.Rigs;

/// <summary>A bone's offset from its rest pose.</summary>
internal struct BonePose
{
    public static readonly BonePose Rest = new() { Scale = Vector2.One };

    /// <summary>Degrees, counter-clockwise.</summary>
    public float Turn;

    public Vector2 Move, Scale;

    public static BonePose Blend(in BonePose from, in BonePose to, float share) => new()
    {
        // Interpolate along the shorter arc.
        Turn = from.Turn + MathF.IEEERemainder(to.Turn - from.Turn, 360) * share,
        Move = from.Move + (to.Move - from.Move) * share,
        Scale = from.Scale + (to.Scale - from.Scale) * share,
    };
}
