extern alias Game;

using System.Text;
using ContentBuilder.Art;
using ContentBuilder.Building;
using Likes = Game::VillagerLikes;

namespace ContentBuilder.Tables;

/// <summary>Merges the English texts into one table.</summary>
internal sealed class TextsStep : IBuildStep
{
    /// <summary>An island event or a story of the resort, known by its title.</summary>
    public const string Event = "event";

    public BundleInfo Bundle { get; } = new("texts");

    public IReadOnlyList<string> Inputs { get; } = ["texts", .. TextKeys.Inputs];

    public bool DependsOnGameCode => true;

    public void Build(BuildContext context)
    {
        var rules = new TextRules(context.Content);
        var keys = TextKeys.Read(context.Content);
        var texts = new Dictionary<string, string>();
        foreach (string file in context.Content.Files("texts/*.tsv").Where(file => file != TextRules.File))
        {
            foreach (SheetRow row in Sheet.Read(context.Content, file, ["key", "text", "note"]).Rows)
            {
                string key = row.Text("key");
                string text = row.Text("text");
                string? fault =
                    rules.Fault(key, text, Path.GetFileNameWithoutExtension(file)) ?? TextRules.FaultOfNote(key, text, row["note"]);
                if (fault is not null)
                    throw row.Fault(fault);
                if (!keys.IsNamed(key))
                    throw row.Fault($"nothing in code or content asks for the text \"{key}\": mend the key, or delete the text");
                if (!texts.TryAdd(key, text))
                    throw row.Fault($"the text \"{key}\" is there twice");
                if (key.StartsWith("eEvent", StringComparison.Ordinal) && key.EndsWith("Title", StringComparison.Ordinal))
                    AddEvent(context, key["eEvent".Length..^"Title".Length], row);
            }
        }

        AddNames(context.Content, texts);
        AddLikes(context.Content, texts);

        var table = new StringBuilder("key\ttext\n");
        foreach ((string key, string text) in texts)
        {
            context.Define("text key", key);
            table.Append(key).Append('\t').Append(text).Append('\n');
        }

        // The loading screen needs texts before any bundle is open.
        context.AddFile("en.tsv", table.ToString());
    }

    private static void AddEvent(BuildContext context, string id, SheetRow row)
    {
        context.Define(Event, id);
        context.Need(StageStep.EventPicture, id, row.Sheet.File, row.Place);
    }

    /// <summary>The game reads the count of names first, then looks them up by number.</summary>
    private static void AddNames(ContentFolder content, Dictionary<string, string> texts)
    {
        const string File = "texts/names.txt";
        string list = "";
        int count = 0;
        foreach ((string line, int number) in Lines(content, File))
        {
            if (line.EndsWith(':'))
            {
                list = line[..^1];
                count = 0;
                continue;
            }

            if (list.Length == 0)
                throw new ContentException(File, $"line {number}", "names need a list such as \"FemaleNames:\" above them");
            foreach (string name in line.Split(' ', StringSplitOptions.RemoveEmptyEntries))
                texts[$"{list}{++count}"] = name;
            texts[list + "Count"] = $"{count}";
        }
    }

    /// <summary>The game looks up a like's text by its index, and drops the first letter of all but the last.</summary>
    private static void AddLikes(ContentFolder content, Dictionary<string, string> texts)
    {
        const string File = "texts/likes.txt";
        string[] known = Enum.GetValues<Likes>()
            .Where(like => like is not (Likes.none or Likes.maxLikes))
            .Order()
            .Select(like => $"{like}")
            .ToArray();
        var shown = new Dictionary<string, string>();
        foreach ((string line, int number) in Lines(content, File))
        {
            string[] sides = line.Split('=', 2, StringSplitOptions.TrimEntries);
            if (!known.Contains(sides[0]))
                throw new ContentException(File, $"line {number}", $"the game knows no like \"{sides[0]}\"");
            if (sides[^1].Contains(','))
                throw new ContentException(File, $"line {number}", "a comma would end the text");
            shown[sides[0]] = sides[^1];
        }

        texts["eSayLikesList"] = string.Join(
            ",",
            known.Select((like, i) => (i < known.Length - 1 ? " " : "") + shown.GetValueOrDefault(like, like)));
    }

    private static IEnumerable<(string Line, int Number)> Lines(ContentFolder content, string file) =>
        content.ReadText(file).Split('\n')
            .Select((line, i) => (Line: line.Trim(), Number: i + 1))
            .Where(line => line.Line.Length > 0 && line.Line[0] != '#');
}
