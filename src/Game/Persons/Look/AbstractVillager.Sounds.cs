public abstract partial class AbstractVillager
{
    /// <summary>The sounds started by its plan steps.</summary>
    public List<SoundSource?> currentSounds = [];

    public void StopSound()
    {
        foreach (SoundSource? sound in currentSounds)
            sound?.Stop();
        currentSounds.RemoveAll(sound => sound is not null);
    }
}
