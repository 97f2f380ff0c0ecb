using System.Globalization;

namespace Engine;

/// <summary>Writes the log to a file line by line, so that the last line before a crash is in it.</summary>
public sealed class LogFile : IDisposable
{
    private const long MaxLength = 8_000_000;
    private readonly StreamWriter _writer;

    /// <summary>The file of the last run is kept beside the new one with ".old" added.</summary>
    public LogFile(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        if (File.Exists(path))
            File.Move(path, path + ".old", overwrite: true);
        _writer = new StreamWriter(new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.ReadWrite)) { AutoFlush = true };
        Log.Written += Write;
    }

    public void Dispose()
    {
        Log.Written -= Write;
        _writer.Dispose();
    }

    private void Write(LogLine line)
    {
        if (_writer.BaseStream.Position > MaxLength)
            return;
        try
        {
            string time = Clock.Source.UtcNow.ToString("HH:mm:ss.fff", CultureInfo.InvariantCulture);
            _writer.WriteLine($"{time} {line.Level,-7} {(line.Trace.Length > 0 ? line.Message + "\n" + line.Trace : line.Message)}");
        }
        catch (IOException)
        {
            // A full disk must not stop the game, and there is nowhere left to say so.
        }
    }
}
