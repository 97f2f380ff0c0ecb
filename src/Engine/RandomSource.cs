namespace Engine;

/// <summary>A named random number stream. All streams can be seeded at once, so that a run can be reproduced.</summary>
public sealed class RandomSource
{
    private static readonly List<RandomSource> s_all = [];
    private static int? s_seed;
    private readonly string _name;
    private Random _random;

    public RandomSource(string name)
    {
        _name = name;
        lock (s_all)
        {
            _random = new Random((s_seed ?? Environment.TickCount) ^ Hash(name));
            s_all.Add(this);
        }
    }

    /// <summary>For cosmetic randomness only: particles, shaking, blinking.</summary>
    public static RandomSource Looks { get; } = new("looks");

    /// <summary>Seeds every stream, including those created later.</summary>
    public static void SeedAll(int seed)
    {
        lock (s_all)
        {
            s_seed = seed;
            foreach (RandomSource source in s_all)
                source.Seed(seed ^ Hash(source._name));
        }
    }

    public void Seed(int seed) => _random = new Random(seed);

    /// <summary>A whole number from <paramref name="min"/> up to, but not including, <paramref name="max"/>.</summary>
    public int Next(int min, int max) => _random.Next(min, max);

    /// <summary>A number from 0 up to, but not including, 1.</summary>
    public float NextSingle() => _random.NextSingle();

    public double NextDouble() => _random.NextDouble();

    public float Range(float min, float max) => min + (max - min) * _random.NextSingle();

    // string.GetHashCode differs in every process.
    private static int Hash(string text)
    {
        int hash = 17;
        foreach (char c in text)
            hash = hash * 31 + c;
        return hash;
    }
}
