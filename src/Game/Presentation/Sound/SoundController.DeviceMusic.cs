/*
 * Adds the player's music files to the sound definitions, so they play by id like other music.
 * AddDeviceMusic drops the entries of the last scan, collects files with the recursive
 * GetMusicFiles, appends a definition for each and lets UpdateSoundInfos rebuild what can be
 * played. An id is only a position in the scan, so it may mean another file once the folder has
 * changed.
 */
using System.Globalization;
using CheatsMenu.Attributes;

/// <remarks>The player's own music, from this machine's music folder.</remarks>
public sealed partial class SoundController
{
    /// <summary>
    /// Marks the entries that a rescan removes, so no other definition's id may start with it.
    /// </summary>
    private const string DeviceMusicPrefix = "CMS";

    private static readonly string[] s_musicEndings = [".mp3", ".ogg", ".wav", ".aiff", ".aif", ".mod", ".it", ".s3m", ".xm"];
    /// <summary>
    /// Compared with the end of the path, ignoring case, so a folder named "Old Ringtones" is
    /// skipped too.
    /// </summary>
    private static readonly string[] s_otherFolders = ["notifications", "ringtones", "alarms"];

    /// <summary>The only folder that is searched for the player's music.</summary>
    public static string DeviceMusicFolder { get; set; } = Environment.GetFolderPath(Environment.SpecialFolder.MyMusic);

    /// <summary>Rescans the player's music and gives each file its own id.</summary>
    [Cheat("Add device music", "Sound")]
    public static void AddDeviceMusic()
    {
        if (Instance is not { } controller)
            return;
        controller.m_soundDefinitions.RemoveAll(definition => definition.id.StartsWith(DeviceMusicPrefix, StringComparison.Ordinal));
        // Music of lower priority couldn't take over from the game's own.
        int priority = controller.m_soundDefinitions.Where(definition => definition.Music).Select(definition => definition.Priority)
            .DefaultIfEmpty().Max();
        foreach ((int i, string file) in GetMusicFiles(DeviceMusicFolder).Index())
            controller.m_soundDefinitions.Add(new SoundDefinition
            {
                Collection = (int)SoundCollections.SC_MUSIC,
                id = DeviceMusicPrefix + i.ToString("D5", CultureInfo.InvariantCulture),
                name = Path.GetFileNameWithoutExtension(file),
                info = Path.GetFileName(Path.GetDirectoryName(file)) ?? "",
                Music = true,
                MinimumVolume = 1,
                Priority = priority,
                WaitForLoad = true,
                useWWW = true,
                FilePath = file,
            });
        controller.UpdateSoundInfos();
    }

    /// <summary>The music files in a folder, subfolders first. Unreadable folders count as empty.</summary>
    public static List<string> GetMusicFiles(string path)
    {
        var found = new List<string>();
        // Links aren't followed, so one that points to a parent folder can't make the recursion
        // endless.
        var reading = new EnumerationOptions { IgnoreInaccessible = true, AttributesToSkip = FileAttributes.ReparsePoint };
        try
        {
            foreach (string folder in Directory.GetDirectories(path, "*", reading).Order(StringComparer.Ordinal))
                if (!s_otherFolders.Any(name => folder.EndsWith(name, StringComparison.OrdinalIgnoreCase)))
                    found.AddRange(GetMusicFiles(folder));
            found.AddRange(Directory.GetFiles(path, "*", reading).Order(StringComparer.Ordinal)
                .Where(file => s_musicEndings.Contains(Path.GetExtension(file))));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException)
        {
            // Costs only what this folder had left to give: each subfolder catches its own errors,
            // and files already found are still returned.
            DebugTool.LogWarning($"No music from \"{path}\": {error.Message}");
        }

        return found;
    }
}
