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
    public void A_player_without_a_terminal_sees_why_the_game_cannot_start(string variable, string value, string reason)
    {
        string dialog = Path.Combine(_folder, "zenity");
        File.WriteAllText(dialog, "#!/bin/sh\necho \"$@\" > \"$0.said\"\n");
        File.SetUnixFileMode(dialog, UnixFileMode.UserRead | UnixFileMode.UserExecute);
        string game = Path.Combine(AppContext.BaseDirectory, "Hearthvale.dll");
        var start = new ProcessStartInfo("dotnet", [game, "--data", _folder]) { RedirectStandardError = true };
        start.Environment["PATH"] = _folder;
        start.Environment["LIBGL_ALWAYS_SOFTWARE"] = "1";
        start.Environment[variable] = value;

        using Process process = Process.Start(start)!;
        string told = process.StandardError.ReadToEnd();
        process.WaitForExit();

        Assert.Equal(1, process.ExitCode);
        string log = Directory.GetFiles(_folder, "game.log", SearchOption.AllDirectories).Single();
        Assert.All([told, File.ReadAllText(log), File.ReadAllText(dialog + ".said")], text => Assert.Contains(reason, text));
    }
}
