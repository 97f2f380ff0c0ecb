/*
 * Alters the database file, its timestamp or its side files behind the back of an open backend,
 * then writes or closes and checks what a later opening finds. Where the content was changed, the
 * backend must set the found file aside in the damaged folder and write the household again from
 * what it holds in memory. FoundFile then names that file, across restarts, until ForgetFoundFile
 * is called. Where the content is the same, nothing may be set aside or reported.
 */
namespace Backend.Tests.Storage;

/// <summary>Nothing played is lost when another program touches the database while the game runs.</summary>
public sealed class ChangedInPlayTests : BackendTest
{
    /// <summary>
    /// Exists only once something has been set aside, which is why some tests check that the folder
    /// is absent.
    /// </summary>
    private string DamagedFolder => Path.Combine(DataFolder, "damaged");

    /// <summary>
    /// The flag decides who has to notice the change: the next write, or, if there is none, the
    /// closing itself.
    /// </summary>
    [Theory]
    [InlineData("replaced", false)]
    [InlineData("replaced", true)]
    [InlineData("rewritten", false)]
    [InlineData("rewritten", true)]
    [InlineData("cut to half", false)]
    [InlineData("cut to half", true)]
    [InlineData("emptied", false)]
    [InlineData("emptied", true)]
    public void The_household_is_written_anew_and_what_was_found_is_kept(string change, bool isClosedNext)
    {
        EmbeddedBackend backend = OpenLoggedIn();
        RunForAnswer(backend, "NewGame");
        // An earlier state of the file, taken before the villagers are written. Put back later, it
        // is a readable database that lacks them.
        byte[] backup = File.ReadAllBytes(Database);
        // Each value is over 6,000 characters long, so the household spreads over many database
        // pages.
        for (int batch = 0; batch < 20; batch++)
            Write(backend, $"villagers_{batch:D3}", string.Join(' ', Enumerable.Range(batch * 1000, 1500)));
        PlayerData played = Read(backend);

        byte[] found = Change(change, backup);
        if (!isClosedNext)
            Write(backend, "player", "Ann");
        backend.Dispose();

        // Exactly one file is set aside, and it holds byte for byte what the other program left.
        Assert.Equal(found, File.ReadAllBytes(Assert.Single(Directory.GetFiles(DamagedFolder))));
        backend = OpenLoggedIn();
        Assert.Equal(Directory.GetFiles(DamagedFolder)[0], backend.FoundFile);
        PlayerData stored = Read(backend);
        Assert.Equal(isClosedNext ? null : "Ann", stored.UserData.GetValueOrDefault("player"));
        // The player entry is left out because it was written after the snapshot in played was
        // taken.
        Assert.Equal(played.UserData, stored.UserData.Where(pair => pair.Key != "player"));
        Assert.Equal(played.Currencies, stored.Currencies);
        Assert.Equal(played.Inventory.Select(item => item.ItemInstanceId), stored.Inventory.Select(item => item.ItemInstanceId));
        backend.ForgetFoundFile();
        backend.Dispose();
        // The report is gone after another restart too, so forgetting it is stored and not just
        // noted in memory.
        Assert.Null(Open().FoundFile);
    }

    [Fact]
    public void Damage_that_leaves_no_trace_costs_nothing_since_the_copy_on_closing_comes_from_memory()
    {
        EmbeddedBackend backend = OpenLoggedIn();
        Write(backend, "villagers_000", "Ann");
        Write(backend, "villagers_000", "Ann, Tom");
        DateTime written = File.GetLastWriteTimeUtc(Database);
        // Zeros of the same length, with the old write time put back, leave neither size nor time
        // to give the change away. The backend closes without noticing.
        File.WriteAllBytes(Database, new byte[new FileInfo(Database).Length]);
        File.SetLastWriteTimeUtc(Database, written);
        backend.Dispose();

        backend = Open();
        backend.LoginDevice(Device, "os", "model", create: true, _ => { }, _ => { });
        backend.Pump();
        // The Pump before this one runs the login into the damage; the one after it carries out
        // the restoring.
        backend.RestoreCopy();
        backend.Pump();
        Assert.Equal("Ann, Tom", Read(backend).UserData["villagers_000"]);
    }

    [Fact]
    public void A_program_that_leaves_the_same_household_is_not_told_of()
    {
        EmbeddedBackend backend = OpenLoggedIn();
        Write(backend, "player", "Ann");
        // Changes only the timestamp, so a check that went by time alone would raise a false
        // report.
        File.SetLastWriteTimeUtc(Database, Now);
        Write(backend, "player", "Tom");
        File.Copy(Database, Database + "-new");
        // The path now leads to another file with equal content. The next write has to reach this
        // one, or Rex would be missing after the restart.
        File.Move(Database + "-new", Database, overwrite: true);
        Write(backend, "pet", "Rex");
        backend.Dispose();

        Assert.False(Directory.Exists(DamagedFolder));
        backend = OpenLoggedIn();
        Assert.Null(backend.FoundFile);
        Assert.Equal(("Tom", "Rex"), (Read(backend).UserData["player"], Read(backend).UserData["pet"]));
    }

    /// <summary>
    /// SQLite keeps its write-ahead log and the shared index of that log in these side files while
    /// a database is in use.
    /// </summary>
    [Theory]
    [InlineData("-wal")]
    [InlineData("-shm")]
    public void The_file_is_opened_anew_when_what_belongs_to_it_was_deleted(string suffix)
    {
        EmbeddedBackend backend = OpenLoggedIn();
        Write(backend, "player", "Ann");
        File.Delete(Database + suffix);
        Write(backend, "player", "Tom");

        Assert.True(File.Exists(Database + suffix));
        Assert.False(Directory.Exists(DamagedFolder));
        Assert.Equal("Tom", Read(backend).UserData["player"]);
    }

    [Fact]
    public async Task A_game_that_waits_is_not_let_in_while_the_household_is_written_anew()
    {
        EmbeddedBackend backend = OpenLoggedIn();
        bool isOver = false;
        // Plays a second game that tries without pause to take the lock file, and returns true as
        // soon as it succeeds once.
        Task<bool> waiting = Task.Run(() =>
        {
            while (!Volatile.Read(ref isOver))
            {
                try
                {
                    new FileStream(Path.Combine(DataFolder, "game.lock"), FileMode.Open, FileAccess.ReadWrite, FileShare.None).Dispose();
                    return true;
                }
                catch (IOException)
                {
                    // It is locked, as it should be.
                }
            }

            return false;
        });
        for (int i = 0; i < 20; i++)
        {
            // Deleting the file makes the write that follows create the database again, twenty
            // times over, to give the other task many chances to slip in.
            File.Delete(Database);
            Write(backend, "player", $"Ann {i}");
        }

        Volatile.Write(ref isOver, true);
        Assert.False(await waiting);
    }

    /// <returns>What lies there afterwards.</returns>
    private byte[] Change(string change, byte[] backup)
    {
        byte[] before = File.ReadAllBytes(Database);
        byte[] found = change switch
        {
            "cut to half" => before[..(before.Length / 2)],
            "emptied" => [],
            _ => backup,
        };
        // Deleting first puts a new file at the path, while the other changes write into the file
        // that the backend has open. Replaced and rewritten differ only in this.
        if (change == "replaced")
            File.Delete(Database);
        File.WriteAllBytes(Database, found);
        return found;
    }
}
