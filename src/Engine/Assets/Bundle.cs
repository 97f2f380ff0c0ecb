using System.Diagnostics.CodeAnalysis;
using System.IO.Compression;
using System.Text;
using Microsoft.Win32.SafeHandles;

namespace Engine.Assets;

/// <summary>A bundle file opened for reading. Reads are thread-safe.</summary>
public sealed class Bundle : IDisposable
{
    private readonly record struct Place(long Offset, int Packed, int Length, byte[] Meta);

    private readonly SafeFileHandle _file;
    private readonly Dictionary<string, Dictionary<string, Place>> _types;

    private Bundle(string name, SafeFileHandle file, Dictionary<string, Dictionary<string, Place>> types)
    {
        Name = name;
        _file = file;
        _types = types;
    }

    public string Name { get; }

    /// <exception cref="InvalidDataException">The file is damaged; the message names it.</exception>
    public static Bundle Open(string name, string folder)
    {
        string path = Path.Combine(folder, BundleWriter.FileName);
        SafeFileHandle file = File.OpenHandle(path, options: FileOptions.RandomAccess);
        try
        {
            return new Bundle(name, file, ReadIndex(file));
        }
        catch (Exception error)
        {
            file.Dispose();
            throw new InvalidDataException($"The bundle {path} is damaged; build the content again.", error);
        }
    }

    /// <summary>Whether a folder holds a bundle with its end. Most damage, such as an unfinished copy, shows there.</summary>
    public static bool IsWhole(string folder)
    {
        try
        {
            using SafeFileHandle file = File.OpenHandle(Path.Combine(folder, BundleWriter.FileName));
            FindIndex(file);
            return true;
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    public bool Contains(string type, string name) =>
        _types.TryGetValue(type, out Dictionary<string, Place>? names) && names.ContainsKey(name);

    public IReadOnlyCollection<string> Names(string type) =>
        _types.TryGetValue(type, out Dictionary<string, Place>? names) ? names.Keys : [];

    public bool TryRead(string type, string name, [NotNullWhen(true)] out byte[]? data)
    {
        data = null;
        if (!_types.TryGetValue(type, out Dictionary<string, Place>? names) || !names.TryGetValue(name, out Place place))
            return false;
        data = Read(place);
        return true;
    }

    /// <summary>For large data that need not be in memory as a whole.</summary>
    /// <exception cref="KeyNotFoundException">The bundle has no such asset.</exception>
    public Stream OpenRead(string type, string name) => Open(_types[type][name]);

    public string? ReadText(string name) =>
        TryRead(AssetTypes.Text, name, out byte[]? data) ? Encoding.UTF8.GetString(data) : null;

    public ReadOnlySpan<byte> Meta(string type, string name) =>
        _types.TryGetValue(type, out Dictionary<string, Place>? names) && names.TryGetValue(name, out Place place) ? place.Meta : default;

    public bool TryGetSprite(string name, out SpriteInfo info)
    {
        ReadOnlySpan<byte> meta = Meta(AssetTypes.Sprite, name);
        info = meta.IsEmpty ? default : SpriteInfo.FromBytes(meta);
        return !meta.IsEmpty;
    }

    public void Dispose() => _file.Dispose();

    private byte[] Read(Place place)
    {
        byte[] data = new byte[place.Length];
        using Stream stored = Open(place);
        stored.ReadExactly(data);
        return data;
    }

    private Stream Open(Place place)
    {
        byte[] packed = new byte[place.Packed];
        Fill(_file, packed, place.Offset);
        var stored = new MemoryStream(packed);
        return place.Packed == place.Length ? stored : new DeflateStream(stored, CompressionMode.Decompress);
    }

    private static Dictionary<string, Dictionary<string, Place>> ReadIndex(SafeFileHandle file)
    {
        (long start, int length) = FindIndex(file);
        byte[] index = new byte[length];
        Fill(file, index, start);
        using var reader = new BinaryReader(new MemoryStream(index), Encoding.UTF8);
        var types = new Dictionary<string, Dictionary<string, Place>>();
        for (int left = reader.ReadInt32(); left > 0; left--)
        {
            string name = reader.ReadString(), type = reader.ReadString();
            var place = new Place(reader.ReadInt64(), reader.ReadInt32(), reader.ReadInt32(), reader.ReadBytes(reader.ReadUInt16()));
            if (!types.TryGetValue(type, out Dictionary<string, Place>? names))
                types[type] = names = [];
            names[name] = place;
        }

        return types;
    }

    private static (long Start, int Length) FindIndex(SafeFileHandle file)
    {
        long length = RandomAccess.GetLength(file);
        byte[] tail = new byte[12];
        Fill(file, tail, Math.Max(length - tail.Length, 0));
        long start = BitConverter.ToInt64(tail);
        return BitConverter.ToUInt32(tail, 8) == BundleWriter.Magic && start >= 4 && start <= length - tail.Length
            ? (start, (int)(length - start - tail.Length))
            : throw new InvalidDataException("The index is missing.");
    }

    private static void Fill(SafeFileHandle file, Span<byte> target, long offset)
    {
        while (target.Length > 0)
        {
            int read = RandomAccess.Read(file, target, offset);
            if (read == 0)
                throw new EndOfStreamException();
            target = target[read..];
            offset += read;
        }
    }
}
