/*
 * Draws the locked item as an exhibit under a glass dome, with a seal for each kind of lock beside
 * it and the name, price and explanation below. The labels start empty and both seals are built;
 * SetData writes the texts and shows only the seals that apply.
 */
using Engine;
using Engine.Interface;
using Engine.Text;

namespace UI.Store;

public sealed partial class InvalidGenerationPopup
{
    /// <summary>
    /// The origin is the middle of the dome's foot, and negative y goes up. Placed at (330, 263),
    /// the dome reaches from 182 to 478 across and up to 23.
    /// </summary>
    private const string DomePath = "M-148,0 V-113 Q-148,-240 0,-240 Q148,-240 148,-113 V0 Z";

    private static readonly Shape s_dome = new(
        new ShapeLayer(Colour.White.WithAlpha(0.22f), DomePath),
        new ShapeLayer(Theme.Ink, DomePath, Line: 5),
        new ShapeLayer(Colour.White.WithAlpha(0.75f), "M-128,-57 V-113 Q-128,-195 -70,-216", Line: 9));

    private Label _roomNameText = null!, _roomDescriptionText = null!, _roomPriceText = null!, _explanationText = null!;
    private Label _lockText = null!, _approvalLockText = null!;
    private Panel _genLock = null!, _approvalLock = null!;
    private Chip _lockShortReasonText = null!;

    /// <summary>
    /// The picture has to come before the dome to lie behind the glass. It spans 212 to 448, well
    /// within the dome.
    /// </summary>
    protected override void Layout() => this.With(
        Background(),
        Popup(
            Kit.Window(Accent.None, 0,
                Showcase(Theme.HeadOf(Accent.Family), 306),
                Picture(236, 192).Pin(0.5f, 1, 0, -66, 236, 192),
                Kit.Shape(s_dome).At(330, 263, 0, 0),
                Kit.Surface(Surfaces.Inked(Theme.Mustard, 12)).At(318, 8, 24, 24),
                Kit.Surface(Surfaces.Inked(Theme.Walnut, 13)).At(160, 263, 340, 32),
                (_lockShortReasonText = Kit.Chip()).At(22, 22, 100, 28),
                (_genLock = Seal("generation", out _lockText)).At(475, 150, 114, 114),
                (_approvalLock = Seal("approval", out _approvalLockText)).At(71, 150, 114, 114),
                (_roomNameText = Kit.Title("", 30)).Top(40, 316, 30, 30),
                Kit.MiddleRow(6,
                    Kit.Picture("coin").PreferredSize(32, 32),
                    _roomPriceText = Kit.Text("", 21)).Top(32, 356),
                (_roomDescriptionText = Kit.Paragraph("", 16, Theme.Soft, TextAlign.Centre)).Top(48, 392, 50, 50),
                (_explanationText = Kit.Paragraph("", 19, align: TextAlign.Centre)).Top(58, 442, 60, 60),
                Kit.Button("uiStoreWait", Theme.Teal, Close, size: 24).Pin(0.5f, 0, 0, 24, 280, 62)).At(310, 66, 660, 596),
            Kit.Close(Close).At(945, 53, 42, 42)));

    /// <summary>
    /// The medal's 57 is half of the 114 that the layout gives a seal, so the two change together.
    /// </summary>
    private static Panel Seal(string icon, out Label number) => Kit.Surface(Surfaces.Medal(Theme.Coral, 57),
        Kit.Picture(icon).Pin(0.5f, 0.5f, 0, 13, 44, 44),
        (number = Kit.Title("", 26)).Pin(0.5f, 0.5f, 0, -23, 70, 30));
}
