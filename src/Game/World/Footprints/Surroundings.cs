using Engine;

/// <summary>What stands around a piece of furniture, which needs ground of its own.</summary>
internal class Surroundings
{
    /// <summary>How far a piece may reach into a wall or the like, which doesn't keep to the grid as furniture does.</summary>
    protected const float Slack = 3;

    /// <summary>How far a chair may be pushed under a table.</summary>
    private const float UnderTable = 8;

    /// <summary>The arms of wider ones are in the way.</summary>
    private const float WidestChair = 24;

    private readonly GroundBox[] _taken;

    protected Surroundings(IEnumerable<GroundBox> taken) => _taken = [.. taken];

    /// <param name="piece">A piece of furniture, a picture or a curtain.</param>
    /// <param name="area">Where a place is wanted for it.</param>
    public static Surroundings Of(Standing piece, Rect area)
    {
        Standing[] near = [.. DepthOrder.Things.Concat(TakenAlong()).Where(thing => thing != piece && thing.Ground.Area.Overlaps(area))];
        return piece.HangsOnWall
            ? new WallSurroundings(piece, near)
            : new Surroundings(near.Where(static thing => !thing.HangsOnWall && thing.TakesGround).Select(thing => GroundFor(thing, piece))
                .Concat(Scenery.Steps.Where(steps => steps.Area.Overlaps(area)).Select(static steps => steps.WithoutRim(Slack))));
    }

    /// <summary>Whether the piece would have this ground to itself.</summary>
    public virtual bool Suit(GroundBox ground)
    {
        foreach (GroundBox other in _taken)
            if (other.Overlaps(ground))
                return false;
        return true;
    }

    /// <summary>What persons use elsewhere, such as a fire extinguisher, comes back to its place.</summary>
    private static IEnumerable<Standing> TakenAlong() =>
        VillagerManager.Present?.Everybody.Select(static one => one.hiddenObject?.Owner.Get<Standing>()).OfType<Standing>() ?? [];

    /// <summary>The ground that the piece must leave to a thing.</summary>
    private static GroundBox GroundFor(Standing thing, Standing piece)
    {
        if ((IsChair(thing) && IsTable(piece)) || (IsChair(piece) && IsTable(thing)))
            return thing.Ground.WithoutRim(UnderTable);
        return thing.IsScenery ? thing.Ground.WithoutRim(Slack) : thing.Ground;
    }

    private static bool IsChair(Standing thing) =>
        thing.Size.X <= WidestChair && thing.Owner.Get<InteractiveObject>() is { ObjectType: "ChairFurn" };

    /// <summary>Whether it is a table without seats of its own.</summary>
    private static bool IsTable(Standing thing) => thing.Owner.Get<InteractiveObject>() is { ObjectType: "Table", SitPointCount: 0 };
}
