using CheatsMenu.Attributes;

namespace Screens;

/// <summary>Shows the candidates of a matchmaking one at a time. The roster decides what its buttons do.</summary>
public sealed partial class MarriageScreen : PersonCardScreen
{
    private Action? _marryAction, _nopeAction;

    [Cheat("Show Marriage Screen", "ScreenManager")]
    public static void CheatShow()
    {
        MarriageScreen screen = ScreenManager.Instance.GetScreenInstance<MarriageScreen>();
        screen._marryAction = screen._nopeAction = screen.Close;
        screen.Open();
    }

    public void SetData(Villager villager, int startingBalance, int candCount, int candViews, Action marryAction, Action nopeAction)
    {
        SetData(villager, startingBalance, candCount, candViews);
        _marryAction = marryAction;
        _nopeAction = nopeAction;
    }

    /// <param name="candViews">Which candidate this is, counted from 1.</param>
    public void SetData(Villager villager, int startingBalance, int candCount, int candViews)
    {
        ShowName(villager);
        ShowPicture(villager);
        _facts.Show(villager, startingBalance, isChild: false);
        _progressText.Text = candViews == candCount
            ? Utils.Localize("LastCandidate")
            : Utils.Localize("CandidateCount").Replace("[value]", $"{candViews}").Replace("[value2]", $"{candCount}");
    }

    public void BtnMarryHandler()
    {
        HidePicture();
        OnNameInput();
        _marryAction?.Invoke();
    }

    public void BtnNopeHandler()
    {
        HidePicture();
        _nopeAction?.Invoke();
    }

    protected override void GoBack() => BtnNopeHandler();
}
