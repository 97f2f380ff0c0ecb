using System.Text;

namespace Engine;

/// <summary>
/// A text file that is written line by line, so that it holds the last line before a crash. If it can't be written, the lines are dropped:
/// a full or read-only disk must not stop the game, and there is nowhere left to report it. A file that has grown long, or is left from the
/// last run, is kept beside the new one with ".old" added.
/// </summary>
public sealed class LineFile : IDisposable
{
    private const long MaxLength = 8_000_000;
    private readonly string _path;
    private Stream _stream;

    public LineFile(string path)
    {
        _path = path;
        _stream = Begin();
    }

    public void Write(string line)
    {
        if (_stream.Position > MaxLength)
        {
            _stream.Dispose();
            _stream = Begin();
        }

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

    private Stream Begin()
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(_path))!);
            if (File.Exists(_path))
                File.Move(_path, _path + ".old", overwrite: true);
            return new FileStream(_path, FileMode.Create, FileAccess.Write, FileShare.ReadWrite, bufferSize: 0);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"{_path} can't be written: {error.Message}");
            return Stream.Null;
        }
    }
}
