using Engine.Interface;

namespace Screens;

public sealed partial class MarriageScreen
{
    private CandidateFacts _facts = null!;
    private Label _progressText = null!;

    protected override void Layout()
    {
        _facts = new CandidateFacts(Theme.HeadOf(Accent.Family));
        _facts.Card.Likes.Nothing = _facts.Card.Dislikes.Nothing = "";
        _nameText = _facts.Card.NameField;
        _preview = _facts.Card.Picture;
        _progressText = _facts.Card.Caption;
        this.With(Popup(
            Kit.Window(Accent.Event, 66,
                _facts.Card.At(44, 66, 900, 430),
                Kit.Button("uiMarryReject", Theme.Sand, BtnNopeHandler, size: 20).At(420, 440, 252, 62),
                Kit.Button("uiMarryAccept", Theme.Teal, BtnMarryHandler, "rings").At(688, 438, 252, 66)).At(150, 104, 980, 532),
            Kit.Ribbon("uiMarryTitle", 640, 62, 440)));
    }
}
