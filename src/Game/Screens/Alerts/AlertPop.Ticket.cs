using Engine.Drawing;
using Engine.Interface;

// The lotto's result: a scratched ticket with three windows.
public sealed partial class AlertPop
{
    private const string TicketAlert = "LottoManager";

    private readonly Image[] _ticketFields = new Image[3];
    private RectTransform _ticket = null!;

    /// <param name="prize">Shown in all three windows; null for a blank, which shows three different things.</param>
    public static void ShowLottoTicket(string message, Sprite? prize) =>
        ShowImage(TicketAlert, "", message, [OkString], onClose: null, priority: false, 600, new AlertPicture(prize));

    private RectTransform Ticket() => Kit.Group(
        Kit.Paper(Theme.Paper, 12, 5).Fill(),
        Kit.Tray(Theme.Coral, 10, Kit.TitleOn(Theme.Coral, "LottoTicketIcon-NoText").Fill()).Top(46, 16, 22, 22),
        TicketField(0),
        TicketField(1),
        TicketField(2)).Pin(0.5f, 1, 0, 80, 452, 216).Rotated(4);

    private Panel TicketField(int index) => Kit.Tray(Theme.Mix(Theme.Sky, Theme.Sand, 0.5f), 12,
        Kit.Tray(Theme.White, 26).Fill(6, 8, 6, 8),
        (_ticketFields[index] = Kit.Picture()).Middle(84, 84)).At(24 + index * 138, 76, 128, 120);

    private void ShowTicket(Sprite? prize)
    {
        string[] blanks = ["coin", "weather-Raining", "gift"];
        for (int i = 0; i < _ticketFields.Length; i++)
            _ticketFields[i].Sprite = prize ?? Kit.FindPicture(blanks[i]);
    }
}
