using Engine;

namespace ContentBuilder.Sounds.Synthesis;

/// <summary>A random number generator seeded by a name, so a sound comes out the same on every machine.</summary>
internal sealed class SeededRandom
{
    private uint _state;

    public SeededRandom(string seed) => _state = Math.Max(1, StableHash.Of(seed));

    /// <summary>From 0 up to, but not including, 1.</summary>
    public double Next() => Step() / 4294967296.0;

    /// <summary>From minus to plus the width.</summary>
    public double Spread(double width) => (2 * Next() - 1) * width;

    /// <summary>A sample of white noise.</summary>
    public double Noise() => Step() / 2147483648.0 - 1;

    private uint Step()
    {
        _state ^= _state << 13;
        _state ^= _state >> 17;
        return _state ^= _state << 5;
    }
}
