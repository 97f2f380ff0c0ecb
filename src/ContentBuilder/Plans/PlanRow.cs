using ContentBuilder.Building;

namespace ContentBuilder.Plans;

/// <summary>One row of a plan file: the ids it makes, when they may be chosen, and their steps.</summary>
internal sealed record PlanRow(string File, int Line, string Ids, string Needs, string Steps)
{
    private const string ScenesMark = "==", CopyMark = "copy ";

    /// <summary>The scenes whose plan set the row belongs to; none for the main house.</summary>
    public IReadOnlyList<string> Scenes { get; private init; } = [];

    /// <summary>Whether the row only names plans of the main house, and needs to add to theirs.</summary>
    public bool IsCopy { get; private init; }

    /// <summary>Reads a file. "#" begins a comment, and an indented line continues the row above.</summary>
    public static IEnumerable<PlanRow> Read(ContentFolder content, string file)
    {
        string row = "";
        int start = 0;
        string[] scenes = [];
        string[] lines = content.ReadText(file).Split('\n');
        for (int i = 0; i < lines.Length; i++)
        {
            string line = lines[i].TrimEnd();
            if (line.Length > 0 && char.IsWhiteSpace(line[0]) && row.Length > 0)
            {
                row += " " + line.Trim();
                continue;
            }

            if (row.Length > 0)
                yield return Split(file, start, row) with { Scenes = scenes };
            bool isHeading = line.StartsWith(ScenesMark, StringComparison.Ordinal);
            if (isHeading)
                scenes = line[ScenesMark.Length..].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            row = isHeading || line.StartsWith('#') ? "" : line.Trim();
            start = i + 1;
        }

        if (row.Length > 0)
            yield return Split(file, start, row) with { Scenes = scenes };
    }

    public ContentException Fault(string problem) => new(File, $"line {Line}", problem);

    private static PlanRow Split(string file, int line, string row)
    {
        string[] columns = row.Split('|', StringSplitOptions.TrimEntries);
        if (row.StartsWith(CopyMark, StringComparison.Ordinal))
            return new PlanRow(file, line, columns[0][CopyMark.Length..], columns.ElementAtOrDefault(1) ?? "", "") { IsCopy = true };
        return columns is [var ids, var needs, var steps]
            ? new PlanRow(file, line, ids, needs, steps)
            : throw new ContentException(file, $"line {line}", "a row has three columns: ids | needs | steps");
    }
}
