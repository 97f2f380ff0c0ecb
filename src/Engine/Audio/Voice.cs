using System.Numerics;

namespace Engine.Audio;

/// <summary>One playing clip in the mixer. The game thread writes it, the audio thread reads it.</summary>
internal sealed class Voice
{
    /// <summary>Seconds by which a sound may come late before it skips what was missed.</summary>
    private const double Patience = 0.5;

    private readonly byte[] _packed;
    private readonly QoaCodec.Format _format;
    private readonly short[] _part;
    private int _nextPart, _partLength, _at;
    private Vector2 _gain, _a, _b, _c, _d; // the four samples around the playback position
    private float _between;
    private int _silent;
    private double _heardUntil = Clock.SinceStart;

    private Vector2 _target;
    private volatile float _pitch, _fadeOut;
    private volatile bool _loop, _isPaused, _isStopped;

    /// <param name="position">Where in the clip it begins, in seconds.</param>
    public Voice(AudioClip clip, double position, float volume, float pan, float pitch, bool loop)
    {
        _packed = clip.Packed!;
        _format = clip.Format;
        _part = new short[Math.Min(QoaCodec.PartLength, _format.Length) * _format.Channels];
        Set(volume, pan, pitch, loop, isPaused: false);
        MoveTo((long)(position * _format.Rate));
        if (position == 0)
            _gain = _target;
    }

    /// <summary>The sample that is heard now: three more have been read ahead.</summary>
    private long At => (_nextPart - 1L) * QoaCodec.PartLength + _at - 3;

    public void Set(float volume, float pan, float pitch, bool loop, bool isPaused)
    {
        _target = volume * Vector2.Min(Vector2.One, new Vector2(1 - pan, 1 + pan));
        _pitch = pitch;
        _loop = loop;
        _isPaused = isPaused;
    }

    /// <param name="fadeOut">Seconds from full volume to silence.</param>
    public void Stop(float fadeOut)
    {
        _fadeOut = fadeOut;
        _isStopped = true;
    }

    /// <summary>Moves on to where it should be by now if the audio device has taken no samples for a while.</summary>
    /// <returns>Whether samples remain.</returns>
    public bool CatchUp()
    {
        double now = Clock.SinceStart, missed = now - _heardUntil;
        if (missed < Patience)
            return true;
        _heardUntil = now;
        return !_isStopped && (_isPaused || MoveTo(At + (long)(missed * _pitch * _format.Rate)));
    }

    /// <summary>Adds its samples to the mix. Volume changes are ramped to avoid clicks.</summary>
    /// <returns>Whether samples remain.</returns>
    public bool AddTo(Span<Vector2> mix)
    {
        _heardUntil = Math.Max(_heardUntil, Clock.SinceStart);
        Vector2 target = _isPaused ? Vector2.Zero
            : _isStopped ? Vector2.Max(Vector2.Zero, _gain - new Vector2(mix.Length / MathF.Max(mix.Length, _fadeOut * AudioMixer.Rate)))
            : _target;
        if (_isPaused && _gain == Vector2.Zero)
            return !_isStopped;

        float step = _pitch * _format.Rate / AudioMixer.Rate;
        Vector2 gain = _gain, glide = (target - gain) / mix.Length;
        for (int i = 0; i < mix.Length; i++)
        {
            gain += glide;
            mix[i] += gain * Between();
            for (_between += step; _between >= 1; _between--)
            {
                _a = _b;
                _b = _c;
                _c = _d;
                _d = Next();
            }
        }

        _gain = target;
        return (!_isStopped || target != Vector2.Zero) && _silent < 4;
    }

    /// <summary>Cubic interpolation of the four samples.</summary>
    private Vector2 Between()
    {
        float t = _between;
        if (t == 0)
            return _b;
        Vector2 slope = 0.5f * (_c - _a), bend = _a - 2.5f * _b + 2 * _c - 0.5f * _d, twist = 0.5f * (_d - _a) + 1.5f * (_b - _c);
        return ((twist * t + bend) * t + slope) * t + _b;
    }

    /// <summary>Goes on from another sample, fading in. Without that sample, nothing changes.</summary>
    private bool MoveTo(long sample)
    {
        if (_loop)
            sample %= _format.Length;
        else if (sample >= _format.Length)
            return false;
        _nextPart = (int)(sample / QoaCodec.PartLength);
        Unpack();
        _at = (int)(sample % QoaCodec.PartLength);
        _gain = _a = Vector2.Zero;
        _b = Next();
        _c = Next();
        _d = Next();
        return true;
    }

    private Vector2 Next()
    {
        if (_at == _partLength && !Unpack())
        {
            _silent++;
            return Vector2.Zero;
        }

        const float Unit = 1 / 32768f;
        int at = _at++;
        return _format.Channels == 1 ? new Vector2(_part[at] * Unit) : new Vector2(_part[2 * at], _part[2 * at + 1]) * Unit;
    }

    private bool Unpack()
    {
        if ((long)_nextPart * QoaCodec.PartLength >= _format.Length)
        {
            if (!_loop)
                return false;
            _nextPart = 0;
        }

        _partLength = QoaCodec.Unpack(_packed, _format, _nextPart++, _part);
        _at = 0;
        return true;
    }
}
