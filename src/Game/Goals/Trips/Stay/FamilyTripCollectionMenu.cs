/*
 * Lays out the finds of the trip's collection on a page, with the prize for completing it beside
 * them. Open reads which finds are owned, writes the count, places one card per find and marks the
 * collection as viewed. Layout must have made the labels and the page by then. Find draws owned
 * and missing cards differently, and Prize shows the progress as a bar.
 */
using Engine.Interface;
using Engine.Text;
using Screens;

/// <summary>The finds of the current trip, in a notebook.</summary>
public sealed class FamilyTripCollectionMenu : AbstractScreen
{
    /// <summary>
    /// The third column ends at 392 + 178 = 570, just left of the prize at 620, so a fourth would
    /// run into it.
    /// </summary>
    private const int Columns = 3;

    private Label _title = null!, _count = null!;
    private RectTransform _page = null!;

    public override void Open()
    {
        base.Open();
        if (FamilyTripController.CurrentEventDefinition is not { } trip || CollectiblesManager.GetTripCollection() is not { } collection)
        {
            // The base class has already opened the window, so it has to be closed again when
            // there's nothing to show.
            CloseImmediately();
            return;
        }

        bool[] owned = CollectiblesManager.GetSavedCollection(collection.name);
        int found = owned.Count(static isOwned => isOwned), all = collection.allCollectibles.Count;
        _title.Text = TripTexts.Titled("FT_CollectionTitle", trip);
        // The order of the two replacements doesn't matter, since the closing bracket keeps
        // "[value]" from matching inside "[value2]".
        _count.Text = Utils.Localize(found < all ? "uiTripFindsCount" : "uiTripFindsAll")
            .Replace("[value]", $"{found}", StringComparison.Ordinal).Replace("[value2]", $"{all}", StringComparison.Ordinal);
        // Finds and flags are paired by position, so the saved flags must keep the collection's
        // order. Place 4 lands in column 1 of row 1, at 196, 218.
        foreach ((int place, (Collectible item, bool isOwned)) in collection.allCollectibles.Zip(owned).Index())
            _page.With(Find(item, isOwned, place).At(place % Columns * 196, place / Columns * 218, 178, 202));
        // The cast keeps the fraction: 3 of 12 gives 0.25, where whole numbers would give 0.
        if (collection.reward.Length > 0)
            _page.With(Prize(collection.reward, found / (float)all).At(620, 0, 224, 300));
        CollectiblesManager.MarkViewed(collection);
    }

    protected override void Layout() => this.With(Popup(
        Kit.Paper(Theme.Cream, 16, 7,
            Kit.Picture("notebook").Fill(),
            (_title = Kit.Text("", 30)).At(36, 46, 560, 38),
            (_count = Kit.Text("", 17, Theme.Soft)).At(36, 84, 560, 26),
            (_page = Kit.Group()).At(36, 126, 844, 430),
            Kit.Button("uiTripCarryOn", Theme.Teal, Close).Pin(1, 0, -36, 36, 224, 58)).At(184, 70, 912, 588),
        Kit.Close(Close).At(1072, 56, 42, 42)));

    private static Panel Find(Collectible item, bool isOwned, int place)
    {
        // Neighbouring cards tilt in opposite directions by place, so a card has the same angle at
        // every opening.
        float angle = place % 2 == 0 ? -1.5f : 2;
        if (isOwned)
            return Kit.Paper(Theme.White, 4, 3,
                Kit.Tray(Theme.Light(Theme.Leaf), 2,
                    CollectionList.Icon(item.icon, isOwned: true).Fill(14, 14, 14, 14)).Fill(10, 10, 10, 50),
                Kit.Paragraph(item.name, 15, align: TextAlign.Centre).Bottom(44, 4, 6, 6)).Rotated(angle);
        // A missing find keeps its name back and shows its rarity and a question mark.
        return Kit.Tray(Theme.Line.WithAlpha(0.55f), 10,
            CollectionList.Rarity(item.rarity).Top(26, 12, 30, 30),
            CollectionList.Icon(item.icon, isOwned: false).Fill(40, 48, 40, 54),
            Kit.Text("?", 20, Theme.Soft, TextAlign.Centre).Bottom(28, 14, 10, 10)).Rotated(angle);
    }

    private static Panel Prize(string item, float share) => Kit.Paper(Theme.Mix(Theme.Glow, Theme.Paper, 0.5f), 14, 5,
        Kit.Picture(ItemPictures.Of(item)).Fill(24, 18, 24, 116),
        Kit.Title(ItemPictures.NameKeyOf(item), 20).Bottom(28, 78, 10, 10),
        Kit.Note("uiTripFindsPrize", align: TextAlign.Centre).Bottom(24, 52, 10, 10),
        Kit.Bar(Theme.Teal, 14).Filled(share).Bottom(14, 24, 24, 24)).Rotated(2);
}
