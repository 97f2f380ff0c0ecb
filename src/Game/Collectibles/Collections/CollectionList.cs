using Engine;
using Engine.Interface;
using Engine.Text;

/// <summary>A collection as a display case: one shelf for each rarity, and the reward for filling it.</summary>
internal static class CollectionList
{
    public const float Width = 868, Height = 464;

    private const float ShelfHeight = 148, TagWidth = 108, TileWidth = 116, Gap = 6, RewardWidth = 220;

    private static readonly Colour s_lockedColor = Colour.Parse("#3A2030").WithAlpha(0.28f);
    private static readonly Colour[] s_shelfColours = [Theme.HeadOf(Accent.Garden), Theme.HeadOf(Accent.Post), Theme.HeadOf(Accent.Event)];

    public static RectTransform Create(CollectionProperties collection, bool[] owned)
    {
        Dictionary<string, string> places = GameSave.TitleFlagCollectibleSpawnInfo().icons;
        ILookup<string, (Collectible Item, bool IsOwned)> byRarity =
            collection.allCollectibles.Zip(owned, (Item, IsOwned) => (Item, IsOwned)).ToLookup(find => find.Item.rarity);
        bool hasReward = collection.reward.Length > 0;
        float room = Width - TagWidth - 30 - (hasReward ? RewardWidth + 16 : 0);

        RectTransform list = Kit.Group(hasReward ? Reward(collection.reward).Pin(1, 0.5f, -18, 0, RewardWidth, 270) : null);
        foreach ((int shelf, string rarity) in CollectiblesManager.Rarities.Where(byRarity.Contains).Index())
        {
            // What is all of one rarity has the other shelves, too.
            int columns = byRarity.Count == 1 ? (int)(room / (TileWidth + Gap)) : byRarity[rarity].Count();
            float width = MathF.Min(TileWidth + Gap, room / columns);
            list.With(Rarity(rarity).At(12, TopOf(shelf), TagWidth, 28));
            foreach ((int index, (Collectible item, bool isOwned)) in byRarity[rarity].Index())
            {
                list.With(Tile(item, isOwned, places).At(
                    TagWidth + 20 + index % columns * width, TopOf(shelf + index / columns), width - Gap, ShelfHeight - 10));
            }
        }

        return list;

        static float TopOf(int shelf) => 14 + shelf * ShelfHeight;
    }

    /// <summary>An item's icon; only a shadow while it hasn't been found.</summary>
    public static Image Icon(string sprite, bool isOwned)
    {
        Image icon = Kit.Picture(sprite);
        icon.Colour = isOwned ? Colour.White : s_lockedColor;
        return icon;
    }

    /// <summary>A tag in the colour of the rarity.</summary>
    public static Panel Rarity(string rarity) =>
        Kit.Tray(ColourOf(rarity), 14, Kit.Text("CollectionRarity" + rarity, 16, align: TextAlign.Centre).Fill());

    private static Colour ColourOf(string rarity) =>
        s_shelfColours[CollectiblesManager.Rarities.TakeWhile(other => other != rarity).Count() % s_shelfColours.Length];

    private static Panel Tile(Collectible item, bool isOwned, Dictionary<string, string> places)
    {
        Label name = Kit.Paragraph(item.name, 14, isOwned ? Theme.Ink : Theme.Soft, TextAlign.Centre);
        name.VerticalAlign = 0.5f;
        Panel tile = Kit.Tray(isOwned ? Theme.Paper : Theme.Line, 12,
            Icon(item.icon, isOwned).Fill(6, 8, 26, 48),
            name.Bottom(48, 0, 3, 3));
        foreach ((int row, (string place, string sprite)) in places.Index())
        {
            bool isThere = item.locations?.Contains(place, StringComparison.Ordinal) == true;
            Image icon = Icon(sprite, isThere).Pin(1, 1, -4, -5 - row * 23, 21, 21);
            tile.With(isThere ? icon.Tooltip("uiCollectionsPlace" + place) : icon);
        }

        return tile;
    }

    private static Panel Reward(string item) => Kit.Paper(Theme.Mix(Theme.Glow, Theme.Paper, 0.5f), 18, 5,
        Kit.Picture(ItemPictures.Of(item)).Fill(24, 18, 24, 84),
        Kit.Text(ItemPictures.NameKeyOf(item), 20, align: TextAlign.Centre).Bottom(28, 48, 10, 10),
        Kit.Note("uiCollectionsReward", align: TextAlign.Centre).Bottom(24, 22, 10, 10));
}
