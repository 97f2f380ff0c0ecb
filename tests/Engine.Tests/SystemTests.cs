/*
 * Tests how the engine finds programs through PATH and how it bears output that fails. PATH
 * belongs to the whole process, so it is remembered before each test and put back in Dispose.
 */
using System.Runtime.Versioning;

namespace Engine.Tests;

/// <summary>What the engine has to do with the system around it.</summary>
public sealed class SystemTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("system").FullName;
    private readonly string? _path = Environment.GetEnvironmentVariable("PATH");

    public void Dispose()
    {
        Environment.SetEnvironmentVariable("PATH", _path);
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    [UnsupportedOSPlatform("windows")]
    public void Programs_are_found_in_absolute_folders_of_the_path_alone()
    {
        string program = Path.Combine(_folder, "say"), relative = Path.GetRelativePath(Environment.CurrentDirectory, _folder);
        File.WriteAllText(program, "#!/bin/sh\n");
        // The empty entry, "." and the relative path must all be passed over. The absolute folder
        // does hold the file, but it can't be executed yet, so nothing is found.
        Environment.SetEnvironmentVariable("PATH", $":.:{relative}:{_folder}");
        Assert.Null(SystemProgram.Find("say"));

        File.SetUnixFileMode(program, UnixFileMode.UserRead | UnixFileMode.UserExecute);
        Assert.Equal(program, SystemProgram.Find("say"));
        // The relative entry still leads to the program, which is now executable, so only the kind
        // of path rules it out.
        Environment.SetEnvironmentVariable("PATH", $":.:{relative}");
        Assert.Null(SystemProgram.Find("say"));
    }

    [Fact]
    public void Output_that_nobody_can_take_stops_nothing()
    {
        // On Linux each write to /dev/full fails as if the disk were full. Without a buffer here
        // and with AutoFlush, the failure comes up inside WriteLine and not later.
        using var full = new StreamWriter(new FileStream("/dev/full", FileMode.Open, FileAccess.Write, FileShare.ReadWrite, 0));
        full.AutoFlush = true;
        using var terminal = new Terminal(full);
        Assert.Null(Record.Exception(() => terminal.WriteLine("There is no sound card.")));
    }
}
