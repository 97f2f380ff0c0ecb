using CheatsMenu.Attributes;

namespace Screens;

/// <summary>A baby, twins or triplets have come.</summary>
public partial class BabyScreenAnimated : AnimatedScreenBase
{
    private const string QOUTE_BASE = "BirthQuote";

    private static readonly string[] s_titles = ["uiBirthTitle", "uiBirthTitleTwins", "uiBirthTitleTriplets"];

    private List<int> _newborns = [];

    protected override string SceneName => "birth";

    protected override string Quotes => QOUTE_BASE;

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
        Title = Utils.Localize(s_titles[Math.Clamp(Newborns.Count, 1, s_titles.Length) - 1]);
    }
}
