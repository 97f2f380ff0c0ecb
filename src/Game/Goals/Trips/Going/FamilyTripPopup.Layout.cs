using Engine.Interface;
using Engine.Text;

public sealed partial class FamilyTripPopup
{
    private Image _postcard = null!, _stamp = null!;
    private Label _name = null!, _text = null!, _remaining = null!;
    private Button _info = null!, _points = null!, _go = null!, _skip = null!;

    protected override void Layout() => this.With(
        Background(),
        Popup(
            Kit.Paper(Theme.White, 14, 6,
                (_postcard = Kit.Picture()).At(20, 20, 820, 352),
                Kit.Paper(Theme.White, 6, 3, (_stamp = Kit.Picture()).Fill(6, 6, 6, 6)).Rotated(-5).At(716, 34, 108, 116),
                Kit.Timer(out _remaining).At(34, 34, 220, 30),
                Kit.Banner(out _name, 430, 338, 460, Theme.Teal),
                (_text = Kit.Text("", 19, align: TextAlign.Centre)).At(30, 418, 800, 34),
                (_info = Kit.Button("uiTripPrizes", Theme.Sand, OpenInfo, "gift")).At(30, 472, 180, 64),
                (_points = Kit.Button("uiTripPoints", Theme.Sand, OpenPointRewards, "star")).At(224, 472, 180, 64),
                (_go = Kit.Button("uiTripGo", Theme.Teal, GoToTripHandler, "car")).At(418, 472, 412, 64),
                (_skip = Kit.Button("uiTripSkip", Theme.Mustard, OpenBypass, "hourglass")).Named("uiTripSkip").At(418, 472, 412, 64))
                .At(210, 84, 860, 564),
            Kit.Close(Close).At(1048, 66, 42, 42)));
}
