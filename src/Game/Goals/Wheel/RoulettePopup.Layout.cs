/*
 * Builds the wheel's window and shows or hides the person beside it. Layout assigns the parts that
 * SetData, ShowWorker and Spin in the other half of the class use, so it has to run before them.
 * The pointer stands outside the turning wheel, which only tilts it.
 */
using Engine;
using Engine.Interface;
using Engine.Text;

namespace Screens;

public sealed partial class RoulettePopup
{
    private const string StandPath = "M-100,0 h200 l72,150 h-344 Z", PointerPath = "M-25,0 h50 l-25,56 Z";

    private static readonly Shape s_stand = new(new ShapeLayer(Theme.Ink, StandPath, 3), new ShapeLayer(Theme.Walnut, StandPath));
    private static readonly Shape s_pointer = new(new ShapeLayer(Theme.Ink, PointerPath, 4), new ShapeLayer(Theme.Mustard, PointerPath));

    private PieceHolder _wheelSpinner = null!;
    private Image _careerIcon = null!, _worker = null!;
    private Panel _bubble = null!;
    private Button _spinButton = null!;

    protected override void Layout()
    {
        dimness = 0.66f;
        Rays rays = Kit.Shine(1000);
        rays.Colour = rays.Colour.WithAlpha(0.2f);
        // Made before the wheel, because PieceHolder.Create keeps it to tilt it in SetAt.
        ShapeImage pointer = Kit.Shape(s_pointer).At(640, 52, 0, 0);
        _wheelSpinner = PieceHolder.Create(pointer).Middle(0, 0);
        // Pieces are centred on multiples of 45 degrees, so the half step puts the spokes on the
        // seams: 22.5, 67.5 and so on. As children of the wheel they turn with it.
        for (int i = 0; i < PieceHolder.SliceCount; i++)
            _wheelSpinner.With(Spoke().Rotated((i + 0.5f) * PieceHolder.SliceDegrees));

        this.With(Popup(
            rays,
            _worker = Kit.Picture().At(110, 250, 200, 390),
            _bubble = Kit.Bubble(out Label words, 130, 32).At(84, 140, 270, 74).Hidden(),
            Legend().At(926, 226, 276, 190),
            Kit.Shape(s_stand).At(640, 530, 0, 0),
            Kit.Surface(Surfaces.Inked(Theme.Coral, 255, 3),
                Kit.Tray(Theme.Ink, 236).Middle(472, 472),
                _wheelSpinner,
                Kit.Surface(Surfaces.Medal(Theme.Mustard, 44), _careerIcon = Kit.Picture().Middle(56, 56)).Middle(88, 88))
                .At(385, 75, 510, 510),
            pointer,
            _spinButton = Kit.Button("uiWheelSpin", Theme.Teal, Spin, size: 34).At(502, 602, 276, 76)));
        words.Text = Utils.Localize("uiWheelEarned");
        words.Format = words.Format with { Align = TextAlign.Centre };
    }

    /// <summary>
    /// The bar runs from 1 to 233 units from the centre, which is where the wedge's corners lie;
    /// the knob sits just beyond.
    /// </summary>
    private static RectTransform Spoke() => Kit.Group(
        Kit.Tray(Theme.Paper, 2).Pin(0.5f, 0.5f, 0, 117, 4, 232),
        Kit.Surface(Surfaces.Inked(Theme.Glow, 5, 2)).Pin(0.5f, 0.5f, 0, 245, 10, 10)).Middle(0, 0);

    /// <summary>
    /// The icons have to agree with those that RoulettePiece.SetData picks for each reward type.
    /// </summary>
    private static Panel Legend() => Kit.Paper(Theme.Paper, 20, 5,
        Kit.Text("uiWheelLegend", 19, align: TextAlign.Centre).Top(30, 16, 12, 12),
        Kit.Line("star", "uiWheelCareer").At(16, 56, 256, 30),
        Kit.Line("coin", "uiWheelCoin").At(16, 96, 256, 30),
        Kit.Line("gift", "uiWheelItem").At(16, 136, 256, 30));

    private void ShowWorker(Villager? worker)
    {
        // Without a worker the sprite becomes null, and the bubble goes with it.
        _worker.Sprite = worker.Ref()?.CharacterTexture;
        _bubble.Owner.SetActive(_worker.Sprite is not null);
    }
}
