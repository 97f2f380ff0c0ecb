using Engine.Drawing;

/// <summary>An effect that plays a particle system.</summary>
public sealed class ParticleEffect : BaseEffect
{
    /// <summary>Clears leftover particles when it starts.</summary>
    public bool clearOnPlay = true;

    private ParticleSystem? m_particle;

    public override bool Active => m_particle is { IsAlive: true };

    public override void Spawned()
    {
        m_particle = Owner.Get<ParticleSystem>();
        if (clearOnPlay)
            m_particle?.Clear();
        m_particle?.Play();
    }

    public override void Stop() => m_particle?.Stop();

    protected override void OnUpdate()
    {
        if (m_particle is { IsAlive: false })
            EffectsController.Return(this);
    }
}
