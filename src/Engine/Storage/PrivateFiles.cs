using System.Runtime.InteropServices;
using System.Runtime.Versioning;

namespace Engine;

/// <summary>Keeps what the program writes from the other users of the machine.</summary>
public static partial class PrivateFiles
{
    private const UnixFileMode Others = (UnixFileMode)0b111_111;

    private static UnixFileMode? s_usual;

    /// <summary>From now on, only their owner can read new files and folders.</summary>
    public static void Begin()
    {
        if (!OperatingSystem.IsWindows())
            s_usual = SetMask(Others);
    }

    /// <summary>Does something for which the player's usual rights hold, such as starting another program.</summary>
    internal static T Except<T>(Func<T> act)
    {
        if (s_usual is not { } usual)
            return act();

        SetMask(usual);
        try
        {
            return act();
        }
        finally
        {
            SetMask(Others);
        }
    }

    /// <summary>Closes a folder that others can open, with all that is in it.</summary>
    internal static void Close(DirectoryInfo folder)
    {
        if (!OperatingSystem.IsWindows() && (folder.UnixFileMode & Others) != 0)
            CloseAll(folder);
    }

    [UnsupportedOSPlatform("windows")]
    private static void CloseAll(FileSystemInfo entry)
    {
        entry.UnixFileMode &= ~Others;
        foreach (FileSystemInfo inner in (entry as DirectoryInfo)?.EnumerateFileSystemInfos() ?? [])
            if (inner.LinkTarget is null)
                CloseAll(inner);
    }

    [LibraryImport("libc", EntryPoint = "umask")]
    private static partial UnixFileMode SetMask(UnixFileMode mask);
}
