using CheatsMenu.Attributes;
using Engine;
using Engine.Drawing;

namespace Screens;

/// <summary>A pet died.</summary>
public partial class PetDeathScreenAnimated : AnimatedScreenBase
{
    private const string QOUTE_BASE = "DeathQuote", DeathMessageBase = "DeathTitle";

    protected override string SceneName => "pet-death";

    protected override string Quotes => QOUTE_BASE;

    protected override Colour Cloth => Theme.Plum;

    private protected override string Mood => Wellbeing.Sad;

    private protected override Sprite? Portrait => Keepsakes.OfPet(SubjectId);

    [Cheat("Show Pet Death Animated", "ScreenManager")]
    public static void DeathAnimatedScreen() => ScreenManager.Instance.GetScreenInstance<PetDeathScreenAnimated>().Open();

    public void SetData(string peepName) => Title = TitleFor(DeathMessageBase, peepName);
}
