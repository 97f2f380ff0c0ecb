/*
 * Checks what a login makes of a database that was copied, cut off from its log or written by a
 * newer game, and how much time passes between starts. The time tests set Now and Uptime, open a
 * backend and ask it for the time, which is stored for the next opening. Uptime pairs the number
 * of a boot with the time the machine has run since. Within one boot it is held against the clock;
 * after a new boot only the clock can tell how long the machine was off.
 */
using Microsoft.Data.Sqlite;

namespace Backend.Tests.Storage;

/// <summary>Databases that come from elsewhere, or that a crash has left behind.</summary>
public sealed class OpeningTests : BackendTest
{
    [Fact]
    public void A_database_restored_from_a_backup_opens_its_household_under_another_installation_id()
    {
        EmbeddedBackend backend = Open();
        LoginResult first = LogIn(backend, "the old computer");
        Write(backend, "player", "Ann");
        // Holds Ann but not Tom, so the check at the end shows that the backup was really used.
        byte[] backup = File.ReadAllBytes(Database);
        Write(backend, "player", "Tom");
        backend.Dispose();
        File.WriteAllBytes(Database, backup);

        backend = Open();
        // This login uses another device id than the first, yet must find the same player and
        // create no account.
        Assert.Equal(first with { NewlyCreated = false }, LogIn(backend));
        Assert.Equal("Ann", Read(backend).UserData["player"]);
    }

    [Theory]
    [InlineData(false, "Tom")]
    [InlineData(true, "Ann")]
    public void Damage_to_the_write_ahead_log_is_told(bool isDamaged, string kept)
    {
        EmbeddedBackend backend = OpenLoggedIn();
        Write(backend, "player", "Ann");
        byte[] database, log;
        using (SqliteConnection reader = Connect())
        {
            // A reader keeps the last commit in the log, as a crash right after it does.
            new SqliteCommand("BEGIN; SELECT count(*) FROM user_data", reader).ExecuteScalar();
            Write(backend, "player", "Tom");
            database = File.ReadAllBytes(Database);
            log = File.ReadAllBytes(Database + "-wal");
        }

        // Closing clears the log away, so the saved pair of files is put back only afterwards.
        backend.Dispose();
        if (isDamaged)
            new Random(3).NextBytes(log.AsSpan(100, 64));
        File.WriteAllBytes(Database, database);
        File.WriteAllBytes(Database + "-wal", log);

        backend = Open();
        Assert.Equal(isDamaged, LogIn(backend).HasLostChanges);
        Assert.Equal(kept, Read(backend).UserData["player"]);
        backend.Dispose();
        // The loss is told once; the login after that is an ordinary one.
        Assert.False(LogIn(Open()).HasLostChanges);
    }

    [Fact]
    public void A_database_with_a_newer_layout_is_left_untouched()
    {
        OpenLoggedIn().Dispose();
        using (SqliteConnection newer = Connect())
            new SqliteCommand("PRAGMA user_version = 1000", newer).ExecuteNonQuery();
        byte[] before = File.ReadAllBytes(Database);

        EmbeddedBackend backend = Open();
        backend.LoginDevice(Device, "os", "model", create: true, _ => Assert.Fail("Logged in"), _ => { });
        backend.Pump();
        Assert.Equal(StorageTrouble.FromNewerGame, backend.Problem?.Trouble);
        backend.Dispose();
        // Neither the refused login nor the closing may change a byte.
        Assert.Equal(before, File.ReadAllBytes(Database));
    }

    [Fact]
    public void Correcting_a_clock_that_was_decades_back_does_not_move_the_time()
    {
        DateTime start = Now;
        // The clock falls back 25 years and is then corrected in steps. The step from 25 to 20
        // years back looks like five years gone by, but none of it may count.
        foreach (int daysBack in (int[])[0, 25 * 365, 20 * 365, 1, 0])
        {
            Now = start.AddDays(-daysBack);
            using EmbeddedBackend backend = OpenLoggedIn();
            Assert.Equal(start, Ask<DateTime>(backend, backend.GetTime));
        }
    }

