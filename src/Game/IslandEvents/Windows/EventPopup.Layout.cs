using Engine.Interface;

namespace Screens;

public abstract partial class EventPopup
{
    private const float ColumnX = 596, ColumnWidth = 460, Middle = 378, Margin = 22, Gap = 18, AnswerHeight = 66;
    private const float LeastText = 64, MostText = 240, LargestFont = 20, SmallestFont = 14;

    private Label titleText = null!, messageText = null!;
    private Button optionAButton = null!, optionBButton = null!;
    private Panel _frame = null!, _page = null!;
    private RectTransform _sheet = null!;
    private StagePicture _stage = null!;

    protected override void Layout() => this.With(_sheet = Popup(
        _frame = Kit.Paper(Theme.Paper, 22, 7).At(188, 104, 904, 524),
        Kit.Tray(Theme.Ink, 3).At(198, 114, 884, 504),
        _stage = StagePicture.Create(880, 500).At(200, 116, 880, 500),
        _page = Kit.Paper(Theme.Paper, 20, 5, messageText = Kit.Paragraph("", LargestFont)),
        optionAButton = Kit.Button("", Theme.Teal, () => OptionSelected(0)).Named("AnswerA"),
        optionBButton = Kit.Button("", Theme.Sand, () => OptionSelected(1)).Named("AnswerB")));

    // The ribbon is cut to the length of its title.
    private void Dress(string title, EventLook look)
    {
        Panel ribbon = Kit.Ribbon(title, 640, 66, 440, look.Ribbon, 58, 27);
        _sheet.With(ribbon);
        titleText = ribbon.Owner.GetAllInChildren<Label>(includeInactive: true).Single();
        _frame.Surface = Surfaces.Panel(look.Frame, 22, 7);
        _page.Surface = Surfaces.Panel(look.Page, 20, 5);
        optionAButton.Face().Colour = look.FirstAnswer;
        optionBButton.Face().Colour = look.SecondAnswer;
    }

    /// <summary>Sizes the page to fit the text, and centres it with the answers below it.</summary>
    private void Write(string message)
    {
        const float TextWidth = ColumnWidth - 2 * Margin;
        float text = messageText.At(Margin, Margin, TextWidth, MostText).FitText(message, LargestFont, SmallestFont, MostText);
        float page = MathF.Max(text, LeastText) + 2 * Margin, step = Gap + AnswerHeight;
        float top = Middle - (page + (IsAsking ? 2 : 1) * step) / 2;
        messageText.At(Margin, (page - text) / 2, TextWidth, text);
        _page.At(ColumnX, top, ColumnWidth, page);
        optionAButton.At(ColumnX, top + page + Gap, ColumnWidth, AnswerHeight);
        optionBButton.At(ColumnX, top + page + Gap + step, ColumnWidth, AnswerHeight);
    }
}
