using Engine.Interface;

namespace Screens;

public abstract partial class LetterScreen
{
    private const float Width = 600, AboveText = 76, BelowText = 122;

    private Label emailText = null!, ButtonAText = null!, ButtonBText = null!;
    private Button ButtonB = null!;
    private Panel _paper = null!;

    protected override void Layout()
    {
        Button answer = Kit.Button("eOK", Theme.Teal, ChoiceA);
        ButtonB = Kit.Button("", Theme.Sand, ChoiceB);
        ButtonAText = answer.Face().Caption!;
        ButtonBText = ButtonB.Face().Caption!;
        this.With(Popup(_paper = Kit.Window(Accent.Post, 42,
            Kit.Medal("mail", Theme.Sky).Pin(0.5f, 1, 0, 40, 97, 97),
            emailText = Kit.Paragraph("", 20),
            Kit.MiddleRow(16,
                answer.PreferredSize(230, 62),
                ButtonB.PreferredSize(230, 62).Hidden()).Bottom(62, 28, 40, 40))));
        Write("");
    }

    /// <summary>Sizes the paper to fit the text.</summary>
    private void Write(string content)
    {
        emailText.Text = content;
        emailText.At(56, AboveText, Width - 112, 10);
        float height = emailText.PreferredHeight;
        emailText.At(56, AboveText, Width - 112, height);
        _paper.Middle(Width, AboveText + height + BelowText);
    }
}
