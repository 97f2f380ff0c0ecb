using System.Numerics;
using ContentBuilder.Pictures;
using SkiaSharp;

namespace ContentBuilder.Scenes.Painting;

/// <summary>
/// Paints walls in short pieces, so that a person can be in front of one and behind the next. A piece has the wallpaper of the room in
/// front of it, with one version for every room that can be there.
/// </summary>
internal sealed class WallPainter(HousePlan plan, RoomStyles styles, ScenePictureCatalog pictures, int sunOrder)
{
    /// <summary>Width of the line around a wall's end, half of which shows, in drawing units.</summary>
    private const float Ink = 8;

    /// <summary>Height of the line along its top, in world units.</summary>
    private const float TopInk = 1.3f;

    /// <summary>Length of a piece: the width of most wallpapers, so that many pieces look the same.</summary>
    private const float PieceLength = 48;

    /// <summary>Half the width that a window needs, and a picture.</summary>
    private const float WindowReach = 24, PictureReach = 18;

    /// <summary>Neighbouring pieces overlap by this, or the seam would show.</summary>
    private const float Overlap = .6f;

    private static readonly SKColor s_cap = SKColor.Parse("#FFF1D8"), s_dusk = SKColor.Parse("#5A3570"), s_sun = SKColor.Parse("#FFF3BE");

    private static readonly SKColor s_nightSky = SKColor.Parse("#3A4580"), s_nightLand = SKColor.Parse("#2F4A5C");
    private static readonly SKColor s_snowySky = SKColor.Parse("#B9CADD"), s_snow = SKColor.Parse("#F3F6FB");

    public void Paint()
    {
        foreach (StandingWall wall in plan.Walls)
            Paint(wall);
    }

    private void Paint(StandingWall wall)
    {
        (string[] Rooms, float From, float To)[] gaps = plan.Doors.Select(door => (Door: door, Gap: wall.GapOf(door.File, door.Centre)))
            .Where(pair => pair.Gap is not null)
            .Select(pair => (pair.Door.Rooms, pair.Gap!.Value.From, pair.Gap.Value.To)).ToArray();
        (string[] Rooms, float From, float To)[] covers = plan.Walls.Select(other => (other.Owners, Span: wall.SpanCoveredBy(other)))
            .Where(cover => cover.Span is not null)
            .Select(cover => (Rooms: cover.Owners, cover.Span!.Value.From, cover.Span.Value.To)).ToArray();
        float[] cuts = [.. Cuts(wall, gaps.Concat(covers).SelectMany(gap => (float[])[gap.From, gap.To]))];
        for (int i = 0; i + 1 < cuts.Length; i++)
        {
            float from = cuts[i];
            float to = cuts[i + 1];
            foreach ((RoomLook look, Condition condition) in LooksAt(wall, (from + to) / 2, RoomsOf(gaps)))
                Piece(wall, from, to, look, condition with { Without = [.. condition.Without, .. RoomsOf(covers)] });

            string[] RoomsOf((string[] Rooms, float From, float To)[] spans) =>
                [.. spans.Where(span => span.From <= from + .1f && to <= span.To + .1f).SelectMany(span => span.Rooms)];
        }

        foreach ((string[] Rooms, float From, float To) gap in gaps)
            foreach (float end in (float[])[gap.From, gap.To])
                if (wall.HeightAt(end) < StandingWall.Half)
                    Post(wall, end, gap.Rooms);
    }

    /// <summary>Where to split the wall: at its ends, doorways and changes of slope or room, then evenly in between.</summary>
    private IEnumerable<float> Cuts(StandingWall wall, IEnumerable<float> doorways)
    {
        var cuts = new SortedSet<float>(doorways) { 0, wall.Length };
        if (wall.File.Height == "raked")
            cuts.UnionWith(StandingWall.Bends);
        string before = "";
        for (int at = 4; at < wall.Length; at += 8)
        {
            Vector2 front = wall.At(at) + wall.Front * 6;
            string rooms = string.Join(' ', plan.RoomsAt(front).Select(room => room + plan.LookAt(room, front).Paper));
            if (at > 4 && rooms != before)
                cuts.Add(at - 4);
            before = rooms;
        }

        if (wall.IsStraight)
        {
            (float At, float Reach)[] whole =
            [
                .. wall.File.Windows.Select(window => (Distance(wall, HousePlan.Point(window)), WindowReach)),
                .. wall.File.Pictures.Select(picture => (Distance(wall, HousePlan.Point(picture.At)), PictureReach)),
            ];
            for (float at = PieceLength - Phase(wall) % PieceLength; at < wall.Length; at += PieceLength)
                if (whole.All(thing => MathF.Abs(thing.At - at) >= thing.Reach) && cuts.All(cut => MathF.Abs(cut - at) > 8))
                    cuts.Add(at);
        }

        return cuts.Where(cut => cut >= 0 && cut <= wall.Length);
    }

