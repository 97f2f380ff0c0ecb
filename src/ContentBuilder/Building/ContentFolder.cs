using System.Buffers;
using System.Security.Cryptography;
using System.Text;
using Microsoft.Win32.SafeHandles;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace ContentBuilder.Building;

/// <summary>The authored files. Names are relative to the folder and use "/".</summary>
public sealed class ContentFolder(string root)
{
    private const int PieceLength = 64 * 1024;

    public string Root { get; } = Path.GetFullPath(root);

    public string PathOf(string name) => Path.Combine(Root, name);

    public bool Has(string name) => File.Exists(PathOf(name));

    public byte[] ReadBytes(string name) => Read(name, File.ReadAllBytes);

    public string ReadText(string name) => Read(name, File.ReadAllText);

    /// <summary>Its tokens know their lines.</summary>
    public JObject ReadJson(string name) => ReadJson(name, static text => text.Trim().Length > 0 ? JObject.Parse(text) : null);

    /// <summary>Reads a JSON file; errors name the file and the line.</summary>
    public T ReadJson<T>(string name) => ReadJson(name, JsonConvert.DeserializeObject<T>);

    private T ReadJson<T>(string name, Func<string, T?> parse)
    {
        string text = ReadText(name);
        try
        {
            return parse(text) ?? throw new ContentException(name, "", "the file is empty");
        }
        catch (JsonReaderException error)
        {
            throw new ContentException(name, $"line {error.LineNumber}", error.Message);
        }
        catch (JsonSerializationException error)
        {
            throw new ContentException(name, $"line {error.LineNumber}", error.Message);
        }
    }

    /// <summary>All files that an input names, in a fixed order: a file, a folder with everything in it, or "folder/*.ext".</summary>
    public IReadOnlyList<string> Files(string input)
    {
        string folder = input;
        string pattern = "*";
        int star = input.LastIndexOf('/');
        if (input.Contains('*'))
            (folder, pattern) = star < 0 ? ("", input) : (input[..star], input[(star + 1)..]);
        else if (File.Exists(PathOf(input)))
            return [input];

        if (!Directory.Exists(PathOf(folder)))
            throw new ContentException(input, "", "there is no such file or folder");

        string[] names = Directory.EnumerateFiles(PathOf(folder), pattern, SearchOption.AllDirectories)
            .Select(path => Path.GetRelativePath(Root, path).Replace('\\', '/'))
            .ToArray();
        Array.Sort(names, StringComparer.Ordinal);
        return names;
    }

    /// <summary>Changes whenever a file appears, disappears, changes its name or its content.</summary>
    public string HashOf(IEnumerable<string> inputs)
    {
        string[] files = inputs.SelectMany(Files).Distinct().ToArray();
        byte[][] hashes = new byte[files.Length][];
        Parallel.For(0, files.Length, i => hashes[i] = HashOf(PathOf(files[i])));

        using var all = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        for (int i = 0; i < files.Length; i++)
        {
            all.AppendData(Encoding.UTF8.GetBytes(files[i] + "\n"));
            all.AppendData(hashes[i]);
        }

        return Convert.ToHexStringLower(all.GetHashAndReset());
    }

    /// <summary>In pieces, because a built bundle has many megabytes.</summary>
    private static byte[] HashOf(string path)
    {
        using SafeFileHandle file = File.OpenHandle(path, options: FileOptions.SequentialScan);
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        byte[] piece = ArrayPool<byte>.Shared.Rent(PieceLength);
        long done = 0;
        for (int read; (read = RandomAccess.Read(file, piece, done)) > 0; done += read)
            hash.AppendData(piece, 0, read);
        ArrayPool<byte>.Shared.Return(piece);
        return hash.GetHashAndReset();
    }

    private T Read<T>(string name, Func<string, T> read)
    {
        if (!Has(name))
            throw new ContentException(name, "", "the file is missing");
        return read(PathOf(name));
    }
}
