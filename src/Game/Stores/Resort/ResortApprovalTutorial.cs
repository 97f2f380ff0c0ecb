/*
 * Shows one window with a row for each entry of s_pictures, a picture beside its paragraph, and a
 * button that closes it.
 */
using Engine;

namespace Screens;

/// <summary>One page that explains the approval.</summary>
public sealed class ResortApprovalTutorial : AbstractScreen
{
    /// <summary>
    /// Position picks the text: "trend-down" is third and gets uiApprovalTutorial3, so a reordering
    /// must include the texts.
    /// </summary>
    private static readonly string[] s_pictures = ["approval", "hub-furniture", "trend-down", "hub-renovate"];

    protected override void Layout() => this.With(Popup(
        Kit.Window(Accent.Garden, 70,
            Kit.Title("uiStoreApproval").Top(40, 16, 30, 30),
            Kit.Button("eOK", Theme.Teal, Close).Bottom(54, 22, 200, 200)).With([.. s_pictures.Select(Row)]).At(340, 120, 600, 480)));

    private static Component Row(string picture, int index) => Kit.Group(
        Kit.Picture(picture).At(0, 0, 60, 60),
        Kit.Paragraph($"uiApprovalTutorial{index + 1}", 19).Fill(80, 6, 0, 0)).Top(64, 96 + index * 74, 40, 30);
}
