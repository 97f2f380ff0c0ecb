using CheatsMenu.Attributes;
using Engine.Interface;

namespace Screens;

/// <summary>Somebody was promoted.</summary>
public partial class PromotionScreenAnimated : AnimatedScreenBase
{
    private const string PromotionQuoteTemplate = "PromotionQuote";

    /// <summary>A text key.</summary>
    public string PromotionTitle = "PromotionTitle";

    private Label[] _headerText = [];
    private Label _subtitleText = null!;

    protected override string SceneName => "promotion";

    [Cheat("Show Promotion Screen Animated", "ScreenManager")]
    public static void TestPromotionScreenAnimated() => ScreenManager.Instance.GetScreenInstance<PromotionScreenAnimated>().Open();

    public void SetData(string targetName)
    {
        foreach (Label text in _headerText)
            text.Text = TitleFor(PromotionTitle, targetName);
    }

    protected override void Layout()
    {
        LayOut("", out Label title, out Label under, out _subtitleText);
        _headerText = [title, under];
        _subtitleText.Text = Utils.LocalizeRandom(PromotionQuoteTemplate);
    }
}
