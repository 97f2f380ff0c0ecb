/*
 * Lays out a shop as a trolley, with two trays between posts and wheels and a scrolling strip of
 * item panels over them. CreatePanel supplies a TrolleyPanel for an item, and OnRefresh puts the
 * item's owned state and its approval and collection locks on that panel.
 */
using Engine.Interface;

namespace UI.Store;

/// <summary>Small kindnesses for guests, on a room service trolley. The approval controller counts those that are owned.</summary>
public sealed class HospitalityUpgradeStore : GenericStoreMenu
{
    public override string Id => "H2_Hospitality";

    public override void OnRefresh(IStoreItem item, StorePanel panel)
    {
        panel.UpdateIfOwned();
        panel.SetApprovalLock(item.Approval);
        panel.SetCollectionLock(item.CollectionLock);
    }

    protected override StorePanel CreatePanel() => TrolleyPanel.Create();

    /// <summary>
    /// The strip's numbers depend on the 216 by 240 size of TrolleyPanel: 4 * 216 + 3 * 26 = 942
    /// wide, 2 * 240 + 26 = 506 high. The second row starts at 130 + 266 = 396, exactly on the
    /// second tray.
    /// </summary>
    protected override void Layout() => this.With(Popup(
        Wheel().At(170, 622, 52, 52),
        Wheel().At(1058, 622, 52, 52),
        Kit.Surface(Surfaces.Inked(Theme.Mustard, 8)).At(142, 120, 16, 516),
        Kit.Surface(Surfaces.Inked(Theme.Mustard, 8)).At(1122, 120, 16, 516),
        Tray().At(150, 130, 980, 240),
        Tray().At(150, 396, 980, 240),
        (Scroller = Kit.Strip(columns: 4, rows: 2, 216, 240, 26)).At(169, 130, 942, 506),
        Kit.Sign("uiStoreHospitality", 640, 72, 280),
        Kit.Coins().At(180, 84, 140, 34),
        ApprovalDisplay.Create().At(980, 84, 124, 34),
        Kit.Close(Close).At(1121, 105, 42, 42)));

    private static Panel Wheel() => Kit.Surface(Surfaces.Inked(Theme.Plum, 26), Kit.Tray(Theme.Paper, 8).Middle(16, 16));

    private static Panel Tray() => Kit.Surface(Surfaces.Inked(Theme.Paper, 14), Kit.Tray(Theme.Mustard, 11).Bottom(54, 3, 3, 3));
}
