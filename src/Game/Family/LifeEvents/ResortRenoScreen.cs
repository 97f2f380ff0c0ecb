using CheatsMenu.Attributes;

namespace Screens;

/// <summary>A room of the resort is finished.</summary>
public partial class ResortRenoScreen : AnimatedScreenBase
{
    private const string QOUTE_BASE = "ResortReno";

    protected override string SceneName => "resort-renovation";

    protected override string TitleKey => "uiResortRenoTitle";

    protected override string Quotes => QOUTE_BASE;

    [Cheat("Show Resort Reno Animated", "ScreenManager")]
    public static void HomeRenoAnimatedCheat() => ScreenManager.Instance.GetScreenInstance<ResortRenoScreen>().Open();
}
