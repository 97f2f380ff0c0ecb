using System.Diagnostics;

namespace Backend.Tests.Storage;

/// <summary>Lets a program mount a disk that only it sees, as most Linux systems allow.</summary>
internal static class PrivateMounts
{
    public static bool ArePossible()
    {
        try
        {
            return Run("true").ExitCode == 0;
        }
        catch (System.ComponentModel.Win32Exception)
        {
            return false;
        }
    }

    /// <param name="command">Run by a shell that sees mounts of its own.</param>
    /// <param name="arguments">$0, $1 and so on of the command.</param>
    public static (int ExitCode, string Output) Run(string command, params string[] arguments)
    {
        using Process process = Process.Start(new ProcessStartInfo(
            "unshare",
            ["--user", "--map-root-user", "--mount", "sh", "-c", $"{command} 2>&1", .. arguments])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        string output = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return (process.ExitCode, output);
    }
}
