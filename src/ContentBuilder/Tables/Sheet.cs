using ContentBuilder.Building;

namespace ContentBuilder.Tables;

/// <summary>
/// A tab-separated table whose first line names the columns. "#" begins a comment, "@name value" is a table-wide setting, and empty lines
/// are ignored.
/// </summary>
internal sealed class Sheet
{
    private readonly Dictionary<string, string> _settings = [];
    private readonly List<SheetRow> _rows = [];
    private string[] _columns = [];

    private Sheet(string file) => File = file;

    public string File { get; }

    public IReadOnlyList<string> Columns => _columns;

    public IReadOnlyList<SheetRow> Rows => _rows;

    /// <param name="columns">The allowed columns. The first is required.</param>
    public static Sheet Read(ContentFolder content, string file, IReadOnlyCollection<string> columns)
    {
        var sheet = new Sheet(file);
        int number = 0;
        foreach (string line in content.ReadText(file).Split('\n'))
        {
            number++;
            string text = line.TrimEnd('\r', '\t');
            if (text.Length == 0 || text[0] == '#')
                continue;
            if (text[0] == '@')
                sheet.Set(text[1..]);
            else if (sheet._columns.Length == 0)
                sheet.Name(text.Split('\t'), columns, number);
            else
                sheet.Add(text.Split('\t'), number);
        }

        return sheet;
    }

    /// <summary>The value of the "@name" setting, or null.</summary>
    public string? Setting(string name) => _settings.GetValueOrDefault(name);

    private void Set(string text)
    {
        int space = text.IndexOf(' ');
        _settings[space < 0 ? text : text[..space]] = space < 0 ? "" : text[(space + 1)..].Trim();
    }

    private void Name(string[] names, IReadOnlyCollection<string> known, int line)
    {
        foreach (string name in names)
            if (!known.Contains(name))
                throw new ContentException(File, $"line {line}", $"there is no column \"{name}\"; it can be {string.Join(", ", known)}");
        if (!names.Contains(known.First()))
            throw new ContentException(File, $"line {line}", $"the column \"{known.First()}\" is missing");
        _columns = names;
    }

    private void Add(string[] cells, int line)
    {
        if (cells.Length > _columns.Length)
            throw new ContentException(
                File,
                $"line {line}",
                $"there are {cells.Length} columns instead of {_columns.Length}; is there a tab too many?");
        _rows.Add(new SheetRow(this, line, cells));
    }
}
