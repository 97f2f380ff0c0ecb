using System.Diagnostics;

namespace Backend.Tests.Storage;

/// <summary>Plays on a disk of a few hundred kilobytes while it can't be written, and while it is full.</summary>
internal sealed class SmallDisk : BackendTest
{
    private readonly string _mount;

    public SmallDisk(string mount)
    {
        _mount = mount;
        DataFolder = Path.Combine(mount, "player");
    }

    public void PlayThroughTrouble()
    {
        Remount("ro");
        EmbeddedBackend backend = Open();
        LoginResult? login = null;
        backend.LoginDevice(Device, "os", "model", create: true, result => login = result, Fail);
        WaitInTrouble(backend, StorageTrouble.ReadOnly);
        Remount("rw");
        backend.Pump();
        Assert.True(login?.NewlyCreated);

        string filler = Path.Combine(_mount, "filler");
        Fill(filler);
        List<int> saved = [];
        for (int upload = 0; upload < 3; upload++)
        {
            int number = upload;
            backend.WriteUserData(new() { [$"villagers_{upload:D3}"] = new string('x', 30_000) }, () => saved.Add(number), Fail);
        }

        WaitInTrouble(backend, StorageTrouble.DiskFull);
        Assert.Empty(saved);
        File.Delete(filler);
        backend.Pump();
        Assert.Null(backend.Problem);
        Assert.Equal([0, 1, 2], saved);
        backend.Dispose();
        Assert.Empty(Directory.EnumerateFiles(_mount, "unfinished", SearchOption.AllDirectories));

        Fill(filler);
        backend = Open();
        LoginResult? later = null;
        backend.LoginDevice(Device, "os", "model", create: true, result => later = result, Fail);
        WaitInTrouble(backend, StorageTrouble.DiskFull);
        File.Delete(filler);
        backend.Pump();
        Assert.Equal(login! with { NewlyCreated = false }, later);
        Assert.Equal(3, Read(backend).UserData.Count);
        CommitOnFullDisk(backend, filler);
    }

    /// <summary>Changes that were answered before the commit failed are stored with it later, once.</summary>
    private void CommitOnFullDisk(EmbeddedBackend backend, string filler)
    {
        backend.DefersCommits = true;
        Run(backend, "UpdateUserCurrency", new { CN = 50 });
        Fill(filler);
        var checkpoint = new Checkpoint([], new Dictionary<string, string> { ["player"] = "Ann" }, new Dictionary<string, int>());
        backend.Commit(checkpoint, () => { }, Fail);
        WaitInTrouble(backend, StorageTrouble.DiskFull);
        File.Delete(filler);
        backend.Pump();
        backend.Dispose();

        PlayerData stored = Read(OpenLoggedIn());
        Assert.Equal((50, "Ann"), (stored.Currencies["CN"], stored.UserData["player"]));
    }

    private static void WaitInTrouble(EmbeddedBackend backend, StorageTrouble trouble)
    {
        for (int frame = 0; frame < 3; frame++)
            backend.Pump();
        Assert.Equal(trouble, backend.Problem?.Trouble);
        Assert.False(backend.IsIdle);
    }

    private static void Fill(string file)
    {
        using var filler = new FileStream(file, FileMode.Create, FileAccess.Write, FileShare.None, bufferSize: 0);
        try
        {
            while (true)
                filler.Write(new byte[4096]);
        }
        catch (IOException)
        {
            // The disk is full, as intended.
        }
    }

    private void Remount(string mode)
    {
        using var mount = Process.Start("mount", ["-o", $"remount,{mode}", _mount]);
        mount.WaitForExit();
        Assert.Equal(0, mount.ExitCode);
    }

    private static void Fail(BackendError error) => Assert.Fail(error.FullText);
}
