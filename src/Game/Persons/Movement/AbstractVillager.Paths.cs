using System.Numerics;
using Engine;
using Navigation;
using Newtonsoft.Json;

// Path requests. The result arrives some frames later; until then the character doesn't move.
public abstract partial class AbstractVillager
{
    /// <summary>If no path is found within this squared distance, the plan step has nowhere to walk.</summary>
    private const float NearBy = 128;

    /// <summary>From a seat of a couch to the floor before it.</summary>
    private const float CouchDepth = 40;

    /// <summary>The ground that others leave free when they pass somebody who stands, and a pet that may lie.</summary>
    private static readonly Vector2 s_roomForPerson = new(48, 24), s_roomForPet = new(72, 40);

    /// <summary>The destination, snapped to its cell.</summary>
    public Vector2 NavDestination { get; private set; } = new(-10000);

    /// <summary>The destination as requested.</summary>
    public Vector2 AbsolutesDestination { get; private set; } = new(-10000);

    public HvNode? DestinationNode { get; private set; }

    public bool WaitingForPath { get; private set; }

    /// <summary>Index in <see cref="CurrentPath"/> of the next cell.</summary>
    public int CurrentPathStep { get; private set; } = -1;

    /// <summary>Null while it walks straight.</summary>
    public List<HvNode>? CurrentPath { get; private set; }

    public Vector2 CurrentPathStepDestination { get; private set; }

    /// <summary>Mowing cell by cell: the next one is always reached directly.</summary>
    public bool AtLawn { get; set; }

    /// <summary>Belongs to the latest path request; results of older requests are ignored.</summary>
    public CancellationTokenSource? PathfindingTcs { get; private set; }

    public HvNode? GetDestinationNode() => DestinationNode;

    /// <param name="forced">Whether to walk in a straight line, ignoring obstacles.</param>
    public virtual void SetDestination(Vector2 position, bool forced)
    {
        CancelPath();
        bool isReachable = Aim(position);
        if (!isReachable)
            NavDestination = Position.AsVector2();
        SetCurrentNode(NearestFree(BeforeCouch(Position.AsVector2())) ?? DestinationNode);
        if (forced)
            WalkStraight();
        else if (!isReachable)
            HandlePath(success: false, null);
        else if (AtLawn)
            HandlePath(success: true, [CurrentNode!, DestinationNode!]);
        else
            Ask(CurrentNode!, HandlePath);
    }

    /// <summary>Changes the destination while walking.</summary>
    /// <param name="offset">How many more cells of the old path to follow.</param>
    public void UpdateDestination(Vector2 position, int offset)
    {
        if (CurrentPath is not { Count: > 0 } path)
            return;
        int turn = Math.Clamp(CurrentPathStep + offset, 0, path.Count - 1);
        if (path.Take(turn + 1).Skip(Math.Min(CurrentPathStep, turn)).Any(static cell => !cell.IsWalkable))
            // A wall has come up on the old way.
            SetDestination(position, forced: false);
        else if (Aim(position))
            Ask(path[turn], (success, rest) => UpdateHandlePath(success, rest, turn));
    }

    /// <summary>Clears the destination.</summary>
    public void StopWalking()
    {
        CancelPath();
        CurrentPath = null;
        CurrentPathStep = -1;
        AtLawn = false;
    }

    private void CancelPath()
    {
        // The callback may run synchronously, and must see that its request is no longer the latest.
        CancellationTokenSource? question = PathfindingTcs;
        PathfindingTcs = null;
        WaitingForPath = false;
        question?.Cancel();
    }

    /// <returns>Whether there is a walkable cell near the position; if not, the old destination stays.</returns>
    private bool Aim(Vector2 position)
    {
        AbsolutesDestination = position;
        if (NearestFree(BeforeCouch(position)) is not { } node)
            return false;

        DestinationNode = node;
        NavDestination = node.WorldPosition.AsVector2();
        return true;
    }

    /// <summary>Stands at once where a walk to the position would have ended.</summary>
    private protected void BeAt(Vector2 position)
    {
        if (Aim(position))
            PlaceOn(DestinationNode!);
    }

