using System.Numerics;

namespace Metadata;

/// <summary>A named place of the map.</summary>
public class WayPoint
{
    public string iD = "";
    public int xPos;
    public int yPos;

    public Vector2 Loc() => new(xPos, yPos);
}
