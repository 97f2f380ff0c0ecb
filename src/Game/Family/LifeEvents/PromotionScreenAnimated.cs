using CheatsMenu.Attributes;

namespace Screens;

/// <summary>Somebody was promoted.</summary>
public partial class PromotionScreenAnimated : AnimatedScreenBase
{
    private const string PromotionQuoteTemplate = "PromotionQuote";

    /// <summary>A text key.</summary>
    public string PromotionTitle = "PromotionTitle";

    protected override string SceneName => "promotion";

    protected override string Quotes => PromotionQuoteTemplate;

    [Cheat("Show Promotion Screen Animated", "ScreenManager")]
    public static void TestPromotionScreenAnimated() => ScreenManager.Instance.GetScreenInstance<PromotionScreenAnimated>().Open();

    public void SetData(string targetName) => Title = TitleFor(PromotionTitle, targetName);
}
