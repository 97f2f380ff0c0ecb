/*
 * Runs the statements of the other methods in one transaction and records those that changed rows.
 * Writes go through Execute, and reads through Scalar or Rows; all of them build their commands
 * with Command. The recorded changes can be passed to Repeat of another store, which runs them
 * again in order.
 */
using System.Globalization;
using Microsoft.Data.Sqlite;

namespace Backend;

/// <summary>All reads and writes of one transaction. It is rolled back unless <see cref="Commit"/> is called.</summary>
internal sealed partial class PlayerStore(SqliteConnection connection) : IDisposable
{
    /// <summary>
    /// Begins with the construction of the store, so the connection must be open by then.
    /// </summary>
    private readonly SqliteTransaction _transaction = connection.BeginTransaction();

    /// <summary>The statements that changed something, without the repeated ones.</summary>
    public List<Statement> Changes { get; } = [];

    public void Repeat(IEnumerable<Statement> statements)
    {
        foreach (Statement statement in statements)
        {
            using SqliteCommand command = Command(statement.Sql, statement.Values);
            // Bypasses Execute, so repeated statements don't enter Changes.
            command.ExecuteNonQuery();
        }
    }

    public void Commit() => _transaction.Commit();

    public void Dispose() => _transaction.Dispose();

    private void Execute(string sql, params ReadOnlySpan<(string Name, object? Value)> values)
    {
        using SqliteCommand command = Command(sql, values);
        // An update or delete that matches no row isn't recorded. The values are copied into an
        // array because a span can't outlive the call.
        if (command.ExecuteNonQuery() > 0)
            Changes.Add(new Statement(sql, [.. values]));
    }

    private T? Scalar<T>(string sql, params ReadOnlySpan<(string Name, object? Value)> values)
    {
        using SqliteCommand command = Command(sql, values);
        object? value = command.ExecuteScalar();
        // No row and a stored NULL both give the default: null for a string, 0 for a long.
        return value is null or DBNull ? default : (T)Convert.ChangeType(value, typeof(T), CultureInfo.InvariantCulture);
    }

    private List<T> Rows<T>(string sql, Func<SqliteDataReader, T> read, params ReadOnlySpan<(string Name, object? Value)> values)
    {
        using SqliteCommand command = Command(sql, values);
        using SqliteDataReader reader = command.ExecuteReader();
        // Everything is read before the reader is closed, so callers get a list that no longer
        // depends on the database.
        List<T> rows = [];
        while (reader.Read())
            rows.Add(read(reader));
        return rows;
    }

    private SqliteCommand Command(string sql, ReadOnlySpan<(string Name, object? Value)> values)
    {
        SqliteCommand command = connection.CreateCommand();
        // The library refuses to run a command that doesn't carry the connection's open
        // transaction.
        command.Transaction = _transaction;
        command.CommandText = sql;
        // A parameter can't be bound to a plain null; DBNull stands for NULL in SQL.
        foreach ((string name, object? value) in values)
            command.Parameters.AddWithValue(name, value ?? DBNull.Value);
        return command;
    }
}
