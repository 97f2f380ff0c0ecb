using CheatsMenu.Attributes;
using Engine;
using Engine.Drawing;
using Engine.Interface;

namespace Screens;

/// <summary>A pet died.</summary>
public partial class PetDeathScreenAnimated : AnimatedScreenBase
{
    private const string QOUTE_BASE = "DeathQuote", DeathMessageBase = "DeathTitle";

    private Label _titleText = null!, _titleUnderText = null!, _subtitleText = null!;

    protected override string SceneName => "pet-death";

    protected override Colour Cloth => Theme.Plum;

    private protected override string Mood => Wellbeing.Sad;

    private protected override Sprite? Portrait => Keepsakes.OfPet(SubjectId);

    [Cheat("Show Pet Death Animated", "ScreenManager")]
    public static void DeathAnimatedScreen() => ScreenManager.Instance.GetScreenInstance<PetDeathScreenAnimated>().Open();

    public void SetData(string peepName)
    {
        _titleText.Text = _titleUnderText.Text = TitleFor(DeathMessageBase, peepName);
        _subtitleText.Text = Utils.LocalizeRandom(QOUTE_BASE);
    }

    protected override void Layout() => LayOut("", out _titleText, out _titleUnderText, out _subtitleText);
}
