using System.Numerics;
using Engine;
using Engine.Drawing;
using Navigation;

/// <summary>An object on the ground that is depth-sorted by <see cref="DepthOrder"/>.</summary>
public class Standing : Component
{
    /// <summary>Above all others.</summary>
    private const float Lifted = -111;

    /// <summary>The walk grid is coarser than footprints, so those who pass behind a thing may step this far onto its ground.</summary>
    private const float Rim = 8;

    private const float HighestStep = 10;

    private const float PersonHeight = 96;

    private const float LowestHighWall = 60;

    /// <summary>How far a picture may reach beyond its ground, in front of the next piece of its wall.</summary>
    private const float Frame = 16;

    /// <summary>How far behind a picture its wall may end. Furniture can reach into that wall.</summary>
    private const float ToBackOfWall = WallSurroundings.FarthestFromWall;

    private Renderer[] _pictures = [];

    /// <summary>Far corner of the ground, measured from the object while it isn't mirrored.</summary>
    public Vector2 Corner { get; init; }

    /// <summary>Lengths of the ground toward south-east and south-west while the object isn't mirrored.</summary>
    public Vector2 Size { get; init; }

    /// <summary>How far it rises above its far corner.</summary>
    public float Top { get; init; }

    /// <summary>Of trees: how far the crown reaches beyond their ground.</summary>
    public float Overhang { get; init; }

    /// <summary>Whether it is furniture or a fixture that is too high to be stepped on, unlike a rug.</summary>
    public bool IsTall => !IsScenery && Top > HighestStep;

    /// <summary>Whether it is a wall, a tree or the like, and no furniture.</summary>
    public bool IsScenery { get; init; }

    /// <summary>Whether it is a wall that hides people, at least up to the shoulders. Trees and posts are thicker.</summary>
    internal bool IsHighWall => IsScenery && Top > LowestHighWall && MathF.Min(Size.X, Size.Y) < WallSurroundings.ThickestWall;

    /// <summary>Of furniture and fixtures: how high they hide what is behind them. One sees past a parasol.</summary>
    public float Cover { get; init; }

    /// <summary>Whether it is a picture or the like, whose ground is that of its wall.</summary>
    public bool HangsOnWall { get; init; }

    /// <summary>Whether it lies on other things or is soon picked up, so that furniture may be put there.</summary>
    public bool IsLoose { get; init; }

    /// <summary>Whether no furniture can be put where it is: it is neither loose nor still in somebody's hand.</summary>
    internal bool TakesGround => !IsLoose && Owner.Get<FMapGridAdder>() is not { ContentType: HvNode.TileType.Furniture, IsLaid: false };

    /// <summary>Whether it is being carried, and so drawn above everything.</summary>
    public bool IsLifted { get; set; }

    public GroundBox Ground
    {
        get
        {
            Vector2 at = Place;
            return Transform.Scale.X < 0
                ? GroundBox.From(new Vector2(at.X - Corner.X, at.Y + Corner.Y), new Vector2(Size.Y, Size.X))
                : GroundBox.From(at + Corner, Size);
        }
    }

    /// <summary>Its ground as it is compared with a figure: whoever is on the far rim of a tall thing is behind it.</summary>
    internal GroundBox GroundForFigures => IsTall ? Ground.WithoutFarRim(Rim) : Ground;

    /// <summary>Its ground as it is compared with scenery: what hangs on a wall is in front of it.</summary>
    internal GroundBox GroundForScenery => !HangsOnWall ? Ground
        : Transform.Scale.X < 0 ? Ground with { MinB = Ground.MaxB, MaxA = Ground.MaxA + Frame }
        : Ground with { MinA = Ground.MaxA, MaxB = Ground.MaxB + Frame };

    /// <summary>Its ground as it is compared with furniture: what hangs on a wall is behind all that stands before it.</summary>
    internal GroundBox GroundForFurniture => !HangsOnWall ? Ground
        : Transform.Scale.X < 0 ? Ground with { MinB = Ground.MinB - ToBackOfWall, MaxB = Ground.MinB - ToBackOfWall }
        : Ground with { MinA = Ground.MinA - ToBackOfWall, MaxA = Ground.MinA - ToBackOfWall };

    /// <summary>What a ground of its size has before the wall. That of a picture begins in the wall.</summary>
    internal GroundBox BeforeWall(GroundBox ground) => !HangsOnWall ? ground
        : Transform.Scale.X < 0 ? ground with { MinB = ground.MaxB }
        : ground with { MinA = ground.MaxA };

    /// <summary>The world area that its sprites may cover.</summary>
    internal Rect Area { get; private set; }

    /// <summary>A depth imposed by something else, such as the chair it sits on.</summary>
    internal virtual float? GivenDepth => IsLifted ? Lifted : null;

    /// <summary>The object that imposes the depth; the two are sorted as one.</summary>
    internal virtual Standing? Carrier => null;

    /// <summary>What it hides; null of rugs and the like.</summary>
    internal SightScreen? Screen =>
        IsScenery ? new SightScreen(Ground.WithRim(Overhang), Top, HasRoof: Top > PersonHeight && Overhang == 0, null)
        : IsTall ? new SightScreen(Ground, Top, HasRoof: Top > PersonHeight, GroundForFigures)
        : null;

    /// <summary>Whether one can't see what lies there, under it or behind it.</summary>
    internal bool HidesOnGround(Vector2 place) => Ground.Hides(place, Top);

    /// <summary>Where it is drawn on the ground.</summary>
    protected virtual Vector2 Place => new(Transform.Position.X, Transform.Position.Y);

    /// <summary>Applies changes since the last frame.</summary>
    internal virtual void Prepare()
    {
    }

    internal void Measure()
    {
        Area = default;
        foreach (Renderer picture in _pictures)
            if (picture.IsActiveAndEnabled)
                Area = Join(Area, picture.DrawnArea);
    }

    internal void Carry(Standing other) => Area = Join(Area, other.Area);

    /// <summary>Draws it and its children at this depth.</summary>
    internal void PutAt(float depth) => Transform.DepthShift = depth - Transform.Position.Z;

    /// <summary>Call when renderers are added or removed.</summary>
    public void FindRenderers() => _pictures = [.. Owner.GetAllInChildren<Renderer>(includeInactive: true)];

    protected override void OnEnabled()
    {
        FindRenderers();
        DepthOrder.Add(this);
    }

    protected override void OnDisabled() => DepthOrder.Remove(this);

    private static Rect Join(Rect a, Rect b) =>
        a == default ? b
        : b == default ? a
        : Rect.FromCorners(MathF.Min(a.X, b.X), MathF.Min(a.Y, b.Y), MathF.Max(a.MaxX, b.MaxX), MathF.Max(a.MaxY, b.MaxY));
}
