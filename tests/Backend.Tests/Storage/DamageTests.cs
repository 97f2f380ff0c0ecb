/*
 * Builds one household in the constructor, damages its file in many ways and checks that a login
 * either reports the damage or finds everything unchanged. xUnit creates the class anew for each
 * case, so no case sees the damage done by another. The household is kept as raw bytes and as two
 * JSON snapshots, one matching the only backup left and one matching the state at closing.
 * Restoring must give the first, harmless damage the second.
 */
using Newtonsoft.Json;

namespace Backend.Tests.Storage;

/// <summary>A damaged household is never quietly replaced by an empty one.</summary>
public sealed class DamageTests : BackendTest
{
    /// <summary>
    /// The time of the one good backup. A reported problem must carry exactly this date.
    /// </summary>
    private static readonly DateTime s_lastCopy = new(2031, 3, 13, 20, 0, 0, DateTimeKind.Utc);

    /// <summary>
    /// The bytes of the closed, undamaged database, from which the damaged versions are made.
    /// </summary>
    private readonly byte[] _sound;
    /// <summary>
    /// The household at closing, with the player entry that the backup lacks.
    /// </summary>
    private readonly string _asLeft;
    private readonly string _asCopied;
    private readonly string _player;

    public DamageTests()
    {
        Now = s_lastCopy;
        EmbeddedBackend backend = Open();
        _player = LogIn(backend).PlayerId;
        for (int batch = 0; batch < 20; batch++)
            Write(backend, $"villagers_{batch:D3}", string.Join(' ', Enumerable.Range(batch * 1000, 1500)));
        RunForAnswer(backend, "NewGame");
        // This Read also makes the backup of 20:00, so the snapshot shows just what that backup
        // holds.
        _asCopied = JsonConvert.SerializeObject(Read(backend));

        // Ten minutes later the time is 20:10:00, which gives later copies the ending 201000 by
        // which they are deleted below.
        Now = Now.AddMinutes(10);
        Write(backend, "player", "Ann");
        _asLeft = JsonConvert.SerializeObject(Read(backend));
        // Has to come before the bytes are read, since closing merges SQLite's log into the
        // database file.
        backend.Dispose();
        _sound = File.ReadAllBytes(Database);

        // Reading the whole save just now also made a backup.
        foreach (string later in Directory.GetFiles(Path.Combine(DataFolder, "copies"), "*-201000.db"))
            File.Delete(later);
        // The next day at noon; the name under which a damaged file is set aside is formed from
        // this time.
        Now = new DateTime(2031, 3, 14, 12, 0, 0, DateTimeKind.Utc);
    }

    /// <summary>
    /// "gone" has no case of its own in the test's switch and ends up as null, so the file is
    /// deleted and nothing put in its place.
    /// </summary>
    public static TheoryData<string> Damages => ["gone", "empty", "cut to half", "cut by a byte", "noise", "another program's text"];

    [Theory]
    [MemberData(nameof(Damages))]
    public void The_newest_backup_is_offered_and_the_damaged_file_set_aside(string damage)
    {
        // The fixed seed makes the same noise in each run.
        byte[] noise = new byte[_sound.Length];
        new Random(5).NextBytes(noise);
        byte[]? damaged = damage switch
        {
            "empty" => [],
            "cut to half" => _sound[..(_sound.Length / 2)],
            "cut by a byte" => _sound[..^1],
            "noise" => noise,
            "another program's text" => [.. Enumerable.Repeat((byte)'a', 5000)],
            _ => null,
        };
        File.Delete(Database);
        if (damaged is not null)
            File.WriteAllBytes(Database, damaged);

        LoginResult? result = null;
        EmbeddedBackend backend = Open();
        backend.LoginDevice(Device, "os", "model", create: true, login => result = login, _ => { });
        // The login has to wait for the player's choice, however many frames go by. A missing file
        // is treated likewise and doesn't lead to a new account, although create is true.
        for (int frame = 0; frame < 3; frame++)
            backend.Pump();
        Assert.Null(result);
        Assert.Equal(new StorageProblem(StorageTrouble.Damaged, s_lastCopy), backend.Problem);
        if (damaged is not null)
            Assert.Equal(damaged, File.ReadAllBytes(Path.Combine(DataFolder, "damaged", "player-20310314-120000.db")));

        backend.RestoreCopy();
        backend.Pump();
        Assert.Null(backend.Problem);
        // The login begun before the damage was reported now completes, with the old player id and
        // not as a new account.
        Assert.Equal(new LoginResult(_player, NewlyCreated: false), result);
        Assert.Equal(_asCopied, JsonConvert.SerializeObject(Read(backend)));
    }

    [Fact]
    public void The_restore_choice_survives_restarts_and_a_damaged_backup_is_skipped()
    {
        // By its name this backup is newer than the good one, but it can't be read, so the older
        // one must be offered.
        File.WriteAllText(Path.Combine(DataFolder, "copies", "player-000009-20310314-110000.db"), "nonsense");
        File.WriteAllText(Database, "nonsense");
        // Closes twice without choosing. The second start must still offer the backup and not
        // begin an empty household.
        for (int start = 0; start < 2; start++)
        {
            using EmbeddedBackend backend = Open();
            backend.LoginDevice(Device, "os", "model", create: true, _ => { }, _ => { });
            backend.Pump();
            Assert.Equal(new StorageProblem(StorageTrouble.Damaged, s_lastCopy), backend.Problem);
        }

        EmbeddedBackend anew = Open();
        LoginResult? result = null;
        anew.LoginDevice(Device, "os", "model", create: true, login => result = login, _ => { });
        anew.Pump();
        anew.StartOver();
        anew.Pump();
        Assert.True(result?.NewlyCreated);
        // Three starts have met the damage, yet the file was set aside once.
        Assert.Single(Directory.EnumerateFiles(Path.Combine(DataFolder, "damaged")));
    }

    [Fact]
    public void Corruption_anywhere_in_the_file_is_detected_or_harmless()
    {
        var random = new Random(11);
        for (int attempt = 0; attempt < 60; attempt++)
        {
            // Works on a fresh copy, so that noise from earlier attempts does not pile up.
            byte[] noisy = [.. _sound];
            // Between 1 and 599 bytes are overwritten, and the start is chosen so that they fit
            // within the file.
            int length = random.Next(1, 600);
            int start = random.Next(noisy.Length - length);
            random.NextBytes(noisy.AsSpan(start, length));
            File.WriteAllBytes(Database, noisy);

            using EmbeddedBackend backend = Open();
            LoginResult? result = null;
            backend.LoginDevice(Device, "os", "model", create: true, login => result = login, _ => { });
            backend.Pump();
            // Without a reported problem, the noise must have hit nothing that matters: the
            // account and the whole content have to equal the state at closing.
            if (backend.Problem is null)
            {
                Assert.Equal(new LoginResult(_player, NewlyCreated: false), result);
                Assert.Equal(_asLeft, JsonConvert.SerializeObject(Read(backend)));
            }
            else
            {
                Assert.Equal(StorageTrouble.Damaged, backend.Problem.Trouble);
            }
        }
    }
}
