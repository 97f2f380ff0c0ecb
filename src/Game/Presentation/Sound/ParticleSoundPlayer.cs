/*
 * Turns changes in the particle count of a ParticleSystem into sounds. Each frame OnFrame compares
 * the count with the last one and passes the matching triggers to Answer, which starts a sound,
 * stops the oldest or does both. Sources started here stay in m_particleSources, oldest first,
 * until Stop takes them or AudioStopped reports their end.
 */
using Engine;
using Engine.Drawing;

/// <summary>Plays a sound when particles on the same object spawn or die.</summary>
public sealed class ParticleSoundPlayer : Component
{
    public enum Trigger { OnParticleSpawn, OnParticleDeath, OnFirstParticleSpawn, OnLastParticleDeath, None }

    public string EffectCollection = "";

    /// <summary>When a sound starts, and when the oldest one ends.</summary>
    public Trigger trigger = Trigger.OnFirstParticleSpawn, stopTrigger = Trigger.OnLastParticleDeath;

    public bool WorldSound, KeepUpdated, AutoGrabListener;
    public SceneObject? Listener;
    public float Volume = 1, Pitch = 1, Panning;

    /// <summary>Triggers once per particle instead of once per frame.</summary>
    public bool TriggerEveryParticles;

    /// <summary>The number of triggers to skip between sounds.</summary>
    public int TriggerEveryOther;

    private readonly List<SoundSource> m_particleSources = [];
    private int currentPlayTrigger, currentStopTrigger, m_count;
    private ParticleSystem m_system = null!;

    protected override void OnWake() => m_system = Owner.Get<ParticleSystem>()!;

    protected override void OnFrame()
    {
        int before = m_count, now = m_system.Count;
        if (now == before)
            return;
        m_count = now;
        bool isRising = now > before;
        Trigger each = isRising ? Trigger.OnParticleSpawn : Trigger.OnParticleDeath;
        // Only the net change is seen: going from 2 to 5 particles answers three times with
        // TriggerEveryParticles and once without, and a spawn and a death in the same frame cancel
        // out.
        for (int times = TriggerEveryParticles ? Math.Abs(now - before) : 1; times > 0; times--)
            Answer(each);
        if (isRising && before == 0)
            Answer(Trigger.OnFirstParticleSpawn);
        else if (now == 0)
            Answer(Trigger.OnLastParticleDeath);
    }

    private void Answer(Trigger happening)
    {
        if (trigger == happening)
            Play();
        if (stopTrigger == happening)
            Stop();
    }

    private void Play()
    {
        if (!SoundController.IsReady || !Counts(ref currentPlayTrigger))
            return;
        if (WorldSound && AutoGrabListener)
            Listener = CameraController.GetMainCamera()?.Owner;
        SoundSource? source = WorldSound
            ? SoundController.PlayEffect(
                EffectCollection,
                Transform.Position,
                Listener,
                KeepUpdated,
                ignoreLoc: false,
                Volume,
                Panning,
                Pitch)
            : SoundController.PlayEffect(EffectCollection, Volume, Panning, Pitch);
        // The pool may hand back a source that is still listed; adding it again would subscribe
        // HandleStopped twice.
        if (source is null || m_particleSources.Contains(source))
            return;
        m_particleSources.Add(source);
        source.AudioStopped += HandleStopped;
    }

    private void Stop()
    {
        // Counted before the list is checked, so skipped triggers add up even while nothing plays.
        if (!Counts(ref currentStopTrigger) || m_particleSources.Count == 0)
            return;
        SoundSource oldest = m_particleSources[0];
        // Forgotten first, so HandleStopped is no longer subscribed when the source stops.
        Forget(oldest);
        oldest.Stop();
    }

    private bool Counts(ref int passed)
    {
        // With TriggerEveryOther at 2, two triggers are skipped, the third passes and the count
        // starts over; starting and stopping count separately.
        if (passed < TriggerEveryOther)
        {
            passed++;
            return false;
        }

        passed = 0;
        return true;
    }

    private void HandleStopped(SoundSource source, SoundInfo info) => Forget(source);

    private void Forget(SoundSource source)
    {
        m_particleSources.Remove(source);
        source.AudioStopped -= HandleStopped;
    }
}
