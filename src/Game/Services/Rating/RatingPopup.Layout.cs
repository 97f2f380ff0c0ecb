/*
 * Lays out the rating question: a window with the two answers, five balloons around a cat, and a
 * close button that gives no answer. The question's label is created empty and kept in a field,
 * because SetData picks its text at each opening.
 */
using Engine;
using Engine.Interface;
using Engine.Text;

namespace UI.Store;

public sealed partial class RatingPopup
{
    private Label _question = null!;

    protected override void Layout() => this.With(
        Popup(
            Kit.Window(Accent.People, 194,
                Kit.Text("uiRatingTitle", 19, Theme.Soft, TextAlign.Centre).Top(28, 266, 30, 30),
                (_question = Kit.Title("", 34)).Top(46, 294, 30, 30),
                Kit.Button("uiRatingNo", Theme.Sand, NoBtnHandler).At(38, 374, 200, 66),
                Kit.Button("uiRatingYes", Theme.Teal, YesBtnHandler, "heart", 24).At(252, 370, 350, 74)).At(320, 150, 640, 478),
            Balloon(Theme.Coral, 444, 218, 42),
            Balloon(Theme.Plum, 836, 218, 42),
            Balloon(Theme.Mustard, 540, 176, 46),
            Balloon(Theme.Sky, 740, 176, 46),
            Balloon(Theme.Teal, 640, 156, 52),
            Kit.Picture("full-cat").At(572, 272, 136, 120),
            Kit.Close(CancelBtnHandler).At(935, 138, 42, 42)));

    /// <summary>
    /// x and y are the centre of the balloon, whose box is 2 radii wide and 2.2 high. With 640, 156
    /// and 52 the box starts at 588, 98.8 and measures 104 by 114.4.
    /// </summary>
    private static RectTransform Balloon(Colour colour, float x, float y, float radius) => Kit.Group(
        Kit.Tray(Theme.Oak, 1).At(radius - 1, radius * 2, 2, 130),
        Kit.Surface(Surfaces.Inked(colour, 4)).At(radius - 6, radius * 2.2f - 3, 12, 10),
        Kit.Surface(Surfaces.Inked(colour, radius), Kit.Picture("star").Middle(radius * 1.2f, radius * 1.2f)).Fill())
        .At(x - radius, y - radius * 1.1f, radius * 2, radius * 2.2f);
}
