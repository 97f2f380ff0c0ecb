using System.Numerics;

namespace Navigation;

/// <summary>A cell that can be walked on.</summary>
public class Node(Vector3 worldPosition, GridIndex gridCoord, NavGrid grid)
{
    public GridIndex Gridcoord { get; } = gridCoord;

    /// <summary>Middle of the cell.</summary>
    public Vector3 WorldPosition { get; } = worldPosition;

    public NavGrid Grid { get; } = grid;

    public virtual bool IsWalkable => true;

    /// <summary>What stepping onto the cell costs beyond the way itself: 10 are one straight step.</summary>
    public virtual int MovementPenalty => 0;
}
