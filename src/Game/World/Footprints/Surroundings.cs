using System.Numerics;
using Engine;

/// <summary>What stands or hangs around a piece of furniture, which needs ground or a wall of its own.</summary>
internal sealed class Surroundings
{
    /// <summary>How far a piece may reach into a wall or the like, which doesn't keep to the grid as furniture does.</summary>
    private const float Slack = 3;

    /// <summary>How far a chair may be pushed under a table.</summary>
    private const float UnderTable = 8;

    /// <summary>The arms of wider ones are in the way.</summary>
    private const float WidestChair = 24;

    /// <summary>Lower walls carry no pictures.</summary>
    private const float LowestWall = 100;

    /// <summary>Pictures hang above built-in things up to this height.</summary>
    private const float HighestBelowPicture = 60;

    /// <summary>Walls are thinner than all else that is as high.</summary>
    private const float ThickestWall = 5.5f;

    /// <summary>How far before the back of its wall a picture's ground may begin.</summary>
    private const float FarthestFromWall = 8;

    private readonly bool _hangs, _isMirrored;
    private readonly GroundBox _ground;
    private readonly Vector2 _place;
    private readonly GroundBox[] _taken, _builtIn, _walls, _innerWalls;

    /// <param name="spot">A position of the piece.</param>
    /// <param name="reach">How far from there a place is wanted.</param>
    public Surroundings(Standing piece, Vector3 spot, float reach)
    {
        _hangs = piece.HangsOnWall;
        _isMirrored = piece.Transform.Scale.X < 0;
        _ground = piece.Ground;
        _place = piece.Transform.Position.AsVector2();
        Rect area = GroundAt(spot).Area.Grow(reach);
        Standing[] near = [.. DepthOrder.Things.Where(thing => thing != piece && thing.Ground.Area.Overlaps(area))];
        _taken =
        [
            .. near.Where(thing => thing.HangsOnWall == _hangs && thing.TakesGround).Select(thing => GroundFor(thing, piece)),
            .. _hangs ? [] : Scenery.Steps.Where(steps => steps.Area.Overlaps(area)).Select(static steps => steps.WithoutRim(Slack)),
        ];
        _builtIn = _hangs ? [.. near.Where(CoversWall).Select(thing => GroundFor(thing, piece))] : [];
        _walls = _hangs ? [.. near.Where(IsWall).Select(static wall => wall.Ground)] : [];
        _innerWalls = _hangs ? [.. near.Where(MeetsWall).Select(static wall => wall.Ground)] : [];
    }

    /// <summary>Whether the piece would have the ground to itself there and, if it hangs, a wall behind its whole width.</summary>
    public bool Suit(Vector3 spot)
    {
        GroundBox ground = GroundAt(spot);
        foreach (GroundBox other in _taken)
            if (other.Overlaps(ground))
                return false;
        return !_hangs || (HasWall(ground) && !Array.Exists(_innerWalls, wall => Cuts(wall, ground)));
    }

    /// <summary>Whether the piece would hang behind or before something that is built in.</summary>
    public bool HaveBuiltIn(Vector3 spot) => GroundAt(spot) is var ground && Array.Exists(_builtIn, thing => thing.Overlaps(ground));

    private GroundBox GroundAt(Vector3 spot) => _ground.Moved(spot.AsVector2() - _place);

    /// <summary>The ground that the piece must leave to a thing.</summary>
    private static GroundBox GroundFor(Standing thing, Standing piece)
    {
        if ((IsChair(thing) && IsTable(piece)) || (IsChair(piece) && IsTable(thing)))
            return thing.Ground.WithoutRim(UnderTable);
        // Pictures on one wall can hang a little before it, but not before each other or in a shower.
        if (piece.HangsOnWall && (!thing.HangsOnWall || thing.Transform.Scale.X < 0 == piece.Transform.Scale.X < 0))
            return piece.Transform.Scale.X < 0
                ? thing.Ground with { MinB = thing.Ground.MinB - FarthestFromWall, MaxB = thing.Ground.MaxB + FarthestFromWall }
                : thing.Ground with { MinA = thing.Ground.MinA - FarthestFromWall, MaxA = thing.Ground.MaxA + FarthestFromWall };
        return thing.IsScenery ? thing.Ground.WithoutRim(Slack) : thing.Ground;
    }

    /// <summary>Whether it is a shower, a cabinet or the like that nobody can move away from its wall.</summary>
    private static bool CoversWall(Standing thing) =>
        !thing.IsScenery && thing.Top > HighestBelowPicture && thing.Owner.Get<PlaceableInteractiveObject>() is null;

    private static bool IsChair(Standing thing) =>
        thing.Size.X <= WidestChair && thing.Owner.Get<InteractiveObject>() is { ObjectType: "ChairFurn" };

    /// <summary>Whether it is a table without seats of its own.</summary>
    private static bool IsTable(Standing thing) => thing.Owner.Get<InteractiveObject>() is { ObjectType: "Table", SitPointCount: 0 };

    private bool IsWall(Standing thing) => thing.IsScenery && thing.Top > LowestWall && Across(thing.Ground) is var (back, front)
        && front - back < ThickestWall;

    /// <summary>Whether it is a wall at a right angle to the one on which the piece hangs. Most are drawn low.</summary>
    private bool MeetsWall(Standing thing) => thing.IsScenery && Along(thing.Ground) is var (start, end) && end - start < ThickestWall;

    /// <summary>Whether a wall between two rooms would run through the piece.</summary>
    private bool Cuts(GroundBox wall, GroundBox ground)
    {
        (float start, float end) = Along(wall);
        (float from, float to) = Along(ground);
        (float back, float front) = Across(wall);
        return from < end - Slack && to > start + Slack && back < Across(ground).To && front > Across(ground).To;
    }

    private bool HasWall(GroundBox ground)
    {
        (float from, float to) = Along(ground);
        float back = Across(ground).From;
        foreach ((float start, float end) in _walls
            .Where(wall => back - Across(wall).From is > -Slack and < FarthestFromWall).Select(Along).Order())
            if (start <= from + Slack)
                from = MathF.Max(from, end);
        return from >= to - Slack;
    }

    /// <summary>Where a box begins and ends along the wall on which the piece hangs.</summary>
    private (float From, float To) Along(GroundBox box) => _isMirrored ? (box.MinA, box.MaxA) : (box.MinB, box.MaxB);

    private (float From, float To) Across(GroundBox box) => _isMirrored ? (box.MinB, box.MaxB) : (box.MinA, box.MaxA);
}
