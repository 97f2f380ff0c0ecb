/*
 * Creates the tables and brings older files up to date. The layout number is also the index of the
 * next step to run, so the order of the steps must stay fixed. PlayerDatabase first turns away
 * intact files with a higher number, then calls Upgrade before the database is mirrored in memory.
 */
using Microsoft.Data.Sqlite;

namespace Backend;

/// <summary>The tables. The file's "user_version" is its layout number: how many of the steps it has been through.</summary>
internal static class DatabaseLayout
{
    // Never change a step; add one. Files from before the layout had a number already have the first step's tables.
    private static readonly string[] s_steps =
    [
        """
        CREATE TABLE IF NOT EXISTS meta (name TEXT PRIMARY KEY, value INTEGER NOT NULL) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS player (
            id TEXT PRIMARY KEY, device_id TEXT UNIQUE, social_id TEXT UNIQUE, newgame_done INTEGER NOT NULL DEFAULT 0) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS user_data (
            player TEXT NOT NULL REFERENCES player (id) ON DELETE CASCADE, key TEXT NOT NULL, value TEXT NOT NULL,
            seal INTEGER NOT NULL, PRIMARY KEY (player, key));
        CREATE TABLE IF NOT EXISTS balance (
            player TEXT NOT NULL REFERENCES player (id) ON DELETE CASCADE, code TEXT NOT NULL, amount INTEGER NOT NULL,
            PRIMARY KEY (player, code)) WITHOUT ROWID;
        CREATE TABLE IF NOT EXISTS item (
            seq INTEGER PRIMARY KEY AUTOINCREMENT, instance_id TEXT NOT NULL UNIQUE,
            player TEXT NOT NULL REFERENCES player (id) ON DELETE CASCADE,
            item_id TEXT NOT NULL, class TEXT, remaining_uses INTEGER, display_name TEXT, unit_currency TEXT,
            unit_price INTEGER NOT NULL DEFAULT 0, custom_data TEXT, expires INTEGER);
        CREATE INDEX IF NOT EXISTS item_of_player ON item (player, item_id);
        CREATE TABLE IF NOT EXISTS pool (
            player TEXT NOT NULL REFERENCES player (id) ON DELETE CASCADE, data_key TEXT NOT NULL, pool_id TEXT NOT NULL,
            reward_index INTEGER NOT NULL, left INTEGER NOT NULL,
            PRIMARY KEY (player, data_key, pool_id, reward_index)) WITHOUT ROWID;
        """,
        "ALTER TABLE balance ADD COLUMN unsent INTEGER NOT NULL DEFAULT 0;",
    ];

    /// <summary>
    /// With two steps, 2 is up to date and 3 or more is newer.
    /// </summary>
    public static bool IsFromNewerGame(SqliteConnection connection) => NumberOf(connection) > s_steps.Length;

    /// <summary>
    /// Does nothing to a file that is up to date.
    /// </summary>
    public static void Upgrade(SqliteConnection connection)
    {
        // Each step commits together with its number, so an interrupted one leaves neither behind
        // and runs again next time. Otherwise the added column could exist under the old number,
        // and adding it again would fail. A file at 0 runs both steps and ends at 2; one at 1 runs
        // only the second.
        for (long step = NumberOf(connection); step < s_steps.Length; step++)
            connection.Run($"BEGIN IMMEDIATE; {s_steps[step]} PRAGMA user_version = {step + 1}; COMMIT;");
    }

    /// <summary>
    /// SQLite reports 0 for a new file, which therefore starts at the first step.
    /// </summary>
    private static long NumberOf(SqliteConnection connection) => connection.Number("PRAGMA user_version");
}
