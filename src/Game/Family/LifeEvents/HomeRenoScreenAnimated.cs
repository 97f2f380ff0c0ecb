using CheatsMenu.Attributes;

namespace Screens;

/// <summary>A room of the house is finished.</summary>
public partial class HomeRenoScreenAnimated : AnimatedScreenBase
{
    private const string QOUTE_BASE = "HomeImprovementQuote";

    protected override string SceneName => "renovation";

    protected override string TitleKey => "uiHomeRenoTitle";

    protected override string Quotes => QOUTE_BASE;

    [Cheat("Show Home Reno Animated", "ScreenManager")]
    public static void HomeRenoAnimatedCheat() => ScreenManager.Instance.GetScreenInstance<HomeRenoScreenAnimated>().Open();
}
