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

    /// <summary>Extra cost of entering the cell, on top of the distance; a straight step costs 10.</summary>
    public virtual int MovementPenalty => 0;
}
