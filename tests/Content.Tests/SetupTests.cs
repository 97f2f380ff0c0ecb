using System.Diagnostics;

namespace Content.Tests;

/// <summary>The scripts in a small project of their own, with a "dotnet" and an "apt-get" that only note what they are asked for.</summary>
public sealed class SetupTests : IDisposable
{
    private const string Build = ". ./setup.sh; build_code";

    private readonly string _folder = Directory.CreateTempSubdirectory("hearthvale").FullName;

    public SetupTests()
    {
        foreach (string script in (string[])["setup.sh", "play", "test"])
            File.Copy(Path.Combine(Repository.Root, script), Path.Combine(_folder, script));
        Run("""
            mkdir -p src/Game/bin/Release/net10.0 system built/content
            touch built/content/bundles.json src/Game/bin/Release/net10.0/Hearthvale.dll global.json src/Game/Old.cs
            echo one >src/Game/Pet.cs
            printf '%s\n' '#!/bin/sh' 'echo "$PWD: $*" >>"${0%/*}/asked"' '[ "$1" != "$KILLED" ] || exit 137' >system/dotnet
            chmod +x system/dotnet
            ln -s dotnet system/apt-get
            ln -s dotnet system/sudo
            """);
    }

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Theory]
    [InlineData("true", false)]
    [InlineData("echo two >src/Game/Pet.cs; touch -d @0 src/Game/Pet.cs", true)] // same size, old time
    [InlineData("touch src/Game/New.cs", true)]
    [InlineData("rm src/Game/Old.cs", true)]
    [InlineData("mv src/Game/Old.cs src/Game/Older.cs", true)]
    [InlineData("touch Directory.Build.targets", true)]
    [InlineData("echo {} >global.json", true)]
    [InlineData("mkdir system/sdk system/sdk/10.0.999", true)]
    [InlineData("rm src/Game/bin/Release/net10.0/Hearthvale.dll", true)]
    [InlineData("touch src/Game/New.cs; (export KILLED=build; . ./setup.sh; build_code)", true)]
    public void Only_a_change_of_sources_or_programs_asks_the_SDK_to_build(string change, bool builds)
    {
        Run("touch -d @0 src/Game/Pet.cs; " + Build);
        Run(change);
        Run("rm -f system/asked; " + Build);
        Assert.Equal(builds, File.Exists(Path.Combine(_folder, "system", "asked")));
    }

    [Fact]
    public void Only_the_remains_of_a_killed_build_are_cleared_away()
    {
        string made = Path.Combine(_folder, "src", "Game", "obj", "made");
        Run($"mkdir src/Game/obj; touch {made}; {Build}");
        Run($"touch src/Game/New.cs; export KILLED=build; {Build}");
        Assert.True(File.Exists(made));
        Run(Build);
        Assert.False(File.Exists(made));
    }

    [Fact]
    public void An_SDK_that_does_not_fit_is_named() =>
        Assert.Contains("needs the .NET 10 SDK, and found 9.0.305 11.0.100.", Run("""
            echo 'case $1 in --list-sdks) echo "9.0.305 [/sdk]"; echo "11.0.100 [/sdk]";; *) exit 1;; esac' >>system/dotnet
            . ./setup.sh; build_code
            """), StringComparison.Ordinal);

    [Theory]
    [InlineData("../play")]
    [InlineData("./link")]
    public void The_game_starts_in_the_folder_of_its_player(string play)
    {
        Run($"mkdir elsewhere; cd elsewhere; ln -s ../play link; bash {play} --data saves");
        Assert.EndsWith("/elsewhere: " + _folder + "/src/Game/bin/Release/net10.0/Hearthvale.dll --data saves",
            File.ReadLines(Path.Combine(_folder, "system", "asked")).Last(), StringComparison.Ordinal);
    }

    [Fact]
    public void Of_an_SDK_that_can_not_write_only_the_reason_is_shown() =>
        Assert.EndsWith("The SDK can't build: Access to '/home/ann/.dotnet' is denied.\n", Run("""
            cat >>system/dotnet <<'END'
            [ "$1" = build ] || exit 0
            printf '%s\n' "System.UnauthorizedAccessException: Access to '/home/ann/.dotnet' is denied." "   at Main"
            exit 1
            END
            . ./setup.sh; build_code
            """), StringComparison.Ordinal);

    [Fact]
    public void No_test_outlives_its_terminal() =>
        // The shell and the system both send the signal. Under nohup, it would be ignored from the start.
        Assert.EndsWith("ended\n", Run("""
            program=tests/Some.Tests/bin/Release/net10.0/Some.Tests
            mkdir -p "${program%/*}"
            touch tests/Some.Tests/Some.Tests.csproj
            printf '%s\n' '#!/bin/sh' 'echo $$ >started' 'exec sleep 30' >$program
            chmod +x $program
            set -m
            env --default-signal=HUP ./test >said 2>&1 &
            for i in $(seq 300); do [ -s started ] && break; sleep 0.1; done
            for i in 1 2 3 4 5; do kill -HUP -- -$!; sleep 0.002; done
            for i in $(seq 100); do grep -qs sleep "/proc/$(<started)/cmdline" || { echo ended; break; }; sleep 0.1; done
            """), StringComparison.Ordinal);

    private string Run(string script)
    {
        var start = new ProcessStartInfo("bash", ["-c", "exec 2>&1\n" + script])
        {
            WorkingDirectory = _folder,
            RedirectStandardOutput = true,
        };
        start.Environment["PATH"] = $"{_folder}/system:{start.Environment["PATH"]}";
        using Process process = Process.Start(start)!;
        string said = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return said;
    }
}
