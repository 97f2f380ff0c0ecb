using System.Numerics;
using Engine;

public static partial class Utils
{
    private const float Degrees = 180 / MathF.PI;

    public static double Repeat(double value, double length) => value - Math.Floor(value / length) * length;

    /// <summary>The non-negative remainder, also for negative values.</summary>
    public static int Mod(int value, int modulus)
    {
        int remainder = value % modulus;
        return remainder < 0 ? remainder + modulus : remainder;
    }

    public static double Abs(double value) => Math.Abs(value);

    /// <param name="delta">A distance.</param>
    /// <param name="range">The distance at which the effect ends.</param>
    /// <param name="outputScale">The effect at no distance.</param>
    public static float LinearProximity(float delta, float range, float outputScale) => Clamp01(1 - MathF.Abs(delta) / range) * outputScale;

    /// <summary>As <see cref="LinearProximity(float, float, float)"/>, with the sign of the distance.</summary>
    public static float PolarizedLinearProximity(float delta, float range, float outputScale) =>
        LinearProximity(delta, range, outputScale) * (delta < 0 ? -1 : 1);

    /// <inheritdoc cref="PolarizedLinearProximity(float, float, float)"/>
    public static Vector2 PolarizedLinearProximity(Vector2 delta, float range, float outputScale)
    {
        float distance = delta.Length();
        return distance > 0.00001f ? delta / distance * LinearProximity(distance, range, outputScale) : Vector2.Zero;
    }

    /// <inheritdoc cref="LinearProximity(float, float, float)"/>
    public static Vector2 LinearProximity(Vector2 delta, float range, float outputScale) =>
        Vector2.Abs(PolarizedLinearProximity(delta, range, outputScale));

    public static Vector3 Vector3Clamp(Vector3 value, Bounds clamp) => Vector3.Clamp(value, clamp.Min, clamp.Max);

    public static Vector2 Bezier(Vector2 pt1, Vector2 pt2, Vector2 pt3, float t) =>
        (1 - t) * (1 - t) * pt1 + 2 * t * (1 - t) * pt2 + t * t * pt3;

    /// <param name="swing">How far the path bends to the left of the direction of travel; 0 goes straight.</param>
    public static Vector2 Swing(Vector2 pt1, Vector2 pt3, float swing, float t)
    {
        Vector2 half = (pt3 - pt1) / 2;
        return Bezier(pt1, pt1 + half + swing * new Vector2(-half.Y, half.X), pt3, t);
    }

    public static Vector3 SwingV3(Vector3 pt1, Vector3 pt3, float swing, float t) =>
        new(Swing(new Vector2(pt1.X, pt1.Y), new Vector2(pt3.X, pt3.Y), swing, t), pt1.Z + (pt3.Z - pt1.Z) * Clamp01(t));

    /// <returns>Degrees, counter-clockwise; 0 is straight up.</returns>
    public static float ZAngle(Vector3 target) => MathF.Atan2(-target.X, target.Y) * Degrees;

    /// <summary>The direction of an angle that <see cref="ZAngle"/> gave.</summary>
    public static Vector3 FromZAngle(float angle)
    {
        (float sin, float cos) = MathF.SinCos(angle / Degrees);
        return new Vector3(-sin, cos, 0);
    }
}
