using CheatsMenu.Attributes;
using Engine.Interface;

namespace Screens;

/// <summary>A baby, twins or triplets have come.</summary>
public partial class BabyScreenAnimated : AnimatedScreenBase
{
    private const string QOUTE_BASE = "BirthQuote";

    private static readonly string[] s_titles = ["uiBirthTitle", "uiBirthTitleTwins", "uiBirthTitleTriplets"];

    private List<int> _newborns = [];
    private Label _titleText = null!, _titleUnderText = null!, _subtitleText = null!;

    protected override string SceneName => "birth";

    private protected override List<VillagerSave> Newborns =>
        [.. _newborns.Select(static child => VillagerManager.Present?.GetVillagerStatusByUniqueId(child)).OfType<VillagerSave>()];

    [Cheat("Show Baby Screen Animated", "ScreenManager")]
    public static void CheatShow()
    {
        BabyScreenAnimated screen = ScreenManager.Instance.GetScreenInstance<BabyScreenAnimated>();
        screen.SetData([]);
        screen.Open();
    }

    /// <param name="newborns">Their unique ids.</param>
    public void SetData(List<int> newborns)
    {
        _newborns = newborns;
        _titleText.Text = _titleUnderText.Text = Utils.Localize(s_titles[Math.Clamp(Newborns.Count, 1, s_titles.Length) - 1]);
        _subtitleText.Text = Utils.LocalizeRandom(QOUTE_BASE);
    }

    protected override void Layout() => LayOut("", out _titleText, out _titleUnderText, out _subtitleText);
}
