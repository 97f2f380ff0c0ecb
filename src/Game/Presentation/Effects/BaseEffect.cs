using Engine;

/// <summary>A short visual effect: dust, hearts, a rainbow.</summary>
public abstract class BaseEffect : Component
{
    /// <summary>Whether it still runs.</summary>
    public abstract bool Active { get; }

    /// <summary>Called once the effect is positioned and visible.</summary>
    public virtual void Spawned() => Stop();

    public virtual void Stop()
    {
    }

    public virtual void SetAnimEffect(EFloatingAnimEffect ef)
    {
    }

    protected virtual void OnUpdate()
    {
    }

    protected override void OnFrame() => OnUpdate();
}
