using CheatsMenu.Attributes;

namespace Screens;

/// <summary>A child leaves for college.</summary>
public partial class CollegeScreenAnimated : AnimatedScreenBase
{
    private const string QOUTE_BASE = "CollegeQuote", CollegeTitle = "CollegeTitle";

    protected override string SceneName => "college";

    protected override string Quotes => QOUTE_BASE;

    [Cheat("Show College Screen Animated", "ScreenManager")]
    public static void CheatShow()
    {
        CollegeScreenAnimated screen = ScreenManager.Instance.GetScreenInstance<CollegeScreenAnimated>();
        Villager? person = VillagerManager.Instance.GetRandom();
        screen.SubjectId = person?.UniqueId ?? -1;
        screen.SetData(person?.FirstName ?? "");
        screen.Open();
    }

    public void SetData(string peepName) => Title = TitleFor(CollegeTitle, peepName);
}
