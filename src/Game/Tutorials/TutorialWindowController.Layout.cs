/*
 * Builds the tutorial strip and moves it between three spots. Create makes the canvas and calls
 * Layout, which must set the fields before a tutorial is shown. The rest of the class calls
 * ShowTutorialWindow when a tutorial starts, Place in each late frame while one is active, and
 * HideTutorialWindow when it is put away. The window and its surrounding _place are switched
 * separately: _place is hidden while a tutorial has to wait, though it remains active.
 */
using Engine;
using Engine.Interface;
using Screens;

/// <content>A flat strip, so that what it explains stays in view.</content>
public sealed partial class TutorialWindowController
{
    private RectTransform _place = null!, _guide = null!;
    private Panel _window = null!, _medal = null!;
    private Label TutorialWindowDialogueText = null!;
    private Button TutorialOKButton = null!;
    /// <summary>
    /// The spot that is laid out now; null before the first call of Place, so that this call lays
    /// everything out.
    /// </summary>
    private Spot? _spot;

    /// <summary>Where it hides nothing that the player needs.</summary>
    private enum Spot
    {
        AboveSelection,
        BelowWindow,
        BelowBarHint,
    }

    /// <summary>Whether a tutorial covers the place above the selected person.</summary>
    internal static bool IsAboveSelection => Instance is { _spot: Spot.AboveSelection } window && window._window.Owner.ActiveInHierarchy;

    public static TutorialWindowController Create(Transform parent) => World.Compose(() =>
    {
        Canvas canvas = Kit.Canvas("Tutorials", order: 20);
        canvas.Transform.SetParent(parent, keepWorldPlace: false);
        TutorialWindowController controller = canvas.Owner.Add<TutorialWindowController>();
        canvas.With(controller.Layout());
        return controller;
    });

    private RectTransform Layout()
    {
        _window = Kit.Paper(Theme.Paper, 24, 5,
            (_medal = Kit.Medal("info", Theme.Sky, 27)).Pin(0, 0.5f, -6, 0, 54, 54),
            TutorialWindowDialogueText = Kit.Paragraph("", 17),
            (TutorialOKButton = Kit.Button("uiTutorialDone", Theme.Teal, ClickOKButton)).Pin(1, 0.5f, -14, 1, 104, 42)).Fill().Hidden();
        TutorialWindowDialogueText.VerticalAlign = 0.5f;
        TutorialWindowDialogueText.Format = TutorialWindowDialogueText.Format with { LineHeight = 1.25f };
        _window.Owner.Add<Appearing>();
        // Persons behind it can still be picked up.
        _window.Owner.Tag = "TutorialBlock";
        // The guide is a child of _place and not of the window, so HideTutorialWindow has to
        // remove his picture itself.
        return _place = Kit.Group((_guide = Kit.Group()).Pin(1, 1, 6, 104, 190, 128), _window);
    }

    private void ShowTutorialWindow(string text)
    {
        TutorialWindowDialogueText.Text = text;
        _window.Owner.SetActive(true);
        // A tutorial that replaces another finds the picture still there and keeps it; without the
        // check a second one would be added.
        if (_guide.Children.Count == 0)
            _guide.With(Guide.Show(190, 128, height: 210, "Wave SW").Fill());
    }

    private void HideTutorialWindow()
    {
        // Place isn't called once no tutorial is active, so the strip has to be given back here.
        ScreenManager.Instance.StripHeight = 0;
        _window.Owner.SetActive(false);
        // Loops over a copy, so that destroying a picture can't disturb the list being walked.
        foreach (Transform picture in _guide.Children.ToArray())
            Destroy(picture.Owner);
    }

    private void Place(Spot spot)
    {
        // Must stay ahead of the early return: HideTutorialWindow resets the height but not _spot,
        // so a second tutorial in a row at BelowWindow would otherwise get no strip.
        ScreenManager.Instance.StripHeight = spot == Spot.BelowWindow ? 66 : 0;
        if (_spot == spot)
            return;
        _spot = spot;
        bool hasGuide = spot == Spot.AboveSelection;
        _guide.Owner.SetActive(hasGuide);
        _medal.Owner.SetActive(!hasGuide);
        // The text starts at 24, or at 62 where the medal takes its left end. The 128 on the right
        // clear the button, which is 104 wide and 14 from the edge, 118 in all.
        TutorialWindowDialogueText.Fill(hasGuide ? 24 : 62, 4, 128, 6).FontSize = spot == Spot.BelowWindow ? Kit.SmallestText : 17;
        switch (spot)
        {
            case Spot.AboveSelection:
                _place.Pin(0.5f, 0, -24, 142, 800, 80);
                break;
            case Spot.BelowWindow:
                // 11 + 52 = 63, which fits into the 66 reserved as StripHeight; change them
                // together.
                _place.Pin(0.5f, 0, 0, 11, 1110, 52);
                break;
            default:
                _place.Pin(0.5f, 1, 0, -170, 830, 80);
                break;
        }
    }
}
