/*
 * Fills a grid with the current trip's rewards each time the window opens. Layout builds the
 * window and stores the grid, which must exist before Open refills it. Open turns each reward into
 * a record with picture, name and ownership, and Cell makes a panel of each record or of a null,
 * which stands for an empty place.
 */
using Engine;
using Engine.Drawing;
using Engine.Interface;
using Screens;

/// <summary>A suitcase with all that a trip can bring home; what the family lacks is pale.</summary>
public sealed class FamilyTripRewardInfo : AbstractScreen
{
    private const int LeastCells = 15;

    private GridLayout _grid = null!;

    public override void Open()
    {
        base.Open();
        if (FamilyTripController.CurrentEventDefinition is not { } trip)
            return;
        // Ownership is read once per opening, so a prize won while the window is open stays pale
        // until it's opened again.
        List<Prize?> prizes = [.. trip.rewardList.Select(item =>
            new Prize(ItemPictures.Of(item), ItemPictures.NameKeyOf(item), GameSave.IsServerInventoryItemAcquired(item)))];
        // Coins go first and never count as owned, so they're drawn pale.
        if (trip.coinReward)
            prizes.Insert(0, new Prize(Kit.FindPicture("coin"), "Reward_CN_Multiple", IsOwned: false));
        // Nulls fill the grid up to 15 cells: 12 prizes get 3 empty places, and 15 or more get
        // none.
        _grid.Refill(prizes.Concat(new Prize?[Math.Max(0, LeastCells - prizes.Count)]), Cell);
    }

    protected override void Layout() => this.With(Popup(
        Kit.Picture("suitcase-handle").At(500, 40, 280, 84),
        Kit.Paper(Theme.Walnut, 30, 8,
            Kit.Tray(Theme.Mustard, 2).Left(40, 90, 2, 2),
            Kit.Tray(Theme.Mustard, 2).Right(40, 90, 2, 2),
            Kit.Surface(Surfaces.Inked(Theme.Mix(Theme.Teal, Theme.White, 0.8f), 16),
                Kit.Picture("suitcase-lining").Fill(3, 3, 3, 3),
                Kit.Scroll(isHorizontal: false, _grid = Kit.Grid(5, 152, 120, 12)).Fill(20, 16, 12, 12)).At(26, 44, 848, 416),
            Kit.Text("uiTripPrizesPale", 18, Theme.White).At(150, 490, 340, 30),
            Kit.Button("uiTripCarryOn", Theme.Teal, Close).At(500, 476, 240, 58)).At(190, 110, 900, 556),
        Kit.Ribbon("uiTripPrizes", 640, 84, 280, Theme.Teal),
        Kit.Close(Close).At(1064, 94, 42, 42)));

    private static Panel Cell(Prize? prize)
    {
        if (prize is null)
            return Kit.Tray(Theme.Teal.WithAlpha(0.12f));
        Image picture = Kit.Picture(prize.Picture);
        picture.Colour = Colour.White.WithAlpha(prize.IsOwned ? 1 : 0.5f);
        return Kit.Tray(Theme.White, 14, picture.Fill(10, 10, 10, 10)).Tooltip(prize.Name);
    }

    private sealed record Prize(Sprite? Picture, string Name, bool IsOwned);
}
