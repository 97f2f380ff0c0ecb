using System.Numerics;
using Engine;
using Navigation;

public abstract partial class AbstractVillager
{
    /// <summary>The squared distance within which a path cell counts as reached.</summary>
    private const float Reached = 50;

    /// <summary>The maximum squared distance between a walker and its next cell.</summary>
    private const float BetweenCells = 400;

    /// <summary>World units per second from a seat to the floor, so that nobody seems to stand on the seat.</summary>
    private const float SpeedFromSeat = 150;

    protected const float OverlapDistance = 8;
    protected const int OverlapSearchDistance = 5;

    /// <summary>The physics layer of persons and pets, which separates them from other objects.</summary>
    public const int CreatureLayer = 23;

    private readonly Collider[] CheckSpotHitCache = new Collider[8];

    protected int _pathingBlockedLayerMask = 1 << CreatureLayer;

    private bool _isUnderWay;

    /// <summary>Its own shape on the ground.</summary>
    public Collider? Collider { get; private set; }

    /// <summary>Where it stands, or will stand at the end of its way.</summary>
    internal Vector2 ClaimedSpot => _isUnderWay || WaitingForPath ? NavDestination : Position.AsVector2();

    /// <param name="speed">The gait: "crawl", "run", "sprint"; anything else walks.</param>
    /// <returns>World units per second.</returns>
    public abstract int GetSpeed(string? speed);

    /// <summary>Moves along the path for one frame.</summary>
    /// <returns>Whether it has arrived.</returns>
    public bool FollowPath()
    {
        while (CurrentNode is not null && !WaitingForPath)
        {
            Vector2 place = Position.AsVector2(), way = CurrentPathStepDestination - place;
            float speed = Owner.Get<Standing>()?.Carrier is null ? GetSpeed(CurrentStep?.data.miscStr2) : SpeedFromSeat;
            float length = way.Length(), stride = speed * Clock.Delta;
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
            CurrentPathStepDestination = CurrentPathStep == CurrentPath.Count - 1 ? NavDestination : node.WorldPosition.AsVector2();
            SetCurrentNode(node);
        }

        return false;
    }

    /// <summary>Whether somebody else stands there.</summary>
    public bool CheckForPeepInTile(Vector3 position)
    {
        Vector2 place = position.AsVector2();
        int found = Colliders.InCircle(ColliderSet.Placed, place, OverlapDistance, _pathingBlockedLayerMask, CheckSpotHitCache);
        for (int i = 0; i < found; i++)
            // Colliders are tall, so compare ground positions.
            if (!ReferenceEquals(CheckSpotHitCache[i], Collider)
                && Vector2.Distance(CheckSpotHitCache[i].Transform.Position.AsVector2(), place) <= OverlapDistance)
                return true;
        return false;
    }

    /// <summary>
    /// Ends the way of a step that is over, together with the search for a path, whose result would lead the next step away.
    /// </summary>
    private void EndWay()
    {
        CancelPath();
        StepOutOfCorner();
    }

    /// <summary>Paths cut corners. A character that stops on one moves on to the next cell, so as not to stay inside the wall.</summary>
    private void StepOutOfCorner()
    {
        if (!_isUnderWay)
            return;
        _isUnderWay = false;
        if (CurrentNode is { IsWalkable: true } ahead
            && Vector2.DistanceSquared(Position.AsVector2(), ahead.WorldPosition.AsVector2()) < BetweenCells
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
