using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Audio;

/// <summary>
/// Mixes all playing sounds. The audio thread pulls samples with <see cref="Fill"/>; without an audio device, sources still play, silently.
/// </summary>
public static class AudioMixer
{
    /// <summary>Samples per second.</summary>
    public const int Rate = 44100;

    /// <summary>Soft clipping starts at this level, so that many sounds at once don't crackle.</summary>
    private const float Knee = 0.8f;

    private static readonly Lock s_gate = new();
    private static readonly List<Voice> s_voices = [];
    private static float s_volume = 1;
    private static bool s_isOpen;

    static AudioMixer() => Statics.OnReset(() => Volume = 1);

    /// <summary>Master volume, from 0 to 1.</summary>
    public static float Volume { get; set; } = 1;

    /// <summary>Tells the mixer whether an audio device is consuming its samples.</summary>
    public static void Open(bool isOpen)
    {
        lock (s_gate)
        {
            s_isOpen = isOpen;
            s_voices.Clear();
        }
    }

    /// <summary>Writes the next interleaved stereo samples. Call from one thread at a time.</summary>
    public static void Fill(Span<float> samples)
    {
        samples.Clear();
        Span<Vector2> mix = MemoryMarshal.Cast<float, Vector2>(samples);
        lock (s_gate)
            for (int i = s_voices.Count - 1; i >= 0; i--)
                if (!s_voices[i].CatchUp() || !s_voices[i].AddTo(mix))
                    s_voices.RemoveAt(i);

        float target = Volume, glide = (target - s_volume) / mix.Length;
        for (int i = 0; i < mix.Length; i++)
        {
            s_volume += glide;
            mix[i] = new Vector2(Bend(mix[i].X), Bend(mix[i].Y)) * s_volume;
        }

        s_volume = target;
    }

    internal static Voice? Start(AudioClip clip, double position, float volume, float pan, float pitch, bool loop)
    {
        lock (s_gate)
        {
            if (!s_isOpen)
                return null;
            // While the device takes no samples, nobody else removes what has ended.
            s_voices.RemoveAll(static voice => !voice.CatchUp());
            var voice = new Voice(clip, position, volume, pan, pitch, loop);
            s_voices.Add(voice);
            return voice;
        }
    }

    private static float Bend(float v)
    {
        float over = MathF.Abs(v) - Knee;
        return over <= 0 ? v : MathF.CopySign(Knee + (1 - Knee) * MathF.Tanh(over / (1 - Knee)), v);
    }
}
