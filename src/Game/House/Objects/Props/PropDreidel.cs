using System.Numerics;

/// <summary>Spins as long as it is on; it is always there.</summary>
public sealed class PropDreidel : Prop
{
    /// <summary>Degrees a frame.</summary>
    public int speed;

    public override void Activate(bool playSound) => isActive = true;

    public override void Deactivate(bool playSound)
    {
        isActive = false;
        Transform.LocalAngles = Transform.LocalAngles with { Y = 0 };
    }

    protected override void OnFrame()
    {
        if (isActive)
            Transform.LocalAngles += new Vector3(0, speed, 0);
    }
}
