using System.Globalization;
using ContentBuilder.Building;

namespace ContentBuilder.Tables;

/// <summary>One line of a table. A missing cell reads as empty.</summary>
internal sealed class SheetRow(Sheet sheet, int line, string[] cells)
{
    public Sheet Sheet { get; } = sheet;

    public string Place => $"line {line}";

    public string this[string column]
    {
        get
        {
            for (int i = 0; i < cells.Length; i++)
                if (Sheet.Columns[i] == column)
                    return cells[i];
            return "";
        }
    }

    public bool Has(string column) => this[column].Length > 0;

    /// <summary>A cell that must not be empty.</summary>
    public string Text(string column) => Has(column) ? this[column] : throw Fault($"the column \"{column}\" is empty");

    public string[] List(string column) => this[column].Split(' ', StringSplitOptions.RemoveEmptyEntries);

    public bool Flag(string column) => this[column] switch
    {
        "" or "no" => false,
        "yes" => true,
        var other => throw Fault($"\"{column}\" is \"{other}\", but must be yes or empty"),
    };

    public int Int(string column) =>
        int.TryParse(Text(column), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int value)
            ? value
            : throw Fault($"\"{column}\" must be a whole number, not \"{this[column]}\"");

    public int Int(string column, int otherwise) => Has(column) ? Int(column) : otherwise;

    public float Number(string column) =>
        float.TryParse(Text(column), NumberStyles.Float, CultureInfo.InvariantCulture, out float value)
            ? value
            : throw Fault($"\"{column}\" must be a number, not \"{this[column]}\"");

    /// <summary>The index of the cell's word in a list of allowed words.</summary>
    public int Choice(string column, params ReadOnlySpan<string> words)
    {
        int place = words.IndexOf(Text(column));
        return place >= 0 ? place : throw Fault($"\"{column}\" is \"{this[column]}\", but must be {string.Join(", ", words.ToArray())}");
    }

    public ContentException Fault(string problem) => new(Sheet.File, Place, problem);
}
