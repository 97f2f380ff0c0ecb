using System.Runtime.InteropServices;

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

    /// <summary>Closes a folder to others. What is in it can't be reached then, and keeps its rights.</summary>
    internal static void Close(DirectoryInfo folder)
    {
        if (!OperatingSystem.IsWindows() && folder.Exists && (folder.UnixFileMode & Others) != 0)
            folder.UnixFileMode &= ~Others;
    }

    [LibraryImport("libc", EntryPoint = "umask")]
    private static partial UnixFileMode SetMask(UnixFileMode mask);
}
