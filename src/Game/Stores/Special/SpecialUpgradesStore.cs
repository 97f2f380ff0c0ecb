/*
 * Sells services and other upgrades, some of which are of no use at certain times. Obstacle finds
 * the reason for that, and both IsNeeded and OnBuyClicked ask it, so they judge an item by the
 * same rules. A click leads to an alert, the raffle popup or the normal purchase of the base
 * class. After a purchase, HandleItemsPurchased starts the time warp or the contract of a maid or
 * gardener.
 */
using Engine;

namespace UI.Store;

/// <summary>Sells everything that isn't a thing: helpers, tickets, an adoption, the time warp.</summary>
public class SpecialUpgradesStore : GenericStoreMenu
{
    public override string Id => "Special";

    /// <summary>
    /// Virtual so that a derived store can reuse the layout under another sign.
    /// </summary>
    protected virtual string Title => "uiStoreSpecial";

    public override bool IsNeeded(IStoreItem item) => Obstacle(item.Id) is null;

    public override void OnBuyClicked(IStoreItem item, StorePanel panel)
    {
        // Asked again at the click and before the ticket check, so an obstacle also keeps the
        // raffle popup shut. The first reason that applies wins: with no adults and an adoption
        // pending, only eSayAdoptionNobody is shown.
        if (Obstacle(item.Id) is { } message)
            AdoptionFailPopup(item, message);
        else if (RaffleSystem.IsTicket(item.Id))
            Raffles.RafflePopup.Show(item.GetStoreItem(), "Upgrade");
        else
            base.OnBuyClicked(item, panel);
    }

    // The other items take effect by being owned, or their features listen for the purchase.
    public override void HandleItemsPurchased(IStoreItem item, StorePanel? panel, List<ServerInventoryItem> serverItems)
    {
        switch (item.Id)
        {
            case "TimeWarp":
                TimeWarpPurchased();
                break;
            case "MaidService":
                // The contract's end counts from now in game time and replaces the old one. If it
                // lasts 24 hours and 5 were left, it ends in 24 hours, not 29.
                GameSave.MaidPaidTimer = GameSystem.GetGameDateTime().AddHours(WorkerContracts.Hours("Maid"));
                GameSave.MaidTimer = ServiceVisits.AtOnce;
                break;
            case "GardeningService":
                GameSave.GardenerPaidTimer = GameSystem.GetGameDateTime().AddHours(WorkerContracts.Hours("Gardener"));
                GameSave.GardenerTimer = ServiceVisits.AtOnce;
                break;
        }
    }

    protected override string ReceiptFor(IStoreItem item) => NameIn("uiStoreBooked", item);

    protected override StorePanel CreatePanel() => FlyerPanel.Create();

    /// <summary>
    /// Four flyers and three gaps take 4 * 234 + 3 * 18 = 990, two rows 2 * 242 + 18 = 502: the
    /// size of the strip. Change them together.
    /// </summary>
    protected override void Layout() => this.With(Popup(
        Kit.Paper(Theme.Walnut, 26, 10,
            Kit.Surface(Surfaces.Inked(Colour.Parse("#D9AE7C"), 15)).Fill(22, 22, 22, 22),
            (Scroller = Kit.Strip(columns: 4, rows: 2, 234, 242, 18)).At(55, 42, 990, 502)).At(90, 78, 1100, 580),
        Kit.Sign(Title, 640, 48, 280),
        Kit.Coins().At(130, 66, 140, 34),
        Kit.Close(Close).At(1163, 61, 42, 42)));

    /// <returns>The text key of the reason why the item is of no use now, or null.</returns>
    private static string? Obstacle(string itemId) => itemId switch
    {
        "Adoption" when VillagerManager.Instance.GetAdultPopulation() == 0 => "eSayAdoptionNobody",
        "Adoption" when GameSave.AdoptionPending => "eSayAdoptionAlreadyPending",
        "Adoption" when !VillagerManager.Instance.IsRoomToPopulate() => "eSayTooManyKids",
        "Adoption" when VillagerManager.Instance.PeepCaringForBaby() != null => "eSayAdoptionNotAvailableWhenNursing",
        "TimeWarp" when VillagerManager.Instance.GetRandomAliveVillager() == null => "TimeWarpNoAlive",
        _ when LottoManager.LacksPrizes(itemId) => "LottoClosed",
        _ => null,
    };

    private static void AdoptionFailPopup(IStoreItem item, string message) =>
        AlertPop.ShowAlert("AdoptFail", item.NameText, Utils.Localize(message), onClose: null, priority: false, 700);

    private static void TimeWarpPurchased()
    {
        // The warp comes first because the message tells the years that it returns.
        int years = GameController.TimeWarp(asCheat: false, 0);
        // No space follows the number, so the end text has to bring its own if its language needs
        // one.
        string message = $"{Utils.Localize("TimeWarpCompletedStart")} {years}{Utils.Localize("TimeWarpCompletedEnd")}";
        // The menu closes only when the alert calls back, and nothing happens if its controller is
        // gone by then.
        AlertPop.ShowAlert("TimeWarpCompleted", "", message,
            static (_, _) => NewMenuController.instance?.closeSpecialUpgradeMenu(storeMenuOpen: false));
        // Sent as soon as ShowAlert returns, not from the alert's callback.
        EventManager.Cloud.OnTimeWarpFinished();
    }
}
