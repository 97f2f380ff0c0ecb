using Engine;
using Engine.Interface;
using Engine.Text;

namespace Hearthvale.UI;

/// <summary>The house menu of the resort: tags on the key board.</summary>
public sealed class ResortMainMenu : HubMenu
{
    private static readonly (float X, float Y, float Size, float Angle)[] s_places =
        [(66, 84, 220, 2), (316, 90, 170, -2), (524, 86, 170, 2), (248, 356, 148, -2), (416, 350, 148, 2), (584, 354, 148, -3)];

    protected override string ScreenId => "MenuMenu";

    protected override void Layout() => this.With(Kit.Background(Close), Popup(
        Kit.Paper(Theme.Walnut, 26, 10,
            Kit.Surface(Surfaces.Inked(Colour.Parse("#E8C590"), 15)).Fill(26, 26, 26, 26),
            Bell().At(42, 390, 190, 140))
            .With([.. MenuMenu.Entries.Zip(s_places, Tag)]).At(250, 66, 780, 596),
        Kit.Sign("uiResortName", 640, 36, 280),
        Kit.Close(Close).At(1003, 49, 42, 42)));

    private static RectTransform Bell() => Kit.Group(
        Kit.Surface(Surfaces.Inked(Theme.Paper, 8)).At(83, 0, 24, 34),
        Kit.Surface(Surfaces.Inked(Theme.Mustard, 52)).At(14, 22, 162, 110),
        Kit.Surface(Surfaces.Inked(Theme.Walnut, 12)).At(0, 102, 190, 34));

    private Component Tag(HubEntry entry, (float X, float Y, float Size, float Angle) place) => EntryButton(entry,
        Kit.Tray(Theme.Ink, 1).Pin(0.5f, 1, 0, 22, 3, 30),
        Kit.Surface(Surfaces.Inked(Theme.Mustard, 9)).Pin(0.5f, 1, 0, 34, 18, 18),
        Kit.Surface(Surfaces.Inked(entry.Colour, 24)).Fill(),
        Kit.Tray(Theme.Ink, 7).Pin(0.5f, 1, 0, -12, 14, 14),
        Kit.Picture(entry.Icon).Pin(0.5f, 0.5f, 0, 6, place.Size * 0.55f, place.Size * 0.55f),
        Kit.Text(entry.Caption, 20, align: TextAlign.Centre).Bottom(30, 12, 7, 7))
        .At(place.X, place.Y, place.Size, place.Size + 14).Rotated(place.Angle);
}
