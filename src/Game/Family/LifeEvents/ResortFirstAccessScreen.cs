using CheatsMenu.Attributes;
using Engine.Interface;

namespace Screens;

/// <summary>The family sees its resort for the first time.</summary>
public partial class ResortFirstAccessScreen : AnimatedScreenBase
{
    private const string QOUTE_BASE = "ResortFirstAccess";

    private Label _subtitleText = null!;

    protected override string SceneName => "resort-opened";

    [Cheat("Show Resort First Access Animated", "ScreenManager")]
    public static void HomeRenoAnimatedCheat() => ScreenManager.Instance.GetScreenInstance<ResortFirstAccessScreen>().Open();

    protected override void Layout()
    {
        LayOut("uiResortFirstTitle", out _, out _, out _subtitleText);
        _subtitleText.Text = Utils.LocalizeRandom(QOUTE_BASE);
    }
}
