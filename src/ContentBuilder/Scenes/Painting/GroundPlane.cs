using System.Numerics;

namespace ContentBuilder.Scenes.Painting;

/// <summary>The ground's coordinate system: X runs south-east and Y south-west, from the point where the scene's diagonals meet.</summary>
internal sealed class GroundPlane(Vector2 origin)
{
    public Vector2 ToGround(Vector2 world)
    {
        float across = (world.X - origin.X) / 2, down = origin.Y - world.Y;
        return new Vector2(down + across, down - across);
    }

    public Vector2 ToWorld(Vector2 ground) => new(origin.X + ground.X - ground.Y, origin.Y - (ground.X + ground.Y) / 2);

    public Vector2 ToWorld(float southEast, float southWest) => ToWorld(new Vector2(southEast, southWest));

    /// <summary>The corners of a rectangle along the two diagonals: north, east, south, west.</summary>
    public Vector2[] Rectangle(Vector2 from, Vector2 to) => [ToWorld(from), ToWorld(to.X, from.Y), ToWorld(to), ToWorld(from.X, to.Y)];
}
