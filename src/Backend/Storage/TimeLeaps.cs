using Microsoft.Data.Sqlite;

namespace Backend;

/// <summary>
/// A device clock that is far ahead looks like a long absence, and the household lives through it. Only the correction of the clock tells
/// the two apart, so the database is copied before every long absence.
/// </summary>
internal sealed class TimeLeaps(string folder, Func<DateTime> utcNow)
{
    /// <summary>An absence of a day brings the household twelve years, a shorter one at most two.</summary>
    private static readonly TimeSpan s_shortestLeap = TimeSpan.FromHours(23);

    /// <summary>The corrected clock may be in another time zone.</summary>
    private static readonly TimeSpan s_tolerance = TimeSpan.FromHours(12);

    /// <summary>Less wears off by itself, as server time falls in with the device's clock during the next absences.</summary>
    private static readonly TimeSpan s_lastingError = TimeSpan.FromDays(2);

    private readonly SaveCopies _copies = new(folder, utcNow);

    /// <param name="FileName">The copy of the database from before the leap.</param>
    /// <param name="From">The server time in that copy.</param>
    public sealed record Leap(string FileName, DateTime From);

    /// <summary>Call it before the first server time of a run is told.</summary>
    public void CopyIfLeaping(SqliteConnection connection)
    {
        if (utcNow() - LastTime(connection) >= s_shortestLeap)
            _copies.Make(connection);
    }

    /// <returns>The leap that the device's clock has taken back, or null.</returns>
    public Leap? FindMistaken(SqliteConnection connection)
    {
        TimeSpan error = LastTime(connection) - utcNow();
        return error >= s_tolerance
            ? _copies.Sound().Where(copy => IsAhead(copy.MadeAt)).Select(Read).FirstOrDefault(leap => IsWorthUndoing(leap, error))
            : null;
    }

    /// <summary>The player has decided, and isn't asked again.</summary>
    public void ForgetMistaken() => _copies.Delete(copy => IsAhead(copy.MadeAt));

    public void ForgetAll() => _copies.DeleteAll();

    private bool IsAhead(DateTime time) => time - utcNow() >= s_tolerance;

    /// <summary>After a real absence as long as that, the household from before would live through the same years again.</summary>
    private bool IsWorthUndoing(Leap leap, TimeSpan error)
    {
        TimeSpan absence = utcNow() - leap.From;
        return absence > -s_tolerance && (absence < s_shortestLeap || error >= s_lastingError);
    }

    private static Leap Read(SaveCopies.Copy copy)
    {
        using SqliteConnection connection = PlayerDatabase.ForReading(copy.FileName);
        connection.Open();
        return new Leap(copy.FileName, LastTime(connection));
    }

    private static DateTime LastTime(SqliteConnection connection) =>
        new(connection.Number($"SELECT value FROM meta WHERE name = '{EmbeddedBackend.LastTime}'"), DateTimeKind.Utc);
}
