using Engine;

namespace Tessel.Extensions;

public static class EnumerableExtensions
{
    // A separate source for cosmetic choices, so that they don't shift the random sequence that drives gameplay.
    private static readonly RandomSource RandomSource = new("sequences");

    /// <summary>Each element with its position from 0.</summary>
    public static IEnumerable<(int Index, T Item)> Enumerate<T>(this IEnumerable<T> enumerable) =>
        enumerable.Select((item, index) => (index, item));

    public static void Fill<T>(this T[] array, T with) => Array.Fill(array, with);

    /// <param name="index">1 is the last element, 2 the one before.</param>
    public static T Last<T>(this IEnumerable<T> enumerable, int index) => enumerable.ToArray()[^index];

    /// <summary>Pairs of elements at equal positions, until the shorter sequence ends.</summary>
    public static IEnumerable<(T First, T Second)> PZip<T>(this IEnumerable<T> first, IEnumerable<T> second) => first.Zip(second);

    /// <summary>Removes and returns the last element of a list.</summary>
    public static T Pop<T>(this IEnumerable<T> enumerable)
    {
        IList<T> list = ListOf(enumerable);
        return list.Pop(list.Count - 1);
    }

    /// <summary>Removes and returns an element. A sequence that isn't a list is left unchanged.</summary>
    public static T Pop<T>(this IEnumerable<T> enumerable, int index)
    {
        IList<T> list = ListOf(enumerable);
        T item = list[index];
        list.RemoveAt(index);
        return item;
    }

    /// <summary>
    /// The multiples of <paramref name="step"/> among the <paramref name="count"/> numbers from <paramref name="start"/>.
    /// </summary>
    public static IEnumerable<int> Range(int start, int count, int step) =>
        Enumerable.Range(start, count).Where(number => number % step == 0);

    /// <returns>A random element; default for an empty sequence.</returns>
    public static T? Random<T>(this IEnumerable<T> enumerable)
    {
        IList<T> list = ListOf(enumerable);
        return list.Count == 0 ? default : list[RandomSource.Next(0, list.Count)];
    }

    /// <summary>Removes and returns a random element of a list.</summary>
    public static T? RandomPop<T>(this IEnumerable<T> enumerable)
    {
        IList<T> list = ListOf(enumerable);
        return list.Count == 0 ? default : list.Pop(RandomSource.Next(0, list.Count));
    }

    /// <returns>A weighted random index; -1 if all weights are zero.</returns>
    public static int GetWeightRandomIndex<T>(this IList<T> items) where T : IRandomWeighted
    {
        int left = RandomSource.Next(0, items.Sum(item => item.Weight));
        for (int i = 0; i < items.Count; i++)
        {
            if (left < items[i].Weight)
                return i;
            left -= items[i].Weight;
        }

        return -1;
    }

    private static IList<T> ListOf<T>(IEnumerable<T> enumerable) => enumerable as IList<T> ?? [.. enumerable];
}
