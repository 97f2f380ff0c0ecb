using CheatsMenu.Attributes;
using Engine.Interface;

namespace Screens;

/// <summary>A baby is on its way.</summary>
public partial class BabyScreenAnimated : AnimatedScreenBase
{
    private const string QOUTE_BASE = "BirthQuote";

    private Label _subtitleText = null!;

    protected override string SceneName => "birth";

    [Cheat("Show Baby Screen Animated", "ScreenManager")]
    public static void CheatShow() => ScreenManager.Instance.GetScreenInstance<BabyScreenAnimated>().Open();

    protected override void Layout()
    {
        LayOut("uiBirthTitle", out _, out _, out _subtitleText);
        _subtitleText.Text = Utils.LocalizeRandom(QOUTE_BASE);
    }
}
