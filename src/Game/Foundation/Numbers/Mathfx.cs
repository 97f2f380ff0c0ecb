using System.Numerics;
using Engine;

/// <summary>Interpolation, angle and point helpers.</summary>
public static class Mathfx
{
    private const float SameDistance = 1e-5f;

    public static Vector3 Abs(Vector3 v) => Vector3.Abs(v);

    public static Vector3 InverseScale(Vector3 v, Vector3 invScaler) => v / invScaler;

    public static float SmoothStep01(float t) => t * t * (3 - 2 * t);

    /// <summary>Cubic interpolation with the slopes <paramref name="dadt"/> and <paramref name="dbdt"/> at the ends.</summary>
    public static float Cerp(float a, float b, float dadt, float dbdt, float t)
    {
        float t2 = t * t, t3 = t2 * t;
        return a * (2 * t3 - 3 * t2 + 1) + b * (3 * t2 - 2 * t3) + dadt * (t3 - 2 * t2 + t) + dbdt * (t3 - t2);
    }

    public static float Cerp01(float d0, float d1, float t) => Cerp(0, 1, d0, d1, t);

    public static float Gaussian(float x, float median, float variance)
    {
        float deviation = MathF.Sqrt(variance), away = x - median;
        return MathF.Exp(-away * away / (2 * variance)) / (deviation * MathF.Sqrt(2 * MathF.PI));
    }

    public static Rect Lerp(Rect a, Rect b, float t)
    {
        t = Clamp01(t);
        return new Rect(
            ClamplessLerp(a.X, b.X, t),
            ClamplessLerp(a.Y, b.Y, t),
            ClamplessLerp(a.Width, b.Width, t),
            ClamplessLerp(a.Height, b.Height, t));
    }

    public static Vector2 Lerp(Vector2 a, Vector2 b, float t) => ClamplessLerp(a, b, Clamp01(t));

    public static float ClamplessLerp(float a, float b, float t) => a + (b - a) * t;

    public static Vector2 ClamplessLerp(Vector2 a, Vector2 b, float t) => a + (b - a) * t;

    public static Vector3 ClamplessLerp(Vector3 a, Vector3 b, float t) => a + (b - a) * t;

    /// <returns>The unclamped fraction of <paramref name="t"/> between a and b.</returns>
    public static float ClamplessInverseLerp(float a, float b, float t)
    {
        if (a != b)
            return (t - a) / (b - a);
        Log.Error($"Can't inverse lerp between {a} and {b}");
        return 0;
    }

    public static bool Approximately(Vector3 a, Vector3 b) => Vector3.DistanceSquared(a, b) < SameDistance * SameDistance;

    /// <returns>Degrees from -180 to 180.</returns>
    public static float ShortestAngle(float a, float b) => NormalizeAngle(b - a);

    /// <returns>The same angle from -180 to 180.</returns>
    public static float NormalizeAngle(float angle)
    {
        float rest = angle % 360;
        if (rest < -180)
            return rest + 360;
        return rest > 180 ? rest - 360 : rest;
    }

    /// <returns>The same angle from 0 up to 360.</returns>
    public static float NormalizeAngle360(float angle)
    {
        float rest = angle % 360;
        return rest < 0 ? rest + 360 : rest;
    }

    /// <summary>Keeps an angle on the arc that runs from <paramref name="min"/> forward to <paramref name="max"/>.</summary>
    public static float ClampAngle(float angle, float min, float max)
    {
        float low = NormalizeAngle(min), high = NormalizeAngle(max);
        if (high < low)
            high += 360;
        float middle = (low + high) / 2;
        return NormalizeAngle(middle + Math.Clamp(NormalizeAngle(angle - middle), low - middle, high - middle));
    }

    public static int Repeat(int t, int modulus) => modulus == 0 ? t : Utils.Mod(t, Math.Abs(modulus));

    public static Vector2 Bezier(Vector2 pt1, Vector2 pt2, Vector2 pt3, float t) => Utils.Bezier(pt1, pt2, pt3, t);

    /// <inheritdoc cref="Utils.Swing"/>
    public static Vector2 Swing(Vector2 pt1, Vector2 pt3, float swing, float t) => Utils.Swing(pt1, pt3, swing, t);

    public static float TriangleArea(Vector3 pt1, Vector3 pt2, Vector3 pt3) => Vector3.Cross(pt2 - pt1, pt3 - pt1).Length() / 2;

    /// <summary>Shoots past the end and settles with a wobble.</summary>
    public static float Berp(float start, float end, float value) => start + (end - start) * Wobble(value);

    /// <inheritdoc cref="Berp(float, float, float)"/>
    public static Vector2 Berp(Vector2 start, Vector2 end, float t) => start + (end - start) * Wobble(t);

    /// <inheritdoc cref="Berp(float, float, float)"/>
    public static Vector3 Berp(Vector3 start, Vector3 end, float t) => start + (end - start) * Wobble(t);

    /// <inheritdoc cref="Berp(float, float, float)"/>
    public static Vector4 Berp(Vector4 start, Vector4 end, float t) => start + (end - start) * Wobble(t);

    /// <summary>Swings towards the end in ever smaller waves.</summary>
    public static float MyBerp(float start, float end, float value, float bounces = 4, float modifier = 0.5f)
    {
        float v = Clamp01(value);
        return start + (end - start) * (1 - (1 - v) * (modifier * MathF.Cos(MathF.PI * v * bounces) + modifier));
    }

    /// <summary>Fast at first, slow at the end.</summary>
    public static float Sinerp(float start, float end, float value) => start + (end - start) * Clamp01(MathF.Sin(value * MathF.PI / 2));

    public static float Bounce(float x) => MathF.Abs((1 - x) * MathF.Sin(3.14f * (x + 1) * (x + 1)));

    /// <returns>The centre of the circle through three points that don't lie on one line.</returns>
    public static Vector2 Circle3Points(Vector2 a, Vector2 b, Vector2 c)
    {
        if (a.X == b.X)
            (b, c) = (c, b);
        float ma = (b.Y - a.Y) / (b.X - a.X), mb = (c.Y - b.Y) / (c.X - b.X);
        float x = (ma * mb * (a.Y - c.Y) + mb * (a.X + b.X) - ma * (b.X + c.X)) / (2 * (mb - ma));
        return new Vector2(x, (a.Y + b.Y) / 2 - (x - (a.X + b.X) / 2) / ma);
    }

    private static float Wobble(float value)
    {
        float v = Clamp01(value);
        return (v + MathF.Sin(MathF.PI * v * (0.2f + 2.5f * v * v * v)) * MathF.Pow(1 - v, 2.2f)) * (1 + 1.2f * (1 - v));
    }

    private static float Clamp01(float value) => Math.Clamp(value, 0, 1);
}
