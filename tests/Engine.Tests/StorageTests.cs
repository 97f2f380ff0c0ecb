/*
 * Tests preferences, data folders and log files against a temporary folder. The constructor points
 * DataFolders at it before each test and Dispose points it back, since DataFolders and Preferences
 * are static and would carry one test's state into the next. Preferences.Reload follows each
 * switch, so that no value from the former folder stays in memory.
 */
using System.Runtime.Versioning;

namespace Engine.Tests;

public sealed class StorageTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("storage").FullName;

    public StorageTests()
    {
        DataFolders.Use("test", _folder);
        Preferences.Reload();
    }

    /// <summary>
    /// Leaves the temporary folder before deleting it, so that nothing is looked up there
    /// afterwards.
    /// </summary>
    public void Dispose()
    {
        DataFolders.Use("test");
        Preferences.Reload();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void Preferences_persist_once_saved()
    {
        Preferences.Set("count", 7);
        Preferences.Set("name", "Ann");
        Preferences.Save();
        // Never saved, so Reload drops the 8 and brings back the 7.
        Preferences.Set("count", 8);
        Preferences.Reload();
        Assert.Equal(7, Preferences.GetInt("count"));
        Assert.Equal("Ann", Preferences.GetText("name"));
        // "name" holds a text, so asking for a number gives the fallback of 5.
        Assert.Equal(5, Preferences.GetInt("name", 5));
    }

    [Fact]
    public void A_broken_preference_file_gives_the_defaults()
    {
        // The JSON breaks off after the colon. WriteAllText makes no folders, so Config has to
        // exist by now.
        File.WriteAllText(Path.Combine(DataFolders.Config, "preferences.json"), "{\"count\": ");
        Assert.Equal(3, Preferences.GetInt("count", 3));
        Preferences.Set("count", 4);
        // Saving replaces the broken file, or the Reload after it would find no 4.
        Preferences.Save();
        Preferences.Reload();
        Assert.Equal(4, Preferences.GetInt("count"));
    }

    [Fact]
    public void Without_its_home_folder_the_game_says_so_and_makes_no_folder()
    {
        string? home = Environment.GetEnvironmentVariable("HOME");
        string missing = Path.Combine(_folder, "missing");
        Environment.SetEnvironmentVariable("HOME", missing);
        try
        {
            // A folder given to Use counts before HOME, so the missing home is no problem until
            // Use is called without one.
            Assert.Null(DataFolders.FindProblem());
            DataFolders.Use("test");
            Assert.Contains(missing, DataFolders.FindProblem(), StringComparison.Ordinal);
            Assert.False(Directory.Exists(missing));
        }
        finally
        {
            // HOME belongs to the whole process, and Dispose goes back to the usual folders right
            // after this.
            Environment.SetEnvironmentVariable("HOME", home);
        }
    }

    [Fact]
    [UnsupportedOSPlatform("windows")]
    public void Only_their_owner_can_open_the_folders_of_an_earlier_version()
    {
        const UnixFileMode Owner = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;
        string[] all = [DataFolders.Data, DataFolders.Config, DataFolders.State];
        // Opens the folders to mode 745; Protect has to bring them down to 700.
        foreach (string folder in all)
            File.SetUnixFileMode(folder, Owner | UnixFileMode.GroupRead | UnixFileMode.OtherRead | UnixFileMode.OtherExecute);

        DataFolders.Protect();
        Assert.All(all, folder => Assert.Equal(Owner, File.GetUnixFileMode(folder)));
    }

    [Fact]
    public void A_folder_that_cannot_be_made_does_not_stop_the_game()
    {
        // A file in the place of the folder makes it impossible to create anything below it.
        string file = Path.Combine(_folder, "no folder");
        File.WriteAllText(file, "");
        DataFolders.Use("test", file);
        TextWriter terminal = Console.Error;
        using var errors = new StringWriter();
        // Comes before Protect and LogFile, so that their messages are caught. The log is closed
        // at the end of the try block, before the terminal is put back.
        Console.SetError(errors);
        try
        {
            DataFolders.Protect();
            using var log = new LogFile(Path.Combine(DataFolders.State, "game.log"));
            Log.Info("Dropped");
        }
        finally
        {
            Console.SetError(terminal);
        }

        Assert.Contains("game.log can't be written", errors.ToString(), StringComparison.Ordinal);
    }

    [Fact]
    public void A_long_log_goes_on_in_a_new_file()
    {
        string path = Path.Combine(_folder, "game.log");
        using (var log = new LineFile(path))
        {
            // This one line is long enough to fill the file, so the next write moves it to ".old"
            // and starts anew.
            log.Write(new string('-', 8_000_001));
            log.Write("The last line before the crash");
        }

        Assert.StartsWith("The last line", File.ReadAllText(path), StringComparison.Ordinal);
        Assert.StartsWith("---", File.ReadAllText(path + ".old"), StringComparison.Ordinal);
    }

    [Fact]
    public void The_log_file_is_flushed_after_every_line()
    {
        string path = Path.Combine(_folder, "game.log");
        using (new LogFile(path))
        {
            Log.Warning("Bed 3: comfort missing, using 1");
            // The log still has the file open for writing, so the reader must allow other writers.
            using var reader = new StreamReader(new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
            Assert.Contains("Bed 3", reader.ReadToEnd(), StringComparison.Ordinal);
        }

        // Opening the log again keeps the former file as ".old".
        using (new LogFile(path))
            Assert.Contains("Bed 3", File.ReadAllText(path + ".old"), StringComparison.Ordinal);
    }
}
