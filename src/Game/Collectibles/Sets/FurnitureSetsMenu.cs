using CheatsMenu.Attributes;
using Engine.Interface;
using Screens;
using UserSetProgress = FurnitureSetsManager.UserSetProgress;

/// <summary>The furniture sets and the player's progress on them, a few to a page.</summary>
public sealed class FurnitureSetsMenu : AbstractScreen
{
    private const int RowsPerPage = 3;

    private List<UserSetProgress> _sets = [];
    private StackLayout furnitureSetContainer = null!;
    private Button _previous = null!, _next = null!;
    private int _page;

    [Cheat("Show Furniture Sets Menu", FurnitureSetsManager.CheatGroup)]
    public static void Show() => ScreenManager.Instance.GetScreenInstance<FurnitureSetsMenu>().Open();

    /// <summary>Opens it at the first set of a family trip.</summary>
    public static void OpenFT() => ScreenManager.Instance.GetScreenInstance<FurnitureSetsMenu>().OpenAt(set => set.SetData.FamilyTrip);

    public override void Open()
    {
        OpenAt(set => set.Progress == FurnitureSetsManager.SetProgress.Completed);
        GameSave.MarkEventsOpened("FurnitureSets");
    }

    protected override void Layout() => this.With(Popup(
        Kit.Window(Accent.Shop, 58,
            (furnitureSetContainer = Kit.Column(10)).Fill(30, 72, 30, 50),
            Kit.Note("uiSetsInfo", align: Engine.Text.TextAlign.Centre).Bottom(26, 18, 30, 30)).At(96, 84, 1088, 594),
        Kit.Sign("uiSetsTitle", 640, 50, 240, 62),
        _previous = Kit.Arrow(-1, () => ShowPage(_page - 1)).Named("PreviousSets").At(72, 366, 48, 58),
        _next = Kit.Arrow(1, () => ShowPage(_page + 1)).Named("NextSets").At(1160, 366, 48, 58),
        Kit.Close(Close).At(1158, 72, 42, 42)));

    private void OpenAt(Predicate<UserSetProgress> isWanted)
    {
        _sets = FurnitureSetsManager.Present?.GetActiveFurnitureSets() ?? [];
        foreach (UserSetProgress set in _sets)
            set.UpdateProgress();
        ShowPage(Math.Max(0, _sets.FindIndex(isWanted)) / RowsPerPage);
        base.Open();
    }

    private void ShowPage(int page)
    {
        _page = page;
        _previous.Interactable = page > 0;
        _next.Interactable = (page + 1) * RowsPerPage < _sets.Count;
        furnitureSetContainer.Refill(_sets.Skip(page * RowsPerPage).Take(RowsPerPage), set => FurnitureSet.Create(set, () => Claim(set)));
    }

    private void Claim(UserSetProgress set)
    {
        set.Claim();
        ShowPage(_page);
    }
}
