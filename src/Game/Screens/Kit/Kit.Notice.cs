using Engine;
using Engine.Interface;
using Engine.Text;

public static partial class Kit
{
    /// <summary>A short question or refusal: a medal, a title, two lines and one or two buttons. 396 wide and 292 high.</summary>
    /// <param name="buttons">The main one comes last.</param>
    public static Panel Notice(
        Accent accent,
        string icon,
        Colour colour,
        out Label title,
        out Label message,
        params ReadOnlySpan<Component?> buttons)
    {
        Panel window = Notice(accent, icon, colour, out message, buttons);
        message.Fill(28, 106, 28, 78);
        return window.With((title = Title("", 22)).Top(30, 72, 22, 22));
    }

    /// <summary>The same for a question that needs no title.</summary>
    public static Panel Notice(Accent accent, string icon, Colour colour, out Label message, params ReadOnlySpan<Component?> buttons)
    {
        message = Paragraph("", 17, align: TextAlign.Centre);
        message.VerticalAlign = 0.5f;
        StackLayout row = MiddleRow(12);
        foreach (Component? button in buttons)
            row.With(button?.Grows().PreferredSize(buttons.Length > 1 ? 10 : 190, 48));
        return Window(accent, 42,
            Medal(icon, colour, 40.5f).Pin(0.5f, 1, 0, 22.5f, 81, 81),
            message.Fill(28, 68, 28, 74),
            row.Bottom(48, 18, buttons.Length > 1 ? 24 : 103, buttons.Length > 1 ? 24 : 103));
    }
}
