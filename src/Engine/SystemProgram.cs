using System.ComponentModel;
using System.Diagnostics;

namespace Engine;

/// <summary>
/// Starts programs of the system. They are looked up in PATH alone: by a bare name, .NET would first take whatever lies beside the game or
/// in the current folder.
/// </summary>
public static class SystemProgram
{
    private const UnixFileMode Executable = UnixFileMode.UserExecute | UnixFileMode.GroupExecute | UnixFileMode.OtherExecute;

    /// <returns>Null if the system doesn't have the program.</returns>
    public static Process? Start(string name, IEnumerable<string> arguments, bool readsOutput = false)
    {
        if (Find(name) is not { } path)
            return null;

        var start = new ProcessStartInfo(path, arguments) { RedirectStandardOutput = readsOutput };
        try
        {
            return PrivateFiles.Except(() => Process.Start(start));
        }
        catch (Win32Exception error)
        {
            Log.Info($"{path} can't be started: {error.Message}");
            return null;
        }
    }

    /// <returns>The full path; null if no absolute folder in PATH holds such a program.</returns>
    internal static string? Find(string name) => (Environment.GetEnvironmentVariable("PATH") ?? "")
        .Split(Path.PathSeparator)
        .Where(Path.IsPathFullyQualified)
        .Select(folder => Path.Combine(folder, name))
        .FirstOrDefault(path => File.Exists(path) && (OperatingSystem.IsWindows() || (File.GetUnixFileMode(path) & Executable) != 0));
}
