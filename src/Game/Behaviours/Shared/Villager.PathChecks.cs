using System.Numerics;
using Navigation;

// Checks whether a place can be reached, without affecting the current walk.
public partial class Villager
{
    /// <summary>One for each pending path request.</summary>
    private readonly List<CancellationTokenSource> _pathChecks = [];

    /// <returns>Also false if the person drops their plans before the search ends.</returns>
    public async Task<bool> CheckPath(Vector3 destination)
    {
        if (CurrentNode is not { } start || NearestFree(destination.AsVector2()) is not { } goal)
            return false;
        using var check = new CancellationTokenSource();
        _pathChecks.Add(check);
        try
        {
            return await Pathfinding.Instance.FindPath(start.WorldPosition, goal.WorldPosition, check.Token) is not null
                && !check.IsCancellationRequested;
        }
        catch (OperationCanceledException)
        {
            return false;
        }
        finally
        {
            _pathChecks.Remove(check);
        }
    }

    private void CancelPathChecks()
    {
        foreach (CancellationTokenSource check in _pathChecks.ToArray())
            check.Cancel();
    }
}
