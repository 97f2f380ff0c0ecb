/// <summary>Random picks from lists, using the gameplay random source.</summary>
public static class RandomExtensions
{
    /// <returns>A random element; default for an empty list.</returns>
    public static T? GetRandom<T>(this List<T>? list) => list is { Count: > 0 } ? list[RandomController.GetInt(list.Count, 0)] : default;

    /// <summary>Random elements, picked without replacement. The list is unchanged.</summary>
    public static List<T> GetRandom<T>(this List<T>? list, int itemCount)
    {
        List<T> left = [.. list ?? []], drawn = [];
        while (drawn.Count < itemCount && left.Count > 0)
        {
            int index = RandomController.GetInt(left.Count, 0);
            drawn.Add(left[index]);
            left.RemoveAt(index);
        }

        return drawn;
    }

    /// <returns>A random element that isn't excluded; default if all are.</returns>
    public static T? GetRandomNot<T>(this List<T> list, IReadOnlyCollection<T> exclude) =>
        list.FindAll(item => !exclude.Contains(item)).GetRandom();

    /// <param name="weights">One for each item, 0 or more, and not all 0.</param>
    public static T GetRandomWeighted<T>(this IList<T> items, IList<int> weights)
    {
        RequireSameCount(items.Count, weights.Count);
        int total = weights.Sum();
        ArgumentOutOfRangeException.ThrowIfLessThan(total, 1, nameof(weights));

        int left = RandomController.GetInt(0, total);
        int index = 0;
        while (left >= weights[index])
            left -= weights[index++];
        return items[index];
    }

    /// <inheritdoc cref="GetRandomWeighted{T}(IList{T}, IList{int})"/>
    public static T GetRandomWeighted<T>(this IList<T> items, IList<float> weights)
    {
        RequireSameCount(items.Count, weights.Count);
        float left = RandomController.GetFloat(weights.Sum(), 0);
        for (int i = 0; i < items.Count; i++)
        {
            if (left < weights[i])
                return items[i];
            left -= weights[i];
        }

        // Reached only through rounding errors.
        return items[0];
    }

    private static void RequireSameCount(int items, int weights)
    {
        if (items != weights)
            throw new ArgumentOutOfRangeException(nameof(weights), "items must have the same count as weights");
    }
}
