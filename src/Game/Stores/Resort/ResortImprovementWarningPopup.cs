/*
 * Asks the player to confirm the loss of a room before the caller's action runs. Show stores the
 * action and fills in the text, then opens the popup; ConfirmButton runs the action and
 * CancelBtnHandler leaves it alone.
 */
using Engine.Interface;
using Screens;

namespace UI.Store;

/// <summary>Warns that furniture made for a room is put away while that room is gone.</summary>
public sealed class ResortImprovementWarningPopup : AbstractScreen
{
    private Label _text = null!;
    private Action _confirmed = null!;

    public static void Show(string oldRoom, Action confirmed)
    {
        // The instance must already be laid out, because Layout assigns _text. Both fields are set
        // anew before Open, so nothing from an earlier warning remains.
        ResortImprovementWarningPopup popup = ScreenManager.Instance.GetScreenInstance<ResortImprovementWarningPopup>();
        popup._confirmed = confirmed;
        popup._text.Text =
            Utils.Localize("ResortRenoWarningMsg").Replace("[name]", Utils.Localize(oldRoom + "ShortDesc"), StringComparison.Ordinal);
        popup.Open();
        AnalyticSystem.ReportEvent("FURNITURE_REMOVE_POPUP.APPEAR");
    }

    public void ConfirmButton()
    {
        // The popup closes before the action runs, and the report follows only if the action
        // doesn't throw.
        Close();
        _confirmed();
        AnalyticSystem.ReportEvent("FURNITURE_REMOVE_POPUP.CONFIRM");
    }

    public void CancelBtnHandler()
    {
        AnalyticSystem.ReportEvent("FURNITURE_REMOVE_POPUP.CANCEL");
        Close();
    }

    protected override void Layout() => this.With(Popup(Kit.Notice(Accent.Shop, "hub-renovate", Theme.Mustard, out _text,
        Kit.Button("eCancel", Theme.Sand, CancelBtnHandler),
        Kit.Button("uiResortGoOn", Theme.Teal, ConfirmButton)).At(442, 224, 396, 262)));
}
