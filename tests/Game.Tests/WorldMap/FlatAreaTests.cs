using System.Numerics;
using Engine;

namespace Game.Tests.WorldMap;

public sealed class FlatAreaTests
{
    /// <summary>An open hand: two fingers, and a hole in the palm.</summary>
    private static readonly Vector2[] s_hand = [new(0, 0), new(10, 0), new(10, 9), new(7, 9), new(6, 5), new(4, 5), new(3, 10), new(0, 8)];
    private static readonly Vector2[] s_hole = [new(4, 1), new(6, 2), new(5, 4)];

    [Fact]
    public void Every_point_is_covered_once_and_holes_not_at_all()
    {
        var area = new FlatArea(s_hand, s_hole);
        for (float x = -0.97f; x < 11; x += 0.31f)
        {
            for (float y = -0.93f; y < 11; y += 0.37f)
            {
                var point = new Vector2(x, y);
                int count = 0;
                area.Visit(float.MinValue, float.MaxValue, (a, b, c, d) => count += Polygons.Contains([a, b, c, d], point) ? 1 : 0);
                Assert.Equal(Polygons.Contains(s_hand, point) && !Polygons.Contains(s_hole, point) ? 1 : 0, count);
            }
        }
    }

    [Fact]
    public void Geometry_above_and_below_the_view_is_culled()
    {
        int count = 0;
        new FlatArea(s_hand).Visit(20, 30, (_, _, _, _) => count++);
        Assert.Equal(0, count);
    }
}
