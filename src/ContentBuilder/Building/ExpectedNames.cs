namespace ContentBuilder.Building;

/// <summary>
/// Names that content already refers to but that are not implemented yet. The list only shrinks: the builder removes names once they are
/// defined.
/// </summary>
internal sealed class ExpectedNames
{
    private const string File = "expected.tsv";

    private readonly ContentFolder _content;
    private readonly List<string> _lines;

    public ExpectedNames(ContentFolder content)
    {
        _content = content;
        _lines = content.Has(File) ? [.. content.ReadText(File).Split('\n')] : [];
        Names = _lines.Where(line => line.Contains('\t')).Select(Read).ToHashSet();
    }

    public IReadOnlySet<DefinedName> Names { get; }

    public void StrikeOut(IReadOnlySet<DefinedName> arrived)
    {
        if (!Names.Overlaps(arrived))
            return;

        var left = _lines.Where(line => !line.Contains('\t') || !arrived.Contains(Read(line)));
        System.IO.File.WriteAllText(_content.PathOf(File), string.Join('\n', left));
    }

    private static DefinedName Read(string line)
    {
        var tab = line.IndexOf('\t');
        return new DefinedName(line[..tab], line[(tab + 1)..]);
    }
}
