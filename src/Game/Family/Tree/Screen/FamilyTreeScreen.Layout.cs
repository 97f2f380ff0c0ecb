using Engine;
using Engine.Interface;

namespace Screens;

public sealed partial class FamilyTreeScreen
{
    private const string Trunk = "M0,0 H34 L36,470 Q38,540 60,566 H-26 Q-4,540 -2,470 Z";
    private const string Bark = "M22,0 H34 L36,470 Q38,540 60,566 H34 Q22,540 23,470 Z";
    private const string Hill = "M0,46 Q520,-46 1056,46 V70 Q1056,92 1034,92 H22 Q0,92 0,70 Z";

    private static readonly Shape s_hill = new(new ShapeLayer(Colour.Parse("#BFDF92"), Hill));

    private static readonly Shape s_trunk = new(
        new ShapeLayer(Theme.Ink, Trunk, 2.5f), new ShapeLayer(Theme.Walnut, Trunk), new ShapeLayer(Theme.Shade(Theme.Walnut), Bark));

    private RectTransform _treePage = null!;
    private FamePage _famePage = null!;
    private ScrollView _scroll = null!;
    private StackLayout _container = null!, _title = null!;
    private Button nextGenButton = null!, doneButton = null!, cancelButton = null!, _fameButton = null!;

    protected override void Layout() => this.With(Popup(
        _treePage = Kit.Group(
            Kit.Paper(Colour.Parse("#DFEEBC"), 24, 7).Fill(),
            Kit.Shape(s_hill).At(2, 490, 0, 0),
            Kit.Shape(s_trunk).At(42, 2, 0, 0),
            _scroll = Kit.Scroll(isHorizontal: false, _container = Generations()).Fill(8, 26, 8, 94),
            Kit.MiddleRow(40,
                _fameButton = Kit.Button("uiTreeFame", Theme.Sand, () => SwitchScreen(1), "fame").PreferredSize(230, 58),
                cancelButton = Kit.Button("uiTreeCancel", Theme.Sand, CloningCancel).PreferredSize(230, 58).Hidden(),
                nextGenButton = Kit.Button("uiTreeNext", Theme.Teal, CloningAdoptionSelector, "generation").PreferredSize(380, 66))
                .Bottom(66, 22)).At(110, 76, 1060, 590),
        _famePage = FamePage.Create(back: () => SwitchScreen(0)).At(110, 76, 1060, 590),
        _title = Kit.Row(0).Fill(),
        doneButton = Kit.Close(Close).At(1146, 58, 42, 42)));

    private static StackLayout Generations()
    {
        StackLayout column = Kit.Column(0);
        column.Padding = new Padding(0, 0, 0, 12);
        return column;
    }

    private void ShowTitle(string title) => _title.Refill([title], text => Kit.Sign(text, 640, 38, 300).IgnoreLayout());
}
