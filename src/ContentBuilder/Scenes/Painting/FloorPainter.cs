extern alias Game;

using System.Numerics;
using ContentBuilder.Pictures;
using SkiaSharp;
using PictureDesign = Game::PictureDesign;

namespace ContentBuilder.Scenes.Painting;

/// <summary>Floors of rooms, decks, gardens and paths, one sprite each.</summary>
internal sealed class FloorPainter(HousePlan plan, RoomStyles styles, ScenePictureCatalog pictures)
{
    private const float Ink = 8, RoomSlab = 9, DeckSlab = 8;

    /// <summary>Lengths of the steps to a deck and to a room.</summary>
    private const float DeckStairs = 30, DoorStairs = 24;

    private static readonly SKColor s_slab = SKColor.Parse("#E9D6B4");
    private static readonly SKColor s_deckEdge = SKColor.Parse("#E0AE7C");
    private static readonly SKColor s_dusk = SKColor.Parse("#5A3570");
    private static readonly SKColor s_threshold = SKColor.Parse("#C99263"), s_mown = SKColor.Parse("#7FA857");
    private static readonly SKColor[] s_treads = [SKColor.Parse("#D9A472"), SKColor.Parse("#D39C69"), SKColor.Parse("#CB925F")];
    private static readonly SKColor[] s_snowyTreads = [SKColor.Parse("#E4EAF3"), SKColor.Parse("#DCE3EE"), SKColor.Parse("#D3DBE8")];
    private static readonly SKColor s_snow = SKColor.Parse("#E8EDF5");

    /// <param name="first">Order of the lowest raised floor; anything flat on the lawn is drawn below it.</param>
    /// <returns>The order above all floors.</returns>
    public int Paint(int first)
    {
        SceneRoom[] raised = plan.Rooms.Where(room => plan.Looks[room.Id] is { } look && (look.IsIndoors || look.Side.Length > 0))
            .ToArray();
        int order = first;
        ILookup<bool, SceneRoom> sorted = PaintOrder.Sort(raised, BoxOf, room => room.File.Order)
            .ToLookup(room => plan.Looks[room.Id]!.IsIndoors);
        foreach (SceneRoom deck in sorted[false])
            Raised(deck, plan.Looks[deck.Id]!, order++);
        order = PictureDesign.WeatherOrder + 1;
        foreach (SceneRoom room in sorted[true])
        {
            Raised(room, plan.Looks[room.Id]!, order++);
            // Whatever is built into the room covers them.
            foreach (Rug rug in room.File.Rugs)
                Lay(rug, order++, Condition.While(room.Id));
        }

        foreach (SceneRoom room in plan.Rooms.Except(raised).Where(room => plan.Looks[room.Id] is not null))
            OnLawn(room, plan.Looks[room.Id]!, first - 1 - (room.File.Place.StartsWith("Garden", StringComparison.Ordinal) ? 1 : 0));
        foreach (HouseDoor door in plan.Doors)
            Doorway(door, order);
        return order + 1;
    }

    private void Raised(SceneRoom room, RoomLook look, int order)
    {
        Vector2[] area = plan.Areas[room.Id];
        float slab = look.IsIndoors ? RoomSlab : DeckSlab;
        pictures.Lay("floor", area[0], order, Condition.While(room.Id), brush =>
        {
            brush.Fill([.. area.Select(corner => corner - new Vector2(0, slab))], Tones.Shadow, 50, 20, .1f);
            if (look.IsIndoors)
                Slab(brush, area, s_slab, slab, hasBack: false);
            else
                Deck(brush, room, look, s_treads);
            Tiles(brush, area, look);
            if (room.File.Bath is { } bath)
                Tiles(brush, Curves.Points(bath.Area), styles.Find(room, bath.Look));
            if (look.IsIndoors)
                WallShade(brush, room);
            else
                brush.Line(area, s_deckEdge, 9, isClosed: true);
        }, paintSnow: look.IsIndoors ? null : brush =>
        {
            Deck(brush, room, look, s_snowyTreads);
            brush.Fill(area, s_snow).Line(area, s_snowyTreads[2], 9, isClosed: true);
        }, steps: look.IsIndoors ? [] : [.. DoorsOf(room).SelectMany(door => GroundOfSteps(door, DeckStairs))]);
    }

    private IEnumerable<HouseDoor> DoorsOf(SceneRoom room) => plan.Doors.Where(door => door.Rooms.Contains(room.Id));

