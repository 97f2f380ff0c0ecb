/*
 * Turns the outlines of a building's rooms into a plan that fits a given space. The constructor
 * picks the rooms to draw and fixes scale and middle; ToPlan uses these to convert world points,
 * and the drawing methods build on it. DrawLand gives the picture beneath, and Draw gives dotted
 * outlines for places and hidden markers for rooms. Draw also registers the markers with the room
 * manager, so it does more than return shapes.
 */
using System.Numerics;
using Engine;
using Engine.Interface;
using Metadata;

namespace UI.Store;

/// <summary>A small drawing of a house, made from the outlines of its rooms.</summary>
internal sealed class FloorPlan
{
    /// <summary>
    /// In plan units. Dash is the rough length of a dash and also of a gap, so one of each takes
    /// 14.
    /// </summary>
    private const float Margin = 16, WallHeight = 22, Dash = 7;

    /// <summary>
    /// The keys are looked for anywhere in a room's id. An outside room that matches none isn't
    /// drawn at all.
    /// </summary>
    private static readonly Dictionary<string, Colour> s_outdoorFloors = new()
    {
        ["Lawn"] = Theme.Leaf,
        ["Flower"] = Theme.Rose,
        ["Cactus"] = Theme.Glow,
        ["Rock"] = Theme.Glow,
        ["Deck"] = Theme.Oak,
        ["Patio"] = Theme.Oak,
        ["Path"] = Theme.Empty,
    };

    private readonly Room[] _rooms;
    private readonly Vector2 _worldMiddle, _middle;
    private readonly float _scale;
    private readonly string _scene;
    private readonly SceneDesign _land;

    /// <param name="space">The largest size; a wide island has a lower plan.</param>
    /// <param name="scene">The name of its design.</param>
    public FloorPlan(IEnumerable<Room> rooms, Vector2 space, string scene)
    {
        _scene = scene;
        _land = SceneCatalog.FindScene(scene);
        // At least one room must remain, since the Aggregate calls below throw on an empty list.
        _rooms = [.. rooms.Where(IsDrawn)];
        Vector2[] corners = [.. _rooms.SelectMany(room => room.Design!.Area)];
        Vector2 min = corners.Aggregate(Vector2.Min), max = corners.Aggregate(Vector2.Max);
        _worldMiddle = (min + max) / 2;
        // The width of the rooms sets the scale: with a space of 660, rooms 20 wide get (660 - 32)
        // / 20 = 31.4.
        _scale = (space.X - 2 * Margin) / (max.X - min.X);
        float landHeight = (_land.ViewMax.Y - _land.ViewMin.Y) * _scale;
        // Land lower than the space shrinks the plan and is centred itself, so that it fills the
        // height: 15 high at 31.4 gives 471 of 568. Otherwise the rooms stay in the middle.
        if (landHeight < space.Y)
            _worldMiddle.Y = (_land.ViewMin.Y + _land.ViewMax.Y) / 2;
        Size = space with { Y = MathF.Min(space.Y, landHeight) };
        _middle = Size / 2;
    }

    public Vector2 Size { get; }

    public Vector2 MiddleOf(string place) => MiddleOf(LargestAt(place));

    /// <summary>The land around the house, a little faded, so that the rooms stand out.</summary>
    public RectTransform DrawLand()
    {
        // World Y points up and plan Y down, so the top left corner joins the smallest X with the
        // largest Y. The land may be wider than the plan; the mask below cuts it off.
        Vector2 corner = ToPlan(new Vector2(_land.ViewMin.X, _land.ViewMax.Y)), size = (_land.ViewMax - _land.ViewMin) * _scale;
        Image land = Kit.Picture("plan_" + _scene, keepsAspect: false).At(corner.X, corner.Y, size.X, size.Y);
        land.Colour = Theme.White.WithAlpha(0.85f);
        RectTransform frame = Kit.Group(land).Fill();
        frame.Owner.Add<RectMask>();
        return frame;
    }

    /// <summary>A dotted outline for each place, and a hidden marker for each room. The room manager shows the markers.</summary>
    public Component[] Draw(IEnumerable<string> places)
    {
        // Each place needs a drawn room, as a null key would throw here. The outline follows the
        // largest room, and only that room's marker is linked to it; the others get null.
        var outlines = places.Select(LargestAt).ToDictionary(room => room, DrawOutline);
        // From the back to the front, and what is added to a room after that room.
        IEnumerable<Room> inOrder = _rooms
            .OrderBy(room => room.roomType != RoomType.Outside)
            .ThenBy(room => MiddleOf(BaseOf(room)).Y)
            .ThenBy(room => BaseOf(room) != room);
        return [.. outlines.Values, .. inOrder.Select(room => DrawMarker(room, outlines.GetValueOrDefault(room)))];
    }

    private static bool IsDrawn(Room room) =>
        !room.isConstructionRoom && (room.roomType != RoomType.Outside || FindOutdoorFloor(room) is not null);

