using Engine;

/// <summary>Something short to look at: dust, hearts, a rainbow.</summary>
public abstract class BaseEffect : Component
{
    /// <summary>Whether it still runs.</summary>
    public abstract bool Active { get; }

    /// <summary>It is in its place and can be seen from now on.</summary>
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
