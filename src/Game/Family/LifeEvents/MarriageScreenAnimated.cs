using CheatsMenu.Attributes;

namespace Screens;

/// <summary>Two people marry.</summary>
public partial class MarriageScreenAnimated : AnimatedScreenBase
{
    private const string WeddingTitleKey = "WeddingTitle", WeddingQuoteKeyTemplate = "WeddingQuote";

    protected override string SceneName => "wedding";

    protected override string Quotes => WeddingQuoteKeyTemplate;

    [Cheat("Show Marriage Animated Screen", "ScreenManager")]
    public static void CheatShow() => ScreenManager.Instance.GetScreenInstance<MarriageScreenAnimated>().Open();

    public void SetData(string name1, string name2) => Title = TitleFor(WeddingTitleKey, name1).Replace("[name2]", name2);
}
