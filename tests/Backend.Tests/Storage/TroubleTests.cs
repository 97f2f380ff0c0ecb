using Microsoft.Data.Sqlite;

namespace Backend.Tests.Storage;

/// <summary>While the household can't be stored, requests wait; nothing is lost and the game is notified of the cause.</summary>
public sealed class TroubleTests : BackendTest
{
    [Fact]
    public void Requests_wait_while_the_database_is_locked()
    {
        EmbeddedBackend backend = OpenLoggedIn();
        using var other = new SqliteConnection($"Data Source={Database};Pooling=False");
        other.Open();
        using SqliteTransaction transaction = other.BeginTransaction();
        bool isSaved = false;
        backend.WriteUserData(new() { ["player"] = "Ann" }, () => isSaved = true, error => Assert.Fail(error.FullText));
        backend.Pump();
        Assert.Equal(StorageTrouble.Locked, backend.Problem?.Trouble);

        transaction.Rollback();
        backend.Pump();
        Assert.Null(backend.Problem);
        Assert.True(isSaved);
        Assert.Equal("Ann", Read(backend).UserData["player"]);
    }

    [Fact]
    public void A_second_game_waits_until_the_first_has_ended()
    {
        EmbeddedBackend first = OpenLoggedIn();
        EmbeddedBackend second = Open();
        LoginResult? login = null;
        second.LoginDevice(Device, "os", "model", create: true, result => login = result, error => Assert.Fail(error.FullText));
        second.Pump();
        Assert.Equal(StorageTrouble.OpenElsewhere, second.Problem?.Trouble);
        Write(first, "player", "Ann");

        first.Dispose();
        second.Pump();
        Assert.False(login?.NewlyCreated);
        Assert.Equal("Ann", Read(second).UserData["player"]);
    }

    [Fact]
    public void Requests_wait_while_the_disk_is_full_or_read_only()
    {
        Assert.SkipUnless(PrivateMounts.ArePossible(), "This system gives no program a disk of its own");
        string mount = Directory.CreateDirectory(Path.Combine(Folder, "disk")).FullName;
        (int exitCode, string output) = PrivateMounts.Run(
            "mount -t tmpfs -o size=900k tmpfs \"$0\" && exec dotnet \"$1\" \"$2\" \"$0\"",
            mount,
            typeof(TroubleTests).Assembly.Location,
            nameof(SmallDisk));
        Assert.True(exitCode == 0, output);
    }

    [Fact]
    public void A_disk_that_takes_nothing_more_is_full_whatever_it_shows_as_free()
    {
        Assert.SkipUnless(File.Exists("/dev/full"), "This system has no file that is always full");
        using var database = new PlayerDatabase(Folder, () => DateTime.UnixEpoch);
        var error = new SqliteException("disk I/O error", 10);
        Assert.Equal(StorageTrouble.DiskError, database.TroubleOf(error));

        File.CreateSymbolicLink(Path.Combine(Folder, "unfinished"), "/dev/full");

        Assert.Equal(StorageTrouble.DiskFull, database.TroubleOf(error));
    }
}
