using CheatsMenu.Attributes;
using Engine.Interface;

namespace Screens;

/// <summary>A room of the resort is finished.</summary>
public partial class ResortRenoScreen : AnimatedScreenBase
{
    private const string QOUTE_BASE = "ResortReno";

    private Label _subtitleText = null!;

    protected override string SceneName => "resort-renovation";

    [Cheat("Show Resort Reno Animated", "ScreenManager")]
    public static void HomeRenoAnimatedCheat() => ScreenManager.Instance.GetScreenInstance<ResortRenoScreen>().Open();

    protected override void Layout()
    {
        LayOut("uiResortRenoTitle", out _, out _, out _subtitleText);
        _subtitleText.Text = Utils.LocalizeRandom(QOUTE_BASE);
    }
}