    /// <summary>The sides of a deck, with its steps.</summary>
    private void Deck(SceneBrush brush, SceneRoom room, RoomLook look, SKColor[] treads)
    {
        foreach (HouseDoor door in DoorsOf(room))
            Steps(brush, door, DeckStairs, treads);
        Slab(brush, plan.Areas[room.Id], SKColor.Parse(look.Side), DeckSlab, hasBack: true);
    }

    /// <summary>A free-standing wooden floor.</summary>
    public void Platform(SceneBrush brush, Vector2[] corners, RoomLook look, float height)
    {
        Slab(brush, corners, SKColor.Parse(look.Side), height, hasBack: true);
        Tiles(brush, corners, look);
    }

    private void OnLawn(SceneRoom room, RoomLook look, int order)
    {
        Vector2[] area = plan.Areas[room.Id];
        var rim = SKColor.Parse(look.Rim);
        bool isPath = room.File.Place.StartsWith("Room", StringComparison.Ordinal);
        pictures.Lay("ground", area[0], order, Condition.While(room.Id), brush =>
        {
            if (room.File.Lawn is { } lawn)
            {
                brush.Fill(OutlineOf(lawn), rim, 22);
                return;
            }

            if (!isPath)
                brush.Fill(area, Tones.Mix(rim, s_mown, .35f), 40);
            brush.Fill(area, rim, isPath ? 26 : 22);
            Tiles(brush, area, look);
        });
    }

    /// <summary>Tiles are aligned to the origin of the ground plane, so that neighbouring floors match.</summary>
    public void Tiles(SceneBrush brush, Vector2[] area, RoomLook look)
    {
        Pattern floor = styles.Floor(look);
        var colour = SKColor.Parse(look.FloorColour);
        PaintOptions paint = RoomStyles.Paint("floor", colour);
        Vector2[] ground = [.. area.Select(plan.Ground.ToGround)];
        int fromA = (int)MathF.Floor(ground.Min(p => p.X) / floor.Width), toA = (int)MathF.Ceiling(ground.Max(p => p.X) / floor.Width);
        int fromB = (int)MathF.Floor(ground.Min(p => p.Y) / floor.Depth), toB = (int)MathF.Ceiling(ground.Max(p => p.Y) / floor.Depth);
        brush.Fill(area, colour, 1).Inside(area, () =>
        {
            for (int a = fromA; a < toA; a++)
            {
                for (int b = fromB; b < toB; b++)
                {
                    SKPoint corner = brush.At(plan.Ground.ToWorld(a * floor.Width, b * floor.Depth));
                    brush.Painter.Place(new SKMatrix(4, -4, corner.X, 2, 2, corner.Y, 0, 0, 1)).Art(floor.Drawing.Root, paint);
                }
            }
        });
        brush.Painter.Place(SKMatrix.Identity);
    }

    /// <summary>The edge of a raised floor: the sides that face the viewer.</summary>
    /// <param name="outline">Clockwise.</param>
    private static void Slab(SceneBrush brush, Vector2[] outline, SKColor colour, float height, bool hasBack)
    {
        var down = new Vector2(0, -height);
        if (hasBack)
            brush.Line(outline, Tones.Ink, Ink, isClosed: true);
        Vector2[] front = Front(outline);
        brush.Line([front[0], .. front.Select(corner => corner + down), front[^1]], Tones.Ink, Ink);
        for (int i = 0; i + 1 < front.Length; i++)
        {
            bool isInShade = front[i + 1].Y > front[i].Y;
            brush.Fill([front[i], front[i + 1], front[i + 1] + down, front[i] + down], isInShade ? Tones.Of(colour, "shade") : colour, 1);
        }
    }

    /// <summary>The part of an outline that runs from right to left.</summary>
    private static Vector2[] Front(Vector2[] outline)
    {
        int right = Array.IndexOf(outline, outline.MaxBy(corner => corner.X));
        int left = Array.IndexOf(outline, outline.MinBy(corner => corner.X));
        return [.. Enumerable.Range(right, (left - right + outline.Length) % outline.Length + 1).Select(i => outline[i % outline.Length])];
    }

    /// <summary>Soft shade at the foot of its walls.</summary>
    private void WallShade(SceneBrush brush, SceneRoom room)
    {
        const float Depth = 7;
        foreach (StandingWall wall in plan.Walls.Where(wall => wall.Owners.Contains(room.Id)))
        {
            Vector2[] strip = [wall.From, wall.To, wall.To + wall.Front * Depth, wall.From + wall.Front * Depth];
            brush.Fill([.. strip.Select(plan.Ground.ToWorld)], s_dusk, opacity: .12f);
        }
    }

