using CheatsMenu.Attributes;
using Engine.Interface;

namespace Screens;

/// <summary>A room of the house is finished.</summary>
public partial class HomeRenoScreenAnimated : AnimatedScreenBase
{
    private const string QOUTE_BASE = "HomeImprovementQuote";

    private Label _subtitleText = null!;

    protected override string SceneName => "renovation";

    [Cheat("Show Home Reno Animated", "ScreenManager")]
    public static void HomeRenoAnimatedCheat() => ScreenManager.Instance.GetScreenInstance<HomeRenoScreenAnimated>().Open();

    protected override void Layout()
    {
        LayOut("uiHomeRenoTitle", out _, out _, out _subtitleText);
        _subtitleText.Text = Utils.LocalizeRandom(QOUTE_BASE);
    }
}
