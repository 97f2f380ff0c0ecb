using System.Text;
using ContentBuilder.Building;
using Newtonsoft.Json.Linq;

namespace ContentBuilder.Tables;

/// <summary>Everything collected from the tables: items, listings, title data and texts.</summary>
internal sealed class TableCatalog(BuildContext context)
{
    private readonly TextRules _rules = new(context.Content);
    private readonly Dictionary<string, string> _texts = [];
    private readonly Dictionary<string, JToken> _titleData = [];
    private readonly Dictionary<string, string> _titleDataFiles = [];

    public ContentFolder Content => context.Content;

    /// <summary>Catalogue items in the order of their tables.</summary>
    public List<Item> Items { get; } = [];

    /// <summary>Title-data key to value.</summary>
    public IReadOnlyDictionary<string, JToken> TitleData => _titleData;

    public Sheet Read(string file, params string[] columns) => Sheet.Read(Content, "tables/" + file, columns);

    public void AddTitleData(string key, object value, string file)
    {
        if (!_titleData.TryAdd(key, value as JToken ?? JToken.FromObject(value)))
            throw new ContentException(file, $"\"{key}\"", "another table has this key too");
        _titleDataFiles[key] = file;
    }

    /// <param name="line">Zero if the fault has none.</param>
    public ContentException TitleDataFault(string key, int line, string problem) =>
        new(_titleDataFiles[key], line > 0 ? $"line {line}" : $"\"{key}\"", problem);

    public void AddText(string key, string text, SheetRow row, string filled = "") =>
        AddText(key, text, row.Sheet.File, row.Place, filled);

    /// <param name="filled">The placeholders that the game fills in.</param>
    public void AddText(string key, string text, string file, string place, string filled = "")
    {
        if ((_rules.Fault(key, text, FamilyOf(file)) ?? TextRules.FaultOfPlaceholder(key, text, filled)) is { } fault)
            throw new ContentException(file, place, fault);
        if (!_texts.TryAdd(key, text))
            throw new ContentException(file, place, $"the text \"{key}\" is there twice");
        context.Define("text key", key);
    }

    /// <summary>"tables/items/food.tsv" is of the family "items", "tables/goals.tsv" of "goals".</summary>
    private static string FamilyOf(string file)
    {
        string[] parts = file.Split('/');
        return Path.GetFileNameWithoutExtension(parts.Length > 2 ? parts[1] : parts[^1]);
    }

    /// <summary>The texts in the form that the game's text table has.</summary>
    public string Texts()
    {
        var table = new StringBuilder("key\ttext\n");
        foreach ((string key, string text) in _texts)
            table.Append(key).Append('\t').Append(text).Append('\n');
        return table.ToString();
    }

    public void Define(string kind, string name) => context.Define(kind, name);

    /// <summary>Declares that a row refers to a name; empty names are ignored.</summary>
    public void Need(string kind, string name, SheetRow row) => Need(kind, name, row.Sheet.File, row.Place);

    public void Need(string kind, string name, string file, string place)
    {
        if (name.Length > 0)
            context.Need(kind, name, file, place);
    }
}
