using Tessel.Extensions;

namespace Game.Tests.Foundation;

public class RandomTests
{
    private sealed record Prize(string Name, int Weight) : IRandomWeighted;

    [Fact]
    public void Bounds_may_come_in_either_order()
    {
        IEnumerable<int> drawn = Enumerable.Range(0, 500)
            .Select(i => i % 2 == 0 ? RandomController.GetInt(-3, 3) : RandomController.GetInt(3, -3));
        Assert.Equal([-3, -2, -1, 0, 1, 2], drawn.Distinct().Order());
        Assert.Equal(5, RandomController.GetInt(5, 5));
    }

    [Fact]
    public void An_element_outside_the_excluded_ones_is_always_found()
    {
        for (int i = 0; i < 50; i++)
            Assert.Equal("b", new List<string> { "a", "a", "a", "b" }.GetRandomNot(["a"]));
        Assert.Null(new List<string> { "a" }.GetRandomNot(["a"]));
    }

    [Fact]
    public void Several_elements_are_picked_without_replacement()
    {
        List<int> source = [1, 2, 3];
        Assert.Equal(source, source.GetRandom(5).Order());
        Assert.Equal([0, 1, 2], RandomController.GetRandomUniqueNumbers(3, 5).Order());
        Assert.Empty(RandomController.GetRandomUniqueNumbers(0, 5));
    }

    [Fact]
    public void Weights_decide_what_is_drawn()
    {
        string[] items = ["never", "seldom", "often"];
        int[] count = new int[3];
        for (int i = 0; i < 4000; i++)
        {
            count[Array.IndexOf(items, items.GetRandomWeighted(new[] { 0, 1, 3 }))]++;
            count[Array.IndexOf(items, items.GetRandomWeighted(new[] { 0f, 0.25f, 0.75f }))]++;
        }

        Assert.Equal(0, count[0]);
        Assert.InRange(count[2] / (double)count[1], 2.4, 3.7);
        Assert.Throws<ArgumentOutOfRangeException>(() => items.GetRandomWeighted(new[] { 1 }));
        Assert.Equal(1, new List<Prize> { new("none", 0), new("cake", 2) }.GetWeightRandomIndex());
        Assert.Equal(-1, new List<Prize>().GetWeightRandomIndex());
    }
}
