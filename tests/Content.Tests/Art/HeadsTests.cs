using ContentBuilder.Building;
using ContentBuilder.Figures;

namespace Content.Tests.Art;

public sealed class HeadsTests
{
    /// <summary>A child can inherit any head.</summary>
    [Theory]
    [InlineData("front")]
    [InlineData("back")]
    public void Children_have_neither_dyed_hair_nor_earrings(string view)
    {
        const string Wear = "Hair_Headwear", Hair = "hair";
        PersonIndex index = new ContentFolder(Path.Combine(Repository.Root, "content")).ReadJson<PersonIndex>("art/persons/index.json");
        Assert.All(index.Heads.Values.SelectMany(static heads => heads), head =>
        {
            string[]? worn = head.UntilAdult?.On(view)?.GetValueOrDefault(Wear) ?? head.On(view).GetValueOrDefault(Wear);
            Assert.DoesNotMatch("earrings|hoops|half-glasses", string.Join(' ', worn ?? []));
            Assert.DoesNotMatch("green|pink|blue", head.UntilAdult?.Paint?.GetValueOrDefault(Hair) ?? head.Paint[Hair]);
        });
    }
}
