extern alias Game;

using System.Numerics;
using ContentBuilder.Building;
using ContentBuilder.Pictures;
using ContentBuilder.Tables;
using PageDesign = Game::PageDesign;
using PageSpot = Game::PageSpot;
using StageDesign = Game::StageDesign;
using StagePerson = Game::StagePerson;
using StageRoom = Game::StageRoom;

namespace ContentBuilder.Art;

/// <summary>
/// Backdrops with marked positions: scenes of life events and island events, where persons act, and album pages for finds.
/// </summary>
internal sealed class StageStep : IBuildStep
{
    private const string Folder = "art/stages";
    private const string People = $"{Folder}/people.json";
    private const string IslandEvents = $"{Folder}/island-events.tsv";
    private const string Pages = $"{Folder}/pages.json";

    /// <summary>What each island event and resort story needs.</summary>
    public const string EventPicture = $"picture in {IslandEvents} for the event";

    private const string Confetti = "confetti";

    /// <summary>Sharp in a window 1.5 times the reference size.</summary>
    private const float PixelsPerUnit = 1.5f;

    /// <summary>Groups of a life event's drawing; the persons stand between the first two.</summary>
    private static readonly string[] s_layers = ["behind", "before", "air"];

    private static readonly StagePerson[] s_witnesses =
    [
        new("person", new Vector2(150, 472), .9f, "idle1_front"),
        new("secondPerson", new Vector2(76, 486), .8f, "idle1_front"),
        new("ghostGirl", new Vector2(312, 290), .85f, "idle1_front"),
    ];

    private sealed record LifeEvent(string Screen, StageActor[] People, float[]? Portrait = null);

    private sealed record StageActor(string Role, float X, float Y, float Size, string Clip, bool Mirrored = false, string? Carries = null);

    private sealed record PagePlace(float[] At, float Size, float Turn);

    public BundleInfo Bundle { get; } = new("stages");

    public IReadOnlyList<string> Inputs => [Folder];

    public void Build(BuildContext context)
    {
        Parallel.ForEach(context.Content.ReadJson<Dictionary<string, LifeEvent>>(People), stage =>
            AddLifeEvent(context, stage.Key, stage.Value));
        foreach ((string name, PagePlace[] places) in context.Content.ReadJson<Dictionary<string, PagePlace[]>>(Pages))
            AddPage(context, name, places);
        Parallel.ForEach(
            Sheet.Read(context.Content, IslandEvents, ["picture", "light", "closeup", "events", "shows"]).Rows,
            row => AddIslandEvents(context, row));
    }

    /// <summary>A drawing named "-over" is drawn on top of the finds.</summary>
    private static void AddPage(BuildContext context, string name, PagePlace[] places)
    {
        Drawing drawing = Read(context, "page-" + name);
        context.AddSprite("page_" + name, Paint(drawing, drawing.Root, PaintOptions.AsDrawn), BoxOf(drawing));
        bool hasOver = context.Content.Has($"{Folder}/page-{name}-over.svg");
        if (hasOver)
        {
            Drawing over = Read(context, $"page-{name}-over");
            context.AddSprite($"page_{name}_over", Paint(over, over.Root, PaintOptions.AsDrawn), BoxOf(drawing));
        }

        context.AddJson("page_" + name, new PageDesign("page_" + name, hasOver ? $"page_{name}_over" : "", SizeOf(drawing),
            [.. places.Select(place => new PageSpot(new Vector2(place.At[0], place.At[1]), place.Size, place.Turn))]));
    }

    private static void AddLifeEvent(BuildContext context, string name, LifeEvent stage)
    {
        Drawing drawing = Read(context, name);
        string[] layers = s_layers.Where(layer => drawing.Group(layer).Children.Count > 0).ToArray();
        SvgElement? confetti = drawing.Find(Confetti);
        foreach (string layer in confetti is null ? layers : [.. layers, Confetti])
            context.AddSprite($"stage_{name}_{layer}", Paint(drawing, drawing.Group(layer), PaintOptions.AsDrawn), BoxOf(drawing));

        context.AddJson("stage_" + name, new StageDesign
        {
            Screen = stage.Screen,
            Size = SizeOf(drawing),
            Layers = [.. layers.Select(layer => $"stage_{name}_{layer}")],
            Confetti = confetti is null ? "" : $"stage_{name}_{Confetti}",
            People =
                [.. stage.People.Select(p => new StagePerson(p.Role, new Vector2(p.X, p.Y), p.Size, p.Clip, p.Mirrored, p.Carries ?? ""))],
            Portrait = stage.Portrait is { } room ? Room(room) : null,
        });
    }

    private static void AddIslandEvents(BuildContext context, SheetRow row)
    {
        Drawing drawing = Read(context, row.Text("picture"));
        SvgElement? shown = row.Has("shows") ? drawing.Group(row["shows"]) : null;
        if (shown is { IsHidden: false })
            throw new ContentException(
                IslandEvents, row.Place, $"\"{row["shows"]}\" isn't hidden in the drawing, so other events show it, too");
        string sprite = shown is null ? $"stage_{row["picture"]}_whole" : $"stage_{row["picture"]}_{row["shows"]}";
        context.AddSprite(
            sprite,
            Paint(drawing, drawing.Root, new PaintOptions { Shows = group => group == shown ? true : null }),
            BoxOf(drawing));

        var stage = new StageDesign
        {
            Size = SizeOf(drawing),
            Layers = [sprite],
            People = s_witnesses,
            CloseUp = Room([.. row.List("closeup").Select(float.Parse)]),
            Light = row.Text("light"),
        };
        foreach (string islandEvent in row.List("events"))
        {
            context.AddJson("stage_" + islandEvent, stage);
            context.Define(EventPicture, islandEvent);
            context.Need(TextsStep.Event, islandEvent, IslandEvents, row.Place);
        }
    }

    private static Drawing Read(BuildContext context, string name) => Drawing.Read(context.Content, $"{Folder}/{name}.svg");

    private static Picture Paint(Drawing drawing, SvgElement shape, PaintOptions look)
    {
        using var painter = new SvgPainter(PixelsPerUnit, drawingUnits: 1);
        return painter.Crop(drawing.ViewBox).Art(shape, look).Finish();
    }

    private static StageRoom Room(float[] box) => new(new Vector2(box[0], box[1]), new Vector2(box[2], box[3]));

    private static Vector2 SizeOf(Drawing drawing) => new(drawing.ViewBox.Width, drawing.ViewBox.Height);

    private static Engine.Rect BoxOf(Drawing drawing) => new(0, -drawing.ViewBox.Height, drawing.ViewBox.Width, drawing.ViewBox.Height);
}
