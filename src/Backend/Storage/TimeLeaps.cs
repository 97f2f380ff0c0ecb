using Microsoft.Data.Sqlite;

namespace Backend;

/// <summary>
/// A device clock that is far ahead looks like a long absence, and the household lives through it. Only the correction of the clock tells
/// the two apart, so the database is copied before every long absence.
/// </summary>
internal sealed class TimeLeaps(string folder, Func<DateTime> utcNow)
{
    /// <summary>A smaller error wears off by itself, as server time falls in with the device's clock during the next absences.</summary>
    public static readonly TimeSpan Shortest = TimeSpan.FromDays(2);

    /// <summary>How long somebody may play with a wrong clock.</summary>
    private static readonly TimeSpan s_longestError = TimeSpan.FromDays(30);

    /// <summary>The corrected clock may be in another time zone.</summary>
    private static readonly TimeSpan s_tolerance = TimeSpan.FromDays(1);

    private readonly SaveCopies _copies = new(folder, utcNow);

    /// <param name="FileName">The copy of the database from before the leap.</param>
    /// <param name="From">The server time in that copy.</param>
    /// <param name="To">What the device's clock said then.</param>
    public sealed record Leap(string FileName, DateTime From, DateTime To);

    /// <summary>Call it before the first server time of a run is told.</summary>
    public void CopyIfLeaping(SqliteConnection connection)
    {
        // Server time may be behind the device's clock already.
        var behind = TimeSpan.FromTicks(Math.Max(-Meta(connection, EmbeddedBackend.TimeOffset), 0));
        if (utcNow() - LastTime(connection) - behind >= Shortest)
            _copies.Make(connection);
    }

    /// <returns>The leap that the device's clock has taken back, or null.</returns>
    public Leap? FindMistaken(SqliteConnection connection)
    {
        TimeSpan takenBack = LastTime(connection) - utcNow();
        if (takenBack < Shortest)
            return null;

        DateTime now = utcNow();
        List<Leap> past = [.. _copies.Sound().Select(Read).Where(leap => leap.From - now < s_tolerance)];
        return past.Find(leap => leap.To > now) ?? past.Take(1).FirstOrDefault(IsTakenBack);

        // After some days of play with the wrong clock, the right one has passed the time of the copy.
        bool IsTakenBack(Leap newest) =>
            now - newest.From < s_longestError && (newest.To - newest.From - takenBack).Duration() < s_tolerance;
    }

    /// <summary>Also when the player has decided: nobody is asked again because of an absence before that.</summary>
    public void ForgetAll() => _copies.DeleteAll();

    private static Leap Read(SaveCopies.Copy copy)
    {
        using SqliteConnection connection = DatabaseFile.ForReading(copy.FileName);
        connection.Open();
        return new Leap(copy.FileName, LastTime(connection), copy.MadeAt);
    }

    private static DateTime LastTime(SqliteConnection connection) => new(Meta(connection, EmbeddedBackend.LastTime), DateTimeKind.Utc);

    private static long Meta(SqliteConnection connection, string name) =>
        connection.Number($"SELECT value FROM meta WHERE name = '{name}'");
}
