using Engine;

/// <summary>Always visible; spins while active.</summary>
public sealed class PropDreidel : Prop
{
    /// <summary>Degrees per frame.</summary>
    public int speed;

    /// <summary>The x of its middle, around which it turns.</summary>
    private float _axis;

    public override void Activate(bool playSound)
    {
        isActive = true;
        startTime = Clock.SinceStart;
    }

    public override void Deactivate(bool playSound)
    {
        isActive = false;
        TurnTo(0);
    }

    internal override void TakePicture(PropPicture picture) => _axis = picture.Frames.FirstOrDefault()?.Drawn.Centre.X ?? 0;

    // Nobody has spun what was there from the start.
    protected override void OnWake()
    {
        startActive = false;
        base.OnWake();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (isActive)
            TurnTo(Transform.LocalAngles.Y + speed);
    }

    private void TurnTo(float angle)
    {
        Transform.LocalAngles = Transform.LocalAngles with { Y = angle };
        Transform.LocalPosition = Transform.LocalPosition with { X = _axis * (1 - MathF.Cos(float.DegreesToRadians(angle))) };
    }
}
