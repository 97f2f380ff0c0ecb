using CheatsMenu.Attributes;

namespace Screens;

/// <summary>The family sees its resort for the first time.</summary>
public partial class ResortFirstAccessScreen : AnimatedScreenBase
{
    private const string QOUTE_BASE = "ResortFirstAccess";

    protected override string SceneName => "resort-opened";

    protected override string TitleKey => "uiResortFirstTitle";

    protected override string Quotes => QOUTE_BASE;

    [Cheat("Show Resort First Access Animated", "ScreenManager")]
    public static void HomeRenoAnimatedCheat() => ScreenManager.Instance.GetScreenInstance<ResortFirstAccessScreen>().Open();
}