    /// <summary>
    /// In the same boot the running time decides: 23 hours by the clock and 1 hour of running count
    /// as 1. A lead of 100 hours is believed nevertheless, one of 50,000, more than five years, is
    /// not.
    /// </summary>
    [Theory]
    [InlineData(7, 23, 1, 1)] // the clock is set ahead between two starts
    [InlineData(7, -5, 1, 1)] // it is set back
    [InlineData(7, 10, 10, 10)] // the machine sleeps
    [InlineData(8, 10, 0, 10)] // it is switched off
    [InlineData(7, 100, 1, 100)] // the clock was days behind until now
    [InlineData(7, 50_000, 1, 1)] // a clock without a battery is corrected
    public void Only_time_that_the_machine_has_seen_passes_while_it_runs(long boot, int hoursByClock, int hoursUp, int passed)
    {
        DateTime start = Now;
        Uptime = new Uptime(7, TimeSpan.FromHours(3));
        using (EmbeddedBackend backend = OpenLoggedIn())
            Ask<DateTime>(backend, backend.GetTime);

        Now = start.AddHours(hoursByClock);
        Uptime = new Uptime(boot, TimeSpan.FromHours(3 + hoursUp));
        using EmbeddedBackend next = OpenLoggedIn();
        Assert.Equal(start.AddHours(passed), Ask<DateTime>(next, next.GetTime));
    }

    /// <summary>
    /// Eight hours are owed from the sitting before. One hour off is at most doubled to 2, ten
    /// become 18, and twenty stop at 23.5 instead of 28.
    /// </summary>
    [Theory]
    [InlineData(1, 2)] // a short break counts double
    [InlineData(10, 18)] // a night makes up for all
    [InlineData(20, 23.5)] // but doesn't become a day
    [InlineData(30, 30)]
    [InlineData(50, 58)]
    public void Absences_make_up_for_a_clock_that_was_corrected_in_play(int hoursOff, double passed)
    {
        DateTime start = Now;
        // From the first to the second opening the clock gains 9 hours but the machine only 1, so
        // 1 hour counts and 8 are owed. The third opening follows a new boot.
        foreach ((int boot, int clock, int up) in ((int, int, int)[])[(7, 0, 3), (7, 9, 4), (8, 9 + hoursOff, 0)])
        {
            Now = start.AddHours(clock);
            Uptime = new Uptime(boot, TimeSpan.FromHours(up));
            using EmbeddedBackend backend = OpenLoggedIn();
            Ask<DateTime>(backend, backend.GetTime);
        }

        using EmbeddedBackend last = OpenLoggedIn();
        // Clock and running time are as at the third opening, so this also shows that the hours
        // made up are not added twice.
        Assert.Equal(start.AddHours(1 + passed), Ask<DateTime>(last, last.GetTime));
    }

    /// <summary>
    /// The first gap of 100 hours counts in both cases. The second counts in full after 6 hours of
    /// running, giving 200, but after 1 hour only that hour is added, giving 101.
    /// </summary>
    [Theory]
    [InlineData(1, 101)] // the clock is set ahead again
    [InlineData(6, 200)] // the machine is put away after each evening
    public void Days_that_the_machine_has_not_seen_count_again_only_after_hours_of_running(int hoursUp, int passed)
    {
        DateTime start = Now;
        for (int i = 0; i < 3; i++)
        {
            Now = start.AddHours(100 * i);
            Uptime = new Uptime(7, TimeSpan.FromHours(3 + hoursUp * i));
            using EmbeddedBackend backend = OpenLoggedIn();
            Ask<DateTime>(backend, backend.GetTime);
        }

        using EmbeddedBackend last = OpenLoggedIn();
        Assert.Equal(start.AddHours(passed), Ask<DateTime>(last, last.GetTime));
    }

    private SqliteConnection Connect()
    {
        // Without pooling, disposing really closes the file, so that a test can read or replace it
        // afterwards.
        var connection = new SqliteConnection($"Data Source={Database};Pooling=False");
        connection.Open();
        return connection;
    }
}
