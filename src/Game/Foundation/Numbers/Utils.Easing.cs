/// <content>Easing curves over 0 to 1.</content>
public static partial class Utils
{
    /// <summary>Rises fast and settles; a pinch of 1 is a straight line.</summary>
    public static float Pinch01(float t, float pinch) => Clamp01(1 - MathF.Pow(1 - t, pinch));

    public static float ReversePinch01(float t, float pinch) => 1 - Clamp01(1 - MathF.Pow(t, pinch));

    /// <summary>There and back: 0 at both ends, 1 in the middle.</summary>
    public static float PingPong01(float t) => 1 - MathF.Abs(1 - 2 * t);

    public static float PingPongPinch01(float t, float pinch) => Pinch01(PingPong01(t), pinch);

    public static float PingPongSmooth01(float t) => Smooth01(PingPong01(t));

    public static float PingPongBounce01(float t) => MathF.Abs(MathF.Sin(MathF.PI * t));

    /// <summary>Slow at both ends, steepest in the middle.</summary>
    public static float Smooth01(float i)
    {
        float u = 2 * i - 1;
        float side = u >= 0 ? 1 : -1;
        return (side + MathF.Pow(u - side, 3) + 1) / 2;
    }

    /// <param name="p">The blend from linear (0) to fully eased (1).</param>
    public static float Smooth01(float i, float p) => (1 - p) * i + p * Smooth01(i);

    /// <summary>Shoots past 1 and comes back.</summary>
    public static float Spring01(float i) => Smooth01(1.2f - MathF.Pow(1.1f - 1.55f * i, 2));

    public static float ReverseSpring01(float i) => Smooth01(MathF.Pow(1.55f * i - 0.454f, 2) - 0.2f);

    private static float Clamp01(float value) => Math.Clamp(value, 0, 1);
}
