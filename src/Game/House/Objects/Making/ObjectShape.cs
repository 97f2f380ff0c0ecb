using System.Numerics;

/// <summary>Screen outlines of objects, relative to the upper left corner of their footprint's bounding box.</summary>
internal static class ObjectShape
{
    /// <summary>The outline of a block of this height.</summary>
    /// <param name="size">Its lengths toward south-east and south-west.</param>
    public static Vector2[] Block(Vector2 size, float height)
    {
        float a = size.X;
        float b = size.Y;
        Vector2 west = new(0, -b / 2), east = new(a + b, -a / 2), up = new(0, height);
        return [west, west + up, new Vector2(b, 0) + up, east + up, east, new Vector2(a, -(a + b) / 2)];
    }
}
