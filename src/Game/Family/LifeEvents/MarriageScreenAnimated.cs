using CheatsMenu.Attributes;
using Engine.Interface;

namespace Screens;

/// <summary>Two people marry.</summary>
public partial class MarriageScreenAnimated : AnimatedScreenBase
{
    private const string WeddingTitleKey = "WeddingTitle", WeddingQuoteKeyTemplate = "WeddingQuote";

    private Label _headerText = null!, _headerText2 = null!, _subtitleText = null!;

    protected override string SceneName => "wedding";

    [Cheat("Show Marriage Animated Screen", "ScreenManager")]
    public static void CheatShow() => ScreenManager.Instance.GetScreenInstance<MarriageScreenAnimated>().Open();

    public void SetData(string name1, string name2) =>
        _headerText.Text = _headerText2.Text = TitleFor(WeddingTitleKey, name1).Replace("[name2]", name2);

    protected override void Layout()
    {
        LayOut("", out _headerText, out _headerText2, out _subtitleText);
        _subtitleText.Text = Utils.LocalizeRandom(WeddingQuoteKeyTemplate);
    }
}
