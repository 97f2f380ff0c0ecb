using Engine;
using Engine.Interface;
using Engine.Text;

/// <summary>A collection that has a drawn page, like the photo album. A click on an item tells about it.</summary>
internal sealed class CollectionPage : Component
{
    private const float NoteWidth = 250, NoteHeight = 290, Margin = 6;

    private CollectionProperties _collection = null!;
    private bool[] _owned = [];
    private Panel pointer = null!, popUp = null!;
    private Label pointerText = null!, popUpText = null!, _story = null!;
    private int? _pointedAt;

    /// <returns>Null if the collection has no page.</returns>
    public static CollectionPage? Create(CollectionProperties collection, bool[] owned)
    {
        if (AssetBundleManager.ReadJson<PageDesign>("page_" + collection.name) is not { } design)
            return null;

        CollectionPage page = Kit.Group().Owner.Add<CollectionPage>();
        page._collection = collection;
        page._owned = owned;
        return page.Layout(design);
    }

    private CollectionPage Layout(PageDesign design)
    {
        float scale = (CollectionList.Width - 2 * Margin) / design.Size.X;
        RectTransform sheet = Kit.Group(Kit.Picture(design.Sprite).Fill());
        foreach ((int index, PageSpot spot) in design.Spots.Take(_owned.Length).Index())
        {
            float size = spot.Size * scale;
            Button item = Item(index, isLeft: spot.At.X < design.Size.X / 2);
            sheet.With(item.At(spot.At.X * scale - size / 2, spot.At.Y * scale - size / 2, size, size).Rotated(-spot.Turn));
        }

        if (design.Over.Length > 0)
        {
            Image over = Kit.Picture(design.Over).Fill();
            over.TakesPointer = false;
            sheet.With(over);
        }

        pointer = Kit.Medal("search", Theme.Mustard, 16).Hidden();
        return this.With(
            sheet.With(pointer).Pin(0.5f, 1, 0, -Margin, design.Size.X * scale, design.Size.Y * scale),
            Kit.Note("uiCollectionsPageHint", 15, align: TextAlign.Centre).Bottom(24, 4),
            popUp = Kit.Paper(Theme.Paper, 16, 5,
                (pointerText = Kit.Paragraph("", 19, align: TextAlign.Centre)).Top(80, 16, 14, 14),
                (_story = Kit.Paragraph("", 16, Theme.Soft, TextAlign.Centre)).Fill(16, 104, 16, 64),
                (popUpText = Kit.Paragraph("", 16, align: TextAlign.Centre)).Bottom(48, 14, 14, 14)).Hidden());
    }

    private Button Item(int index, bool isLeft)
    {
        Collectible item = _collection.allCollectibles[index];
        Image icon = CollectionList.Icon(item.icon, _owned[index]).Named(item.name);
        icon.TakesPointer = true;
        Button button = icon.Owner.Add<Button>().WithSound();
        button.Clicked = () => PointAt(index, icon.Rect, isLeft);
        return button;
    }

    private void PointAt(int index, RectTransform icon, bool isLeft)
    {
        _pointedAt = _pointedAt == index ? null : index;
        pointer.Owner.SetActive(_pointedAt is not null);
        popUp.Owner.SetActive(_pointedAt is not null);
        pointer.Transform.SetParent(icon, keepWorldPlace: false);
        pointer.Pin(1, 0, 4, -4, 32, 32);
        // The note lies on the other half of the page.
        popUp.Pin(0.5f, 0.5f, isLeft ? 150 : -150, 10, NoteWidth, NoteHeight);
        Describe(index);
    }

    private void Describe(int index)
    {
        Collectible item = _collection.allCollectibles[index];
        string id = _collection.name, rarity = Utils.Localize(item.rarity);
        int total = CollectiblesManager.AmountOfCollectiblesByRarityAndCollection(id, item.rarity);
        int found = CollectiblesManager.AmountOfCollectiblesByRarityAndCollectionFound(id, item.rarity);
        int rank = CollectiblesManager.RarityIndex(id, item.rarity, index);
        pointerText.Text = $"{Utils.Localize(item.name)}\n({rarity}) {Kit.CountText(rank, total)}";
        popUpText.Text = $"{Kit.CountText(found, total)} {rarity} {Utils.Localize(id)}{Utils.Localize(" found")}";
        _story.Text = _owned[index] && Utils.CanLocalize(item.name + "Text") ? Utils.Localize(item.name + "Text") : "";
    }
}