    /// <summary>The wallpaper offset is measured along the ground, so that adjacent pieces and walls match.</summary>
    private static float Phase(StandingWall wall)
    {
        float start = wall.FacesSouthEast ? wall.From.Y : wall.From.X;
        return (start % PieceLength + PieceLength) % PieceLength;
    }

    private IEnumerable<(RoomLook Look, Condition Condition)> LooksAt(StandingWall wall, float at, string[] openedBy)
    {
        string[] rooms = plan.RoomsAt(wall.At(at) + wall.Front * 6);
        for (int i = 0; i < rooms.Length; i++)
        {
            string room = rooms[i];
            if (openedBy.Contains(room) || wall.Owners.All(owner => plan.Exclude(owner, room)))
                continue;
            string[] without = [.. rooms.Take(i).Concat(openedBy).Where(other => !plan.Exclude(other, room)).Distinct()];
            yield return (plan.LookAt(room, wall.At(at) + wall.Front * 6),
                wall.Owners.Contains(room) ? new Condition([room], [], without) : new Condition(wall.Owners, [room], without));
        }
    }

    private void Piece(StandingWall wall, float from, float to, RoomLook look, Condition condition)
    {
        bool isFirst = from <= 0, isLast = to >= wall.Length;
        float start = from - (isFirst ? 0 : Overlap), end = to + (isLast ? 0 : Overlap);
        (float left, float right) = wall.FacesSouthEast ? (end, start) : (start, end);
        var face = new WallFace(wall, left, right)
        {
            ShowsEnd = isLast,
            IsInCorner = isFirst && plan.Walls.Any(other => other.FacesSouthEast != wall.FacesSouthEast && other.From == wall.From),
        };
        Vector2 place = plan.Ground.ToWorld(face.Left);
        Vector2 near = Vector2.Min(face.Left, face.Right) + face.ToBack, far = Vector2.Max(face.Left, face.Right);
        Vector2[] windows = [.. wall.File.Windows.Where(IsHere).Select(HousePlan.Point)];
        WallPicture[] frames = [.. wall.File.Pictures.Where(picture => IsHere(picture.At))];

        pictures.Stand(
            "wall",
            place,
            plan.Ground.ToWorld(near) - place,
            far - near,
            condition,
            brush =>
            {
                Body(brush, face, look);
                Paper(brush, face, look);
                foreach (Vector2 window in windows)
                    Window(brush, face, look, window);
                if (look.Eaves.Length > 0 && wall.IsHigh)
                    Eaves(brush, face, SKColor.Parse(look.Eaves));
            },
            paintNight: Windows(("sky", s_nightSky), ("land", s_nightLand)),
            paintSnow: Windows(("sky", s_snowySky), ("land", s_snow)),
            paintHangings: frames.Length == 0 ? null : brush => Hang(brush, face, frames),
            hangingsAt: [.. frames.Select(static frame => HousePlan.Point(frame.At))],
            takesSnow: false);
        foreach (Vector2 window in windows)
            Sun(wall, plan.Ground.ToGround(window), condition);

        bool IsHere(float[] foot) => Distance(wall, HousePlan.Point(foot)) is var at && at >= from && at < to;

        Action<SceneBrush>? Windows(params (string Part, SKColor Colour)[] view) => windows.Length == 0 ? null : brush =>
        {
            foreach (Vector2 window in windows)
                Window(brush, face, look, window, view);
        };
    }

