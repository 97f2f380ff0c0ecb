using System.Numerics;
using Engine;

/// <summary>Always visible; spins while active.</summary>
public sealed class PropDreidel : Prop
{
    /// <summary>Degrees per frame.</summary>
    public int speed;

    public override void Activate(bool playSound)
    {
        isActive = true;
        startTime = Clock.LocalNow;
    }

    public override void Deactivate(bool playSound)
    {
        isActive = false;
        Transform.LocalAngles = Transform.LocalAngles with { Y = 0 };
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (isActive)
            Transform.LocalAngles += new Vector3(0, speed, 0);
    }
}
