using ContentBuilder.Building;
using ContentBuilder.Figures;
using Newtonsoft.Json.Linq;

namespace Content.Tests.Art;

public sealed class HeadsTests
{
    private const string Hair = "hair";

    private static readonly ContentFolder s_content = new(Path.Combine(Repository.Root, "content"));

    private readonly IReadOnlyDictionary<string, Head[]> _heads = s_content.ReadJson<PersonIndex>("art/persons/index.json").Heads;

    /// <summary>A child can inherit any head.</summary>
    [Theory]
    [InlineData("front")]
    [InlineData("back")]
    public void Children_have_neither_dyed_hair_nor_earrings(string view)
    {
        const string Wear = "Hair_Headwear";
        Assert.All(_heads.Values.SelectMany(static heads => heads), head =>
        {
            string[]? worn = head.UntilAdult?.On(view)?.GetValueOrDefault(Wear) ?? head.On(view).GetValueOrDefault(Wear);
            Assert.DoesNotMatch("earrings|hoops|half-glasses", string.Join(' ', worn ?? []));
            Assert.DoesNotMatch("green|pink|blue", HairOfChild(head));
        });
    }

    [Theory]
    [InlineData("DaughterHeadIds", "female", "male")]
    [InlineData("SonHeadIds", "male", "female")]
    public void A_child_of_the_other_gender_inherits_the_hair_colour(string table, string child, string parent)
    {
        JObject looks = s_content.ReadJson("tables/tuning/looks.json");
        Dictionary<int, int> inherited = looks[table]!.ToObject<Dictionary<int, int>>()!;
        Assert.All(Available(parent), head =>
        {
            Assert.Contains(inherited[head], Available(child));
            Assert.Equal(ColourOf(parent, head), ColourOf(child, inherited[head]));
        });

        IEnumerable<int> Available(string gender) => looks["AvailableSkinIds"]![$"{gender}HeadIds"]!.Values<int>();

        // The three darkest are told apart only side by side.
        string ColourOf(string gender, int id) =>
            HairOfChild(_heads[gender].First(head => head.Id == id)).Replace("soot", "black").Replace("espresso", "black");
    }

    private static string HairOfChild(Head head) => head.UntilAdult?.Paint?.GetValueOrDefault(Hair) ?? head.Paint[Hair];
}
