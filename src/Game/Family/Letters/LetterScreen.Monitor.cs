using Engine;
using Engine.Interface;

namespace Screens;

/// <content>The computer's monitor, on which events are read. Other letters come on paper.</content>
public abstract partial class LetterScreen
{
    private const float PhotoWidth = 167, PhotoHeight = 220;

    private static readonly Colour
        s_casing = Colour.Parse("#5E5878"),
        s_stand = Colour.Parse("#524A6C"),
        s_powerLight = Colour.Parse("#A6F08A"),
        s_subjectBar = Colour.Parse("#C5DFF0"),
        s_answerBar = Colour.Parse("#F3EEE2");

    private RectTransform _monitor = null!;
    private Label _subject = null!;
    private Photo _photo = null!;
    private Image _closeUp = null!;

    private RectTransform Monitor() => Kit.Sheet(
        Kit.Tray(Theme.Night.WithAlpha(0.3f), 14).At(420, 660, 440, 28),
        Kit.Surface(Surfaces.Inked(s_stand, 4)).At(560, 570, 160, 84),
        Kit.Surface(Surfaces.Inked(s_casing, 12)).At(473, 647, 334, 24),
        Kit.Paper(s_casing, 34, 10).At(176, 58, 928, 530),
        Kit.Tray(s_powerLight, 8).At(632, 552, 16, 16),
        Kit.Surface(Surfaces.Inked(s_answerBar, 16)).At(200, 82, 880, 456),
        Kit.Tray(s_subjectBar, 16).At(200, 82, 880, 100),
        Kit.Tray(Theme.White, 0).At(200, 160, 880, 290),
        Kit.Medal("mail", Theme.Sky, 30).At(222, 91, 60, 60),
        _subject = Kit.Text("", 25).At(298, 100, 760, 42),
        _photo = Kit.Photo(foot: 24, angle: 4, contents: _closeUp = Kit.Picture(keepsAspect: false))
            .At(858, 178, PhotoWidth + 26, PhotoHeight + 37));

    /// <summary>Switches the monitor on, with a photo of the event's stage if it has one.</summary>
    private void ShowMonitor(EventText text)
    {
        _paper.Owner.SetActive(false);
        _monitor.Owner.SetActive(true);
        _answers.At(220, 462, 840, 60);
        _subject.Text = text.Title;
        _photo.Owner.SetActive(false);
        if (StagePlay.FindDesign(text.Id) is not { CloseUp: { } part } stage)
            return;
        float scale = PhotoWidth / part.Size.X;
        _closeUp.Show(stage.Layers[0]).At(-part.At.X * scale, -part.At.Y * scale, stage.Size.X * scale, stage.Size.Y * scale);
        _photo.Owner.SetActive(true);
    }

    private void WriteOnMonitor(string content)
    {
        const float X = 236, Y = 186, TextWidth = 590, Room = 250, Font = 23;
        float height = emailText.At(X, Y, TextWidth, Room).FitText(content, Font, SmallestFont, Room);
        emailText.At(X, Y, TextWidth, height);
    }
}