    /// <summary>Three treads from a floor down to the lawn.</summary>
    private void Steps(SceneBrush brush, HouseDoor door, float reach, SKColor[] treads)
    {
        for (int tread = 2; tread >= 0; tread--)
        {
            Vector2[] top = [.. Stairs(door, (tread + 1) * reach / 3).Select(corner => corner - new Vector2(0, tread * 3))];
            Slab(brush, top, s_treads[2], 3, hasBack: true);
            brush.Fill(top, treads[tread]);
        }
    }

    private Vector2[] Stairs(HouseDoor door, float reach)
    {
        float half = door.File.Width / 2;
        return door.File.Facing == "SW"
            ? plan.Ground.Rectangle(door.Centre + new Vector2(-half, -16), door.Centre + new Vector2(half, reach - 16))
            : plan.Ground.Rectangle(door.Centre + new Vector2(-8, -half), door.Centre + new Vector2(reach - 8, half));
    }

    /// <summary>Their far and their near corner.</summary>
    private Vector2[] GroundOfSteps(HouseDoor door, float reach) => Stairs(door, reach) is [var far, _, var near, _] ? [far, near] : [];

    private void Doorway(HouseDoor door, int order)
    {
        Vector2 place = plan.Ground.ToWorld(door.Centre);
        StandingWall[] walls = [.. plan.Walls.Where(wall => wall.GapOf(door.File, door.Centre) is not null)];
        foreach (Condition condition in walls.SelectMany(wall => plan.WhileOpen(wall, door.Rooms)))
            pictures.Lay("threshold", place, order, condition, brush =>
                brush.Fill(Across(door, -8 - StandingWall.Thickness, -7, door.File.Width / 2), s_threshold));
        if (walls.Length > 0)
            return;

        if (door.File.LeadsTo != "outside" || door.Rooms.Any(room => plan.Looks[room] is { IsIndoors: false }))
            return;
        Vector2 away = plan.Ground.ToWorld(door.Centre + (door.File.Facing == "SE" ? new Vector2(30, 0) : new Vector2(0, 30)));
        string[] decks = [.. plan.AnyAt(away)];
        HouseDoor outside = door with { Centre = door.Centre + (door.File.Facing == "SE" ? new Vector2(4, 0) : new Vector2(0, 12)) };
        pictures.Lay(
            "steps",
            place,
            order,
            new Condition(door.Rooms, [], decks),
            brush => Steps(brush, outside, DoorStairs, s_treads),
            paintSnow: brush => Steps(brush, outside, DoorStairs, s_snowyTreads),
            steps: GroundOfSteps(outside, DoorStairs));
        foreach (string room in door.Rooms)
            Mat(door, plan.Looks[room]!, order, Condition.While(room));
    }

    private void Mat(HouseDoor door, RoomLook look, int order, Condition condition) =>
        pictures.Lay("mat", plan.Ground.ToWorld(door.Centre), order, condition, brush => brush
            .Fill(Across(door, -34, -14, 19), SKColor.Parse(look.Accent), rounding: 14)
            .Line([.. Across(door, -31, -17, 16)], SKColor.Parse("#FFF1D8"), 5, isClosed: true));

    private void Lay(Rug rug, int order, Condition condition) =>
        pictures.Lay("rug", HousePlan.Point(rug.At), order, condition, brush =>
        {
            SKPoint middle = brush.At(HousePlan.Point(rug.At));
            brush.Painter.Place(new SKMatrix(4, -4, middle.X, 2, 2, middle.Y, 0, 0, 1))
                .Art(styles.Read($"{RoomStyles.Folder}/rugs/{rug.Art}.svg").Root, RoomStyles.Paint("rug", SKColor.Parse(rug.Colour)));
        });

    /// <summary>A rectangle at a door, between two distances from its middle.</summary>
    private Vector2[] Across(HouseDoor door, float from, float to, float half) => door.File.Facing == "SE"
        ? plan.Ground.Rectangle(door.Centre + new Vector2(from, -half), door.Centre + new Vector2(to, half))
        : plan.Ground.Rectangle(door.Centre + new Vector2(-half, from), door.Centre + new Vector2(half, to));

    private static Vector2[] OutlineOf(LawnFile lawn)
    {
        Vector2 first = HousePlan.Point(lawn.First), column = HousePlan.Point(lawn.Column), row = HousePlan.Point(lawn.Row);
        Vector2 corner = first - (column + row) / 2;
        return [corner, corner + column * lawn.Columns, corner + column * lawn.Columns + row * lawn.Rows, corner + row * lawn.Rows];
    }

    private GroundBox BoxOf(SceneRoom room)
    {
        Vector2[] corners = plan.Areas[room.Id];
        return new GroundBox(plan.Ground.ToGround(corners[0]), plan.Ground.ToGround(corners[2]));
    }
}
