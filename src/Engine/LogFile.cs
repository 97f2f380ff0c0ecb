/*
 * Appends each line of the log to a LineFile, with its UTC time and level, from construction until
 * disposal, by way of a handler on the static Log.Written event.
 */
using System.Globalization;

namespace Engine;

/// <summary>Writes the log to a file.</summary>
public sealed class LogFile : IDisposable
{
    private readonly LineFile _file;

    public LogFile(string path)
    {
        _file = new LineFile(path);
        Log.Written += Write;
    }

    public void Dispose()
    {
        Log.Written -= Write;
        _file.Dispose();
    }

    private void Write(LogLine line)
    {
        string time = Clock.Source.UtcNow.ToString("HH:mm:ss.fff", CultureInfo.InvariantCulture);
        // Seven is the length of "Warning", so the messages line up.
        _file.Write($"{time} {line.Level,-7} {(line.Trace.Length > 0 ? line.Message + "\n" + line.Trace : line.Message)}");
    }
}
