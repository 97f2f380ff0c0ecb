using Engine;
using Engine.Interface;

namespace Screens;

public sealed partial class FamilyTreeInfo
{
    private Image _image = null!, _spinner = null!;
    private Label _nameText = null!, _generationText = null!;
    private StackLayout _villagerFields = null!;
    private Fact _jobHolder = null!;
    private Stickers _likes = null!, _dislikes = null!;

    protected override void Layout() => this.With(Popup(
        Kit.Window(Accent.Family, 54,
            Kit.Photo("", 40, contents:
            [
                Kit.Wallpaper(Theme.HeadOf(Accent.Family), Colour.Parse("#D9A273"), 0.74f),
                _image = Kit.Picture().Fill(0, 8, 0, 12),
                _spinner = Kit.Pinwheel().Middle(64, 64),
            ]).At(32, 52, 272, 340),
            _nameText = Kit.Text("", 32).At(340, 78, 320, 42),
            _generationText = Kit.Text("", 17, Theme.Soft).At(340, 120, 320, 24),
            _villagerFields = Kit.Column(6,
                _jobHolder = Kit.Fact().PreferredSize(320, 56),
                Kit.Text("uiAdoptLikes", 17, Theme.Soft).PreferredSize(320, 26),
                _likes = Kit.Stickers(Theme.HeadOf(Accent.Shop), Theme.HeadOf(Accent.Post)).PreferredSize(320, 32),
                Kit.Text("uiAdoptDislikes", 17, Theme.Soft).PreferredSize(320, 26),
                _dislikes = Kit.Stickers(Theme.HeadOf(Accent.Event)).PreferredSize(320, 32)).At(340, 156, 320, 210),
            Kit.Button("uiTreeBack", Theme.Teal, Close).At(410, 378, 250, 58)).At(294, 124, 692, 466),
        Kit.Close(Close).At(962, 106, 42, 42)));
}
