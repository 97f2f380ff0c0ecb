/*
 * Sells all equipment from one shelf and lays a tab for each room over it. A room is known
 * throughout by its index in s_rooms: SetData builds the tabs in that order, RoomOf turns an item
 * id into the index, JumpToRoom turns the index into a place on the shelf, and a purchase uses it
 * to pick the celebration. Layout has to run before SetData, because it creates the tabs.
 */
namespace UI.Store;

/// <summary>Sells equipment for the kitchen, the office and the workshop. Owning it speeds up the careers there.</summary>
public sealed class CareerUpgradeStore : GenericStoreMenu
{
    private const string Workshop = "Workshop";

    /// <summary>The id of a piece of equipment begins with the name of its room.</summary>
    private static readonly (string Name, string Icon, string Celebration)[] s_rooms =
    [
        ("Kitchen", "career-Kitchen", "CelebratingKitchenUpgrade"),
        ("Office", "career-Office", "CelebratingOfficeUpgrade"),
        (Workshop, "career-WorkShop", "CelebratingWorkshopUpgrade"),
    ];

    private TabRow _tabs = null!;

    public override string Id => "Career";

    public override void SetData()
    {
        base.SetData();
        _tabs.Show([.. s_rooms.Select(static room => new TabData("uiStore" + room.Name, room.Icon))]);
    }

    public override void OnBuyClicked(IStoreItem item, StorePanel panel)
    {
        // Without the room the purchase is never started; the popup gets its own text key and the
        // room's name instead.
        if (item.Id.StartsWith(Workshop, StringComparison.Ordinal) && !RoomManager.HaveWorkshop())
            InvalidGenerationPopup.Show(item, panel.Picture, "CantPurchaseNoWorkshop", Utils.Localize("uiStoreWorkshop"));
        else
            base.OnBuyClicked(item, panel);
    }

    public override void OnRefresh(IStoreItem item, StorePanel panel) => panel.UpdateIfOwned();

    public override void HandleItemsPurchased(IStoreItem item, StorePanel? panel, List<ServerInventoryItem> serverItems)
    {
        // An id that matches no room gives -1, and then nobody celebrates.
        if (RoomOf(item) is >= 0 and var room)
            VillagerManager.Instance.MakeAllVillagersDoIt(s_rooms[room].Celebration, 0, int.MaxValue, VillagerGender.none, 0);
    }

    protected override void Layout() =>
        this.With(Shop("uiStoreCareer", Theme.Denim,
            (_tabs = Kit.Tabs(JumpToRoom, 124, 68)).At(22, 56, 400, 68),
            Kit.Text("uiStoreCareerUse", 17, Theme.Soft, Engine.Text.TextAlign.Right).At(440, 76, 620, 28)));

    // All equipment stands on one shelf; the tabs only mark places on it.
    protected override void OnFrame()
    {
        // The first visible panel decides which tab is open. While none is visible, the open tab
        // stays as it was.
        if (Scroller.Visible<StorePanel>().FirstOrDefault() is { } first)
            _tabs.Open = RoomOf(first.StoreItem);
    }

    /// <summary>
    /// An id that begins with "Office" gives 1.
    /// </summary>
    private static int RoomOf(IStoreItem item) => Array.FindIndex(s_rooms, room => item.Id.StartsWith(room.Name, StringComparison.Ordinal));

    /// <summary>
    /// Searches the list that also fills the shelf, so the index found is the panel's position.
    /// </summary>
    private void JumpToRoom(int room) => Scroller.JumpToItem(ListItems().ToList().FindIndex(item => RoomOf(item) == room));
}
