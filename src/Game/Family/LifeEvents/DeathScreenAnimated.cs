using CheatsMenu.Attributes;
using Engine;
using Engine.Drawing;

namespace Screens;

/// <summary>Somebody died.</summary>
public partial class DeathScreenAnimated : AnimatedScreenBase
{
    private const string QOUTE_BASE = "DeathQuote", DeathMessageBase = "DeathTitle";

    protected override string SceneName => "death";

    protected override string Quotes => QOUTE_BASE;

    protected override Colour Cloth => Theme.Plum;

    private protected override string Mood => Wellbeing.Sad;

    private protected override Sprite? Portrait => Keepsakes.OfPerson(SubjectId);

    [Cheat("Show Death Animated", "ScreenManager")]
    public static void DeathAnimatedScreen() => ScreenManager.Instance.GetScreenInstance<DeathScreenAnimated>().Open();

    public void SetData(string peepName) => Title = TitleFor(DeathMessageBase, peepName);
}
