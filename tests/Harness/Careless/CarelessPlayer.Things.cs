/*
 * Carries out longer errands that need several right clicks in a row. Each method first makes sure
 * that the player's own house is open. Buying then calls the purchase directly, while using,
 * furnishing and building open a bar or the store by its button, wait, and click or drag what they
 * find. An errand simply ends where a step isn't possible.
 */
using System.Numerics;
using Engine;
using Engine.Interface;
using UI.Store;

namespace Harness.Careless;

/// <content>
/// Buys anything and uses it on anybody, puts furniture anywhere, and orders rooms. Clicks alone would hardly ever get that far.
/// </content>
public sealed partial class CarelessPlayer
{
    private void Buy()
    {
        if (!HasWorld())
            return;
        // Half the time an item with a price that the inventory doesn't hide, otherwise a piece of
        // furniture.
        IStoreItem item = _random.Next(2) == 0
            ? Pick(DataStorage.VillagerItems.FindAll(item => item.Cost > 0 && !item.HideInInventory))
            : Pick(StoreListing.Items("Furniture"));
        Tell($"buys {item.Id}");
        Purchase.Start(item);
        Live(0.5);
    }

    private void UseSomething()
    {
        // The click stands last, so that the pantry opens only when all else allows it.
        if (!HasWorld() || !InventoryBar.IsNotNull() || Sight.TopWindow() is not null || !TryClick("uiHudPantry"))
            return;
        Live(1.2);
        if (AnyTile() is not { } tile)
            return;
        Click(tile.Point, tile.Name);
        // Looked for only now, with the bar open, so that nobody covered by it is chosen.
        if (FindFreePoint() is { } somebody)
            Click(somebody, "somebody, to use it on");
    }

    private void Furnish()
    {
        if (!HasWorld() || Sight.TopWindow() is not null || !TryClick("uiHudDecorate"))
            return;
        Live(1.2);
        if (AnyTile() is { } tile)
            Drag(tile, AnySpot());
    }

    /// <summary>
    /// Nothing comes back when no tile can be pressed, which spares Pick an empty list.
    /// </summary>
    private (Vector2 Point, string Name)? AnyTile()
    {
        (Vector2, string)[] tiles =
        [
            .. World.FindAll<InventoryItemUI>().Select(tile => (Point: Sight.PressPoint((RectTransform)tile.Transform), tile.ID))
                .Where(tile => tile.Point is not null).Select(tile => (tile.Point!.Value, tile.ID)),
        ];
        return tiles.Length > 0 ? Pick(tiles) : null;
    }

    private void Build()
    {
        if (!HasWorld() || Sight.TopWindow() is not null || !TryClick("uiHudStore"))
            return;
        Live(1);
        if (!TryClick(GameController.IsSecondHouse() ? "uiStoreResortRooms" : "uiStoreHome"))
            return;
        Live(1);
        // Inactive panels count too, so rooms under a tab that isn't open can be chosen; the first
        // click below opens it.
        List<RoomPanel> rooms = World.FindAll<RoomPanel>(includeInactive: true);
        if (rooms.Count == 0)
            return;
        RoomPanel room = Pick(rooms);
        // Takes the id up to its first underscore from position 3 on, which skips the one in
        // "h2_": an id like "h2_attic_large" would give "h2_attic", not "h2". An id without such
        // an underscore throws.
        string id = room.StoreItem.Id, place = id[..id.IndexOf('_', "h2_".Length)];
        // The order matters: the tab of the place, the room, its buy button, then the
        // confirmation, each reachable only after the one before.
        Target[] buttons = ["uiRooms" + place, id, room.BuyButton, "uiStoreBuy"];
        foreach (Target button in buttons)
        {
            if (!TryClick(button))
                return;
            Live(0.6);
        }
    }
}
