/*
 * Extends a connection with short forms for statements without parameters, each of which creates
 * and disposes its own command.
 */
using System.Globalization;
using Microsoft.Data.Sqlite;

namespace Backend;

/// <summary>Fixed statements outside a transaction.</summary>
internal static class Sql
{
    public static void Run(this SqliteConnection connection, string sql)
    {
        using SqliteCommand command = connection.CreateCommand();
        command.CommandText = sql;
        command.ExecuteNonQuery();
    }

    /// <returns>0 if there is no row.</returns>
    public static long Number(this SqliteConnection connection, string sql)
    {
        using SqliteCommand find = connection.CreateCommand();
        find.CommandText = sql;
        // Without a row the result is null, which converts to 0. A row holding NULL gives DBNull
        // and throws instead, so queries should use count(*) rather than max() on an empty table.
        return Convert.ToInt64(find.ExecuteScalar(), CultureInfo.InvariantCulture);
    }

    public static bool HasTable(this SqliteConnection connection, string name) =>
        connection.Number($"SELECT count(*) FROM sqlite_master WHERE type = 'table' AND name = '{name}'") > 0;
}
