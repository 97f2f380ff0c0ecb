using System.Collections.Concurrent;
using System.Numerics;
using ContentBuilder.Art;
using ContentBuilder.Building;
using ContentBuilder.Pictures;
using SkiaSharp;

namespace ContentBuilder.Scenes;

/// <summary>The sprites of fixtures, each painted once for every accent colour that a room uses it in.</summary>
internal sealed class FixtureCatalog(BuildContext context)
{
    public const string Files = "objects/fixtures", Drawings = "art/fixtures";

    /// <summary>Paints that take the accent colour of the room or of the owning object.</summary>
    private static readonly string[] s_accents = ["accent", "cushion"];

    private readonly ConcurrentDictionary<string, PieceFile> _files = [];
    private readonly ConcurrentDictionary<string, bool> _followsRoom = [];
    private readonly ConcurrentDictionary<string, (string Look, string? Accent)> _used = [];
    private readonly HashSet<string> _footprints = [];

    /// <summary>Registers a use of this look in an accent colour.</summary>
    /// <returns>Its name for the game.</returns>
    public string Use(string look, string? accent)
    {
        if (string.IsNullOrEmpty(accent) || !_followsRoom.GetOrAdd(look, FollowsRoom))
            accent = null;
        string name = accent is null ? look : look + accent.Replace('#', '-');
        _used[name] = (look, accent);
        return name;
    }

    /// <summary>Registers a look that the game places itself, and so needs a footprint for the walk grid.</summary>
    public string UseAlone(string look, string user)
    {
        if (_footprints.Add(look))
            context.AddData("fixture_" + look, FootprintMap.Make(look, Read(look, user)));
        return Use(look, accent: null);
    }

    /// <summary>The offset from the north corner of a fixture's footprint to its position in the game.</summary>
    public Vector2 CornerOf(string look, string facing, string user)
    {
        float[] size = Read(look, user).Footprint;
        return facing is "SE" or "NW" ? new Vector2(-size[1], 0) : new Vector2(size[1], 0);
    }

    public void Bake() => Parallel.ForEach(_used, use =>
    {
        (string look, string? accent) = use.Value;
        var colours = new Dictionary<string, SKColor>();
        if (accent is not null)
            foreach (string paint in s_accents)
                colours[paint] = SKColor.Parse(accent);
        var baker = new PieceBaker(
            context,
            FileOf(look),
            $"{Drawings}/{look}",
            Read(look, look))
        { Look = new PaintOptions { Colours = colours } };
        context.AddJson("fixture_" + use.Key, baker.Bake(use.Key, "fixture_" + use.Key));
    });

    private bool FollowsRoom(string look) =>
        Drawing.Read(context.Content, $"{Drawings}/{look}.svg").Root.WithDescendants()
            .Any(shape => shape["data-paint"] is { } paint && s_accents.Contains(paint.Split('.')[0]));

    public PieceFile Read(string look, string user) => _files.GetOrAdd(look, name => context.Content.Has(FileOf(name))
        ? context.Content.ReadJson<PieceFile>(FileOf(name))
        : throw new ContentException(user, $"\"{name}\"", $"there is no file {FileOf(name)}"));

    private static string FileOf(string look) => $"{Files}/{look}.json";
}
