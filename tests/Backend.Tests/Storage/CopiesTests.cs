/*
 * Plays short sittings, then damages the database or moves the clock, and checks which household
 * the next login offers or brings back. PlaySitting opens, writes and closes, and the closing
 * leaves a copy. StartLogin stops after one Pump, so that a test can read Problem before it
 * answers. The answer is RestoreCopy after damage, and UndoTimeLeap or KeepTimeLeap after a leap
 * of the clock; it needs another Pump to take effect.
 */
using Microsoft.Data.Sqlite;

namespace Backend.Tests.Storage;

/// <summary>The copy that is offered after damage is the latest one that holds a household.</summary>
public sealed class CopiesTests : BackendTest
{
    /// <summary>
    /// The entry that tells whether there is a household: a copy in which it is an empty list does
    /// not count as one.
    /// </summary>
    private const string Persons = "villagers_000";

    [Fact]
    public void A_household_of_the_first_sitting_comes_back_from_the_copy_made_on_closing()
    {
        PlaySitting("Ann");
        Assert.Equal("Ann", RestoreAfterDamage());
    }

    [Fact]
    public void A_copy_without_a_household_is_not_offered()
    {
        PlaySitting("[]");

        // Earlier versions made such copies.
        string copies = Directory.CreateDirectory(Path.Combine(DataFolder, "copies")).FullName;
        // Puts a copy without persons where the backend looks for copies. The problem expected
        // below carries no date, which means that there is nothing to restore.
        File.Copy(Database, Path.Combine(copies, "player-20310314-110000.db"));
        Assert.Equal(new StorageProblem(StorageTrouble.Damaged), OpenDamaged().Problem);
    }

    [Fact]
    public void A_copy_with_a_date_far_ahead_gives_way_to_later_ones_and_is_pruned()
    {
        // This copy gets a date in 2041. Sorted by date it would stay the newest for ten years and
        // outlive all the real ones.
        Now = Now.AddYears(10);
        PlaySitting("in the future");
        Now = Now.AddYears(-10);
        for (int day = 1; day <= 12; day++)
        {
            Now = Now.AddDays(1);
            PlaySitting($"day {day}");
        }

        Assert.Empty(Directory.GetFiles(Path.Combine(DataFolder, "copies"), "*-2041*"));
        Assert.Equal("day 12", RestoreAfterDamage());
    }

    [Fact]
    public void A_copy_does_not_take_over_the_log_of_a_database_that_is_gone()
    {
        PlaySitting("Ann");
        byte[] log;
        using (var other = new SqliteConnection($"Data Source={Database};Pooling=False"))
        {
            other.Open();
            new SqliteCommand("UPDATE user_data SET value = 'Tom'", other).ExecuteNonQuery();
            // The log has to be read while the connection is open, because SQLite merges it into
            // the database and deletes it when the last connection closes.
            log = File.ReadAllBytes(Database + "-wal");
        }

        File.Delete(Database);
        // Leaves a log with Tom but no database. If it stayed beside the restored copy, SQLite
        // could replay it and Tom would appear in place of Ann.
        File.WriteAllBytes(Database + "-wal", log);
        Assert.Equal("Ann", Restore(StartLogin()));
    }

    [Theory]
    [InlineData(true, "young", 0)]
    [InlineData(false, "older still", 3660)]
    public void After_a_clock_far_ahead_is_corrected_the_player_may_go_back(bool goesBack, string persons, int daysOn)
    {
        // One sitting at the true time, then eleven with the clock about ten years ahead, on days
        // 3650 to 3660.
        DateTime start = PlayAhead(3650, 3660);
        Now = start;
        using (EmbeddedBackend backend = StartLogin())
        {
            // The date in the problem is that of the last sitting before the leap, the point the
            // player can go back to.
            Assert.Equal(new StorageProblem(StorageTrouble.ClockWasAhead, start), backend.Problem);
            (goesBack ? (Action)backend.UndoTimeLeap : backend.KeepTimeLeap)();
            backend.Pump();
        }

        // Opens once more to show that the choice was stored. Going back gives the young household
        // at the start time; staying gives the last one, 3660 days on.
        EmbeddedBackend next = OpenLoggedIn();
        Assert.Equal(persons, Read(next).UserData[Persons]);
        Assert.Equal(start.AddDays(daysOn), Ask<DateTime>(next, next.GetTime));
    }

