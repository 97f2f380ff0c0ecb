/*
 * Builds the adoption card and keeps the widgets that change later in fields. Whatever depends on
 * the candidate starts hidden: ShowAs swaps the photo and plain ribbon for the doorway and heir
 * ribbon, and OfferWayBack shows the cancel button, cross and note together. The buttons call
 * handlers that invoke the actions stored by SetData and OfferWayBack.
 */
using Engine;
using Engine.Interface;
using Engine.Text;

namespace Screens;

public sealed partial class AdoptionScreen
{
    private CandidateFacts _facts = null!;
    private Button adoptButton = null!, retryButton = null!, cancelButton = null!, _closeCross = null!;
    private Label _movingNote = null!;

    protected override void Layout()
    {
        _facts = new CandidateFacts(Colour.Parse("#F9D9A0"));
        _nameText = _facts.Card.NameField;
        _preview = _facts.Card.Picture;
        // Doorway lays out this picture, so it must exist before that call.
        _heirPicture = Kit.Picture();
        _facts.Card.With((_doorway = Doorway()).At(0, 8, 340, 420).Hidden());
        this.With(Popup(
            Kit.Window(Accent.People, 66,
                (_movingNote = Kit.Text("uiAdoptMovingInfo", 18, Theme.Ink, TextAlign.Centre)).At(420, 32, 520, 26).Hidden(),
                _facts.Card.At(44, 66, 900, 430),
                Kit.Row(10,
                    cancelButton = Kit.Button("uiAdoptCancel", Theme.Sand, BtnCancelHandler, size: 20).PreferredSize(84, 60).Hidden(),
                    retryButton = Kit.Button("uiAdoptRetry", Theme.Sand, BtnRetryHandler, size: 20).PreferredSize(160, 60),
                    adoptButton = Kit.Button("uiAdoptAccept", Theme.Teal, BtnAdoptHandler, "heart")
                        .Named("uiAdoptAccept").PreferredSize(170, 64).Grows())
                    .At(420, 438, 520, 66))
                    .At(150, 104, 980, 528),
            _ribbon = Kit.Ribbon("uiAdoptTitle", 640, 62, 440),
            _heirRibbon = Kit.Ribbon("uiHeirTitle", 640, 62, 440, Theme.Plum).Hidden(),
            _closeCross = Kit.Close(BtnCancelHandler).At(1103, 79, 42, 42).Hidden()));
    }
}
