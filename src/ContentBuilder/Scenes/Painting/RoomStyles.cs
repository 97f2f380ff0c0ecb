using System.Collections.Concurrent;
using ContentBuilder.Building;
using ContentBuilder.Pictures;
using ContentBuilder.Tables;
using Newtonsoft.Json;
using SkiaSharp;

namespace ContentBuilder.Scenes.Painting;

/// <summary>The visual style of a room: "looks.json" has one line for each.</summary>
[JsonObject(MissingMemberHandling = MissingMemberHandling.Error)]
internal sealed record RoomLook
{
    public string Paper { get; init; } = "";

    public string PaperColour { get; init; } = "#FFFFFF";

    public string Floor { get; init; } = "";

    public string FloorColour { get; init; } = "#FFFFFF";

    public string Window { get; init; } = "";

    public string WindowCloth { get; init; } = "#FFFFFF";

    /// <summary>Colour of mats, and of fixtures that take the room's accent colour.</summary>
    public string Accent { get; init; } = "";

    /// <summary>Colour of its lamps.</summary>
    public string Light { get; init; } = "#FFE3A8";

    /// <summary>Colour of the straw along the top of its high walls; empty for none.</summary>
    public string Eaves { get; init; } = "";

    /// <summary>Edge of a deck.</summary>
    public string Side { get; init; } = "";

    /// <summary>Border of a path or a garden.</summary>
    public string Rim { get; init; } = "";

    public bool IsIndoors => Paper.Length > 0;
}

internal sealed record Pattern(Drawing Drawing, float Width, float Depth);

/// <summary>Looks, floors, wallpapers and windows of "art/rooms".</summary>
internal sealed class RoomStyles
{
    public const string Folder = "art/rooms";

    private const string LooksFile = $"{Folder}/looks.json", PatternsFile = $"{Folder}/patterns.tsv";

    private readonly ContentFolder _content;
    private readonly Dictionary<string, RoomLook> _looks;
    private readonly Dictionary<string, Pattern> _patterns = [];
    private readonly ConcurrentDictionary<string, Lazy<Drawing>> _drawings = [];

    public RoomStyles(ContentFolder content)
    {
        _content = content;
        _looks = content.ReadJson<Dictionary<string, RoomLook>>(LooksFile);
        foreach (SheetRow row in Sheet.Read(content, PatternsFile, ["name", "kind", "width", "depth"]).Rows)
            _patterns[row.Text("kind") + row.Text("name")] = new Pattern(
                Read($"{Folder}/{row["kind"]}s/{row["name"]}.svg"), row.Number("width"), row.Has("depth") ? row.Number("depth") : 0);
    }

    public RoomLook? Find(SceneRoom room) => room.File.Look.Length == 0 ? null : Find(room, room.File.Look);

    public RoomLook Find(SceneRoom room, string look) => _looks.GetValueOrDefault(look)
        ?? throw new ContentException(room.FileName, "\"look\"", $"{LooksFile} has no look \"{look}\"");

    public Pattern Floor(RoomLook look) => Find("floor", look.Floor);

    public Pattern Paper(RoomLook look) => Find("paper", look.Paper);

    public Drawing Window(RoomLook look) => Read($"{Folder}/windows/{look.Window}.svg");

    public Drawing Read(string file) => _drawings.GetOrAdd(file, name => new Lazy<Drawing>(() => Drawing.Read(_content, name))).Value;

    /// <summary>A drawing with one of its paints in another colour.</summary>
    public static PaintOptions Paint(string name, SKColor colour) =>
        new() { Colours = new Dictionary<string, SKColor> { [name] = colour } };

    private Pattern Find(string kind, string name) =>
        _patterns.GetValueOrDefault(kind + name)
        ?? throw new ContentException(LooksFile, $"\"{name}\"", $"{PatternsFile} has no {kind} of that name");
}