    /// <summary>
    /// Looks one step back, to a required room of the same set. A room without one is its own base.
    /// </summary>
    private static Room BaseOf(Room room) => room.RoomsThatNeedToBeOn.Find(other => other.roomSet == room.roomSet) ?? room;

    /// <summary>
    /// The cast to a nullable colour matters: without it, no match would give a default colour
    /// instead of null.
    /// </summary>
    private static Colour? FindOutdoorFloor(Room room) => s_outdoorFloors
        .Where(floor => room.roomID.Contains(floor.Key, StringComparison.Ordinal)).Select(floor => (Colour?)floor.Value).FirstOrDefault();

    /// <summary>
    /// The id goes before the type, so "Room7_FrontDeck_Small" gets the deck's colour whatever its
    /// room type is.
    /// </summary>
    private static Colour FloorOf(Room room) => FindOutdoorFloor(room) ?? Theme.HeadOf(room.roomType switch
    {
        RoomType.Bathroom or RoomType.Spa => Accent.Post,
        RoomType.Workroom => Accent.Family,
        RoomType.Bedroom => Accent.Event,
        _ => Accent.Shop,
    });

    /// <summary>
    /// Leaves the path open, as in "M0,0 L10,0 L10.5,5"; callers add Z to close it.
    /// </summary>
    private static string Through(IEnumerable<Vector2> points) =>
        "M" + string.Join(" L", points.Select(point => FormattableString.Invariant($"{point.X:0.#},{point.Y:0.#}")));

    /// <summary>
    /// Pairs each corner with the next and the last with the first: A, B, C gives AB, BC, CA.
    /// </summary>
    private static IEnumerable<(Vector2 From, Vector2 To)> Sides(Vector2[] corners) => corners.Zip(corners.Skip(1).Append(corners[0]));

    private static ShapeLayer[] Inked(Colour colour, IEnumerable<Vector2> corners) =>
        [new(Theme.Ink, Through(corners) + " Z", 1.2f), new(colour, Through(corners) + " Z", -0.8f)];

    /// <summary>
    /// The underscore keeps Room1 from matching a Room10. The sum is twice the area, with a sign
    /// that depends on the direction of the corners, hence Abs: 4 by 3 gives 24 either way.
    /// </summary>
    private Room LargestAt(string place) => _rooms.Where(room => room.roomID.StartsWith(place + "_", StringComparison.Ordinal))
        .MaxBy(room => MathF.Abs(Sides(CornersOf(room)).Sum(side => side.From.X * side.To.Y - side.From.Y * side.To.X)))!;

    private Vector2[] CornersOf(Room room) => [.. room.Design!.Area.Select(ToPlan)];

    /// <summary>
    /// At a scale of 30, a point 2 right of and 1 above the world's middle lands 60 right of and 30
    /// above the plan's.
    /// </summary>
    private Vector2 ToPlan(Vector2 world) => _middle + (world - _worldMiddle) * new Vector2(_scale, -_scale);

    /// <summary>
    /// The mean of the corners, not of the area, so a side with many corners pulls it closer.
    /// </summary>
    private Vector2 MiddleOf(Room room) => CornersOf(room).Aggregate(Vector2.Add) / room.Design!.Area.Count;

    private ShapeImage DrawOutline(Room room)
    {
        Vector2[] corners = CornersOf(room);
        // A side of 100 gets (int)(100 / 14) = 7 parts, each with a dash over its middle half, so
        // corners stay open. Max gives a side shorter than 14 one dash.
        IEnumerable<string> dashes =
            from side in Sides(corners)
            let count = Math.Max(1, (int)(Vector2.Distance(side.From, side.To) / (2 * Dash)))
            from i in Enumerable.Range(0, count)
            select Through([Vector2.Lerp(side.From, side.To, (i + 0.25f) / count), Vector2.Lerp(side.From, side.To, (i + 0.75f) / count)]);
        return Kit.Shape(new Shape(
            new ShapeLayer(Theme.White.WithAlpha(0.25f), Through(corners) + " Z"),
            new ShapeLayer(Theme.White, string.Join(' ', dashes), Line: 2.5f))).Fill();
    }

    private ShapeImage DrawMarker(Room room, ShapeImage? outline)
    {
        Vector2[] corners = CornersOf(room);
        Vector2 middle = MiddleOf(room), up = new(0, -WallHeight);
        // Walls rise from sides whose midpoint lies above the room's middle on the plan. In an
        // upright rectangle that is the top side alone, and outside rooms have none.
        IEnumerable<ShapeLayer> backWalls = Sides(corners)
            .Where(side => room.roomType != RoomType.Outside && (side.From.Y + side.To.Y) / 2 < middle.Y)
            .SelectMany(side => Inked(Theme.Light(FloorOf(room)), [side.From, side.To, side.To + up, side.From + up]));
        ShapeImage marker = Kit.Shape(new Shape([.. Inked(FloorOf(room), corners), .. backWalls])).Fill().Hidden();
        var element = new HomeUIElement { roomID = room.roomID, dottedLinesPicture = outline?.Owner };
        marker.Owner.Add(element);
        room.manager.AddHomeUIToDict(element);
        return marker;
    }
}
