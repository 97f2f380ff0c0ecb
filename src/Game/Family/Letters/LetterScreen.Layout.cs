/*
 * Builds the letter screen and fits its paper to the text. Layout creates the controls once and
 * stores them in fields; after that, WriteOnPaper measures each text and places the paper, rules,
 * text and answers around the point 640, 360. ShowAnswers sets up one or two buttons, and
 * ShowWriter swaps the envelope for a portrait.
 */
using Engine;
using Engine.Interface;
using Engine.Text;

namespace Screens;

public abstract partial class LetterScreen
{
    private const float Width = 700, Margin = 128, RightMargin = 44, AboveText = 44, BelowText = 108;
    /// <summary>
    /// MostText also bounds the paper: a text 490 high gives 44 + 490 + 108 = 642.
    /// </summary>
    private const float LeastText = 130, MostText = 490, LargestFont = 20, SmallestFont = 14;

    private static readonly Colour s_rule = Colour.Parse("#DCE8F3"), s_marginLine = Colour.Parse("#F6CFCB");

    private Label emailText = null!;
    private Button ButtonA = null!, ButtonB = null!;
    private RectTransform _paper = null!;
    private StackLayout _rules = null!, _answers = null!;
    private Panel _envelope = null!;
    private Portrait _writer = null!;

    protected override void Layout()
    {
        this.With(Popup(
            _paper = Paper(),
            _monitor = Monitor().Hidden(),
            emailText = Kit.Paragraph("", LargestFont),
            _answers = Kit.MiddleRow(16,
                ButtonA = Kit.Button("eOK", Theme.Teal, ChoiceA).Named("AnswerA").PreferredSize(230, 60),
                ButtonB = Kit.Button("", Theme.Sand, ChoiceB).Named("AnswerB").Hidden())));
        // Needs the controls assigned above, and gives them a valid position before the first
        // letter arrives.
        WriteOnPaper("");
    }

    /// <summary>Puts the writer's face in place of the envelope.</summary>
    public void ShowWriter(Villager writer)
    {
        _envelope.Owner.SetActive(false);
        _writer.Owner.SetActive(true);
        _writer.Sprite = writer.SelectionSprite;
    }

    /// <summary>
    /// The rules column is inset by the same AboveText and BelowText that WriteOnPaper uses for the
    /// text; changing one without the other would shift the writing off the lines.
    /// </summary>
    private RectTransform Paper() => Kit.Group(
        Kit.Surface(Surfaces.Inked(Theme.Cream, 8)).Fill(-2, 4, -6, -4).Rotated(-1.2f),
        Kit.Surface(Surfaces.Inked(Theme.White, 8)).Fill(),
        _rules = Kit.Column(0).Fill(16, AboveText, 16, BelowText),
        Kit.Tray(s_marginLine, 0).Left(2, Margin - 16, 4, 4),
        Kit.Tape(128, Colour.Parse("#8CCBC0")).Pin(0.5f, 1, 0, 12, 128, 26),
        _envelope = Kit.Medal("mail", Theme.Sky, 36).At(22, 28, 72, 72),
        _writer = Kit.Portrait(34, Theme.HeadOf(Accent.Shop)).At(24, 30, 68, 68).Hidden());

    /// <param name="second">Empty if there is only one.</param>
    private void ShowAnswers(string first, string second)
    {
        // Two buttons of 320 and the gap of 16 take 656, which just fits the answer row of 660.
        bool isChoice = second.Length > 0;
        ButtonB.Owner.SetActive(isChoice);
        foreach ((Button button, string caption) in new[] { (ButtonA, first), (ButtonB, second) })
        {
            button.Face().Text = caption;
            button.Face().TextSize = isChoice ? 19 : 0;
            button.PreferredSize(isChoice ? 320 : 230, 60);
        }
    }

    /// <summary>Sizes the paper to fit the text; a very long one gets smaller letters.</summary>
    private void WriteOnPaper(string content)
    {
        const float Left = 640 - Width / 2, TextWidth = Width - Margin - RightMargin;
        _paper.Owner.SetActive(true);
        _monitor.Owner.SetActive(false);
        float text = emailText.At(0, 0, TextWidth, MostText).FitText(content, LargestFont, SmallestFont, MostText);
        TextLayout written = emailText.Layout;
        // Measured after FitText, because smaller letters also make the lines lower.
        float line = written.Height / written.LineCount;
        // Short texts still get a decent sheet: at a line height of 24, LeastText needs 130 / 24,
        // rounded up to 6 lines. The paper is then 44 + 144 + 108 = 296 high and starts at 360 -
        // 148 = 212.
        int lines = Math.Max(written.LineCount, (int)MathF.Ceiling(LeastText / line));
        float paper = AboveText + lines * line + BelowText, top = 360 - paper / 2;
        _paper.At(Left, top, Width, paper);
        emailText.At(Left + Margin, top + AboveText, TextWidth, text);
        // The row is 60 high and starts 84 above the paper's lower edge, which leaves 24 below it
        // and 24 between it and the ruled area.
        _answers.At(Left + 20, top + paper - 84, Width - 40, 60);
        // Each rule sits at the bottom of a row as high as a text line, so the count and height
        // must come from the same measurement as the text.
        _rules.Refill(Enumerable.Range(0, lines), _ =>
            Kit.Group(Kit.Tray(s_rule, 0).Bottom(1.5f)).PreferredSize(Width - 32, line));
    }
}
