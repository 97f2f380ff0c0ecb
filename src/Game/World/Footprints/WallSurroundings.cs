using System.Numerics;

/// <summary>The walls around a picture or a curtain, with what hangs there and what is built in before them.</summary>
internal sealed class WallSurroundings : Surroundings
{
    /// <summary>Lower walls carry no pictures.</summary>
    private const float LowestWall = 100;

    /// <summary>Pictures hang above built-in things up to this height.</summary>
    private const float HighestBelowPicture = 60;

    /// <summary>Walls are thinner than all else that is as high.</summary>
    public const float ThickestWall = 5.5f;

    /// <summary>How far before the back of its wall a picture's ground may begin.</summary>
    public const float FarthestFromWall = 8;

    /// <summary>Half the width of a window, as it is seen along its wall.</summary>
    private const float WindowReach = 21;

    /// <summary>How far the middle of a curtain may be from that of its window.</summary>
    private const float CurtainReach = 14;

    private readonly bool _isMirrored, _isCurtain;
    private readonly GroundBox[] _builtIn, _walls, _innerWalls;
    private readonly Vector2[] _windows;

    /// <param name="piece">What shall hang there.</param>
    /// <param name="near">All other things around.</param>
    public WallSurroundings(Standing piece, Standing[] near)
        : base(near.Where(static thing => thing.HangsOnWall && thing.TakesGround).Select(thing =>
            IsMirrored(thing) == IsMirrored(piece) ? WithSpaceBefore(thing, IsMirrored(piece)) : thing.Ground))
    {
        _isMirrored = IsMirrored(piece);
        _isCurtain = piece.Owner.Get<InteractiveObject>() is { ObjectType: "Curtain" };
        _builtIn = [.. near.Where(IsBuiltIn).Select(thing => WithSpaceBefore(thing, _isMirrored))];
        _walls = [.. near.Where(IsWall).Select(static wall => wall.Ground)];
        _innerWalls = [.. near.Where(MeetsWall).Select(static wall => wall.Ground)];
        _windows = [.. RoomManager.instance?.Windows ?? []];
    }

    /// <summary>Whether the piece would have a wall behind its whole width, and would hide neither a window nor another thing.</summary>
    public override bool Suit(GroundBox ground) =>
        base.Suit(ground) && HasWall(ground) && !Array.Exists(_innerWalls, wall => Cuts(wall, ground))
        && (HaveWindowFor(ground)
            || (!Array.Exists(_windows, window => Vector2.Distance(ground.Nearest(window), window) < WindowReach)
                && !Array.Exists(_builtIn, thing => thing.Overlaps(ground))));

    /// <summary>Whether the piece is a curtain and would hang in the middle of a window.</summary>
    public bool HaveWindowFor(GroundBox ground) =>
        _isCurtain && Array.Exists(_windows, window => Vector2.Distance(ground.Centre, window) < CurtainReach);

    private static bool IsMirrored(Standing thing) => thing.Transform.Scale.X < 0;

    /// <summary>Pictures on one wall can hang a little before it, but not before each other or in a shower.</summary>
    private static GroundBox WithSpaceBefore(Standing thing, bool isMirrored) => isMirrored
        ? thing.Ground with { MinB = thing.Ground.MinB - FarthestFromWall, MaxB = thing.Ground.MaxB + FarthestFromWall }
        : thing.Ground with { MinA = thing.Ground.MinA - FarthestFromWall, MaxA = thing.Ground.MaxA + FarthestFromWall };

    /// <summary>Whether it is a shower, a cabinet or the like that nobody can move away from its wall.</summary>
    private static bool IsBuiltIn(Standing thing) =>
        !thing.IsScenery && thing.Top > HighestBelowPicture && thing.Owner.Get<PlaceableInteractiveObject>() is null;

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
