namespace ContentBuilder.Sounds.Synthesis;

/// <summary>Samples on their way to a clip.</summary>
internal static class Sound
{
    /// <summary>Samples a second.</summary>
    public const int Rate = 44100;

    /// <summary>A fall to a thousandth in so many seconds, as the factor of one sample.</summary>
    public static double Fall(double seconds) => Math.Pow(0.001, 1 / (seconds * Rate));
}
