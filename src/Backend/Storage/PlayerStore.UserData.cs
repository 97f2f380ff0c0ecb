namespace Backend;

internal sealed partial class PlayerStore
{
    public Dictionary<string, string> UserData(string player) =>
        Rows("SELECT key, value FROM user_data WHERE player = $player ORDER BY rowid",
            row => KeyValuePair.Create(row.GetString(0), row.GetString(1)), ("$player", player))
        .ToDictionary(StringComparer.Ordinal);

    public void WriteUserData(string player, string key, string value) =>
        Execute("""
            INSERT INTO user_data (player, key, value) VALUES ($player, $key, $value)
            ON CONFLICT (player, key) DO UPDATE SET value = $value
            """, ("$player", player), ("$key", key), ("$value", value));

    public void RemoveUserData(string player, string key) =>
        Execute("DELETE FROM user_data WHERE player = $player AND key = $key", ("$player", player), ("$key", key));
}
