using Engine;
using Engine.Interface;

public sealed partial class TodoMainPopup
{
    private Label _titleList = null!, _description = null!, _rewardName = null!;
    private Image _storeIcon = null!, _rewardPicture = null!;
    private StackLayout _container = null!;

    protected override void Layout() => this.With(Popup(
        Kit.Paper(Theme.Oak, 24, 9,
            Kit.Surface(Surfaces.Inked(Colour.Parse("#FFF8DA"), 8),
                (_titleList = Kit.Text("", 28)).At(36, 36, 376, 40),
                (_description = Kit.Paragraph("", 17, Theme.Soft)).At(36, 78, 366, 72),
                Kit.Photo("", 16, 5, null,
                    Kit.Tray(Theme.HeadOf(Accent.Event), 0).Fill(),
                    (_storeIcon = Kit.Picture()).Fill(6, 6, 6, 6)).At(424, 18, 128, 130),
                Kit.Scroll(isHorizontal: false, _container = Kit.Column(10)).At(28, 162, 518, 226),
                Kit.Text("uiTodoThen", 17, Theme.Soft).At(36, 414, 90, 36),
                (_rewardPicture = Kit.Picture()).At(128, 402, 60, 60),
                (_rewardName = Kit.Text("", 20)).At(200, 414, 346, 36)).Fill(24, 40, 24, 38),
            Kit.Paper(Colour.Parse("#C3CBDC"), 14, 6,
                Kit.Surface(Surfaces.Inked(Theme.Oak, 8, 5)).Pin(0.5f, 1, 0, 0, 16, 16)).Pin(0.5f, 1, 0, 22, 186, 58),
            Kit.Button("uiTodoBack", Theme.Teal, Close).Pin(0.5f, 0, 0, 18, 260, 62)).At(329, 70, 622, 604),
        Kit.Close(Close).At(927, 58, 42, 42)));

    /// <summary>
    /// Rows are as wide as the scroll area, 518. Three rows of 68 with gaps of 10 take 224 of its
    /// 226, so longer lists need scrolling.
    /// </summary>
    private static Panel TodoItemPanel(TodoLine line)
    {
        // Kept in a variable because its measured width sizes the line struck through a finished
        // task. A title 200 wide gets a bar of 208, 4 beyond each end; the cap of 444 is the row's
        // width less the title's margins of 62 and 12.
        Label title = Kit.Text(line.Title, 19, line.IsDone ? Theme.Soft : Theme.Ink).Top(28, 9, 62, 12);
        return Kit.Tray(Colour.Parse(line.IsDone ? "#F1EBC4" : "#FCEFC6"), 14,
            Kit.Surface(Surfaces.Inked(Theme.White, 7)).Pin(0, 0.5f, 17, 0, 27, 27),
            line.IsDone ? Kit.Picture("check").Pin(0, 0.5f, 12, 4, 44, 44) : null,
            title,
            line.IsDone ? Kit.Tray(Theme.Coral, 1.5f).At(58, 23, MathF.Min(title.PreferredWidth, 444) + 8, 3) : null,
            Kit.Note(line.Hint, 15.5f, Theme.Soft).Bottom(24, 8, 62, 12)).PreferredSize(518, 68);
    }
}
