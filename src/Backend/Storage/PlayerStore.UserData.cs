/*
 * Stores a player's saved texts by key, each with a seal computed from key and text. The seal is
 * the first eight bytes of a SHA-256 hash, read in a fixed byte order so that it is equal on every
 * machine. SaveCopies compares databases by these seals instead of the texts.
 */
using System.Buffers.Binary;
using System.Security.Cryptography;
using System.Text;

namespace Backend;

internal sealed partial class PlayerStore
{
    public Dictionary<string, string> UserData(string player) =>
        Rows("SELECT key, value FROM user_data WHERE player = $player ORDER BY rowid",
            row => KeyValuePair.Create(row.GetString(0), row.GetString(1)), ("$player", player))
        .ToDictionary(StringComparer.Ordinal);

    /// <summary>
    /// Text and seal have to change together, or the seal would no longer match. Overwriting keeps
    /// the row and thus its place in UserData.
    /// </summary>
    public void WriteUserData(string player, string key, string value) =>
        Execute("""
            INSERT INTO user_data (player, key, value, seal) VALUES ($player, $key, $value, $seal)
            ON CONFLICT (player, key) DO UPDATE SET value = $value, seal = $seal
            """, ("$player", player), ("$key", key), ("$value", value), ("$seal", SealOf(key, value)));

    public void RemoveUserData(string player, string key) =>
        Execute("DELETE FROM user_data WHERE player = $player AND key = $key", ("$player", player), ("$key", key));

    /// <summary>A checksum that detects damage to a stored text.</summary>
    internal static long SealOf(string key, string value) =>
        BinaryPrimitives.ReadInt64LittleEndian(SHA256.HashData(Encoding.UTF8.GetBytes($"{key}\n{value}")));
}
