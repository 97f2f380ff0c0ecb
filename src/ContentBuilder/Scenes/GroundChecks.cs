using System.Numerics;
using ContentBuilder.Building;
using ContentBuilder.Scenes.Painting;
using ContentBuilder.Tables;

namespace ContentBuilder.Scenes;

/// <summary>Finds what stands in something else, on a building plot, or at the feet of those who use a fixture.</summary>
internal sealed class GroundChecks(SceneSource scene, HousePlan plan, FixtureCatalog fixtures)
{
    /// <summary>How near a place to stand a plant covers somebody's feet: beside, behind and before them.</summary>
    private const float Beside = 16, Behind = 4, Before = 22;

    /// <summary>From the middle of somebody's feet to their edge.</summary>
    private static readonly Vector2 s_foot = new(3);

    private sealed record Thing(SceneRoom Room, FixtureFile File, GroundBox Ground);

    public IEnumerable<ContentException> Run()
    {
        // Bought equipment stands on a counter, or in the place of what it replaces.
        Thing[] things = [.. from room in scene.Rooms
                             from fixture in room.File.Fixtures
                             where fixture.Look is not "" && fixture.Item.Length == 0
                             select new Thing(room, fixture, GroundOf(room, fixture))];
        return things.SelectMany((_, index) => FaultsOfFixture(things, index))
            .Concat(scene.Scenery.SelectMany(row => FaultsOfScenery(things, row)))
            .Concat(scene.Landscape.Meadows.SelectMany(meadow => FaultsOfMeadow(things, meadow)));
    }

    private IEnumerable<ContentException> FaultsOfFixture(Thing[] things, int index)
    {
        Thing one = things[index];
        // Of two that stand in each other, the first is reported.
        if (things.Skip(index + 1).FirstOrDefault(next => one.Ground.Overlaps(next.Ground) && StandTogether(one.Room, next.Room))
            is { } other)
            yield return Fault(one, $"it stands in \"{other.File.Id}\" of {other.Room.Id}");
        if (Corners(one.Ground).Select(corner => FindPlot(corner, one.Room)).OfType<SceneRoom>().FirstOrDefault() is { } plot)
            yield return Fault(one, $"it stands where {plot.Id} can be built");
        if (Array.Find(things, next => next != one && FeetOf(next).Any(one.Ground.Overlaps) && StandTogether(one.Room, next.Room))
            is { } used)
            yield return Fault(one, CoversFeet(used));
    }

    private IEnumerable<ContentException> FaultsOfScenery(Thing[] things, SheetRow row)
    {
        var at = new Vector2(row.Int("x"), row.Int("y"));
        if (FindPlot(at, owner: null) is { } plot)
            yield return row.Fault($"it stands where {plot.Id} can be built");
        if (Array.Find(things, thing => thing.File.Stand.Any(feet => Covers(at, feet))) is { } used)
            yield return row.Fault(CoversFeet(used));
    }

    private IEnumerable<ContentException> FaultsOfMeadow(Thing[] things, Meadow meadow)
    {
        if (Array.Find(things, thing => thing.File.Stand.Any(feet => Covers(meadow, feet, thing.Room))) is { } used)
            yield return new ContentException(
                scene.LandscapeFileName, $"the meadow at {meadow.At[0]}, {meadow.At[1]}", CoversFeet(used));
    }

    private static ContentException Fault(Thing thing, string problem) => new(thing.Room.FileName, $"\"{thing.File.Id}\"", problem);

    private static string CoversFeet(Thing used) => $"it covers the feet of those who use \"{used.File.Id}\" of {used.Room.Id}";

    private IEnumerable<GroundBox> FeetOf(Thing used) => used.File.Stand
        .Select(at => plan.Ground.ToGround(HousePlan.Point(at)))
        .Select(static at => new GroundBox(at - s_foot, at + s_foot));

    private GroundBox GroundOf(SceneRoom room, FixtureFile fixture)
    {
        float[] size = fixtures.Read(fixture.Look ?? fixture.Id, room.FileName).Footprint;
        Vector2 north = plan.Ground.ToGround(HousePlan.Point(fixture.At));
        bool isMirrored = fixture.Facing is "SW" or "NE";
        return new GroundBox(north, north + (isMirrored ? new Vector2(size[1], size[0]) : new Vector2(size[0], size[1])));
    }

    /// <summary>A little inside, as a thing may touch the edge of a plot.</summary>
    private Vector2[] Corners(GroundBox ground) => plan.Ground.Rectangle(ground.North + Vector2.One, ground.South - Vector2.One);

    private static bool Covers(Vector2 plant, float[] feet)
    {
        Vector2 way = plant - HousePlan.Point(feet);
        return MathF.Abs(way.X) < Beside && way.Y is > -Before and < Behind;
    }

    /// <summary>No flowers grow through the floor of a room.</summary>
    private bool Covers(Meadow meadow, float[] feet, SceneRoom room) =>
        ((HousePlan.Point(feet) - HousePlan.Point(meadow.At)) / HousePlan.Point(meadow.Size)).Length() < 1
        && !Engine.Polygons.Contains(plan.Areas[room.Id], HousePlan.Point(feet));

    /// <returns>What can be built over a point while the room that has something there stands.</returns>
    private SceneRoom? FindPlot(Vector2 at, SceneRoom? owner) => scene.Rooms.FirstOrDefault(room =>
        room != owner && room.File is { Starts: false, Stage: "", IsPath: false }
        && Engine.Polygons.Contains(plan.Areas[room.Id], at)
        && (owner is null || StandTogether(owner, room)));

    private bool StandTogether(SceneRoom one, SceneRoom other) =>
        one == other || one.File.Place != other.File.Place && !IsReplaced(one, other) && !IsReplaced(other, one);

    /// <summary>Whether a room or what it needs takes the other's place.</summary>
    private bool IsReplaced(SceneRoom other, SceneRoom room) =>
        plan.Exclude(room.Id, other.Id) || room.File.Needs.Any(need => plan.Exclude(need, other.Id));
}
