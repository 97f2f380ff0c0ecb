using System.Numerics;

namespace Metadata;

/// <summary>A point of the map that plans know by name.</summary>
public sealed class WayPoint(string id, int x, int y)
{
    public string iD = id;
    public int xPos = x, yPos = y;

    public Vector2 Loc() => new(xPos, yPos);
}
