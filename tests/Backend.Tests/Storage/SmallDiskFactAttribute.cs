using System.Diagnostics;

namespace Backend.Tests.Storage;

/// <summary>Needs a system that lets a program mount a disk for itself, as most Linux systems do.</summary>
public sealed class SmallDiskFactAttribute : FactAttribute
{
    private static readonly Lazy<bool> s_isPossible = new(() =>
    {
        try
        {
            return Run("true").ExitCode == 0;
        }
        catch (System.ComponentModel.Win32Exception)
        {
            return false;
        }
    });

    public SmallDiskFactAttribute()
    {
        if (!s_isPossible.Value)
            Skip = "This system gives no program a disk of its own";
    }

    /// <param name="command">Run by a shell that sees mounts of its own.</param>
    /// <param name="arguments">$0, $1 and so on of the command.</param>
    internal static (int ExitCode, string Output) Run(string command, params string[] arguments)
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
