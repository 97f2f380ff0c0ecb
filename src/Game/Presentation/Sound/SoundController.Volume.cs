using Engine.Audio;

public sealed partial class SoundController
{
    private float m_sfx, m_music, m_defaultVolume = 0.5f, m_globalDropoff = 1, m_globalDropat;
    private int m_mute_request;

    /// <summary>Multiplier for the distance falloff of positional sounds; set by the scene and its camera.</summary>
    public static float GlobalDropoff
    {
        get => Instance?.m_globalDropoff ?? 1;
        set
        {
            if (Instance is { } controller)
                controller.m_globalDropoff = value;
        }
    }

    /// <summary>Added to the distance at which positional sounds begin to fall off.</summary>
    public static float GlobalDropat
    {
        get => Instance?.m_globalDropat ?? 0;
        set
        {
            if (Instance is { } controller)
                controller.m_globalDropat = value;
        }
    }

    /// <summary>Fits the range of positional sounds to the camera: the farther it is, the wider they carry.</summary>
    /// <param name="size">The camera's orthographic size.</param>
    public static void FitToView(float size, float adjust = 1)
    {
        GlobalDropoff = 32 / size * adjust;
        GlobalDropat = size / 256 * adjust;
    }

    public static float GetSFXVolume() => Instance?.m_sfx ?? 0;

    public static float GetMusicVolume() => Instance?.m_music ?? 0;

    /// <summary>Changes the volume of effects at once, and saves it.</summary>
    public static void SetSFXVolume(float value) => Instance?.HandleSoundToggled(value);

    /// <summary>Changes the volume of music at once, and saves it.</summary>
    public static void SetMusicVolume(float value) => Instance?.HandleMusicToggled(value);

    /// <summary>Mutes the whole app until every call is matched by <see cref="UnMute"/>.</summary>
    public void Mute()
    {
        m_mute_request++;
        if (AudioMixer.Volume <= 0)
            return;
        m_defaultVolume = AudioMixer.Volume;
        AudioMixer.Volume = 0;
    }

    public void UnMute()
    {
        if (m_mute_request == 0 || --m_mute_request > 0)
            return;
        if (AudioMixer.Volume == 0)
            AudioMixer.Volume = m_defaultVolume;
    }

    private void HandleSoundToggled(float value)
    {
        if (value != m_sfx)
        {
            m_sfx = value;
            if (value <= 0)
                StopAllSFX();
            GameSave.Settings?.sfx = value;
        }

        foreach (SoundCollections collection in s_effects)
            foreach (SoundSource source in Busy(collection))
                source.UpdateVolume();
    }

    private void HandleMusicToggled(float value)
    {
        if (value == m_music)
            return;
        m_music = value;
        if (value <= 0)
            StopAllMusic();
        GameSave.Settings?.music = value;
        foreach (SoundSource source in Busy(SoundCollections.SC_MUSIC))
            source.UpdateVolume();
    }
}
