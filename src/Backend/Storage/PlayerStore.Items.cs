/*
 * Stores the item instances of each player, with optional uses, expiry and custom data. Reads
 * share one column list and ReadItem, which turns a row into an ItemInstance. Expired items are
 * deleted when Items lists a player's inventory; the other lookups don't check the time.
 */
using Microsoft.Data.Sqlite;
using Newtonsoft.Json;

namespace Backend;

internal sealed partial class PlayerStore
{
    /// <summary>
    /// The order is a contract: ReadItem reads by position, and AddItem lists its values in the
    /// same order after player and expires. A new column has to be added in all three places.
    /// </summary>
    private const string Columns = "instance_id, item_id, class, remaining_uses, display_name, unit_currency, unit_price, custom_data";

    /// <summary>Oldest first, without expired items.</summary>
    public List<ItemInstance> Items(string player, DateTime now)
    {
        // An item that expires exactly now is already gone. Items without an expiry stay, since
        // comparing NULL is never true. This makes the listing a write, which is recorded in
        // Changes if it deletes something.
        Execute("DELETE FROM item WHERE player = $player AND expires <= $now", ("$player", player), ("$now", now.Ticks));
        return Rows($"SELECT {Columns} FROM item WHERE player = $player ORDER BY seq", ReadItem, ("$player", player));
    }

    /// <summary>
    /// Null if the instance doesn't exist or belongs to another player.
    /// </summary>
    public ItemInstance? FindItem(string player, string instanceId) =>
        Rows($"SELECT {Columns} FROM item WHERE player = $player AND instance_id = $instance", ReadItem,
            ("$player", player), ("$instance", instanceId)).FirstOrDefault();

    /// <summary>
    /// Only an item with counted uses and no expiry qualifies, so uses added to it can't vanish
    /// with a time limit. Of several, the one with the lowest seq is taken.
    /// </summary>
    public ItemInstance? FindStack(string player, string itemId) =>
        Rows($"""
            SELECT {Columns} FROM item
            WHERE player = $player AND item_id = $item AND remaining_uses IS NOT NULL AND expires IS NULL ORDER BY seq LIMIT 1
            """, ReadItem, ("$player", player), ("$item", itemId)).FirstOrDefault();

    /// <summary>
    /// Expiry is stored in ticks, the unit that Items compares with; null means that the item
    /// doesn't expire. Custom data becomes JSON text, or NULL if there is none.
    /// </summary>
    public void AddItem(string player, ItemInstance item, DateTime? expires) =>
        Execute($"""
            INSERT INTO item (player, expires, {Columns})
            VALUES ($player, $expires, $instance, $item, $class, $uses, $name, $currency, $price, $custom)
            """,
            ("$player", player), ("$expires", expires?.Ticks), ("$instance", item.ItemInstanceId), ("$item", item.ItemId),
            ("$class", item.ItemClass), ("$uses", item.RemainingUses), ("$name", item.DisplayName), ("$currency", item.UnitCurrency),
            ("$price", (long)item.UnitPrice), ("$custom", item.CustomData is null ? null : JsonConvert.SerializeObject(item.CustomData)));

    /// <summary>
    /// Setting 0 keeps the row, and FindStack still finds it; removing a used-up item is up to the
    /// caller.
    /// </summary>
    public void SetUses(string instanceId, int uses) =>
        Execute("UPDATE item SET remaining_uses = $uses WHERE instance_id = $instance", ("$uses", uses), ("$instance", instanceId));

    public void RemoveItem(string instanceId) => Execute("DELETE FROM item WHERE instance_id = $instance", ("$instance", instanceId));

    public void RemoveItemsOf(string player, string itemId) =>
        Execute("DELETE FROM item WHERE player = $player AND item_id = $item", ("$player", player), ("$item", itemId));

    public void RemoveAllItems(string player) => Execute("DELETE FROM item WHERE player = $player", ("$player", player));

    private static ItemInstance ReadItem(SqliteDataReader row) => new()
    {
        ItemInstanceId = row.GetString(0),
        ItemId = row.GetString(1),
        ItemClass = Text(row, 2),
        RemainingUses = row.IsDBNull(3) ? null : row.GetInt32(3),
        DisplayName = Text(row, 4),
        UnitCurrency = Text(row, 5),
        UnitPrice = (uint)row.GetInt64(6),
        CustomData = Text(row, 7) is { } custom ? JsonConvert.DeserializeObject<Dictionary<string, string>>(custom) : null,
    };

    /// <summary>
    /// GetString throws on NULL, so columns that may be empty are read through this.
    /// </summary>
    private static string? Text(SqliteDataReader row, int column) => row.IsDBNull(column) ? null : row.GetString(column);
}
