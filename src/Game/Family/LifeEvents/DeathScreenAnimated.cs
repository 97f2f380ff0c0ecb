using CheatsMenu.Attributes;
using Engine;
using Engine.Drawing;
using Engine.Interface;

namespace Screens;

/// <summary>Somebody died.</summary>
public partial class DeathScreenAnimated : AnimatedScreenBase
{
    private const string QOUTE_BASE = "DeathQuote", DeathMessageBase = "DeathTitle";

    private Label _titleText = null!, _titleUnderText = null!, _subtitleText = null!;

    protected override string SceneName => "death";

    protected override Colour Cloth => Theme.Plum;

    private protected override string Mood => Wellbeing.Sad;

    private protected override Sprite? Portrait => Keepsakes.OfPerson(SubjectId);

    [Cheat("Show Death Animated", "ScreenManager")]
    public static void DeathAnimatedScreen() => ScreenManager.Instance.GetScreenInstance<DeathScreenAnimated>().Open();

    public void SetData(string peepName)
    {
        _titleText.Text = _titleUnderText.Text = TitleFor(DeathMessageBase, peepName);
        _subtitleText.Text = Utils.LocalizeRandom(QOUTE_BASE);
    }

    protected override void Layout() => LayOut("", out _titleText, out _titleUnderText, out _subtitleText);
}
