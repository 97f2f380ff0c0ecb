namespace Engine.Audio;

/// <summary>
/// Plays one clip at a time. Its playback state is derived from the clock, so it is the same with and without an audio device.
/// </summary>
public sealed class AudioSource : Component
{
    private static readonly RandomSource s_places = new("loops");

    private Voice? _voice;
    private float _volume = 1, _pan, _pitch = 1, _length;
    private double _position, _since;
    private bool _isStarted, _isPaused, _loop;

    /// <summary>What the next <see cref="Play"/> starts.</summary>
    public AudioClip? Clip { get; set; }

    public float Volume
    {
        get => _volume;
        set
        {
            _volume = Math.Max(0, value);
            UpdateVoice();
        }
    }

    /// <summary>From -1, left, to 1, right.</summary>
    public float Pan
    {
        get => _pan;
        set
        {
            _pan = Math.Clamp(value, -1, 1);
            UpdateVoice();
        }
    }

    /// <summary>Playback speed; 2 is an octave higher and half as long.</summary>
    public float Pitch
    {
        get => _pitch;
        set
        {
            Settle();
            _pitch = Math.Clamp(value, 0.001f, 16);
            UpdateVoice();
        }
    }

    public bool Loop
    {
        get => _loop;
        set
        {
            Settle();
            _loop = value;
            UpdateVoice();
        }
    }

    /// <summary>Seconds from full volume to silence when it is stopped. What has hardly begun ends sooner.</summary>
    public float FadeOut { get; set; }

    /// <summary>False once the clip has ended, and while it is paused.</summary>
    public bool IsPlaying => _isStarted && !_isPaused && (_loop || Position < _length);

    /// <summary>Seconds of the clip that have been played.</summary>
    public double Position
    {
        get
        {
            double position = _isStarted && !_isPaused ? _position + (Clock.SinceStart - _since) * _pitch : _position;
            return _loop && _length > 0 ? position % _length : Math.Min(position, _length);
        }
    }

    /// <summary>
    /// Starts the clip from its beginning, and a loop anywhere, so that equal ones never add up in step. Without a loaded clip, or on an
    /// inactive object, nothing plays.
    /// </summary>
    public void Play()
    {
        Stop();
        if (Clip is not { IsLoaded: true } clip || !IsActiveAndEnabled)
            return;
        _isStarted = true;
        _length = clip.Length;
        _position = _loop ? s_places.NextDouble() * _length : 0;
        _since = Clock.SinceStart;
        _voice = AudioMixer.Start(clip, _position, _volume, _pan, _pitch, _loop);
    }

    public void Pause()
    {
        if (!IsPlaying)
            return;
        Settle();
        _isPaused = true;
        UpdateVoice();
    }

    /// <summary>Continues after <see cref="Pause"/>.</summary>
    public void Resume()
    {
        if (!_isPaused)
            return;
        _isPaused = false;
        _since = Clock.SinceStart;
        UpdateVoice();
    }

    public void Stop()
    {
        // A clip that has ended by the clock may still have samples left to mix.
        if (IsPlaying || _isPaused)
            _voice?.Stop(MathF.Min(FadeOut, (float)Position));
        _voice = null;
        _isStarted = _isPaused = false;
        _position = 0;
    }

    protected internal override void OnDisabled() => Stop();

    private void Settle()
    {
        _position = Position;
        _since = Clock.SinceStart;
    }

    private void UpdateVoice() => _voice?.Set(_volume, _pan, _pitch, _loop, _isPaused);
}
