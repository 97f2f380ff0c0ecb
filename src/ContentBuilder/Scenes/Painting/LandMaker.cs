extern alias Game;

using System.Numerics;
using ContentBuilder.Building;
using ContentBuilder.Pictures;
using Engine;
using CoastDesign = Game::CoastDesign;
using LandDesign = Game::LandDesign;
using PatchDesign = Game::PatchDesign;
using ScatterDesign = Game::ScatterDesign;

namespace ContentBuilder.Scenes.Painting;

/// <summary>Generates the island: its outlines, colours and vegetation.</summary>
internal sealed class LandMaker(BuildContext context, LandscapeFile land, HousePlan plan, RoomStyles styles)
{
    private const string Colours = "art/scenery/land.json", Drawings = "art/scenery";
    private const float PixelsPerUnit = 3;

    /// <summary>The number of interpolated points between two given points of a coast.</summary>
    private const int Steps = 10;

    /// <summary>Small lawn decorations per 100 x 100 units.</summary>
    private const float Density = .8f;

    private sealed record LandColours(string Sea, CoastDesign[] Coast, string Lawn, string Patch, string Edge, string Lagoon);

    private readonly Dictionary<string, List<Vector3>> _details = [];
    private readonly RandomSource _chance = new("scenery");
    private readonly List<Vector2> _standPoints = [.. plan.Rooms
        .SelectMany(static room => room.File.Fixtures)
        .SelectMany(static fixture => fixture.Stand)
        .Select(HousePlan.Point)];

    public LandDesign Make()
    {
        _chance.Seed(7);
        LandColours colours = context.Content.ReadJson<LandColours>(Colours);
        Vector2[] shore = Outline(land.Shore);
        Vector2[] grass = Outline(land.Grass);
        foreach (Meadow meadow in land.Meadows)
            Plant(meadow);
        Scatter(grass, shore);
        return new LandDesign
        {
            Sea = colours.Sea,
            Shore = shore,
            Coast = colours.Coast,
            Lagoon = land.Lagoon.Length > 0 ? Outline(land.Lagoon) : [],
            LagoonColour = colours.Lagoon,
            Islets = [.. land.Islets.Select(Outline)],
            Grass = grass,
            Lawn = colours.Lawn,
            LawnEdge = colours.Edge,
            Patches = [.. land.Patches.Select(patch =>
                new PatchDesign(HousePlan.Point(patch.At), HousePlan.Point(patch.Size), patch.Dark ? Darker(colours) : colours.Patch))],
            Details = [.. _details.Select(detail =>
                new ScatterDesign(Sprite(detail.Key), [.. detail.Value.OrderByDescending(place => place.Y)]))],
        };
    }

    private static Vector2[] Outline(float[][] points) => Curves.Smooth(Curves.Points(points), isClosed: true, Steps);

    private static string Darker(LandColours colours) =>
        $"#{Tones.Mix(SkiaSharp.SKColor.Parse(colours.Lawn), SkiaSharp.SKColor.Parse(colours.Edge), .3f).ToString()[3..]}";

    private string Sprite(string name)
    {
        // The lands of all scenes share these.
        if (context.FindSprite("scenery_" + name) is null)
        {
            using var painter = new SvgPainter(PixelsPerUnit);
            context.AddSprite("scenery_" + name, painter.Art(styles.Read($"{Drawings}/{name}.svg").Root).Finish());
        }

        return "scenery_" + name;
    }

    /// <summary>Places clumps in a sunflower spiral, so that they are evenly spaced.</summary>
    private void Plant(Meadow meadow)
    {
        for (int i = 0; i < meadow.Clumps; i++)
        {
            float reach = MathF.Sqrt((i + .5f) / meadow.Clumps);
            (float sin, float cos) = MathF.SinCos(i * 2.4f);
            int kind = i % 5 == 0 ? (meadow.Flower + 1) % 3 : meadow.Flower;
            Vector2 at = HousePlan.Point(meadow.At) + new Vector2(cos, sin) * reach * HousePlan.Point(meadow.Size);
            if (FindRoom(at) is { } place)
                Add($"flowers-{kind}", place, i % 2 == 1 ? -1.25f : 1.25f);
        }
    }

    private void Scatter(Vector2[] grass, Vector2[] shore)
    {
        if (shore.Length == 0)
            return;
        Vector2 min = shore.Aggregate(Vector2.Min), max = shore.Aggregate(Vector2.Max);
        float count = (max.X - min.X) * (max.Y - min.Y) / 10_000 * Density;
        for (int i = 0; i < count; i++)
        {
            Vector2 at = Somewhere(min, max);
            if (Polygons.Contains(grass, at) && Polygons.Distance(grass, at) > 12)
            {
                if (!IsAtFloorEdge(at, 7))
                    Add(i % 3 == 0 ? "daisy" : "tuft", at, 1);
            }
            else if (Polygons.Contains(shore, at) && Polygons.Distance(grass, at) > 30 && Polygons.Distance(shore, at) > 60)
                Add($"ripple-{i % 2}", at, 1);
        }

        for (int i = 0; i < 150; i++)
            if (Somewhere(min - new Vector2(160), max + new Vector2(160)) is var at
                && !Polygons.Contains(shore, at)
                && Polygons.Distance(shore, at) > 70
                && !land.Islets.Any(islet => Polygons.Contains(Curves.Points(islet), at)))
                Add($"glint-{i % 4}", at, 1.3f);
    }

    /// <returns>The nearest place where no floor covers half a clump and nobody has to stand in it, if there is one close by.</returns>
    private Vector2? FindRoom(Vector2 at)
    {
        for (int step = 0; step < 25; step++)
        {
            (float sin, float cos) = MathF.SinCos(step * MathF.PI / 4);
            Vector2 place = at + new Vector2(cos, sin * .6f) * ((step + 7) / 8 * 18);
            Vector2 middle = place + new Vector2(0, 7);
            if (!IsAtFloorEdge(middle, 15) && !_standPoints.Exists(feet => Vector2.Distance(feet, middle) < 20))
                return place;
        }

        return null;
    }

    /// <summary>Whether a room, deck or garden that can be built would cover half of what grows there.</summary>
    private bool IsAtFloorEdge(Vector2 at, float reach) =>
        plan.Rooms.Any(room => plan.Looks[room.Id] is not null && Polygons.Distance(plan.Areas[room.Id], at) < reach);

    private Vector2 Somewhere(Vector2 min, Vector2 max) => min + (max - min) * new Vector2(_chance.NextSingle(), _chance.NextSingle());

    private void Add(string name, Vector2 at, float size)
    {
        if (!_details.TryGetValue(name, out List<Vector3>? places))
            _details[name] = places = [];
        places.Add(new Vector3(at, size));
    }
}
