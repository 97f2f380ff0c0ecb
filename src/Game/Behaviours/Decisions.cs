using Engine;

/// <summary>
/// What persons do on the labels of decision steps. Each topic has a table of its own; a label that is in none only passes on.
/// </summary>
public static partial class Decisions
{
    private static readonly Dictionary<string, Action<Villager>> s_written = [];
    private static readonly Dictionary<string, Action<AbstractVillager>> s_all = [];

    static Decisions()
    {
        foreach ((string label, Action<Villager> decide) in Topics())
            s_written.Add(label, decide);
        foreach ((string label, Action<Villager> decide) in s_written)
            s_all.Add(label, person => decide((Villager)person));
        foreach (string label in Labels.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
            s_all.TryAdd(label, person => Log.Info($"{person.Name} passes \"{label}\" by"));
    }

    public static IReadOnlyDictionary<string, Action<AbstractVillager>> All => s_all;

    /// <summary>Whether plans may use a label.</summary>
    public static bool IsKnown(string label) => s_all.ContainsKey(label);

    /// <summary>Whether a label does anything yet.</summary>
    public static bool IsWritten(string label) => s_written.ContainsKey(label);

    private static IEnumerable<(string Label, Action<Villager> Decide)> Topics() =>
    [
        .. Setters(), .. Guards(), .. Wrappers(), .. Meals(), .. Bathrooms(), .. Moods(), .. Seats(), .. Office(), .. Pastimes(), .. Television(),
        .. Grooming(), .. Hobbies(), .. Chores(), .. Workshop(), .. Games(), .. Outdoors(), .. Study(), .. Babies(), .. Toys(), .. Company(),
        .. Mischief(), .. Experiences(), .. Repairs(),
    ];
}
