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

    private Panel _ribbon = null!, _heirRibbon = null!, _doorway = null!;
    private Image _heirPicture = null!;

    /// <summary>Shows an heir in the open front door, anybody else on a photo.</summary>
    public void ShowAs(bool isHeir, bool isChild)
    {
        _preview = isHeir ? _heirPicture : _facts.Card.Picture;
        _doorway.Owner.SetActive(isHeir);
        _heirRibbon.Owner.SetActive(isHeir);
        _facts.Card.Owner.GetInChildren<Photo>(includeInactive: true)!.Owner.SetActive(!isHeir);
        _ribbon.Owner.SetActive(!isHeir);
        _ribbon.Owner.GetInChildren<Label>(includeInactive: true)!.Text = Utils.Localize(isChild ? "uiAdoptChildTitle" : "uiAdoptTitle");
        adoptButton.Face().Caption!.Text = Utils.Localize(isHeir ? "uiHeirAccept" : isChild ? "uiAdoptApply" : "uiAdoptAccept");
        // The longer words need its room.
        adoptButton.Face().Icon!.Owner.SetActive(!isHeir);
    }

    /// <param name="years">How long the child on the card takes to grow up; 0 for anybody else.</param>
    public void ShowYearsUntilThen(int years) => _heirRibbon.Owner.GetInChildren<Label>(includeInactive: true)!.Text =
        Utils.Localize(years > 1 ? "uiHeirYears" : "uiHeirTitle").Replace("[value]", $"{years}");

    private Panel Doorway() => Kit.Surface(Surfaces.Inked(Colour.Parse("#F9E3B4"), 14),
        Kit.Tray(Theme.Oak, 12).Bottom(40),
        Kit.Surface(Surfaces.Inked(Theme.White, 4)).At(46, 20, 274, 364),
        Kit.Tray(Colour.Parse("#C5E6F5"), 0).At(58, 32, 250, 352),
        Kit.Picture("cloud").At(228, 56, 64, 48),
        Kit.Shape(s_meadow).At(58, 274, 0, 0),
        Kit.Shape(s_door).At(10, 22, 0, 0),
        Kit.Surface(Surfaces.Inked(Theme.Mustard, 5, 2)).At(20, 210, 10, 10),
        Kit.Picture("travel").At(238, 316, 92, 92),
        _heirPicture.Fill(10, 24, 0, 12));
}
