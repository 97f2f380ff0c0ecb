using Engine;
using Engine.Interface;
using Engine.Text;
using Screens;
using UI.Store.Furniture;
using static FurnitureSetsManager;

/// <summary>One row of the sets window: the reward, the pieces and the progress.</summary>
internal static class FurnitureSet
{
    public static Panel Create(UserSetProgress set, Action claim)
    {
        List<string> pieces = set.SetData.ItemsInSet;
        HashSet<string> placed = PlacedItems;
        int count = pieces.Count(placed.Contains);
        StackLayout tiles = Kit.Row(8);
        foreach (string piece in pieces)
            tiles.With(Tile(set.SetData, piece, placed.Contains(piece)).PreferredSize(108, 88));

        bool isWaiting = set.Progress == SetProgress.Completed;
        return Kit.Surface(isWaiting ? Surfaces.Chosen(Theme.Mix(Theme.Glow, Theme.Paper, 0.6f), 16, 4) : Surfaces.Box(Theme.Tray, 16),
            Kit.Tray(Theme.Mix(Theme.Oak, Theme.Tray, 0.3f), 7).Bottom(14, 6, 8, 8),
            Kit.Surface(Surfaces.Inked(Theme.White, 12), PictureOf(set.SetData.Reward).Fill(10, 8, 10, 8)).At(18, 12, 130, 114),
            Kit.Medal("gift", Theme.Coral, 16).At(10, 6, 32, 32),
            Kit.Text(ItemPictures.NameKeyOf(set.SetData.Reward), 19).At(168, 8, 600, 26),
            tiles.At(168, 38, 600, 88),
            Kit.Text(Kit.CountText(count, pieces.Count), 18, align: TextAlign.Right).Pin(1, 1, -20, -12, 214, 24),
            Kit.Bar(count == pieces.Count ? Theme.Leaf : Theme.Teal).Pin(1, 1, -22, -42, 210, 12).Filled((float)count / pieces.Count),
            State(set.Progress, pieces.Count - count, claim).Pin(1, 1, -20, -68, 214, 54)).Named(set.Id).PreferredSize(1028, 150);
    }

    private static Image PictureOf(string item) => Kit.Picture(ItemPictures.Of(item));

    private static Component State(SetProgress progress, int missing, Action claim) => progress switch
    {
        SetProgress.Completed => Kit.Button("uiSetsClaim", Theme.Teal, claim, "gift"),
        SetProgress.Claimed => Tag("check", "uiSetsClaimed", Theme.HeadOf(Accent.Garden)),
        _ => Tag("hourglass", Utils.Localize("uiSetsMissing").Replace("[value]", $"{missing}", StringComparison.Ordinal), Theme.Sand),
    };

    private static Panel Tag(string icon, string text, Colour colour) =>
        Kit.Tray(colour, 18, Kit.MiddleRow(8,
            Kit.Picture(icon).PreferredSize(30, 30),
            Kit.Text(text, 18)).Fill());

    private static Button Tile(SetData set, string item, bool isPlaced)
    {
        Image picture = PictureOf(item).Fill(8, 6, 8, 6);
        picture.Colour = Colour.White.WithAlpha(isPlaced ? 1 : 0.5f);
        Panel tile = Kit.Surface(isPlaced ? Surfaces.Inked(Theme.White, 10) : Surfaces.Box(Theme.Line, 10),
            picture,
            isPlaced || set.FamilyTrip ? Kit.Picture(isPlaced ? "check" : "travel").Pin(1, 1, -2, -2, 26, 26) : null).Named(item);
        tile.TakesPointer = true;

        Button button = tile.Owner.Add<Button>().WithSound().Tooltip(ItemPictures.NameKeyOf(item));
        button.Clicked = () => OpenItemOnClick(set, item);
        button.Interactable = GameController.IsMainHouse() && (IsTripOpen(set) || FurnitureStore.ItemInStore(item));
        return button;
    }

    private static bool IsTripOpen(SetData set) => set.FamilyTrip && FamilyTripController.EventDefinition is not null;

    private static void OpenItemOnClick(SetData set, string itemId)
    {
        ScreenManager.Instance.CloseAll();
        if (IsTripOpen(set))
            FamilyTripPopup.Open("FurnitureSets");
        else
            FurnitureStore.OpenStoreAtItem(itemId);
    }
}
