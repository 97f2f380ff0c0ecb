using System.Numerics;

namespace Game.Tests.Foundation;

public class MathTests
{
    [Theory]
    [InlineData(350, -20, 20, -10)]
    [InlineData(90, -20, 20, 20)]
    [InlineData(-90, -20, 20, -20)]
    [InlineData(0, 170, -170, 170)]
    public void An_angle_stays_on_its_arc(float angle, float min, float max, float result) =>
        Assert.Equal(result, Mathfx.ClampAngle(angle, min, max), 0.001f);

    [Fact]
    public void Easing_curves_hit_their_end_and_middle_values()
    {
        Assert.Equal(0.75f, Utils.Pinch01(0.5f, 2));
        Assert.Equal(0.0625f, Utils.Smooth01(0.25f), 0.00001f);
        Assert.Equal(0.9375f, Utils.Smooth01(0.75f), 0.00001f);
        Assert.True(Utils.Spring01(0.8f) > 1);
        Assert.Equal((0f, 1f), (Mathfx.Berp(0, 1, 0), Mathfx.Berp(0, 1, 2)));
        Assert.Equal((4, 2, 0), (Mathfx.Repeat(-1, 5), Mathfx.Repeat(7, -5), Mathfx.Repeat(-5, 5)));
        Assert.Equal(-5, Utils.PolarizedLinearProximity(-2, 4, 10));
        Assert.True(Mathfx.Approximately(Vector3.One, Vector3.One));
    }

    [Fact]
    public void A_positive_swing_bends_to_the_left() =>
        Assert.Equal(new Vector2(1, 0.5f), Utils.Swing(Vector2.Zero, new Vector2(2, 0), 1, 0.5f));

    [Fact]
    public void Rectangles_with_a_negative_size_keep_their_far_edge()
    {
        var rect = new IntRect(5, 0, -3, 2) { min_x = 1 };
        Assert.Equal(new IntRect(5, 0, -4, 2), rect);
        rect.max_x = 7;
        Assert.Equal((3, 7), (rect.min_x, rect.max_x));
        Assert.Equal(new IntRect(2, 3, 5, 5), new IntRect(0, 0, 10, 10).Clamp(new IntRect(2, 3, 5, 5)));
        Assert.Equal(new IntRect(2, 5, 3, 6), new IntRect(3, 4, -2, 5) + new IntRect(1, 1, 1, 1));
        Assert.Equal(new IntRect(0, 3, 0, 3), new IntRect(7, 7, 7, 7) / new IntRect(0, 2, 0, 2));
    }

    [Theory]
    [InlineData(0.5, 30)]
    [InlineData(-1, 0)]
    [InlineData(2, 60)]
    public void Dates_are_interpolated(double t, int minutes)
    {
        var from = new DateTime(2026, 1, 1, 0, 0, 0, DateTimeKind.Utc);
        Assert.Equal(from.AddMinutes(minutes), DateMath.Lerp(from, from.AddHours(1), t));
    }
}
