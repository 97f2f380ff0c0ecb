using System.Numerics;
using Engine;

/// <summary>Rotates its object continuously.</summary>
public sealed class Turning : Component
{
    /// <summary>Seconds for a whole turn.</summary>
    public float Seconds { get; set; } = 2.4f;

    protected override void OnFrame() => Transform.LocalAngles = new Vector3(0, 0, (float)(-360 * (Clock.UnscaledNow / Seconds % 1)));
}
