/*
 * Lays out the house menu as six notes held by magnets on a fridge door. Layout pairs each entry
 * of s_entries with the place at the same index in s_places, and Note turns the pair into a button
 * through EntryButton, which also registers its badge with HubMenu.
 */
using Engine;
using Engine.Interface;
using Engine.Text;

namespace Hearthvale.UI;

public sealed partial class MenuMenu
{
    private static readonly Colour s_door = Colour.Parse("#8CCBC3");

    /// <summary>
    /// Position, size, tilt and magnet colour of each note, in the order of s_entries. Zip stops at
    /// the shorter list, so an entry without a place would not appear.
    /// </summary>
    private static readonly NotePlace[] s_places =
    [
        new(92, 52, 300, 246, 3, Theme.Coral),
        new(442, 54, 200, 156, -3, Theme.Teal),
        new(426, 250, 210, 144, 3, Theme.Mustard),
        new(88, 340, 196, 150, -2, Theme.Coral),
        new(312, 418, 156, 138, 4, Theme.Plum),
        new(504, 432, 144, 132, -4, Theme.Mustard),
    ];

    protected override void Layout() => this.With(Kit.Background(Close), Popup(
        Kit.Paper(s_door, 44, 10,
            Kit.Tray(Theme.Mix(s_door, Theme.White, 0.18f), 30).Fill(24, 20, 24, 24),
            Handle().At(32, 76, 22, 150),
            Populace().At(104, 530, 170, 34)).With([.. s_entries.Zip(s_places, Note)]).At(290, 44, 700, 626),
        Kit.Close(Close).At(959, 41, 42, 42)));

    private static RectTransform Handle() => Kit.Group(
        Kit.Surface(Surfaces.Inked(Theme.Deep(s_door), 5)).At(0, 14, 22, 16),
        Kit.Surface(Surfaces.Inked(Theme.Deep(s_door), 5)).At(0, 120, 22, 16),
        Kit.Paper(s_door, 6, 3).At(5, 0, 12, 147));

    /// <summary>
    /// The pill creates the label and PopulaceDisplay receives it, so the two share one text.
    /// </summary>
    private static Panel Populace()
    {
        Panel pill = Kit.Pill("population", out Label count);
        pill.Owner.Add(new PopulaceDisplay { m_text = count });
        return pill.Tooltip("uiHudPeople");
    }

    /// <summary>
    /// This count is separate from the badge that EntryButton adds. HubMenu doesn't track it, so it
    /// plays no part in ToggleNotification or in reporting the screen as viewed.
    /// </summary>
    private static RectTransform UnviewedFinds()
    {
        Badge count = Kit.Badge(14, Theme.Teal);
        RectTransform corner = Kit.Group(count.Fill());
        corner.Owner.Add(new CollectionsMeterCount { m_holder = count });
        return corner.At(8, 8, 28, 28);
    }

    /// <summary>
    /// Sizes follow the note's height: the first, 246 high, gets a picture of about 135 and text of
    /// size 25, while the others are below 200 and get size 20. Only the collections note has the
    /// extra count; the others pass null in its place.
    /// </summary>
    private Component Note(HubEntry entry, NotePlace place) => EntryButton(entry,
        Kit.Tray(Theme.Night.WithAlpha(0.2f), 10).Fill(2, 7, -2, -7),
        Kit.Surface(Surfaces.Inked(entry.Colour, 9)).Fill(),
        Kit.Picture(entry.Icon).Pin(0.5f, 0.5f, 0, 12, place.Height * 0.55f, place.Height * 0.55f),
        Kit.Text(entry.Caption, place.Height > 200 ? 25 : 20, align: TextAlign.Centre).Bottom(30, 9, 7, 7),
        entry.Caption == "uiMenuCollections" ? UnviewedFinds() : null,
        Kit.Surface(Surfaces.Inked(place.Magnet, 9.5f)).Pin(0.5f, 1, 0, 9, 19, 19))
        .At(place.X, place.Y, place.Width, place.Height).Rotated(place.Angle);

    private sealed record NotePlace(float X, float Y, float Width, float Height, float Angle, Colour Magnet);
}