    /// <summary>The visible front of a piece, between two distances along its wall.</summary>
    private sealed class WallFace(StandingWall wall, float left, float right)
    {
        public StandingWall Wall => wall;

        public Vector2 Left { get; } = wall.At(left);

        public Vector2 Right { get; } = wall.At(right);

        public float LeftHeight { get; } = wall.HeightAt(left);

        public float RightHeight { get; } = wall.HeightAt(right);

        public (float Left, float Right) BackHeights { get; } = (wall.BackHeightAt(left), wall.BackHeightAt(right));

        public Vector2 ToBack { get; } = wall.Front * -StandingWall.Thickness;

        public float Length => Vector2.Distance(Left, Right);

        /// <summary>Whether the wall ends here. One sees that at its left if it faces south-east, else at its right.</summary>
        public bool ShowsEnd { get; init; }

        /// <summary>Two walls that meet in a corner are mitred.</summary>
        public bool IsInCorner { get; init; }
    }

    private void Body(SceneBrush brush, WallFace face, RoomLook look)
    {
        StandingWall wall = face.Wall;
        SKColor colour = FaceColour(wall, look);
        Vector2 mitre = face.IsInCorner ? wall.Along * -StandingWall.Thickness : default;
        Vector2 a = At(face.Left, 0), b = At(face.Right, 0), c = At(face.Right, face.RightHeight), d = At(face.Left, face.LeftHeight);
        Vector2 a2 = At(face.Left + face.ToBack, 0);
        Vector2 b2 = At(face.Right + face.ToBack, 0);
        Vector2 c2 = At(face.Right + face.ToBack + (wall.FacesSouthEast ? mitre : default), face.BackHeights.Right);
        Vector2 d2 = At(face.Left + face.ToBack + (wall.FacesSouthEast ? default : mitre), face.BackHeights.Left);

        // A band above the edge, since the round ends of a line would cut into the neighbours' caps.
        var up = new Vector2(0, TopInk);
        brush.Fill([d2, c2, c2 + up, d2 + up], Tones.Ink, 1);
        if (face.ShowsEnd && wall.FacesSouthEast)
            brush.Line([a2, d2], Tones.Ink, Ink).Fill([a2, a, d, d2], Tones.Of(colour, "shade"), 1);
        else if (face.ShowsEnd)
            brush.Line([c2, b2], Tones.Ink, Ink).Fill([b, b2, c2, c], colour, 1);
        brush.Fill([d2, d, c, c2], s_cap, 1);
    }

    /// <summary>The pictures that hang there until the household puts up its own.</summary>
    private void Hang(SceneBrush brush, WallFace face, WallPicture[] frames)
    {
        foreach (WallPicture frame in frames)
            brush.Painter.Place(FaceMatrix(brush, face, plan.Ground.ToGround(HousePlan.Point(frame.At)), 0))
                .Art(styles.Read($"{RoomStyles.Folder}/pictures/{frame.Art}.svg").Root)
                .Place(SKMatrix.Identity);
    }

    private void Paper(SceneBrush brush, WallFace face, RoomLook look)
    {
        SKColor colour = FaceColour(face.Wall, look);
        Pattern paper = styles.Paper(look);
        Vector2[] outline = [At(face.Left, 0), At(face.Right, 0), At(face.Right, face.RightHeight), At(face.Left, face.LeftHeight)];
        brush.Fill(outline, colour, 1).Inside(outline, () =>
        {
            float start = face.Wall.FacesSouthEast ? -face.Left.Y : face.Left.X;
            start = (start % paper.Width + paper.Width) % paper.Width;
            SKMatrix matrix = FaceMatrix(brush, face, face.Left, 0);
            for (float at = -start; at < face.Length; at += paper.Width)
                brush.Painter.Place(matrix.PreConcat(SKMatrix.CreateTranslation(at, 0)))
                    .Art(paper.Drawing.Root, RoomStyles.Paint("paper", colour));
        });
    }

