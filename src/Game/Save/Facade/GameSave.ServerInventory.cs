/*
 * Mirrors on the client the items the backend holds for the player, so the game can query them
 * without a request. The backend's full list replaces the local one in HandleUpdateInventory, and
 * between such updates single items are added or lose uses here. An item id names a kind of item
 * and can occur in several instances, while the instance id tells these apart. Changes made
 * through the add, remove and update methods raise the inventory event after the list has changed,
 * so listeners read the new state.
 */
using CheatsMenu.Attributes;

public sealed partial class GameSave
{
    private List<ServerInventoryItem> serverInventory = [];

    /// <summary>What the backend holds for the player: bought furniture, services, tickets, groceries.</summary>
    public static List<ServerInventoryItem> ServerInventory => Instance?.serverInventory ?? [];

    /// <summary>
    /// Also true for a durable item whose remaining uses are 0, since being in the list is what
    /// counts.
    /// </summary>
    public static bool IsServerInventoryItemAcquired(string itemId) => GetServerInventoryItem(itemId) is not null;

    /// <summary>
    /// Returns the first instance with that item id; others may exist with different remaining
    /// uses.
    /// </summary>
    public static ServerInventoryItem? GetServerInventoryItem([ContentId("item")] string itemId) =>
        Instance?.serverInventory.Find(item => item.ItemId == itemId);

    /// <summary>
    /// Null means there is no save; a save without the item gives an empty list.
    /// </summary>
    public static List<ServerInventoryItem>? GetServerInventoryItemList([ContentId("item")] string itemId) =>
        Instance?.serverInventory.FindAll(item => item.ItemId == itemId);

    /// <summary>Total uses; a durable item counts as one.</summary>
    public static int GetServerInventoryItemCount([ContentId("item")] string itemId) =>
        ServerInventory.Where(item => item.ItemId == itemId).Sum(item => Math.Max(item.RemainingUses, 1));

    /// <summary>An instance that still has uses not being sent to the backend.</summary>
    public static ServerInventoryItem? GetServerInventoryItemExcludeConsuming([ContentId("item")] string itemId) =>
        ServerInventory.Find(item => item.ItemId == itemId
            && (!BeingConsumed().TryGetValue(item.ItemInstanceId, out int uses) || item.RemainingUses < 1 || uses < item.RemainingUses));

    /// <param name="item">A new instance, or one that is held with a new count.</param>
    public static void AddServerItemToClient(ServerInventoryItem item)
    {
        if (Instance is not { } save)
            return;

        // The count is overwritten, not added: if 3 uses are held and the item arrives with 5, the
        // result is 5. Callers must therefore pass the new total.
        if (FindSame(save, item) is { } held)
            held.RemainingUses = item.RemainingUses;
        else
            save.serverInventory.Add(item);
        EventManager.Cloud.OnServerInventoryUpdated();
    }

    /// <summary>Removes one use, and the item itself after its last use.</summary>
    public static void RemoveServerItemFromClient(ServerInventoryItem item)
    {
        if (Instance is { } save)
            TakeUse(save, FindSame(save, item));
    }

    public static void RemoveServerItemFromClientById(string instanceId)
    {
        // Searches by instance id alone, for callers that don't have the item at hand.
        if (Instance is { } save)
            TakeUse(save, save.serverInventory.Find(item => item.ItemInstanceId == instanceId));
    }

    [Cheat("Compare Server and Client", "Inventory")]
    public static void CompareServerInvWithClientInv() => PlayFabClientPlugin.CompareServerToClientInventory();

    /// <summary>
    /// Both ids must match, so another instance of the same kind isn't changed by mistake.
    /// </summary>
    private static ServerInventoryItem? FindSame(GameSave save, ServerInventoryItem item) =>
        save.serverInventory.Find(held => held.ItemId == item.ItemId && held.ItemInstanceId == item.ItemInstanceId);

    private static void TakeUse(GameSave save, ServerInventoryItem? held)
    {
        // Nothing held means nothing changed, so no event is raised.
        if (held is null)
            return;

        // With 2 uses left, one remains and the item stays. With 1 it drops to 0 and is removed. A
        // durable item at 0 skips the decrement, which keeps the count from going negative, and is
        // removed at once.
        if (held.RemainingUses > 0)
            held.RemainingUses--;
        if (held.RemainingUses < 1)
            save.serverInventory.Remove(held);
        EventManager.Cloud.OnServerInventoryUpdated();
    }

    private void HandleUpdateInventory(List<ServerInventoryItem> items)
    {
        // Takes over the passed list itself, so later local additions and removals change that
        // same object.
        serverInventory = items;
        EventManager.Cloud.OnServerInventoryUpdated();
    }

    private void HandleItemsConsumed(List<ServerInventoryItem> items)
    {
        // Each entry takes one use whatever its RemainingUses says, so an instance with several
        // uses loses two if it is listed twice. The inventory event is raised per held entry, not
        // once for the batch.
        foreach (ServerInventoryItem item in items)
        {
            ConsumedInstance(item.ItemInstanceId);
            RemoveServerItemFromClient(item);
        }
    }
}
