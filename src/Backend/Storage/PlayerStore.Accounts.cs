/*
 * Links accounts to devices and social ids, and keeps the named numbers in the meta table. A
 * caller normally looks up an account by device, then tries to move an existing one there, and
 * creates a new one only if both give null. Later calls use the returned player id as their key.
 * The lookups give null when no row matches.
 */
namespace Backend;

internal sealed partial class PlayerStore
{
    private static readonly string[] s_currencies = ["CN", "FD", "PF", "TF", "GM", "LS", "TP"];

    public string? PlayerOfDevice(string deviceId) =>
        Scalar<string>("SELECT id FROM player WHERE device_id = $device", ("$device", deviceId));

    /// <summary>
    /// A database that doesn't know this device was restored from a backup or comes from another machine: its fullest account moves here.
    /// </summary>
    /// <returns>Null if no account belongs to any device.</returns>
    public string? MoveToDevice(string deviceId)
    {
        // Fullest means the greatest total length of saved values. total() gives 0 for an account
        // without any, so with lengths of 0, 500 and 90 the second account moves. Accounts without
        // a device are not candidates.
        Execute("""
            UPDATE player SET device_id = $device WHERE id = (
                SELECT id FROM player WHERE device_id IS NOT NULL
                ORDER BY (SELECT total(length(value)) FROM user_data WHERE user_data.player = player.id) DESC LIMIT 1)
            """, ("$device", deviceId));
        return PlayerOfDevice(deviceId);
    }

    public string? PlayerOfSocial(string socialId) =>
        Scalar<string>("SELECT id FROM player WHERE social_id = $social", ("$social", socialId));

    public bool AnyPlayer() => Scalar<long>("SELECT count(*) FROM player") > 0;

    /// <summary>A new account knows every currency from the start, so that the game accepts gains of each.</summary>
    public string CreatePlayer(string deviceId)
    {
        // The first 16 of the GUID's 32 hexadecimal digits, in upper case.
        string player = Guid.NewGuid().ToString("N")[..16].ToUpperInvariant();
        Execute("INSERT INTO player (id, device_id) VALUES ($player, $device)", ("$player", player), ("$device", deviceId));
        // Adding 0 creates the balance rows. SetUnsent only updates existing rows, so it would
        // skip a currency without one.
        foreach (string code in s_currencies)
            AddBalance(player, code, 0);
        return player;
    }

    public string? SocialOf(string player) => Scalar<string>("SELECT social_id FROM player WHERE id = $player", ("$player", player));

    public void SetSocial(string player, string? socialId)
    {
        // Taking the id from its former holder first leaves one player at most with it. For null
        // this matches nothing, as NULL equals nothing in SQL, and the next statement just unlinks
        // the player.
        Execute("UPDATE player SET social_id = NULL WHERE social_id = $social", ("$social", socialId));
        Execute("UPDATE player SET social_id = $social WHERE id = $player", ("$social", socialId), ("$player", player));
    }

    /// <summary>
    /// The account stays in the table, but neither PlayerOfDevice nor MoveToDevice finds it any
    /// more.
    /// </summary>
    public void ForgetDevice(string player) => Execute("UPDATE player SET device_id = NULL WHERE id = $player", ("$player", player));

    public void DeletePlayer(string player) => Execute("DELETE FROM player WHERE id = $player", ("$player", player));

    public bool HasNewGame(string player) =>
        Scalar<long>("SELECT newgame_done FROM player WHERE id = $player", ("$player", player)) != 0;

    public void SetNewGame(string player, bool done) =>
        Execute("UPDATE player SET newgame_done = $done WHERE id = $player", ("$done", done), ("$player", player));

    /// <summary>
    /// Gives 0 for a name that was never written, the same as for a stored 0.
    /// </summary>
    public long ReadMeta(string name) => Scalar<long>("SELECT value FROM meta WHERE name = $name", ("$name", name));

    public void WriteMeta(string name, long value) =>
        Execute("INSERT INTO meta (name, value) VALUES ($name, $value) ON CONFLICT (name) DO UPDATE SET value = $value",
            ("$name", name), ("$value", value));
}
