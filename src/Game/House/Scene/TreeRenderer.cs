using System.Numerics;
using Engine;
using Engine.Drawing;

/// <summary>A tree that sways in the wind about its foot. It turns only where it is drawn, so those out of view cost nothing.</summary>
internal sealed class TreeRenderer : SnowyRenderer
{
    /// <summary>Degrees to each side; the gusts of a storm come on top.</summary>
    private const float Breeze = 0.9f, Gust = 1.6f;

    /// <summary>Seconds of one swing to and fro.</summary>
    private const double BreezePeriod = 5, GustPeriod = 2.5;

    /// <summary>World units from a tree to the next one that swings with it.</summary>
    private const double WaveLength = 700;

    public required Scenery Scenery { get; init; }

    protected override void Draw(DrawList list, in Matrix3x2 place)
    {
        double wave = place.M31 / WaveLength;
        float degrees = Breeze * Swing(Clock.Now / BreezePeriod - wave) + Gust * Scenery.Storm * Swing(Clock.Now / GustPeriod - wave);
        base.Draw(list, Matrix3x2.CreateRotation(float.DegreesToRadians(degrees)) * place);
    }

    /// <param name="turns">Whole turns are left out, so that it stays exact after hours.</param>
    private static float Swing(double turns) => MathF.Sin((float)(turns - Math.Floor(turns)) * MathF.Tau);
}