    /// <summary>Nobody climbs over the back of a couch: for a seat on one, this is a point before it.</summary>
    private static Vector2 BeforeCouch(Vector2 place) =>
        ObjectLook.FindSeat(place) is var (thing, seat) && thing.IsCouch && thing.FacingOf(seat) is null
            ? HvGrid.Instance.Line(new Vector3(place, 0), new Vector3(place + thing.Forward * CouchDepth, 0))
                .TakeWhile(static cell => cell.IsWalkable).LastOrDefault()?.WorldPosition.AsVector2() ?? place
            : place;

    internal static HvNode? NearestFree(Vector2 place) =>
        HvGrid.Instance.FindFloorBeside(new Vector3(place, 0), NodeSearch);

    private void Ask(HvNode from, Action<bool, List<HvNode>?> answer)
    {
        CancelPath();
        PathfindingTcs = new CancellationTokenSource();
        WaitingForPath = true;
        _ = Await(
            Pathfinding.Instance.FindPath(from.WorldPosition, DestinationNode!.WorldPosition, CrowdedCells(), PathfindingTcs.Token),
            PathfindingTcs,
            answer);
    }

    /// <summary>Where others are or will be at rest, except whom it goes to.</summary>
    private IEnumerable<HvNode> CrowdedCells() =>
        from other in VillagerManager.Instance.GetOthersInSight(this)
        where other != planObject && !other.Dragging && other.Owner.Get<Standing>()?.Carrier is null
        let room = other is Pet ? s_roomForPet : s_roomForPerson
        from cell in HvGrid.Instance.CellsIn(new Rect(other.ClaimedSpot.X - room.X / 2, other.ClaimedSpot.Y - room.Y / 2, room.X, room.Y))
        select cell;

    // Only the search runs on another thread; the request and its callback stay on the game thread.
    private async Task Await(Task<Node[]?> search, CancellationTokenSource question, Action<bool, List<HvNode>?> answer)
    {
        try
        {
            Node[]? path = await search;
            if (PathfindingTcs != question || this == null)
                return;
            PathfindingTcs = null;
            answer(path is not null, path?.Cast<HvNode>().ToList());
        }
        catch (OperationCanceledException)
        {
            GoWithoutAnswer(question);
        }
        catch (Exception error)
        {
            Log.Error(error, $"{Name} can't follow the way that was found");
            GoWithoutAnswer(question);
        }
    }

    /// <summary>Walks straight when a search gave no result, unless a newer request has replaced it.</summary>
    private void GoWithoutAnswer(CancellationTokenSource question)
    {
        if (PathfindingTcs != question)
            return;
        PathfindingTcs = null;
        WalkStraight();
    }

    private void WalkStraight()
    {
        WaitingForPath = false;
        CurrentPathStep = 0;
        CurrentPath = null;
        CurrentPathStepDestination = NavDestination;
    }

    private void HandlePath(bool success, List<HvNode>? path)
    {
        WalkStraight();
        if (success && path is { Count: > 1 })
        {
            // The first node is the current cell.
            path.RemoveAt(0);
            CurrentPath = path;
            // From now on others must keep off the destination.
            _isUnderWay = true;
            CurrentPathStepDestination = path.Count > 1 ? path[0].WorldPosition.AsVector2() : NavDestination;
            return;
        }

        if (Vector2.DistanceSquared(Position.AsVector2(), NavDestination) >= NearBy && Plans.Count > 0)
        {
            string target = JsonConvert.SerializeObject(CurrentStep?.data.objectTarget);
            Log.Error($"Couldn't find path! {target} {NavDestination} {GetCurrentPlanId()} {Name}");
            UpdateCurrentNode();
            return;
        }

        Log.Error($"Couldn't find path! {NavDestination} {GetCurrentPlanId()} {Name}");
        GiveUp();
    }

    /// <param name="turn">Index in the old path where the new one begins. Earlier cells are kept: they may lead round a wall.</param>
    private void UpdateHandlePath(bool success, List<HvNode>? path, int turn)
    {
        if (!success || CurrentPath is null)
        {
            HandlePath(success, path);
            return;
        }

        CurrentPath = [.. CurrentPath.Take(turn), .. path!];
        CurrentPathStepDestination = CurrentPathStep < CurrentPath.Count - 1
            ? CurrentPath[CurrentPathStep].WorldPosition.AsVector2()
            : NavDestination;
        WaitingForPath = false;
    }
}
