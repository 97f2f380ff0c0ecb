using System.Numerics;
using Engine;
using Navigation;
using Newtonsoft.Json;

// Asking for a way. The answer comes some frames later; until then nobody moves.
public abstract partial class AbstractVillager
{
    /// <summary>Nearer than this (squared) a missing way means that the step has nothing to walk to.</summary>
    private const float NearBy = 128;

    /// <summary>The destination on its cell.</summary>
    public Vector2 NavDestination { get; private set; } = new(-10000);

    /// <summary>The destination as it was asked for.</summary>
    public Vector2 AbsolutesDestination { get; private set; } = new(-10000);

    public HvNode? DestinationNode { get; private set; }

    public bool WaitingForPath { get; private set; }

    /// <summary>Place in <see cref="CurrentPath"/> of the cell walked to.</summary>
    public int CurrentPathStep { get; private set; } = -1;

    /// <summary>None while it walks straight.</summary>
    public List<HvNode>? CurrentPath { get; private set; }

    public Vector2 CurrentPathStepDestination { get; private set; }

    /// <summary>Mowing cell by cell: the next one is always reached directly.</summary>
    public bool AtLawn { get; set; }

    /// <summary>Belongs to the newest question; answers to older ones are passed over.</summary>
    public CancellationTokenSource? PathfindingTcs { get; private set; }

    public HvNode? GetDestinationNode() => DestinationNode;

    /// <param name="forced">Walks straight, through whatever stands there.</param>
    public virtual void SetDestination(Vector2 position, bool forced)
    {
        CancelPath();
        bool isReachable = Aim(position);
        if (!isReachable)
            NavDestination = Flat(Position);
        SetCurrentNode(NearestFree(Flat(Position)) ?? DestinationNode);
        if (forced)
            WalkStraight();
        else if (!isReachable)
            HandlePath(false, null);
        else if (AtLawn)
            HandlePath(true, [CurrentNode!, DestinationNode!]);
        else
            Ask(CurrentNode!, HandlePath);
    }

    /// <summary>Aims anew while walking.</summary>
    /// <param name="offset">How many cells of the old way it still goes.</param>
    public void UpdateDestination(Vector2 position, int offset)
    {
        if (CurrentPath is not { Count: > 0 } path || !Aim(position))
            return;
        int turn = Math.Clamp(CurrentPathStep + offset, 0, path.Count - 1);
        Ask(path[turn], (success, rest) => UpdateHandlePath(success, rest, turn));
    }

    /// <summary>Forgets where it was going.</summary>
    public void StopWalking()
    {
        CancelPath();
        CurrentPath = null;
        CurrentPathStep = -1;
        AtLawn = false;
    }

    private void CancelPath()
    {
        // The answer may come within the call, and must find that it is no longer the newest.
        CancellationTokenSource? question = PathfindingTcs;
        PathfindingTcs = null;
        WaitingForPath = false;
        question?.Cancel();
    }

    /// <returns>Whether anybody can stand near the place; if not, the old destination stays.</returns>
    private bool Aim(Vector2 position)
    {
        AbsolutesDestination = position;
        if (NearestFree(position) is not { } node)
            return false;

        DestinationNode = node;
        NavDestination = Flat(node.WorldPosition);
        return true;
    }

    private protected static HvNode? NearestFree(Vector2 place) =>
        HvGrid.Instance.FindNearestNodeAt(new Vector3(place, 0), HvGrid.IsWalkablePredicate, NodeSearch);

    private void Ask(HvNode from, Action<bool, List<HvNode>?> answer)
    {
        CancelPath();
        PathfindingTcs = new CancellationTokenSource();
        WaitingForPath = true;
        _ = Await(Pathfinding.Instance.FindPath(from.WorldPosition, DestinationNode!.WorldPosition, PathfindingTcs.Token), PathfindingTcs, answer);
    }

    // Only the search itself runs elsewhere; question and answer belong to the game's thread.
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
        catch (Exception e)
        {
            Log.Error(e, $"{Name} can't follow the way that was found");
            GoWithoutAnswer(question);
        }
    }

    /// <summary>Nobody waits for ever. Whoever has replaced the question has already settled what comes next.</summary>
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
            // It stands on the first one already.
            path.RemoveAt(0);
            CurrentPath = path;
            CurrentPathStepDestination = path.Count > 1 ? Flat(path[0].WorldPosition) : NavDestination;
            return;
        }

        if (Vector2.DistanceSquared(Flat(Position), NavDestination) >= NearBy && Plans.Count > 0)
        {
            string target = JsonConvert.SerializeObject(CurrentStep?.data.objectTarget);
            Log.Error($"Couldn't find path! {target} {NavDestination} {GetCurrentPlanId()} {Name}");
            UpdateCurrentNode();
            return;
        }

        Log.Error($"Couldn't find path! {NavDestination} {GetCurrentPlanId()} {Name}");
        GiveUp();
    }

    /// <param name="turn">Place in the old way where the new one begins. The cells before it stay: they may lead round a wall.</param>
    private void UpdateHandlePath(bool success, List<HvNode>? path, int turn)
    {
        if (!success || CurrentPath is null)
        {
            HandlePath(success, path);
            return;
        }

        CurrentPath = [.. CurrentPath.Take(turn), .. path!];
        CurrentPathStepDestination = CurrentPathStep < CurrentPath.Count - 1 ? Flat(CurrentPath[CurrentPathStep].WorldPosition) : NavDestination;
        WaitingForPath = false;
    }
}
