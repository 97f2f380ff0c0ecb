using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine.Audio;

/// <summary>
/// Where all sounds come together. A sound card's thread takes the samples with <see cref="Fill"/>; without one nobody does,
/// and sources play all the same.
/// </summary>
public static class AudioMixer
{
    /// <summary>Samples a second.</summary>
    public const int Rate = 44100;

    /// <summary>Above this the mix is bent gently, so that many sounds at once don't crackle.</summary>
    private const float Knee = 0.8f;

    private static readonly Lock s_gate = new();
    private static readonly List<Voice> s_voices = [];
    private static float s_volume = 1;
    private static bool s_isOpen;

    static AudioMixer() => Statics.OnReset(() => Volume = 1);

    /// <summary>How loud everything is, from 0 to 1.</summary>
    public static float Volume { get; set; } = 1;

    /// <summary>Somebody will take the samples from now on, or no longer.</summary>
    public static void Open(bool isOpen)
    {
        lock (s_gate)
        {
            s_isOpen = isOpen;
            s_voices.Clear();
        }
    }

    /// <summary>Writes the next samples, left and right side by side. For one thread at a time.</summary>
    public static void Fill(Span<float> samples)
    {
        samples.Clear();
        Span<Vector2> mix = MemoryMarshal.Cast<float, Vector2>(samples);
        lock (s_gate)
            for (int i = s_voices.Count - 1; i >= 0; i--)
                if (!s_voices[i].AddTo(mix))
                    s_voices.RemoveAt(i);

        float target = Volume, glide = (target - s_volume) / mix.Length;
        for (int i = 0; i < mix.Length; i++)
        {
            s_volume += glide;
            mix[i] = new Vector2(Bend(mix[i].X), Bend(mix[i].Y)) * s_volume;
        }

        s_volume = target;
    }

    internal static Voice? Start(AudioClip clip, float volume, float pan, float pitch, bool loop)
    {
        lock (s_gate)
        {
            if (!s_isOpen)
                return null;
            var voice = new Voice(clip, volume, pan, pitch, loop);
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
