using System.Numerics;
using Navigation;

// Checks whether a place can be reached, without affecting the current walk.
public partial class Villager
{
    public async Task<bool> CheckPath(Vector3 destination) =>
        CurrentNode is { } start && NearestFree(destination.AsVector2()) is { } goal
            && await Pathfinding.Instance.FindPath(start.WorldPosition, goal.WorldPosition) is not null;
}