    [Fact]
    public void The_player_may_go_back_too_if_the_clock_is_corrected_while_the_machine_runs()
    {
        DateTime start = Now;
        Uptime = new Uptime(1, TimeSpan.FromHours(5));
        PlaySitting("young");
        (Now, Uptime) = (start.AddDays(10), new Uptime(2, TimeSpan.Zero));
        PlaySitting("old");
        (Now, Uptime) = (start.AddHours(2), new Uptime(2, TimeSpan.FromHours(1)));
        using (EmbeddedBackend backend = StartLogin())
        {
            // Between the last two sittings the clock falls by almost ten days though the same
            // boot has run for another hour, so the clock was wrong, not the machine restarted.
            Assert.Equal(new StorageProblem(StorageTrouble.ClockWasAhead, start), backend.Problem);
            backend.UndoTimeLeap();
            backend.Pump();
        }

        EmbeddedBackend next = OpenLoggedIn();
        Assert.Equal("young", Read(next).UserData[Persons]);
        // Two hours have really passed since the first sitting, so after going back the time is
        // the present one and not that of the copy.
        Assert.Equal(Now, Ask<DateTime>(next, next.GetTime));
    }

    [Theory]
    [InlineData(4)]
    [InlineData(7)]
    public void A_clock_that_was_ahead_for_some_days_of_play_is_noticed_too(int lastDay)
    {
        DateTime start = PlayAhead(3, lastDay);
        // The clock was 3 days ahead and is corrected 0.1 day after the last sitting. For day 4
        // this gives 4 - 3 + 0.1 = 1.1 days after the start.
        Now = start.AddDays(lastDay - 2.9);
        using EmbeddedBackend backend = StartLogin();
        Assert.Equal(new StorageProblem(StorageTrouble.ClockWasAhead, start), backend.Problem);
    }

    [Fact]
    public void A_clock_set_back_by_the_length_of_an_absence_long_ago_raises_no_question()
    {
        DateTime start = PlayAhead(3, 60);
        // Three days back from day 60 equals the gap after the first sitting, but 57 days of play
        // lie in between, so the two are not linked.
        Now = start.AddDays(57);
        Assert.Null(StartLogin().Problem);
    }

    /// <summary>
    /// Neither one day nor 25 years matches the absence of 30 days, so the absence is taken as
    /// real.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(25 * 365)]
    public void A_clock_set_back_after_a_real_absence_raises_no_question(int daysBack)
    {
        PlaySitting("before the holidays");
        Now = Now.AddDays(30);
        PlaySitting("after them");
        Now = Now.AddDays(-daysBack);
        Assert.Null(StartLogin().Problem);
    }

    /// <summary>A sitting, then one on each day from the first to the last of those on which the clock is ahead.</summary>
    private DateTime PlayAhead(int firstDay, int lastDay)
    {
        DateTime start = Now;
        PlaySitting("young");
        for (int day = firstDay; day <= lastDay; day++)
        {
            Now = start.AddDays(day);
            // The last sitting writes a text of its own, so that a test can tell it from those
            // before.
            PlaySitting(day < lastDay ? "old" : "older still");
        }

        return start;
    }

    private void PlaySitting(string persons)
    {
        using EmbeddedBackend backend = OpenLoggedIn();
        Ask<DateTime>(backend, backend.GetTime);
        Write(backend, Persons, persons);
    }

    private EmbeddedBackend OpenDamaged()
    {
        // Replaces the whole file with text that is no database.
        File.WriteAllText(Database, "nonsense");
        return StartLogin();
    }

    private EmbeddedBackend StartLogin()
    {
        EmbeddedBackend backend = Open();
        backend.LoginDevice(Device, "os", "model", create: true, _ => { }, _ => { });
        backend.Pump();
        return backend;
    }

    private string RestoreAfterDamage() => Restore(OpenDamaged());

    private static string Restore(EmbeddedBackend backend)
    {
        backend.RestoreCopy();
        backend.Pump();
        return Read(backend).UserData[Persons];
    }
}
