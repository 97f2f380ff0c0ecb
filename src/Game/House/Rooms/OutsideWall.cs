using System.Numerics;
using Engine;

/// <summary>An outer wall that is removed when a room is built behind it.</summary>
public sealed class OutsideWall : Component
{
    public string identifier = "";

    /// <summary>At its foot.</summary>
    public IReadOnlyList<Vector2> Windows { get; init; } = [];

    /// <summary>A wall without a name of its own takes that of its object.</summary>
    public void Setup()
    {
        if (identifier.Length == 0)
            identifier = Name;
    }
}
