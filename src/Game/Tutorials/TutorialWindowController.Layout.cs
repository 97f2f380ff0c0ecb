using Engine;
using Engine.Interface;

/// <content>A flat strip, so that what it explains stays in view.</content>
public sealed partial class TutorialWindowController
{
    private const float Width = 830, Height = 80;

    private RectTransform _place = null!;
    private Panel _window = null!;
    private Label TutorialWindowDialogueText = null!;
    private Button TutorialOKButton = null!;
    private bool? _isAtTop;

    public static TutorialWindowController Create(Transform parent) => World.Compose(() =>
    {
        Canvas canvas = Kit.Canvas("Tutorials", order: 20);
        canvas.Transform.SetParent(parent, keepWorldPlace: false);
        var controller = canvas.Owner.Add<TutorialWindowController>();
        canvas.With(controller.Layout());
        return controller;
    });

    private RectTransform Layout()
    {
        _window = Kit.Paper(Theme.Paper, 24, 5,
            Kit.Medal("info", Theme.Sky, 30).Pin(0, 0.5f, -14, 0, 60, 60),
            (TutorialWindowDialogueText = Kit.Paragraph("", 17)).Fill(62, 4, 128, 6),
            (TutorialOKButton = Kit.Button("uiTutorialDone", Theme.Teal, ClickOKButton)).Pin(1, 0.5f, -14, 2, 104, 48)).Fill().Hidden();
        TutorialWindowDialogueText.VerticalAlign = 0.5f;
        TutorialWindowDialogueText.Format = TutorialWindowDialogueText.Format with { LineHeight = 1.25f };
        _window.Owner.Add<Appearing>();
        // Persons behind it can still be picked up.
        _window.Owner.Tag = "TutorialBlock";
        return _place = Kit.Group(_window);
    }

    private void ShowTutorialWindow(string text)
    {
        TutorialWindowDialogueText.Text = text;
        _window.Owner.SetActive(true);
    }

    private void HideTutorialWindow() => _window.Owner.SetActive(false);

    /// <param name="makesRoom">Moves it from above the selection panel to the top edge, where it hides no more than a title.</param>
    private void Place(bool isHidden, bool makesRoom)
    {
        _place.Owner.SetActive(!isHidden);
        if (_isAtTop == makesRoom)
            return;
        _isAtTop = makesRoom;
        if (makesRoom)
            _place.Pin(0.5f, 1, -120, -6, Width, Height);
        else
            _place.Pin(0.5f, 0, 0, 142, Width, Height);
    }
}
