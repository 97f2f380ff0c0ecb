using Engine.Text;

/// <content>The sleeping house stays in view above a note at the bottom.</content>
public sealed partial class PausingMenu
{
    protected override void Layout() => this.With(Popup(
        Snores.Create().At(700, 150, 60, 60),
        Kit.Window(Accent.None, 42,
            Kit.Title("uiPauseTitle", 38).Top(50, 24, 30, 30),
            Kit.Paragraph("uiPauseText", 19, Theme.Soft, TextAlign.Centre).Top(60, 78, 40, 40)).At(410, 510, 460, 138),
        Kit.Picture("full-cat").At(768, 428, 96, 84)));
}
