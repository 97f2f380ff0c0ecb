using System.Diagnostics;
using System.Runtime.Versioning;

namespace Window.Tests.Shell;

[SupportedOSPlatform("linux")]
public sealed class FatalProblemTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("hearthvale").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Theory]
    [InlineData("DISPLAY", ":4242", "no display")]
    [InlineData("MESA_GL_VERSION_OVERRIDE", "2.1", "no OpenGL 3.3")]
    [InlineData("HOME", "/nowhere", "/nowhere")]
    public void A_player_without_a_terminal_sees_why_the_game_cannot_start(string variable, string value, string reason)
    {
        string dialog = MakeProgram("system"), stranger = MakeProgram("current");
        string game = Path.Combine(AppContext.BaseDirectory, "Hearthvale.dll");
        string[] options = variable == "HOME" ? [] : ["--data", _folder];
        var start = new ProcessStartInfo("dotnet", [game, .. options])
        {
            RedirectStandardError = true,
            WorkingDirectory = Path.GetDirectoryName(stranger),
        };
        start.Environment["PATH"] = Path.GetDirectoryName(dialog);
        start.Environment["LIBGL_ALWAYS_SOFTWARE"] = "1";
        start.Environment[variable] = value;

        using Process process = Process.Start(start)!;
        string told = process.StandardError.ReadToEnd();
        process.WaitForExit();

        Assert.Equal(1, process.ExitCode);
        IEnumerable<string> logs = Directory.GetFiles(_folder, "game.log", SearchOption.AllDirectories).Select(File.ReadAllText);
        Assert.Equal(options.Length / 2, logs.Count());
        Assert.All([told, File.ReadAllText(dialog + ".said"), .. logs], text => Assert.Contains(reason, text));
        Assert.False(File.Exists(stranger + ".said"));
    }

    private string MakeProgram(string folder)
    {
        string program = Path.Combine(Directory.CreateDirectory(Path.Combine(_folder, folder)).FullName, "zenity");
        File.WriteAllText(program, "#!/bin/sh\necho \"$@\" > \"$0.said\"\n");
        File.SetUnixFileMode(program, UnixFileMode.UserRead | UnixFileMode.UserExecute);
        return program;
    }
}
