using Engine;
using Engine.Interface;

namespace Screens;

/// <content>The card's look for somebody of the family, who comes home to take over the house.</content>
public sealed partial class AdoptionScreen
{
    private const string DoorLeaf = "M0,0 L58,26 V338 L0,372 Z";
    private const string Meadow = "M0,40 Q120,-30 250,30 V110 H0 Z";

    private static readonly Shape s_door = new(new ShapeLayer(Theme.Ink, DoorLeaf, 2.5f), new ShapeLayer(Theme.Teal, DoorLeaf));
    private static readonly Shape s_meadow = new(new ShapeLayer(Colour.Parse("#A6CF78"), Meadow));

    private Panel _ribbon = null!;

    /// <summary>Shows the candidate in the open front door instead of on a photo.</summary>
    public void ShowAsHeir()
    {
        if (!_ribbon.Owner.ActiveSelf)
            return;

        Photo photo = Owner.GetInChildren<Photo>(includeInactive: true)!;
        photo.Transform.Parent!.With(Doorway().At(0, 8, 340, 420));
        photo.Owner.SetActive(false);
        adoptButton.Face().Caption!.Text = Utils.Localize("uiHeirAccept");
        _ribbon.Transform.Parent!.With(Kit.Ribbon("uiHeirTitle", 640, 62, 440, Theme.Plum));
        _ribbon.Owner.SetActive(false);
    }

    private Panel Doorway() => Kit.Surface(Surfaces.Inked(Colour.Parse("#F9E3B4"), 14),
        Kit.Tray(Theme.Oak, 12).Bottom(40),
        Kit.Surface(Surfaces.Inked(Theme.White, 4)).At(46, 20, 274, 364),
        Kit.Tray(Colour.Parse("#C5E6F5"), 0).At(58, 32, 250, 352),
        Kit.Picture("cloud").At(228, 56, 64, 48),
        Kit.Shape(s_meadow).At(58, 274, 0, 0),
        Kit.Shape(s_door).At(10, 22, 0, 0),
        Kit.Surface(Surfaces.Inked(Theme.Mustard, 5, 2)).At(20, 210, 10, 10),
        Kit.Picture("travel").At(238, 316, 92, 92),
        _preview.Fill(10, 24, 0, 12));
}
