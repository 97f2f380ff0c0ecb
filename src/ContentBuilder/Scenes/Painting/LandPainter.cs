using System.Numerics;
using ContentBuilder.Building;
using ContentBuilder.Pictures;
using ContentBuilder.Tables;
using SkiaSharp;

namespace ContentBuilder.Scenes.Painting;

/// <summary>Paints paths, fences, plants and all other non-interactive scenery around and in the rooms.</summary>
internal sealed class LandPainter(
    ContentFolder content,
    SceneSource scene,
    LandscapeFile land,
    HousePlan plan,
    RoomStyles styles,
    ScenePictureCatalog pictures)
{
    private const string Drawings = "art/scenery";
    private const float SceneryInk = SvgPainter.ThingInk;

    private static readonly SKColor s_earth = SKColor.Parse("#D8BF8A");
    private static readonly SKColor s_sand = SKColor.Parse("#EFD9A3");
    private static readonly SKColor s_lawnEdge = SKColor.Parse("#8DBB62");
    private static readonly SKColor s_stone = SKColor.Parse("#DCD3BC");
    private static readonly SKColor s_rail = SKColor.Parse("#F0DDBB");
    private static readonly SKColor s_water = SKColor.Parse("#3A6E8E");

    /// <summary>From the shore to the middle.</summary>
    private static readonly SKColor[] s_pond = [SKColor.Parse("#A8E0DC"), SKColor.Parse("#7ECBD0"), SKColor.Parse("#5FB3C6")];
    private static readonly SKColor s_ice = SKColor.Parse("#BFE0EC"), s_iceLight = SKColor.Parse("#D2EBF3");
    private static readonly SKColor s_snowyRim = SKColor.Parse("#D5DDEA");

    /// <summary>Snow doesn't stay on them.</summary>
    private static readonly HashSet<string> s_animals = ["crab", "goose-honking", "parrot"];

    public void Paint()
    {
        Ways();
        foreach (float[][] pond in land.Ponds)
            Pond(Curves.Smooth(Curves.Points(pond), isClosed: true));
        Jetty();
        new PromenadePainter(land, new FloorPainter(plan, styles, pictures), pictures).Paint();
        foreach (float[][] line in land.Fences)
            Fence(Curves.Points(line));
        foreach (SheetRow row in scene.Scenery)
            Thing(row);
        Hedges();
        foreach (SceneRoom room in plan.Rooms)
            Dressing(room);
    }

    private void Ways()
    {
        string[] built =
            [.. plan.Rooms.Where(room => room.File.IsPath && plan.Looks[room.Id] is not null).Select(room => room.Id)];
        if (land.Track.Length > 0)
            Way("track", Curves.Smooth(Curves.Points(land.Track), isClosed: false), s_sand, 280, Condition.While(built), hasStones: false);
        if (land.Path.Length > 0)
        {
            Way(
                "path",
                Curves.Smooth(Curves.Points(land.Path), isClosed: false),
                s_earth,
                160,
                new Condition([], [], built),
                hasStones: true);
        }

        foreach (Trail trail in land.Trails)
        {
            string[] rooms = [.. plan.Rooms.Where(room => trail.Places.Contains(room.File.Place) && room.File.Stage != "construction")
                .Select(room => room.Id)];
            Vector2[] line = Curves.Smooth(Curves.Points(trail.Line), isClosed: false);
            foreach (Vector2[] stones in Curves.EvenPoints(line, 34).Chunk(6))
                pictures.Lay("trail", stones[0], 1, Condition.While(rooms), brush => Stones(brush, stones, 40));
        }
    }

    private void Way(string name, Vector2[] line, SKColor colour, float width, Condition condition, bool hasStones) =>
        pictures.Lay(name, line[0], 0, condition, brush =>
        {
            // On the beach it runs out into the sand.
            brush.Inside(Curves.Smooth(Curves.Points(land.Grass), isClosed: true), () =>
                brush.Line(line, Tones.Mix(colour, s_lawnEdge, .5f), width + 28).Line(line, colour, width));
            if (hasStones)
                Stones(brush, [.. Curves.EvenPoints(line, 46)], 52);
        });

    /// <summary>Flat stones, a little to the one and the other side of their way.</summary>
    private static void Stones(SceneBrush brush, Vector2[] places, float size)
    {
        Vector2 way = Vector2.Abs(places[^1] - places[0]), side = way.X > way.Y ? new Vector2(0, 3) : new Vector2(5, 0);
        int count = 0;
        foreach (Vector2 at in places)
        {
            Vector2 spot = count % 2 == 0 ? at + side : at - side;
            float half = size + count++ % 3 * 5;
            brush.Ellipse(spot - new Vector2(0, 1.2f), half, half * .44f, Tones.Of(s_stone, "deep"), .6f)
                .Ellipse(spot, half, half * .44f, s_stone)
                .Ellipse(spot + new Vector2(-half * .05f, half * .03f), half * .6f, half * .22f, Tones.Of(s_stone, "light"));
        }
    }

    /// <summary>Frozen while it snows, and with it the lilies and ducks are gone.</summary>
    private void Pond(Vector2[] shore)
    {
        Vector2 middle = shore.Aggregate(Vector2.Add) / shore.Length;
        Vector2[] deep = Inner(0.78f, new Vector2(0, -3)), deepest = Inner(0.5f, new Vector2(4, -5));
        pictures.Lay("pond", middle, 1, Condition.Always, brush =>
        {
            brush.Fill(shore, Tones.Mix(s_earth, s_lawnEdge, .6f), 44)
                .Fill(shore, s_pond[0], 8).Fill(deep, s_pond[1]).Fill(deepest, s_pond[2]);
            brush.Stamp(styles.Read($"{Drawings}/trips/lilies.svg"), Vector2.Lerp(middle, shore[0], .55f));
            brush.Stamp(styles.Read($"{Drawings}/trips/duck.svg"), middle + new Vector2(-8, 6));
            brush.Stamp(styles.Read($"{Drawings}/trips/duck-young.svg"), middle + new Vector2(16, 1));
        }, paintSnow: brush =>
        {
            brush.Fill(shore, s_snowyRim, 46).Fill(shore, s_ice, 8);
            brush.Inside(shore, () =>
            {
                foreach (float along in (float[])[-.5f, -.05f, .4f])
                {
                    Vector2 at = middle + along * (shore[0] - middle);
                    brush.Line([at - new Vector2(14, 60), at + new Vector2(14, 60)], s_iceLight, 44);
                }
            });
        });

        Vector2[] Inner(float share, Vector2 shift) => [.. shore.Select(point => Vector2.Lerp(middle, point, share) + shift)];
    }

    private void Jetty()
    {
        if (land.Jetty.Length == 0)
            return;
        Vector2[] corners = Curves.Points(land.Jetty);
        var look = new RoomLook { Floor = "deck", FloorColour = "#D09A68", Side = "#B97F50" };
        Drawing post = styles.Read($"{Drawings}/jetty-post.svg");
        pictures.Lay("jetty", corners[0], 2, Condition.Always, brush =>
        {
            brush.Fill([.. corners.Select(corner => corner - new Vector2(0, 16))], s_water, opacity: .25f);
            new FloorPainter(plan, styles, pictures).Platform(brush, corners, look, 4);
            foreach (Vector2 at in (Vector2[])[corners[1], corners[2], (corners[0] + corners[1]) / 2, (corners[2] + corners[3]) / 2])
                brush.Stamp(post, at - new Vector2(0, 4));
        }, slab: 4);
    }

    /// <summary>Pickets with two rails, in short pieces.</summary>
    private void Fence(Vector2[] line)
    {
        const float Gap = 14;
        Drawing post = styles.Read($"{Drawings}/fence-post.svg");
        Vector2[] posts = [.. Curves.EvenPoints(line, Gap)];
        for (int first = 0; first < posts.Length; first += 4)
        {
            Vector2[] part = [.. posts.Skip(first).Take(5)];
            Vector2 place = part[0], far = plan.Ground.ToGround(part[^1]) - plan.Ground.ToGround(place);
            pictures.Stand(
                "fence",
                place,
                plan.Ground.ToWorld(plan.Ground.ToGround(place) + Vector2.Min(far, default)) - place,
                Vector2.Abs(far),
                Condition.Always,
                brush =>
                {
                    foreach (float height in (float[])[7, 14.5f])
                    {
                        Vector2[] rail = [.. part.Select(at => at + new Vector2(0, height))];
                        brush.Line(rail, Tones.Ink, 8 + 2 * SceneryInk).Line(rail, s_rail, 8);
                    }

                    foreach (Vector2 at in part.Take(4))
                        brush.Stamp(post, at, ink: SceneryInk);
                });
        }
    }

    private void Thing(SheetRow row)
    {
        var at = new Vector2(row.Int("x"), row.Int("y"));
        Upright(Find(row, "what"), row["what"], at, row.Has("size") ? row.Number("size") : 1, row.Flag("mirrored"), Condition.Always);
    }

    private void Upright(
        Drawing drawing, string name, Vector2 at, float size, bool isMirrored, Condition condition, bool isIndoors = false)
    {
        Vector2 corner = plan.Ground.ToWorld(plan.Ground.ToGround(at) - new Vector2(3)) - at;
        pictures.Stand(
            name,
            at,
            corner,
            new Vector2(6),
            condition,
            brush => brush.Stamp(drawing, at, size, isMirrored, SceneryInk),
            isTree: name.StartsWith("tree-", StringComparison.Ordinal) || name.StartsWith("palm", StringComparison.Ordinal),
            takesSnow: !isIndoors && !s_animals.Contains(name));
    }

    /// <summary>Shrubs behind the high walls, of which only the ends are seen.</summary>
    private void Hedges()
    {
        foreach (StandingWall wall in plan.Walls.Where(wall => wall.IsHigh))
        {
            foreach (float depth in (float[])[20, 46])
            {
                foreach (Vector2 end in (Vector2[])[wall.To, wall.From])
                {
                    Vector2 ground = end - wall.Front * depth - (wall.FacesSouthEast ? new Vector2(0, 8) : new Vector2(8, 0));
                    Vector2 at = plan.Ground.ToWorld(ground);
                    if (land.Shore.Length > 0 && !Engine.Polygons.Contains(Curves.Points(land.Shore), at))
                        continue;
                    string kind = land.Hedge[((int)(ground.X + depth) % land.Hedge.Length + land.Hedge.Length) % land.Hedge.Length];
                    Upright(
                        styles.Read($"{Drawings}/{kind}.svg"),
                        kind,
                        at,
                        1.1f - depth / 200,
                        isMirrored: false,
                        new Condition(wall.Owners, [], plan.AnyAt(at - new Vector2(0, 6))));
                }
            }
        }
    }

    private void Dressing(SceneRoom room)
    {
        if (room.File.Dressing.Length == 0)
            return;
        Vector2 north = plan.Ground.ToGround(plan.Areas[room.Id][0]), south = plan.Ground.ToGround(plan.Areas[room.Id][2]);
        foreach (SheetRow row in Sheet.Read(content, "scenes/dressing.tsv", ["dressing", "what", "south-east", "south-west", "size"])
            .Rows.Where(row => row["dressing"] == room.File.Dressing))
        {
            Vector2 at = plan.Ground.ToWorld(north + (south - north) * new Vector2(row.Number("south-east"), row.Number("south-west")));
            Upright(
                Find(row, "what"),
                row["what"],
                at,
                row.Has("size") ? row.Number("size") : 1,
                isMirrored: false,
                Condition.While(room.Id),
                isIndoors: plan.Looks[room.Id] is { IsIndoors: true });
        }
    }

    private Drawing Find(SheetRow row, string column)
    {
        string file = $"{Drawings}/{row.Text(column)}.svg";
        return content.Has(file) ? styles.Read(file) : throw row.Fault($"there is no drawing {file}");
    }
}
