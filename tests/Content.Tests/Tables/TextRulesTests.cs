using ContentBuilder.Building;
using ContentBuilder.Tables;

namespace Content.Tests.Tables;

public sealed class TextRulesTests
{
    private readonly TableCatalog _catalog = new(new BuildContext(new ContentFolder(Path.Combine(Repository.Root, "content")), "tables"));

    [Theory]
    [InlineData(@"Dear [name],\nwe have a puppy!", "goes on in lower case after its greeting")]
    [InlineData("Says hello to [nmae]", "has [nmae], which nobody fills in")]
    [InlineData("Follows [him/her] home", "has [him/her], which nobody fills in")]
    [InlineData("Costs 2000 coins", "has the number 2000; with a comma, as in \"2,000\", it is easier to read")]
    public void A_text_that_would_be_shown_wrongly_is_refused(string text, string fault)
    {
        ContentException refusal = Assert.Throws<ContentException>(
            () => _catalog.AddText("Puppy", text, "tables/goals.tsv", "line 2", "[name]"));
        Assert.EndsWith($"\"Puppy\" {fault}", refusal.Message);
    }

    [Fact]
    public void A_letter_may_hold_a_poem() => _catalog.AddText(
        "Puppy",
        @"Dear [name],\nThis is for you:\nRoses are red,\nviolets are blue.",
        "tables/items/treats.tsv",
        "line 2",
        "[name]");
}
