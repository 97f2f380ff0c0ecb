/*
 * Remembers how many of each prize are left in a player's pools, which are identified by data key
 * and pool id. A missing row stands for a full prize, so refilling just deletes rows and needs no
 * knowledge of the original numbers.
 */
namespace Backend;

internal sealed partial class PlayerStore
{
    /// <summary>How many of each prize are left, by its index in the pool; prizes never drawn are missing.</summary>
    public Dictionary<int, int> PoolLevels(string player, string dataKey, string poolId) =>
        Rows("SELECT reward_index, left FROM pool WHERE player = $player AND data_key = $key AND pool_id = $pool",
            row => KeyValuePair.Create(row.GetInt32(0), row.GetInt32(1)), ("$player", player), ("$key", dataKey), ("$pool", poolId))
        .ToDictionary();

    /// <summary>
    /// Takes the new count, not a difference. A count of 0 has to be stored as well, because
    /// without its row the prize would count as never drawn.
    /// </summary>
    public void SetPoolLevel(string player, string dataKey, string poolId, int index, int left) =>
        Execute("""
            INSERT INTO pool (player, data_key, pool_id, reward_index, left) VALUES ($player, $key, $pool, $index, $left)
            ON CONFLICT (player, data_key, pool_id, reward_index) DO UPDATE SET left = $left
            """, ("$player", player), ("$key", dataKey), ("$pool", poolId), ("$index", index), ("$left", left));

    public void RefillPool(string player, string dataKey, string poolId) =>
        Execute("DELETE FROM pool WHERE player = $player AND data_key = $key AND pool_id = $pool",
            ("$player", player), ("$key", dataKey), ("$pool", poolId));

    /// <summary>
    /// Pools under the given data key keep their levels; the player's pools under every other key
    /// start afresh.
    /// </summary>
    public void RefillAllPoolsBut(string player, string dataKey) =>
        Execute("DELETE FROM pool WHERE player = $player AND data_key <> $key", ("$player", player), ("$key", dataKey));
}
