public abstract partial class AbstractVillager
{
    /// <summary>What its steps have started to play.</summary>
    public List<SoundSource?> currentSounds = [];

    public void StopSound()
    {
        foreach (SoundSource? sound in currentSounds)
            sound?.Stop();
        currentSounds.RemoveAll(sound => sound is not null);
    }
}
