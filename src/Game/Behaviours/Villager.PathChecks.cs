using System.Numerics;
using Navigation;

// Asking whether a place can be reached, without setting out. The walk that is under way notices nothing of it.
public partial class Villager
{
    /// <summary>One for each answer that is still awaited.</summary>
    private readonly List<CancellationTokenSource> _pathChecks = [];

    /// <param name="position">Plays no part: the way begins at the person's cell.</param>
    /// <returns>False too when the person drops its plans before the answer comes.</returns>
    public async Task<bool> CheckPath(Vector3 position, Vector3 destination)
    {
        if (CurrentNode is not { } start || NearestFree(Flat(destination)) is not { } goal)
            return false;
        using var check = new CancellationTokenSource();
        _pathChecks.Add(check);
        try
        {
            return await Pathfinding.Instance.FindPath(start.WorldPosition, goal.WorldPosition, check.Token) is not null && !check.IsCancellationRequested;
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