    /// <summary>A fringe of straw that hangs over the top of the wall.</summary>
    private void Eaves(SceneBrush brush, WallFace face, SKColor colour)
    {
        int tufts = 2 * Math.Max(1, (int)MathF.Round(face.Length / 8));
        Vector2 left = At(face.Left, face.LeftHeight), right = At(face.Right, face.RightHeight);
        Vector2[] fringe =
            [.. Enumerable.Range(0, tufts + 1).Select(i => Vector2.Lerp(right, left, (float)i / tufts) - new Vector2(0, 8 + i % 2 * 5))];
        brush.Fill([left, right, .. fringe], colour, 1).Line(fringe, Tones.Of(colour, "deep"), 3);
    }

    /// <param name="view">The colours of what is seen through it, where they differ from the drawing's.</param>
    private void Window(
        SceneBrush brush, WallFace face, RoomLook look, Vector2 window, params ReadOnlySpan<(string Part, SKColor Colour)> view)
    {
        Vector2 foot = plan.Ground.ToGround(window);
        // Narrow pieces of a round wall get a narrow window.
        float squeeze = face.Length < 48 ? Math.Min(1, (face.Length - 4) / 44) : 1;
        SKMatrix matrix = FaceMatrix(brush, face, foot, 0).PreConcat(SKMatrix.CreateScale(squeeze, 1));
        var colours = new Dictionary<string, SKColor> { ["cloth"] = SKColor.Parse(look.WindowCloth) };
        foreach ((string part, SKColor colour) in view)
            colours[part] = colour;
        brush.Painter.Place(matrix)
            .Art(styles.Window(look).Root, new PaintOptions { Colours = colours })
            .Place(SKMatrix.Identity);
    }

    /// <summary>How far along the wall a point at its foot lies.</summary>
    private float Distance(StandingWall wall, Vector2 foot) => Vector2.Dot(plan.Ground.ToGround(foot) - wall.From, wall.Along);

    /// <summary>Maps a drawing in world units onto the wall: x along it, y down from its foot.</summary>
    private SKMatrix FaceMatrix(SceneBrush brush, WallFace face, Vector2 foot, float height)
    {
        SKPoint origin = brush.At(At(foot, height)), left = brush.At(At(face.Left, 0)), right = brush.At(At(face.Right, 0));
        return new SKMatrix(
            (right.X - left.X) / face.Length, 0, origin.X, (right.Y - left.Y) / face.Length, SceneBrush.Scale, origin.Y, 0, 0, 1);
    }

    /// <summary>Four panes of light on the floor.</summary>
    private void Sun(StandingWall wall, Vector2 foot, Condition condition) =>
        pictures.Lay("sun", plan.Ground.ToWorld(foot), sunOrder, condition, brush =>
        {
            for (int i = 0; i < 4; i++)
            {
                float u0 = -17 + i % 2 * 17.5f, u1 = u0 + 16, v0 = 14 + i / 2 * 24, v1 = v0 + 22;
                Vector2[] pane = [Pane(v0, u0), Pane(v1, u0), Pane(v1, u1), Pane(v0, u1)];
                brush.Fill([.. pane.Select(corner => At(foot + corner, 0))], s_sun, opacity: .32f);
            }

            Vector2 Pane(float away, float along) => wall.FacesSouthEast
                ? new Vector2(away, along - away * .25f)
                : new Vector2(along - away * .25f + away * .5f, away);
        }, isSunlight: true);

    private void Post(StandingWall wall, float at, string[] doorRooms)
    {
        Vector2 place = plan.Ground.ToWorld(wall.At(at));
        Drawing drawing = styles.Read($"art/scenery/post-{wall.File.Facing}.svg");
        foreach (Condition condition in plan.WhileOpen(wall, doorRooms))
            pictures.Stand(
                "post",
                place,
                plan.Ground.ToWorld(wall.At(at) - new Vector2(3)) - place,
                new Vector2(6),
                condition,
                brush => brush.Stamp(drawing, place, ink: 2),
                takesSnow: false);
    }

    private static SKColor FaceColour(StandingWall wall, RoomLook look) =>
        wall.FacesSouthEast ? SKColor.Parse(look.PaperColour) : Tones.Mix(SKColor.Parse(look.PaperColour), s_dusk, .07f);

    private Vector2 At(Vector2 ground, float height) => plan.Ground.ToWorld(ground) + new Vector2(0, height);
}
