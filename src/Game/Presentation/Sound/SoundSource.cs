using Engine;
using Engine.Audio;

/// <summary>A pooled audio source. It randomizes playback, applies distance falloff and detects when its sound has ended.</summary>
public sealed partial class SoundSource : Component
{
    public delegate void SoundEvent(SoundSource source, SoundInfo info);

    private static readonly string[] s_names = ["Sound_Music - ", "Sound_UI - ", "Sound_Alert - ", "Sound_Normal - ", "Sound_Ambiant - "];

    public AudioSource audioSource = null!;
    public SoundInfo? soundInfo;

    /// <summary>Seconds since the start of the app at which the clip was started.</summary>
    public float playedAt;

    private bool m_playWhenReady, m_music, _paused;
    private float m_originalVolume = 1, m_volume = 1, m_pitch = 1, m_panning;

    /// <summary>A clip was started, or a loop that already plays was kept.</summary>
    public event SoundEvent? AudioStarted;

    public event SoundEvent? AudioStopped;

    /// <summary>Whether the source is in use: from when it is assigned a sound until it detects the end.</summary>
    public bool Playing { get; private set; }

    /// <summary>Whether it waits for a clip that still loads.</summary>
    public bool PlayWhenReady => m_playWhenReady;

    public float SecondsLeft => soundInfo?.AudioFile is { } clip ? MathF.Max(0, clip.Length - ((float)Clock.SinceStart - playedAt)) : 0;

    /// <summary>Whether playback has stopped, even if <see cref="Playing"/> hasn't been updated yet.</summary>
    private bool IsSilent => !m_playWhenReady && !audioSource.IsPlaying;

    /// <summary>The volume that the player has set for such sounds.</summary>
    private float Setting => m_music ? SoundController.GetMusicVolume() : SoundController.GetSFXVolume();

    public void ForceStart()
    {
        audioSource = Owner.GetOrAdd<AudioSource>();
        Owner.SetActive(false);
        UpdateVolume();
    }

    /// <summary>Plays a non-positional sound.</summary>
    public void Play(SoundInfo info, float volume, float panning, float pitch)
    {
        Take(info, volume);
        m_music = info.Music;
        m_worldpos = false;
        m_updatepos = false;
        Transform.LocalPosition = default;
        Start(info, panning, pitch);
    }

    /// <summary>Starts the current sound's clip, or keeps it running when it is a loop that plays already.</summary>
    public void InternalPlay(AudioClip? clip, float volume, float panning, float pitch, bool loop)
    {
        SoundInfo info = soundInfo!;
        m_volume = RandomSource.Looks.Range(info.Volume.Min, info.Volume.Max) * volume;
        m_pitch = RandomSource.Looks.Range(info.Pitch.Min, info.Pitch.Max) * pitch;
        m_panning = RandomSource.Looks.Range(info.Pan.Min, info.Pan.Max) + panning;
        bool keeps = loop && audioSource.IsPlaying && audioSource.Clip is { } old && old.Name == clip?.Name;
        audioSource.Loop = loop;
        audioSource.FadeOut = info.Music ? 1 : 0.1f;
        ApplyPlace();
        if (keeps)
        {
            AudioStopped?.Invoke(this, info);
        }
        else
        {
            audioSource.Clip = clip;
            Name = s_names.ElementAtOrDefault((int)info.Collection) + info.ID;
            audioSource.Play();
            playedAt = (float)Clock.SinceStart;
        }

        AudioStarted?.Invoke(this, info);
    }

    /// <summary>Brings the volume in line with the player's settings.</summary>
    public void UpdateVolume()
    {
        if (Playing)
            audioSource.Volume = CalculateVolume(m_volume * Setting, this);
    }

    /// <param name="volume">The new level of this sound; the player's settings still count.</param>
    public void UpdateVolume(float volume)
    {
        // Keep the random variation chosen at the start.
        m_volume = m_originalVolume > 0 ? m_volume * volume / m_originalVolume : volume;
        m_originalVolume = volume;
        UpdateVolume();
    }

    public void Stop()
    {
        m_playWhenReady = false;
        audioSource.Ref()?.Stop();
    }

    public void Pause() => audioSource.Ref()?.Pause();

    public void Resume() => audioSource.Ref()?.Resume();

    protected override void OnFrame()
    {
        if (_paused || !Playing)
            return;
        if (m_playWhenReady)
        {
            WaitForClip();
            return;
        }

        if (!IsSilent)
            return;
        SoundInfo info = soundInfo!;
        Release();
        audioSource.Stop();
        Owner.SetActive(false);
        if (info.Music)
            EventManager.Audio.OnMusicFinished(info.ID);
        AudioStopped?.Invoke(this, info);
    }

    protected override void OnPaused(bool paused) => _paused = paused;

    /// <summary>Ends what the source plays now and makes it ready for another sound.</summary>
    private void Take(SoundInfo info, float volume)
    {
        if (Playing)
        {
            SoundInfo old = soundInfo!;
            Release();
            // Restarting a loop that is already playing just continues it.
            if (old != info || !info.Loop)
            {
                audioSource.Stop();
                AudioStopped?.Invoke(this, old);
            }
        }

        m_originalVolume = m_volume = volume;
        soundInfo = info;
        Playing = true;
        Owner.SetActive(true);
        info.References++;
        if (info.UseWWW)
            AnalyticSystem.ReportEvent("custom_song");
    }

    private void Start(SoundInfo info, float panning, float pitch)
    {
        if (!info.LoadedInMemory)
        {
            info.LoadIntoMemory(overrideOld: false, this);
            if (info.WaitForLoad && !info.LoadedInMemory)
            {
                m_panning = panning;
                m_pitch = pitch;
                m_playWhenReady = true;
                return;
            }
        }

        InternalPlay(info.AudioFile, m_originalVolume, panning, pitch, info.Loop);
    }

    private void WaitForClip()
    {
        if (soundInfo!.LoadedInMemory)
        {
            m_playWhenReady = false;
            InternalPlay(soundInfo.AudioFile, m_originalVolume, m_panning, m_pitch, soundInfo.Loop);
        }
        else if (soundInfo.AudioFile is null)
        {
            Release();
        }
    }

    private void Release()
    {
        Playing = m_playWhenReady = false;
        if (--soundInfo!.References <= 0)
            soundInfo.lastUsedAt = (float)Clock.SinceStart;
    }
}
