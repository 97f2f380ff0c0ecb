using CheatsMenu.Attributes;
using Engine.Interface;

namespace Screens;

/// <summary>A child leaves for college.</summary>
public partial class CollegeScreenAnimated : AnimatedScreenBase
{
    private const string QOUTE_BASE = "CollegeQuote", CollegeTitle = "CollegeTitle";

    private Label[] _titleText = [];
    private Label _subtitleText = null!;

    protected override string SceneName => "college";

    [Cheat("Show College Screen Animated", "ScreenManager")]
    public static void CheatShow()
    {
        CollegeScreenAnimated screen = ScreenManager.Instance.GetScreenInstance<CollegeScreenAnimated>();
        Villager? person = VillagerManager.Instance.GetRandom();
        screen.SubjectId = person?.UniqueId ?? -1;
        screen.SetData(person?.FirstName ?? "");
        screen.Open();
    }

    public void SetData(string peepName)
    {
        foreach (Label text in _titleText)
            text.Text = TitleFor(CollegeTitle, peepName);
        _subtitleText.Text = Utils.LocalizeRandom(QOUTE_BASE);
    }

    protected override void Layout()
    {
        LayOut("", out Label title, out Label under, out _subtitleText);
        _titleText = [title, under];
    }
}
