using System.Numerics;
using Engine;
using Navigation;

public abstract partial class AbstractVillager
{
    /// <summary>How near (squared) a cell of the way counts as reached.</summary>
    private const float Reached = 50;

    /// <summary>How far (squared) a walker can be from the cell that it heads for.</summary>
    private const float BetweenCells = 400;
    protected const float OverlapDistance = 8;
    protected const int OverlapSearchDistance = 5;

    /// <summary>Persons and pets stand in this layer, which tells them from all else on the ground.</summary>
    public const int CreatureLayer = 23;

    private readonly Collider[] CheckSpotHitCache = new Collider[8];

    protected int _pathingBlockedLayerMask = 1 << CreatureLayer;

    private bool _isUnderWay;

    /// <summary>Its own shape on the ground.</summary>
    public Collider? Collider { get; private set; }

    /// <param name="speed">The gait: "crawl", "run", "sprint"; anything else walks.</param>
    /// <returns>World units a second.</returns>
    public abstract int GetSpeed(string? speed);

    /// <summary>Goes on for one frame.</summary>
    /// <returns>Whether it has arrived.</returns>
    public bool FollowPath()
    {
        while (CurrentNode is not null && !WaitingForPath)
        {
            Vector2 place = Flat(Position), way = CurrentPathStepDestination - place;
            float length = way.Length(), stride = GetSpeed(CurrentStep?.data.miscStr2) * Clock.Delta;
            Vector2 next = length > 0.00001f ? place + way / length * Math.Min(stride, length) : place;
            if (way.LengthSquared() >= Reached)
            {
                SetPosition(new Vector3(next, Position.Z));
                _isUnderWay = true;
                return false;
            }

            if (CurrentPath is null || CurrentPathStep >= CurrentPath.Count - 1)
                return Approach(next);
            CurrentPathStep++;
            HvNode node = CurrentPath[CurrentPathStep];
            CurrentPathStepDestination = CurrentPathStep == CurrentPath.Count - 1 ? NavDestination : Flat(node.WorldPosition);
            SetCurrentNode(node);
        }

        return false;
    }

    /// <summary>Whether somebody else stands there.</summary>
    public bool CheckForPeepInTile(Vector3 position)
    {
        int found = Colliders.InCircle(ColliderSet.Placed, Flat(position), OverlapDistance, _pathingBlockedLayerMask, CheckSpotHitCache);
        for (int i = 0; i < found; i++)
            // Bodies are tall; what counts is where they stand.
            if (!ReferenceEquals(CheckSpotHitCache[i], Collider) && Vector2.Distance(Flat(CheckSpotHitCache[i].Transform.Position), Flat(position)) <= OverlapDistance)
                return true;
        return false;
    }

    /// <summary>Ways cut corners. Whoever stops just there takes the last step, so as not to stay in the wall.</summary>
    private void StepOutOfCorner()
    {
        if (!_isUnderWay)
            return;
        _isUnderWay = false;
        if (CurrentNode is { IsWalkable: true } ahead && Vector2.DistanceSquared(Flat(Position), Flat(ahead.WorldPosition)) < BetweenCells
            && HvGrid.Instance.NodeFromWorldPoint(Position) is { IsWalkable: false })
            SetPosition(ahead.WorldPosition);
    }

    private bool Approach(Vector2 next)
    {
        bool hasArrived = Vector2.DistanceSquared(next, NavDestination) < 0.0001f;
        _isUnderWay = !hasArrived;
        SetPosition(hasArrived ? FreeSpot() : new Vector3(next, Position.Z));
        return hasArrived;
    }

    private Vector3 FreeSpot()
    {
        var place = new Vector3(NavDestination, Position.Z);
        if (!CheckForPeepInTile(Position))
            return place;
        return HvGrid.Instance.FindNearestNodeAt(Position, IsFree, OverlapSearchDistance)?.WorldPosition ?? place;

        bool IsFree(HvNode node) => HvGrid.IsWalkablePredicate(node) && !CheckForPeepInTile(node.WorldPosition with { Z = Position.Z });
    }
}
