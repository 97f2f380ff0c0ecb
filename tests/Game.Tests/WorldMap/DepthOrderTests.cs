using System.Numerics;

public sealed class DepthOrderTests
{
    private static readonly Vector2 s_person = new(8, 8);

    public static TheoryData<string, Vector2, Vector2, int> Places => new()
    {
        { "on a stool", new(0, 8), new(16, 16), 1 },
        { "on a wide mat", new(0, 30), new(60, 60), 1 },
        { "before a wardrobe", new(0, 60), new(40, 40), 1 },
        { "behind a wardrobe", new(0, -10), new(40, 40), -1 },
        { "beside a wardrobe", new(90, 20), new(40, 40), 0 },
    };

    [Theory]
    [MemberData(nameof(Places))]
    public void People_are_drawn_over_objects_they_are_on_or_in_front_of(string place, Vector2 corner, Vector2 size, int order)
    {
        GroundBox person = GroundBox.From(new Vector2(0, 4), s_person), thing = GroundBox.From(corner, size);

        Assert.True(person.CompareTo(thing) == order && thing.CompareTo(person) == -order, place);
    }

    [Theory]
    [InlineData(20, 5, -1)] // cuts the far edge near one end
    [InlineData(125, 5, -1)] // and near the other
    [InlineData(125, 53, 1)] // cuts the near edge
    public void Whoever_brushes_a_long_table_stays_on_their_side_of_it(float a, float b, int order)
    {
        GroundBox person = new(a - 4, a + 4, b - 4, b + 4), table = new GroundBox(0, 132, 0, 56).WithoutFarRim(8);

        Assert.Equal(order, person.CompareTo(table));
    }
}
