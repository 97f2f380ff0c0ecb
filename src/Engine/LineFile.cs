namespace Engine;

/// <summary>A text file that is flushed after each line, so that it holds the last line before a crash.</summary>
public sealed class LineFile : IDisposable
{
    private const long MaxLength = 8_000_000;
    private readonly StreamWriter _writer;

    /// <summary>The file of the last run is kept beside the new one with ".old" added.</summary>
    public LineFile(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        if (File.Exists(path))
            File.Move(path, path + ".old", overwrite: true);
        _writer = new StreamWriter(new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.ReadWrite)) { AutoFlush = true };
    }

    public void Write(string line)
    {
        if (_writer.BaseStream.Position > MaxLength)
            return;
        try
        {
            _writer.WriteLine(line);
        }
        catch (IOException)
        {
            // A full disk must not stop the game, and there is nowhere left to report it.
        }
    }

    public void Dispose() => _writer.Dispose();
}
