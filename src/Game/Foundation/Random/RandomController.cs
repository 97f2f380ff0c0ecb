using System.Numerics;
using Engine;

/// <summary>The source of all gameplay randomness. Range bounds may be passed in either order.</summary>
public static class RandomController
{
    private static readonly RandomSource s_game = new("game"), s_repeatable = new("repeatable");
    private static RandomSource randomSystem = s_game;

    /// <summary>Draws the same for the same seed. The game's other draws don't notice it.</summary>
    public static T Repeat<T>(int seed, Func<T> draw)
    {
        s_repeatable.Seed(seed);
        randomSystem = s_repeatable;
        try
        {
            return draw();
        }
        finally
        {
            randomSystem = s_game;
        }
    }

    /// <summary>A whole number from the smaller bound up to, but not including, the larger one.</summary>
    public static int GetInt(int max, int min) => max == min ? max : randomSystem.Next(Math.Min(max, min), Math.Max(max, min));

    /// <summary>A whole number from <paramref name="least"/> up to, but not including, that plus <paramref name="spread"/>.</summary>
    public static int Roll(int least, int spread) => least + GetInt(spread, 0);

    /// <summary>True in <paramref name="percent"/> of 100 calls. Always draws one number, even for 0 and 100.</summary>
    public static bool Chance(int percent) => GetInt(100, 0) < percent;

    public static float GetFloat(float max, float min)
    {
        if (max == min)
            return max;
        float low = Math.Min(max, min);
        return low + (Math.Max(max, min) - low) * (float)randomSystem.NextDouble();
    }

    public static decimal GetDecimal(decimal max, decimal min)
    {
        if (max == min)
            return max;
        decimal low = Math.Min(max, min);
        return low + (Math.Max(max, min) - low) * (decimal)randomSystem.NextDouble();
    }

    /// <param name="chance">From 0, never, to 1, always.</param>
    public static bool GetBool(float chance) => GetFloat(1, 0) <= chance;

    public static byte GetByte(byte max, byte min) => (byte)GetInt(max, min);

    /// <returns>-1 or 1.</returns>
    public static int GetRandomSign() => GetFloat(1, 0) <= 0.5f ? -1 : 1;

    public static Vector3 GetVec3(Vector3 max, Vector3 min) =>
        new(GetFloat(max.X, min.X), GetFloat(max.Y, min.Y), GetFloat(max.Z, min.Z));

    public static Vector3 GetVec3(float max, float min) => GetVec3(new Vector3(max), new Vector3(min));

    public static Vector2 GetVec2(Vector2 max, Vector2 min) => new(GetFloat(max.X, min.X), GetFloat(max.Y, min.Y));

    public static Vector2 GetVec2(float maxX, float maxY, float minX, float minY) => new(GetFloat(maxX, minX), GetFloat(maxY, minY));

    public static Vector2 GetVec2(float max, float min) => GetVec2(max, max, min, min);

    public static Colour GetColor(Colour max, Colour min) =>
        new(GetFloat(max.R, min.R), GetFloat(max.G, min.G), GetFloat(max.B, min.B), GetFloat(max.A, min.A));

    /// <summary>A random opaque colour between the two levels.</summary>
    public static Colour GetColor(float max, float min) => new(GetFloat(max, min), GetFloat(max, min), GetFloat(max, min));

    /// <summary>As <see cref="GetColor(float, float)"/>, with a random alpha.</summary>
    public static Colour GetColorA(float max, float min) =>
        new(GetFloat(max, min), GetFloat(max, min), GetFloat(max, min), GetFloat(max, min));

    /// <summary>An opaque grey.</summary>
    public static Colour GetColorG(float max, float min)
    {
        float grey = GetFloat(max, min);
        return new Colour(grey, grey, grey);
    }

    /// <summary>A grey with a random alpha.</summary>
    public static Colour GetColorGA(float max, float min) => GetColorG(max, min).WithAlpha(GetFloat(max, min));

    /// <summary>Distinct random numbers below <paramref name="maxNumber"/>.</summary>
    public static List<int> GetRandomUniqueNumbers(int maxNumber, int itemCount) =>
        GetRandomUniqueList([.. Enumerable.Range(0, Math.Max(maxNumber, 0))], itemCount);

    /// <summary>Random items, picked without replacement.</summary>
    public static List<int> GetRandomUniqueList(List<int> items, int itemCount) => items.GetRandom(itemCount);

    /// <summary>Digits, signs and capital letters up to Y.</summary>
    public static string GetString(int size) => string.Create(Math.Max(size, 0), 0, static (text, _) =>
    {
        foreach (ref char character in text)
            character = (char)GetInt(90, 48);
    });
}
