using System.Text;

namespace Engine;

/// <summary>
/// A text file that is written line by line, so that it holds the last line before a crash. If it can't be written, the lines are dropped:
/// a full or read-only disk must not stop the game, and there is nowhere left to report it.
/// </summary>
public sealed class LineFile : IDisposable
{
    private const long MaxLength = 8_000_000;
    private readonly Stream _stream = Stream.Null;

    /// <summary>The file of the last run is kept beside the new one with ".old" added.</summary>
    public LineFile(string path)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
            if (File.Exists(path))
                File.Move(path, path + ".old", overwrite: true);
            _stream = new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.ReadWrite, bufferSize: 0);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"{path} can't be written: {error.Message}");
        }
    }

    public void Write(string line)
    {
        if (_stream.Position > MaxLength)
            return;
        try
        {
            _stream.Write(Encoding.UTF8.GetBytes(line + Environment.NewLine));
        }
        catch (IOException)
        {
            // The disk is full.
        }
    }

    public void Dispose() => _stream.Dispose();
}
