namespace ContentBuilder.Building;

internal readonly record struct DefinedName(string Kind, string Name);

internal readonly record struct NeededName(string Kind, string Name, string File, string Place);

/// <summary>The names that one bundle defines and those that it refers to; kept beside the bundle between builds.</summary>
internal sealed class NameRegister
{
    public HashSet<DefinedName> Defined { get; init; } = [];

    public HashSet<NeededName> Needed { get; init; } = [];

    /// <summary>One line for each needed name that no bundle defines.</summary>
    public static IEnumerable<string> Missing(IReadOnlyCollection<NameRegister> registers)
    {
        HashSet<DefinedName> defined = [.. registers.SelectMany(register => register.Defined)];
        return registers.SelectMany(register => register.Needed)
            .Where(needed => !defined.Contains(new DefinedName(needed.Kind, needed.Name)))
            .OrderBy(needed => needed.File, StringComparer.Ordinal)
            .Select(needed => new ContentException(
                needed.File, needed.Place, $"there is no {needed.Kind} \"{needed.Name}\"{Guess(needed, defined)}").Message);
    }

    private static string Guess(NeededName needed, HashSet<DefinedName> defined)
    {
        (string Name, int Distance) near = defined.Where(d => d.Kind == needed.Kind)
            .Select(d => (d.Name, Distance: Distance(d.Name, needed.Name)))
            .OrderBy(d => d.Distance)
            .FirstOrDefault();
        return near.Name is not null && near.Distance <= Math.Max(1, needed.Name.Length / 4) ? $"; did you mean \"{near.Name}\"?" : "";
    }

    /// <summary>The case-insensitive edit distance.</summary>
    private static int Distance(string a, string b)
    {
        int[] row = Enumerable.Range(0, b.Length + 1).ToArray();
        for (int i = 1; i <= a.Length; i++)
        {
            int corner = row[0];
            row[0] = i;
            for (int j = 1; j <= b.Length; j++)
            {
                int change = corner + (char.ToUpperInvariant(a[i - 1]) == char.ToUpperInvariant(b[j - 1]) ? 0 : 1);
                corner = row[j];
                row[j] = Math.Min(change, Math.Min(row[j], row[j - 1]) + 1);
            }
        }

        return row[b.Length];
    }
}
