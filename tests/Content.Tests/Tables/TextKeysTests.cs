using ContentBuilder.Tables;

namespace Content.Tests.Tables;

public sealed class TextKeysTests
{
    private static readonly TextKeys s_keys = new(["uiStoreBuy", "Behavior", "Nap", "uiProfile", "fed", "Observe", "Desk1", "o1"]);

    [Theory]
    [InlineData("uiStoreBuy", true)]
    [InlineData("BehaviorNap2", true)] // a prefix in the code, a plan and the number of a thought
    [InlineData("uiProfileFed", true)]
    [InlineData("ObserveDesk", true)]
    [InlineData("BehaviorSwim", false)]
    [InlineData("uiStoreBuyoo", false)] // single letters would spell anything
    public void A_text_counts_as_used_if_its_key_can_be_joined_from_known_names(string key, bool isNamed) =>
        Assert.Equal(isNamed, s_keys.IsNamed(key));
}
