using Engine;
using Engine.Interface;

namespace Screens;

public abstract partial class LetterScreen
{
    private const float Width = 700, Margin = 128, RightMargin = 44, AboveText = 44, BelowText = 108;
    private const float LeastText = 130, MostText = 490, LargestFont = 20, SmallestFont = 14;

    private static readonly Colour s_rule = Colour.Parse("#DCE8F3"), s_marginLine = Colour.Parse("#F6CFCB");

    private Label emailText = null!, ButtonAText = null!, ButtonBText = null!;
    private Button ButtonB = null!;
    private RectTransform _paper = null!;
    private StackLayout _rules = null!;
    private Panel _envelope = null!;
    private Portrait _writer = null!;

    protected override void Layout()
    {
        Button answer = Kit.Button("eOK", Theme.Teal, ChoiceA);
        ButtonB = Kit.Button("", Theme.Sand, ChoiceB);
        ButtonAText = answer.Face().Caption!;
        ButtonBText = ButtonB.Face().Caption!;
        this.With(Popup(_paper = Kit.Group(
            Kit.Surface(Surfaces.Inked(Theme.Cream, 8)).Fill(-2, 4, -6, -4).Rotated(-1.2f),
            Kit.Surface(Surfaces.Inked(Theme.White, 8)).Fill(),
            _rules = Kit.Column(0).Fill(16, AboveText, 16, BelowText),
            Kit.Tray(s_marginLine, 0).Left(2, Margin - 16, 4, 4),
            Kit.Tape(128, Colour.Parse("#8CCBC0")).Pin(0.5f, 1, 0, 12, 128, 26),
            _envelope = Kit.Medal("mail", Theme.Sky, 36).At(22, 28, 72, 72),
            _writer = Kit.Portrait(34, Theme.HeadOf(Accent.Shop)).At(24, 30, 68, 68).Hidden(),
            emailText = Kit.Paragraph("", LargestFont),
            Kit.MiddleRow(16,
                answer.PreferredSize(230, 60),
                ButtonB.PreferredSize(230, 60).Hidden()).Bottom(60, 24, 40, 40))));
        Write("");
    }

    /// <summary>Puts the writer's face in place of the envelope.</summary>
    public void ShowWriter(Villager writer)
    {
        _envelope.Owner.SetActive(false);
        _writer.Owner.SetActive(true);
        _writer.Sprite = writer.SelectionSprite;
    }

    /// <summary>Sizes the paper to fit the text; a very long one gets smaller letters.</summary>
    private void Write(string content)
    {
        emailText.At(Margin, AboveText, Width - Margin - RightMargin, MostText);
        emailText.FontSize = LargestFont;
        emailText.Text = content;
        while (emailText.PreferredHeight > MostText && emailText.FontSize > SmallestFont)
            emailText.FontSize--;
        float height = emailText.PreferredHeight;
        emailText.At(Margin, AboveText, Width - Margin - RightMargin, height);
        height = MathF.Max(height, LeastText);
        _paper.Middle(Width, AboveText + height + BelowText);

        float line = LineHeight();
        _rules.Refill(Enumerable.Range(0, (int)MathF.Round(height / line)), _ =>
            Kit.Group(Kit.Tray(s_rule, 0).Bottom(1.5f)).PreferredSize(Width - 32, line));
    }

    private float LineHeight()
    {
        // Heights are rounded, so many lines are measured.
        const int Lines = 20;
        string text = emailText.Text;
        emailText.Text = "x";
        float one = emailText.PreferredHeight;
        emailText.Text = string.Join('\n', Enumerable.Repeat("x", Lines + 1));
        float line = (emailText.PreferredHeight - one) / Lines;
        emailText.Text = text;
        return MathF.Max(1, line);
    }
}
