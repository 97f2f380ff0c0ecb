namespace ContentBuilder.Sounds.Synthesis;

/// <summary>Constants and helpers for raw sample buffers.</summary>
internal static class Sound
{
    /// <summary>Samples per second.</summary>
    public const int Rate = 44100;

    /// <summary>The per-sample factor for a 60 dB decay in the given time.</summary>
    public static double Fall(double seconds) => Math.Pow(0.001, 1 / (seconds * Rate));
}
